/*
 * Builds the text that tells someone what cancelling a purchase or a sale leaves to be sorted out.
 * The order, its partners and its payments are read first; then a list of sentence functions, one
 * list per kind of cancelling, turns them into lines. Throughout, null means there is nothing to
 * read and undefined means reading failed, and the last sentence of each list depends on that
 * difference.
 */
import { getMercConfig } from '@/api/orderConfig'
import { type CopartnerInfo, qryOrdCopartnerDetail } from '@/api/orderPartner'
import { payDetails, type PurchasePayDetail } from '@/api/orderPayment'
import { detailQuery, type OrderRecord } from '@/api/orderRecord'
import type { Known } from '@/api/refusal'
import { sharesToReturn } from '@/pages/partCarPages/cancelling'
import { moneyMoved, moneyToReturn, preSoldCar, readForWarning, unreadMoney } from '@/utils/dealWarnings'
import { amountOf, money, sumOf } from '@/utils/format'

/** An order with the money that has moved for it. */
interface Deal {
  order: OrderRecord
  partners: Known<CopartnerInfo[]>
  /** the seller's money */
  paid: Known<PurchasePayDetail>
}

/** Reads it anew: others may have paid, been paid or joined since the order was shown. */
async function readDeal(shown: OrderRecord): Promise<Deal> {
  const { carOrderNo } = shown
  // These two come first because they decide whether partners and payments are asked for at all.
  const [newest, config] = await Promise.all([
    readForWarning(detailQuery({ carOrderNo })),
    readForWarning(getMercConfig({ carOrderNo })),
  ])
  // If the order can't be read again, what was shown has to do.
  const order = newest ?? shown
  const [partnership, paid] = await Promise.all([
    order.partnershipCarFlg === 'Y' ? readForWarning(qryOrdCopartnerDetail({ carOrderNo })) : null,
    config?.compPayFlg ? readForWarning(payDetails({ carOrderNo })) : config && null,
  ])
  // null and undefined pass through unchanged; an answer without a list counts as no partners.
  return { order, partners: partnership && (partnership.copartnerInfoVoList ?? []), paid }
}

type Sentence = (deal: Deal) => string | false | undefined

/**
 * Adds both settlement amounts of all partners: 90,000 and 50,000 give 140,000. Unread partners
 * count as none here, and `unread` makes up for it.
 */
const settled =
  (then: string): Sentence =>
  ({ partners }) =>
    moneyMoved(
      { 已结算: sumOf((partners ?? []).flatMap((partner) => [partner.payedSettleAmt, partner.toPaySettleAmt])) },
      then,
      '合伙人',
    )

/**
 * Looks for undefined only, so null and false raise no caution.
 */
const unread = (...records: unknown[]) => records.includes(undefined) && unreadMoney

const isConsigned = ({ ownerAccProperty }: OrderRecord) => ownerAccProperty === 'DELETGATE_SELL'

/**
 * The lines appear in this order. Money still being paid out has its own sentence, as it can only
 * be reclaimed once it has gone out.
 */
const ofPurchase: Sentence[] = [
  ({ paid }) => moneyMoved({ 已付: paid?.receivedAmt }, '取消后需追回', '购车款'),
  ({ paid }) => amountOf(paid?.amtInPayment) > 0 && `购车款有${money(paid?.amtInPayment)}元打款中，付出后需追回。`,
  ({ partners }) => sharesToReturn(partners ?? [], '合伙人出资'),
  settled('取消后需追回'),
  ({ order }) => Boolean(order.carBookOrdNo) && preSoldCar('取消'),
  ({ partners, paid }) => unread(partners, paid),
]

/**
 * What the buyer paid is the total less the deduction: 70,000 - 20,000 = 50,000. For a car that
 * isn't consigned, `paid` is replaced by false, so unread payments don't matter.
 */
const ofSale: Sentence[] = [
  ({ order: { totalCarAmt, deductionAmt, offLineToReceAmt } }) =>
    moneyToReturn(sumOf([totalCarAmt, -amountOf(deductionAmt)]), offLineToReceAmt),
  ({ order, paid }) =>
    isConsigned(order) &&
    moneyMoved({ 已付: paid?.receivedAmt, 打款中: paid?.amtInPayment }, '退还车辆时需追回', '寄售车款'),
  ({ order }) => order.carTransSts === 'PASS' && '车辆已过户给购车人，取消后需过户退回。',
  settled('需追回或在下次结算时扣除'),
  ({ order, partners, paid }) => unread(partners, isConsigned(order) && paid),
]

/** Whoever cancels must know what it leaves to be done. */
const warnsOf = (sentences: Sentence[]) => async (order: OrderRecord) => {
  const deal = await readDeal(order)
  // Sentences that don't apply give false, undefined or '' and are dropped, so a deal with nothing
  // at stake gives an empty text.
  return sentences.flatMap((sentence) => sentence(deal) || []).join('\n')
}

export const warnsOfPurchase = warnsOf(ofPurchase)
export const warnsOfSale = warnsOf(ofSale)
