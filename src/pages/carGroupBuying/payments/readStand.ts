import { type GroupPurchasePayApplication, otherDetails, payCarList, type PayScene } from '@/api/groupPurchase'
import { wholeList } from '@/api/paging'
import { appliedSoFar } from '@/pages/orderDetail/payments/application'
import { sumOf } from '@/utils/format'
import { payScenes } from './payScenes'

type Payment = Partial<GroupPurchasePayApplication>

/** The payment order of an application, with its scene. That of the fee comes last, since there may be none to ask for. */
async function findPaymentOrder({ carCtrlOrdNo: orderNo = '', payMainOrdNo }: Payment) {
  for (const bizScene of Object.keys(payScenes) as PayScene[]) {
    const summary = await otherDetails({ orderNo, bizScene })
    if (summary.ordNo === payMainOrdNo) return { summary, bizScene }
  }
  return undefined
}

/** How much has been applied for on a payment order, and what is still to be paid for the cars of one application. */
export async function readStand(payment: Payment) {
  const { carCtrlOrdNo = '', carPayMode, payOrdList } = payment
  const { summary = {}, bizScene } = (await findPaymentOrder(payment)) ?? {}
  const applied = appliedSoFar(summary)
  if (!bizScene || !(carPayMode === 'ALL_CAR' || payOrdList)) return { applied }

  const unpaid = { ...wholeList, carCtrlOrdNo, bizScene, carBrandVinNo: '', filterCompleteFlag: 'Y' } as const
  const { content } = await payCarList(unpaid)
  const cars = content.filter(({ carOrderNo }) => carPayMode === 'ALL_CAR' || payOrdList?.includes(carOrderNo))
  return { applied, left: sumOf(cars.map((car) => car[payScenes[bizScene].ofCar])) }
}
