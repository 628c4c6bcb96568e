/*
 * Builds fee applications from short tuples of code, amount and remark. feeOf turns a tuple into a
 * full fee item, and feesOfDay and feesOfCars wrap those items in the common settlement data, for
 * the company's day or car by car. sampleApplication chooses between the two by whether the order
 * is found.
 */
import type { FeeApplication, FeeItem } from '@/api/feeApplication'
import type { OrderKey } from '@/api/order'
import { at } from '@/dict/orderStatus'
import type { Order } from '../cars/record'
import { orders } from '../cars/store'
import { feeItems } from './feeItems'
import { paper } from './photos'

type Fee = readonly [code: string, feeAmount: number, payApplyRemarks?: string]

function feeOf([code, feeAmount, payApplyRemarks]: Fee): FeeItem {
  // The code is the key in feeItems; an unknown one fails at this destructuring.
  const { id, feeNm, expenseGroup, expenseGroupId, expenseGroupName } = feeItems.get(code)!
  const group = { expenseGroup, expenseGroupId, expenseGroupName }
  const files = [paper('1041')]
  return { feeItem: id, feeName: feeNm, feeAmount, payApplyRemarks, kvrsFileRespVos: files, ...group }
}

const common = {
  settleType: 'CASH_SETTLE',
  traderId: 'T101',
  traderName: '安行名车（上海）有限公司',
  deptId: 'D11',
  recInfoId: 'CY1002',
} as const

/** Fees of the company's day. */
export const feesOfDay = (...fees: Fee[]): FeeApplication => ({
  ...common,
  feeTyp: 'DAILY_EXPENSES',
  feeApplyInfoList: [{ catalogTyp: 'DAILY_FEE', expFeeItemVos: fees.map(feeOf) }],
})

/** Fees of each of these cars. */
export const feesOfCars = (...entries: (readonly [car: Order, ...fees: Fee[]])[]): FeeApplication => ({
  ...common,
  feeTyp: 'CAR_EXPENSES',
  feeApplyInfoList: entries.map(([{ carOrderNo, carBrand, vinNo, carPic }, ...fees]) => ({
    carOrderNo,
    carBrand,
    vinNo,
    carPicUrl: carPic,
    catalogTyp: 'CAR_FEE',
    expFeeItemVos: fees.map((fee) => ({ ...feeOf(fee), carOrderNo, carBrand })),
  })),
})

/** What a sample approval is about: the fees of its car and of another one, or those of the company's day. */
export function sampleApplication({ carOrderNo = '' }: Partial<OrderKey>) {
  const car = orders.get(carOrderNo)
  // No order number, or an unknown one, leads here: two fees, 1605.8 together.
  if (!car) return feesOfDay(['182', 365.8, '打印纸、文件夹'], ['183', 1240, '南京看车往返'])
  // Needs a second car to sell in the same company, or feesOfCars fails on the missing entry.
  const other = orders.find((order) => order.compId === car.compId && order.ordSts === at.toSell && order !== car)!
  // The car bears 400 + 680 = 1080 and the other one 400, so 1480 in all.
  return feesOfCars([car, ['161', 400], ['152', 680, '从苏州拖回']], [other, ['161', 400]])
}
