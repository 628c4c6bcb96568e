import { computed } from 'vue'
import { type PaymentOption, payOrder } from '@/api/carPay'
import { type PlacedQuery, queryCancel, type QueryOrderKey, stsQuery } from '@/api/queryOrder'
import { orNothing, Refusal } from '@/api/refusal'
import { queryAt } from '@/dict/queryOrder'
import { navigateBack, useTurn } from '@/platform/pages'
import { toast, withLoading } from '@/platform/toast'
import { payInWeixin } from '@/utils/weixinPay'
import { useSubmit } from './useSubmit'

/** Whether a car has a report of this product from the last seven days. The user is told, as he needn't pay again. */
export async function hasRecentReport(car: { vinNo: string }, product: string) {
  const { carQryOrdStsVos } = await stsQuery(car)
  const found = carQryOrdStsVos?.some(({ cnlTyp, rptFlg }) => rptFlg && cnlTyp === product) ?? false
  if (found) void toast('近7天内有查询过相同的车型,请在查询记录中查看', { duration: 3000 })
  return found
}

/**
 * Has the user pay for what he has just ordered, unless a package pays for it, and tells whether it is paid. If it
 * isn't, the order stands all the same and can be paid later.
 */
export async function payPlaced({ outTradeNo }: PlacedQuery, payType: PaymentOption) {
  if (!outTradeNo || payType === 'package') return true
  const payment = await orNothing(withLoading('加载中', payOrder({ carQryOrdNo: outTradeNo, payType })))
  return payment ? payInWeixin(payment) : false
}

interface Unpaid extends QueryOrderKey {
  ordSts: string
  outTradeNo?: string
  payType: PaymentOption
}

/**
 * What can be done with an order that waits for its payment.
 * @param reload reads it again, as a payment that fails here may have been made all the same
 */
export function useUnpaidQuery(order: () => Unpaid | undefined, reload: () => unknown) {
  const { busy, submit } = useSubmit()
  const turn = useTurn()

  function leave() {
    return navigateBack()
  }

  /** A refusal mostly means that a colleague has paid or cancelled it meanwhile. */
  const ask = <T>(call: Promise<T>) =>
    withLoading('加载中', call).catch((error: unknown) => {
      if (error instanceof Refusal && !error.reason.lost) void reload()
      throw error
    })

  const cancel = ({ carQryOrdNo }: Unpaid) =>
    submit({
      ask: { content: '确定取消当前查询的申请吗？', cancelText: '暂不取消' },
      send: () => ask(queryCancel({ carQryOrdNo })),
      done: '取消成功',
      after: leave,
    })

  const pay = ({ outTradeNo = '', payType }: Unpaid) =>
    submit({
      send: () => ask(payOrder({ carQryOrdNo: outTradeNo, payType })),
      async after(payment) {
        const isPaid = await payInWeixin(payment)
        // WeChat may answer when the user has long gone on.
        if (await turn()) await (isPaid ? leave() : reload())
      },
    })

  const actions = computed(() => {
    const unpaid = order()
    if (unpaid?.ordSts !== queryAt.paying) return []
    return [
      { name: '取消订单', color: 'error', handleClick: () => cancel(unpaid) },
      { name: '立即支付', handleClick: () => pay(unpaid) },
    ]
  })

  return { busy, actions }
}
