/*
 * Pays an order while the phone reports an error each time, and checks that the order's state in
 * the backend's store decides what happens. The test changes that state by hand between two taps
 * of the same button.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { queries } from '@backend/queries/store'
import { answerInstead, openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { payOrder } from '@/api/carPay'
import { navigateTo } from '@/platform/pages'
import { queryAt } from '@/dict/queryOrder'
import { weixin } from '@/platform/weixin'

test('whoever has paid goes on, though his phone has not heard of it', async () => {
  vi.spyOn(weixin, 'pay').mockRejectedValue(new Error('unknown'))
  await openApp('/pages/index/index')
  const order = queries.find(({ ordSts, payType }) => ordSts === queryAt.paying && payType === 'wxpay')!
  const { carQryOrdNo } = order
  await navigateTo('/pages/cashierDesk/CashierDesk', { carQryOrdNo })
  // While this answer stands, paying leaves the order failed, so the first tap ends in the
  // message.
  const restore = answerInstead(payOrder, () => {
    order.ordSts = queryAt.paymentFailed
    return {} as never
  })
  await tap('立即支付')
  await expect.element(page.getByText('支付未完成')).toBeVisible()
  restore()
  order.ordSts = queryAt.paying
  await tap('立即支付')
  await opens('pages/index/index')
})
