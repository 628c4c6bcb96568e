import { batchSales, ordersOf } from '../batchSales/store'
import { type Claim, claimsOf } from '../collections/claims'
import { receiptsOf } from '../collections/receipts'
import { sumOf } from '../core/amounts'
import type { Caller } from '../core/sessions'
import { waysToCollect } from './channels'
import type { Entry } from './entries'

/** What partners of a car put in, and what a buyer pays before the sale or as a deposit. */
const deposits = ['COPARTNER', 'SELL_003', '01', 'DEPOSIT']

const cataloguesOf = ({ car, batchSellCarVoList }: Claim) =>
  car ? 'CAR_FEE' : batchSellCarVoList ? 'MULTI_CAR_FEE' : 'DAILY_FEE'

const entriesOf = (claim: Claim): Entry[] =>
  receiptsOf(claim.bizNo).flatMap(({ ordNo, paySts, receAmount, paymentTime, createDate, receMode, payType }) => {
    if (paySts !== 'S') return []
    return {
      id: ordNo,
      compId: claim.compId,
      feeTyp: 'INCOME',
      catalogId: cataloguesOf(claim),
      feeNm: claim.feeName ?? claim.categoryName,
      feeAmt: receAmount,
      dealTime: paymentTime ?? createDate ?? claim.createTime,
      carOrderNo: claim.car?.carOrderNo,
      applyId: claim.car?.sale?.sellPersonId,
      payMod: waysToCollect[receMode ?? ''],
      feeAttribute: claim.payeeId,
      remarks: claim.payRemarks,
      notInProfit: [claim.category, payType].some((code = '') => deposits.includes(code)) ? 'Y' : undefined,
      isPrice: claim.category === 'CAR_SELL',
    }
  })

/** What comes in for several cars pays for one after the other. */
function shared(entries: Entry[], cars: { carOrderNo: string; price: number }[]): Entry[] {
  let received = 0
  return entries.flatMap((entry) => {
    const from = received
    received = sumOf([received, entry.feeAmt])
    let priced = 0
    return cars.flatMap(({ carOrderNo, price }, place) => {
      const before = priced
      priced = sumOf([priced, price])
      const feeAmt = sumOf([Math.min(received, priced), -Math.max(from, before)])
      const ofCar = {
        ...entry,
        id: `${entry.id}${place}`,
        catalogId: 'CAR_FEE',
        carOrderNo,
        feeAmt,
        isPrice: true,
      } as const
      return feeAmt > 0 ? ofCar : []
    })
  })
}

/** What others have paid the company. */
export const received = (caller: Pick<Caller, 'company'>) =>
  claimsOf(caller).flatMap((claim) => {
    const batch = batchSales.find(({ recieveOrdNo }) => recieveOrdNo === claim.bizNo)
    const cars = batch && ordersOf(batch)
    return cars
      ? shared(
          entriesOf(claim),
          cars.map(({ carOrderNo, sale }) => ({ carOrderNo, price: sale!.sellRecTotalAmt })),
        )
      : entriesOf(claim)
  })
