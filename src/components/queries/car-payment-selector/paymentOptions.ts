import type { PaymentOption } from '@/api/carPay'
import type { IconName } from '@/components/parts/car-icon/icons'
import { weixin } from '@/platform/weixin'

export interface PaymentChoice {
  name: string
  value: PaymentOption
  icon: IconName
  colour: string
  /** a line under the name */
  discount?: string
}

const byWeixin: PaymentChoice = { name: '微信支付', value: 'wxpay', icon: 'weixin', colour: '#07c160' }

/** What is chosen at first. */
export const usualPayment = (): PaymentOption => (weixin.isOffered() ? 'wxpay' : 'package')

/** How a query is paid; `remainingTimes` are the uses left of a package, once they are known. */
export const paymentOptions = (remainingTimes?: number): PaymentChoice[] => [
  ...(weixin.isOffered() ? [byWeixin] : []),
  {
    name: '套餐次数扣减',
    value: 'package',
    icon: 'bag',
    colour: 'var(--blue)',
    discount: remainingTimes === undefined ? '' : `剩余${remainingTimes}次`,
  },
]
