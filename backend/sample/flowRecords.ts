import type { FileRecord } from '@/utils/files/fileGroups'
import type { PriceMarkChange } from '@/api/priceMark'
import type { MaintainTask, RecheckTask } from '@/api/workflow'
import type { Flow } from '../core/workflow'
import { carPicture } from './carPicture'
import type { Order } from './orders'

const photos = (fileType: string, ...colors: string[]): FileRecord => ({
  fileType,
  filePathVoList: colors.map((color, index) => {
    const address = carPicture(color, index % 2 === 1)
    return { filePath: `sample/${fileType}/${index}.jpg`, ossFilePathList: [address, address] }
  }),
})

const recheck = ({ ownerAccProperty, traderName, purcerNickNm, carBrand }: Order): Partial<RecheckTask> => ({
  ownerAccProperty,
  traderName,
  carBrand,
  applyName: purcerNickNm,
  recheckSts: 'RECHECK_SUC',
  recheckContent: '外观、内饰与描述一致；右后门有补漆，底盘无渗漏。',
  kvrsFileRespVos: [photos('300', '04', '06')],
})

const reconditioning = ({ carBrand, carId }: Order): Partial<MaintainTask> & { carId?: string } => ({
  carBrand,
  carId,
  mtNo: `ZB${carId}`,
  mtPersonNm: '丁大勇',
  mtCompNm: '上海锐达汽车整备中心',
  status: 'MT_PROCESSING',
  mtStartTime: '2026-12-01 09:30:00',
  exceptEndTime: '2026-12-08 18:00:00',
  remark: '出售前整备，先做漆面再做内饰。',
  kvrsFileRespVoList: [photos('183', '04')],
  extMaintainDetailVos: [
    { itemId: 'I1', itemNm: '漆面修复', itemAmt: 1234.5, itemRemark: '右后门、前保险杠' },
    { itemId: 'I2', itemNm: '内饰清洗', itemAmt: 380, kvrsFileRespVoList: [photos('184', '19', '03')] },
  ],
})

const priceMarks: PriceMarkChange = {
  oldNetworkPrice: '16.80',
  networkPrice: '15.98',
  oldCarSourceMarkedPrice: '16.20',
  carSourceMarkedPrice: '15.50',
  oldExhibitionPrice: '17.20',
  exhibitionPrice: '16.50',
  oldSalesBasePrice: '15.60',
  salesBasePrice: '15.20',
  oldWholesalePrice: '15.00',
  wholesalePrice: '15.00',
  oldPriceChangeReason: '首次定价',
  priceChangeReason: '库存超过60天，降价促销',
  oldInventPurcPrice: '14.20',
  inventPurcPrice: '14.20',
  oldInventMtFee: 1800,
  inventMtFee: 2150,
  oldInventTaxFee: 0,
  inventTaxFee: 0,
  oldInventServFee: 500,
  inventServFee: 500,
}

const fees = { feeName: '过户服务费', feeTyp: 'CAR_EXPENSES', carNum: 2, feeItemNum: 3 }
const dailyFees = { feeName: '办公用品', feeTyp: 'DAILY_EXPENSES', carNum: 1, feeItemNum: 2 }

/** What is approved in a sample approval of a kind: mostly something about one car. */
export function sampleRecord(type: string, order: Order, second: boolean): Flow['record'] {
  const { carOrderNo, vinNo, carBrand, carPic } = order
  const car = { carOrderNo, vinNo, carModel: carBrand, carPicUrl: carPic }
  if (type === '90') return second ? dailyFees : { ...car, ...fees }
  if (type === '140') return { ...car, ...priceMarks }
  if (type === '180') return { ...car, ...recheck(order) }
  if (type === '220') return { carOrderNo: `JC${carOrderNo.slice(2)}`, carModel: `${carBrand}等5台`, carNum: 5 }
  if (type === '560') return { ...car, ...reconditioning(order) }
  return car
}
