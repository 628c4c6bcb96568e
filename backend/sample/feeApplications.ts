import type { FeeApplication, FeeItem } from '@/api/feeApplication'
import { orders } from '../cars/store'
import type { Flow } from '../core/workflow'
import { feeItems } from './dictionariesFee'
import { paper } from './photos'

function feeOf(code: string, feeAmount: number, payApplyRemarks?: string): FeeItem {
  const { id, feeNm, expenseGroup, expenseGroupId, expenseGroupName } = feeItems.get(code)!
  const group = { expenseGroup, expenseGroupId, expenseGroupName }
  return { feeItem: id, feeName: feeNm, feeAmount, payApplyRemarks, kvrsFileRespVos: [paper('1041')], ...group }
}

const ofDay = [feeOf('182', 365.8, '打印纸、文件夹'), feeOf('183', 1240, '南京看车往返')]
const ofCars = [[feeOf('161', 400), feeOf('152', 680, '从苏州拖回')], [feeOf('161', 400)]]

/** What a sample approval is about: the fees of its car and of another one, or those of the company's day. */
export function sampleApplication({ record, compId }: Flow): FeeApplication {
  const common = { settleType: 'CASH_SETTLE', traderId: 'T101', traderName: '安行名车（上海）有限公司' } as const
  if (record.feeTyp === 'DAILY_EXPENSES') {
    const entry = { catalogTyp: 'DAILY_FEE', expFeeItemVos: ofDay }
    return { ...common, feeTyp: 'DAILY_EXPENSES', feeApplyInfoList: [entry] }
  }
  const car = orders.get(record.carOrderNo ?? '')!
  const other = orders.find((order) => order.compId === compId && order.ordSts === '09' && order !== car)!
  const feeApplyInfoList = [car, other].map(({ carOrderNo, carBrand, vinNo, carPic }, place) => ({
    carOrderNo,
    carBrand,
    vinNo,
    carPicUrl: carPic,
    catalogTyp: 'CAR_FEE',
    expFeeItemVos: ofCars[place]!.map((item) => ({ ...item, carOrderNo, carBrand })),
  }))
  return { ...common, feeTyp: 'CAR_EXPENSES', feeApplyInfoList }
}
