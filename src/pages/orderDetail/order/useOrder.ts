import { ref, shallowReactive } from 'vue'
import { qryOrdCopartnerDetail, type CopartnerDetail } from '@/api/orderPartner'
import { getMercConfig, type OrderConfig } from '@/api/orderConfig'
import { payDetails, type PurchasePayDetail } from '@/api/orderPayment'
import { detailQuery, type OrderRecord } from '@/api/orderRecord'
import { sellOrdDetailQuery } from '@/api/order'
import { type PreSaleSeller, qryCarBookSeller } from '@/api/preSale'
import { orNothing, Refusal } from '@/api/refusal'
import { runningFlow } from '@/composables/useFlow'
import { withLoading } from '@/platform/toast'
import { isAt } from './facts'

export type RunningFlow = Awaited<ReturnType<typeof runningFlow>>

/** The order with the fields that the cards of its sale money read. */
const withSaleMoney = (order: OrderRecord) => ({
  ...order,
  bizNo: order.ordCnlMainNo,
  incomeAmt: order.collectedAmt,
  totalSellPrice: order.sellRecTotalAmt,
  recvDoneAmt: order.totalCarAmt,
  toReceAmt: order.collectedAmt,
  payeeId: order.brokerId || order.traderId,
  category: 'CAR_SELL',
})
export type ShownOrder = ReturnType<typeof withSaleMoney>

/** What is read beside the order. Each record comes by itself, and is there only while the order has one. */
const beside = () => ({
  orderConfig: {} as Partial<OrderConfig>,
  /** the seller's money */
  dealerPayData: undefined as PurchasePayDetail | undefined,
  partInfoData: undefined as CopartnerDetail | undefined,
  /** who has sold the car in advance; the user himself until it is known */
  preSellInfo: { preSellCreateBySelf: true } as PreSaleSeller,
  /** the sale */
  sellCarData: undefined as { fastSellFlag?: boolean } | undefined,
  /** approvals that are under way: of a payment, of the consignment contract, of the partnership */
  flowCheckInfo: undefined as RunningFlow,
  flowSaleInfo: undefined as RunningFlow,
  partnerFlow: undefined as RunningFlow,
  /** and of a cancellation */
  purchaseCancellation: undefined as RunningFlow,
  saleCancellation: undefined as RunningFlow,
})
type Beside = ReturnType<typeof beside>

const partnerFlows: Record<string, string> = { COPARTNER_AUDIT: '310', SETTLE_COPARTNER_AUDIT: '320' }

/** A car order with everything that its page shows. */
export function useOrder(carOrderNo: string) {
  const order = ref<ShownOrder>()
  const records = shallowReactive(beside())
  /** all that decides what can be done with the order has come: a bar that changes while it is tapped misleads */
  const decided = ref(false)
  const failed = ref(false)
  let newest = 0
  /** the load that has brought the shown order; the records beside it belong to the same one */
  let shown = 0

  /** What was done before has succeeded all the same. */
  function refreshFailed(error: unknown): never {
    if (order.value && error instanceof Refusal) error.message = `订单刷新失败，请下拉刷新：${error.message}`
    throw error
  }

  /** Reads all again. Replies to an earlier call come too late. */
  async function reload() {
    const own = ++newest
    failed.value = false
    const reading = orNothing(detailQuery({ carOrderNo }).catch(refreshFailed))
    const read = await (order.value ? withLoading('加载中', reading) : reading)
    if (own !== newest) return
    if (!read) {
      failed.value = !order.value
      return
    }
    shown = own
    decided.value &&= order.value?.ordSts === read.ordSts
    order.value = withSaleMoney(read)

    /** A refused record stays as it was; one that the order no longer has goes. */
    async function keep<K extends keyof Beside>(name: K, reading: Promise<Beside[K]> | false) {
      const answer = reading ? await orNothing(reading.then((record) => ({ record }))) : { record: undefined }
      if (answer && own === shown) records[name] = answer.record ?? beside()[name]
      return records[name]
    }
    const flow = (type: string) => runningFlow(carOrderNo, type)
    const { ordSts, carBookOrdNo, partnershipCarFlg, purcCancelStatus, sellCancelStatus } = read

    void keep('flowSaleInfo', ordSts === '101' && flow('110'))
    void keep('purchaseCancellation', purcCancelStatus === 'P' && flow('390'))
    void keep('saleCancellation', sellCancelStatus === 'P' && flow('400'))

    const partnership = keep('partInfoData', partnershipCarFlg === 'Y' && qryOrdCopartnerDetail({ carOrderNo }))
    void partnership.then((partners) => {
      const type = partnerFlows[partners?.copartnerStatus ?? '']
      return keep('partnerFlow', type !== undefined && flow(type))
    })

    const config = keep('orderConfig', getMercConfig({ carOrderNo }))
    void config.then(({ compPayFlg }) => {
      void keep('dealerPayData', Boolean(compPayFlg) && payDetails({ carOrderNo }).then((paid) => paid ?? {}))
      void keep('flowCheckInfo', Boolean(compPayFlg) && flow('100'))
    })

    await Promise.all([
      config,
      partnership,
      keep('preSellInfo', !!carBookOrdNo && qryCarBookSeller({ carBookOrdNo }).then((seller) => seller ?? {})),
      keep('sellCarData', isAt(read, '09', '10', '091', '092', '14') && sellOrdDetailQuery({ carOrderNo })),
    ])
    if (own === shown) decided.value = true
  }

  return { order, records, decided, failed, reload }
}
