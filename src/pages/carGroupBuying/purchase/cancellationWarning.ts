/*
 * Puts together the text that warns before a group purchase is cancelled. The purchase is read
 * first, because its state decides whether payments are read beside its cars. The warning then
 * joins a part for each payment order with one for the pre-sold cars.
 */
import { carCtrlCarList, carCtrlPurcDetail } from '@/api/groupPurchase'
import { preSaleOf } from '@/components/cars/car-card/carFacts'
import { moneyMoved, preSoldCar, readForWarning, unreadMoney } from '@/utils/dealWarnings'
import { payScenes } from '../payments/payScenes'
import { readSummaries } from '../payments/readSummaries'

async function readStakes(carCtrlOrdNo: string) {
  const purchase = await carCtrlPurcDetail(carCtrlOrdNo)
  const [cars, payments] = await Promise.all([
    carCtrlCarList({ carCtrlOrdNo, searchValue: '' }),
    purchase.carCtrlSts === 'PURC_PAY' ? readSummaries(purchase) : [],
  ])
  return { cars, payments }
}

/** What is at stake when a group purchase is cancelled; empty if nothing is. */
export async function cancellationWarning(carCtrlOrdNo: string) {
  const stakes = await readForWarning(readStakes(carCtrlOrdNo))
  if (!stakes) return unreadMoney
  const money = stakes.payments.map(({ bizScene, receivedAmt, amtInPayment }) =>
    moneyMoved({ 已付: receivedAmt, 打款中: amtInPayment }, '取消后需追回', payScenes[bizScene].money),
  )
  const preSold = stakes.cars.filter(preSaleOf).length
  // Without pre-sold cars `preSold &&` yields 0, which the filter drops with the empty parts.
  return [...money, preSold && preSoldCar('取消', `有${preSold}辆车`)].filter(Boolean).join('')
}
