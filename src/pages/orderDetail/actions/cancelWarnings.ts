import type { OrderKey } from '@/api/order'
import { getMercConfig } from '@/api/orderConfig'
import { type CopartnerInfo, qryOrdCopartnerDetail } from '@/api/orderPartner'
import { payDetails, type PurchasePayDetail } from '@/api/orderPayment'
import { detailQuery, type OrderRecord } from '@/api/orderRecord'
import { sharesToReturn } from '@/pages/partCarPages/cancelling'
import { moneyMoved, moneyToReturn, preSoldCar } from '@/utils/dealWarnings'
import { amountOf, money, sumOf } from '@/utils/format'

/** An order with the money that has moved for it. */
interface Deal {
  order: OrderRecord
  partners: CopartnerInfo[]
  /** the seller's money */
  paid: Partial<PurchasePayDetail>
}

/** Reads it anew: others may have paid, been paid or joined since the order was shown. */
async function readDeal({ carOrderNo }: OrderKey): Promise<Deal> {
  const [order, { compPayFlg }] = await Promise.all([detailQuery({ carOrderNo }), getMercConfig({ carOrderNo })])
  const [partnership, paid] = await Promise.all([
    order.partnershipCarFlg === 'Y' ? qryOrdCopartnerDetail({ carOrderNo }) : undefined,
    compPayFlg ? payDetails({ carOrderNo }) : undefined,
  ])
  return { order, partners: partnership?.copartnerInfoVoList ?? [], paid: paid ?? {} }
}

type Sentence = (deal: Deal) => string | false | undefined

const ofPurchase: Sentence[] = [
  ({ paid: { amtInPayment } }) =>
    amountOf(amtInPayment) > 0 && `购车款有${money(amtInPayment)}元打款中，付出后需追回。`,
  ({ partners }) => sharesToReturn(partners, '合伙人'),
  ({ order }) => Boolean(order.carBookOrdNo) && preSoldCar('取消'),
]

const ofSale: Sentence[] = [
  ({ order: { totalCarAmt, deductionAmt, offLineToReceAmt } }) =>
    moneyToReturn(sumOf([totalCarAmt, -amountOf(deductionAmt)]), offLineToReceAmt),
  ({ order, paid }) =>
    order.ownerAccProperty === 'DELETGATE_SELL' &&
    moneyMoved({ 已付: paid.receivedAmt }, '退还车辆时需追回', '寄售车款'),
  ({ order }) => order.carTransSts === 'PASS' && '车辆已过户给购车人，取消后需过户退回。',
  ({ partners }) =>
    moneyMoved(
      { 已结算: sumOf(partners.flatMap(({ payedSettleAmt, toPaySettleAmt }) => [payedSettleAmt, toPaySettleAmt])) },
      '需追回或在下次结算时扣除',
      '合伙人',
    ),
]

/** Whoever cancels must know what it leaves to be done. */
const warnsOf = (sentences: Sentence[]) => async (order: OrderKey) => {
  const deal = await readDeal(order)
  return sentences.flatMap((sentence) => sentence(deal) || []).join('\n')
}

export const warnsOfPurchase = warnsOf(ofPurchase)
export const warnsOfSale = warnsOf(ofSale)
