import { collectionAt } from '@/dict/collection'
import { incomeAt } from '@/dict/collectionMode'
import { batchSales } from '../batchSales/store'
import { type Claim, claimsOf } from '../collections/claims'
import { receiptsOf } from '../collections/receipts'
import { sumOf } from '../core/amounts'
import type { OfCompany } from '../core/sessions'
import { spread } from '../groupPurchases/money'
import { payBacks } from '../payments/payBacks'
import { staff } from '../sample/staff'
import { waysToCollect } from './channels'
import { type Entry, ofCancelledSale } from './entries'
import { isForPrice, paidUnder } from './paid'

/** What partners of a car put in, and what a buyer pays before the sale. */
const outsideProfit = ['COPARTNER', 'SELL_003']

/** What buyers pay for cars, for one or for several. */
const sales = ['CAR_SELL', 'SELL_007']

const cataloguesOf = ({ car, batchSellCarVoList }: Claim) =>
  car ? 'CAR_FEE' : batchSellCarVoList ? 'MULTI_CAR_FEE' : 'DAILY_FEE'

function entriesOf(claim: Claim): Entry[] {
  const { bizNo, compId, category, createBy } = claim
  const payBack = payBacks.get(bizNo)
  const isPrice = sales.includes(category) || (payBack && isForPrice(payBack.payableNo))
  const applyId = staff.find((member) => member.name === createBy && member.compId === compId)?.carUsrId
  return receiptsOf(bizNo).flatMap(({ ordNo, paySts, receAmount, paymentTime, createDate, receMode }) => {
    if (paySts !== incomeAt.received) return []
    return {
      id: ordNo,
      compId,
      feeTyp: 'INCOME',
      catalogId: cataloguesOf(claim),
      feeNm: claim.feeName ?? claim.categoryName,
      feeAmt: receAmount,
      dealTime: paymentTime ?? createDate ?? claim.createTime,
      carOrderNo: claim.car?.carOrderNo,
      applyId,
      payMod: waysToCollect[receMode ?? ''],
      feeAttribute: claim.payeeId,
      remarks: claim.payRemarks,
      notInProfit: outsideProfit.includes(category) ? 'Y' : undefined,
      isPrice,
      isBack: Boolean(payBack),
    }
  })
}

/** Whether a buyer had paid for a sale that was cancelled since, of one car or of several. */
const isOfCancelledSale = ({ category, end }: Claim) => end === collectionAt.cancelled && sales.includes(category)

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
      return feeAmt > 0 ? { ...entry, id: `${entry.id}${place}`, carOrderNo, feeAmt } : []
    })
  })
}

/** What is paid back for several cars goes to each by what was paid for it. */
const paidBack = (entry: Entry, paid: Record<string, number>): Entry[] =>
  Object.entries(spread(entry.feeAmt, paid)).map(([carOrderNo, feeAmt], place) => ({
    ...entry,
    id: `${entry.id}${place}`,
    catalogId: carOrderNo ? 'CAR_FEE' : 'DAILY_FEE',
    carOrderNo: carOrderNo || undefined,
    feeAmt,
  }))

function entriesByCar(claim: Claim) {
  const { bizNo, batchSellCarVoList } = claim
  const entries = entriesOf(claim)
  if (isOfCancelledSale(claim)) return entries.map(ofCancelledSale)
  const payBack = payBacks.get(bizNo)
  if (payBack) return entries.flatMap((entry) => paidBack(entry, paidUnder(payBack)))
  const batch = batchSales.find(({ recieveOrdNo }) => recieveOrdNo === bizNo)
  if (batch)
    return shared(
      entries.map((entry) => ({ ...entry, catalogId: 'CAR_FEE' })),
      batch.cars.map(({ carOrderNo, sellAmt }) => ({ carOrderNo, price: Number(sellAmt) })),
    )
  if (!batchSellCarVoList) return entries
  return shared(
    entries,
    batchSellCarVoList.map(({ carOrderNo, singleReceiveAmt }) => ({ carOrderNo, price: Number(singleReceiveAmt) })),
  )
}

/** What others have paid the company. */
export const received = (caller: OfCompany) => claimsOf(caller).flatMap(entriesByCar)
