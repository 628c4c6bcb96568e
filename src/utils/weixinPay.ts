import type { WxPayment } from '@/api/carPay'
import { payment } from './share'

/** Has the user pay in WeChat, and tells whether he did. */
export const payInWeixin = ({ appid, partnerId, prepayId, packageStr, nonceStr, timestamp, sign }: WxPayment) =>
  payment({
    appid,
    partnerid: partnerId,
    prepayid: prepayId,
    package: packageStr,
    noncestr: nonceStr,
    timestamp,
    sign,
  }).then(
    () => true,
    () => false,
  )
