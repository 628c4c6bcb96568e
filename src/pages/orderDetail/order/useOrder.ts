import { computed, ref, shallowReactive } from 'vue'
import { qryOrdCopartnerDetail, type CopartnerDetail } from '@/api/orderPartner'
import { getMercConfig, type OrderConfig } from '@/api/orderConfig'
import { payDetails, type PurchasePayDetail } from '@/api/orderPayment'
import { detailQuery, type OrderRecord } from '@/api/orderRecord'
import { sellOrdDetailQuery } from '@/api/order'
import { type PreSaleSeller, qryCarBookSeller } from '@/api/preSale'
import { type Known, orUnknown, Refusal, whyFailed } from '@/api/refusal'
import { type RunningFlow, runningFlow } from '@/composables/useFlow'
import { approvals } from '@/dict/approval'
import { brokerOf } from '@/dict/general'
import { at, isAt } from '@/dict/orderStatus'
import { withLoading } from '@/platform/toast'

/** The order with the fields that the cards of its sale money read. */
const withSaleMoney = (order: OrderRecord) => ({
  ...order,
  bizNo: order.ordCnlMainNo,
  incomeAmt: order.collectedAmt,
  totalSellPrice: order.sellRecTotalAmt,
  recvDoneAmt: order.totalCarAmt,
  toReceAmt: order.collectedAmt,
  payeeId: brokerOf(order) || order.traderId,
  category: 'CAR_SELL',
})
export type ShownOrder = ReturnType<typeof withSaleMoney>

/** What is read beside the order, each by itself. */
interface Beside {
  orderConfig: OrderConfig
  /** the seller's money */
  dealerPayData: PurchasePayDetail
  partInfoData: CopartnerDetail
  /** who has sold the car in advance */
  preSellInfo: PreSaleSeller
  /** the sale */
  sellCarData: { fastSellFlag?: boolean }
  /** approvals that are under way: of a payment, of the consignment contract, of the partnership */
  flowCheckInfo: RunningFlow
  flowSaleInfo: RunningFlow
  partnerFlow: RunningFlow
  /** and of a cancellation */
  purchaseCancellation: RunningFlow
  saleCancellation: RunningFlow
}
export type OrderRecords = { [K in keyof Beside]?: Known<Beside[K]> }

const partnerFlows: Record<string, string> = {
  COPARTNER_AUDIT: approvals.partners,
  SETTLE_COPARTNER_AUDIT: approvals.partnerSettlement,
}

/** A car order with everything that its page shows. */
export function useOrder(carOrderNo: string) {
  const order = ref<ShownOrder>()
  const records = shallowReactive<OrderRecords>({})
  /** those that were read: what they tell still counts when they can't be read again */
  const known = new Set<keyof Beside>()
  /** all that decides what can be done with the order has come: a bar that changes while it is tapped misleads */
  const decided = ref(false)
  const failed = ref<boolean | string>(false)
  const reading = ref(false)
  /** something beside the order couldn't be read, and what it decides can't be done until then */
  const incomplete = computed(() => !reading.value && Object.values(records).includes(undefined))
  let newest = 0
  /** the load that has brought the shown order; the records beside it belong to the same one */
  let shown = 0

  /** What was done before has succeeded all the same. */
  function refreshFailed(error: unknown): never {
    if (order.value && error instanceof Refusal)
      error.message = ['订单刷新失败，请下拉刷新', error.message].filter(Boolean).join('：')
    throw error
  }

  /** Reads all again. Replies to an earlier call come too late. */
  async function reload() {
    const own = ++newest
    failed.value = false
    let why: boolean | string = true
    const call = detailQuery({ carOrderNo })
      .catch(refreshFailed)
      .catch((error: unknown) => void (why = whyFailed(error)))
    const read = await (order.value ? withLoading('加载中', call) : call)
    if (own !== newest) return
    if (!read) {
      failed.value = !order.value && why
      return
    }
    shown = own
    reading.value = true
    decided.value &&= order.value?.ordSts === read.ordSts
    order.value = withSaleMoney(read)

    async function keep<K extends keyof Beside>(name: K, call: Promise<OrderRecords[K]> | false) {
      if (own !== shown) return
      if (!call) {
        known.delete(name)
        records[name] = null
        return
      }
      if (!known.has(name)) records[name] = undefined
      const answer = (await orUnknown(call)) as OrderRecords[K]
      if (answer !== undefined && own === shown) {
        known.add(name)
        records[name] = answer
      }
    }
    const flow = (type: string) => runningFlow(carOrderNo, type)
    const { ordSts, carBookOrdNo, partnershipCarFlg, purcCancelStatus, sellCancelStatus } = read

    const deciding = [
      keep('orderConfig', getMercConfig({ carOrderNo })),
      keep('partInfoData', partnershipCarFlg === 'Y' && qryOrdCopartnerDetail({ carOrderNo })),
      keep('preSellInfo', !!carBookOrdNo && qryCarBookSeller({ carBookOrdNo }).then((seller) => seller ?? {})),
      keep(
        'sellCarData',
        isAt(read, at.toSell, at.selling, at.saleInApproval, at.saleReturned, at.done) &&
          sellOrdDetailQuery({ carOrderNo }),
      ),
    ] as const
    const [config, partnership] = deciding

    const others = [
      keep('flowSaleInfo', ordSts === at.consignmentSettling && flow(approvals.consignment)),
      keep('purchaseCancellation', purcCancelStatus === 'P' && flow(approvals.purchaseCancellation)),
      keep('saleCancellation', sellCancelStatus === 'P' && flow(approvals.saleCancellation)),
      partnership.then(() => {
        const type = partnerFlows[records.partInfoData?.copartnerStatus ?? '']
        return keep('partnerFlow', type !== undefined && flow(type))
      }),
      config.then(() => {
        const isPaidHere = Boolean(records.orderConfig?.compPayFlg)
        return Promise.all([
          keep('dealerPayData', isPaidHere && payDetails({ carOrderNo }).then((paid) => paid ?? {})),
          keep('flowCheckInfo', isPaidHere && flow(approvals.payment)),
        ])
      }),
    ]

    await Promise.all(deciding)
    if (own === shown) decided.value = true
    await Promise.all(others)
    if (own === shown) reading.value = false
  }

  return { order, records, decided, incomplete, failed, reload }
}
