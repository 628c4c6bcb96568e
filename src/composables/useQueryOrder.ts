import { computed } from 'vue'
import { type PaymentOption, payOrder } from '@/api/carPay'
import { queryCancel, type QueryOrderKey, stsQuery } from '@/api/queryOrder'
import { orNothing } from '@/api/refusal'
import { navigateBack } from '@/platform/pages'
import { toast, withLoading } from '@/platform/toast'
import { payInWeixin } from '@/utils/weixinPay'
import { useSubmit } from './useSubmit'

/** Whether a car has a report of this product from the last seven days. The user is told, as he needn't pay again. */
export async function hasRecentReport(vinNo: string, product: string) {
  const { carQryOrdStsVos } = await stsQuery({ vinNo })
  const found = carQryOrdStsVos?.some(({ cnlTyp, rptFlg }) => rptFlg && cnlTyp === product) ?? false
  if (found) void toast('近7天内有查询过相同的车型,请在查询记录中查看')
  return found
}

/** Has the user pay an order that was just placed. Whether he does or not, it stands: he can also pay it later. */
export async function payQuery(outTradeNo: string, payType: PaymentOption) {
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

  const cancel = ({ carQryOrdNo }: Unpaid) =>
    submit({
      ask: '确定取消当前查询的申请吗？',
      send: () => withLoading('加载中', queryCancel({ carQryOrdNo })),
      done: '取消成功',
    })

  const pay = ({ outTradeNo = '', payType }: Unpaid) =>
    submit({
      send: () => withLoading('加载中', payOrder({ carQryOrdNo: outTradeNo, payType })),
      after: async (payment) => ((await payInWeixin(payment)) ? navigateBack() : reload()),
    })

  const actions = computed(() => {
    const unpaid = order()
    if (unpaid?.ordSts !== '02') return []
    return [
      { name: '取消订单', color: 'error', handleClick: () => cancel(unpaid) },
      { name: '立即支付', handleClick: () => pay(unpaid) },
    ]
  })

  return { busy, actions }
}
