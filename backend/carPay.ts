import { payOrder, qryRights, queryPayAmt } from '@/api/carPay'
import { answer } from './core/answer'
import { newNumber } from './core/records'
import { priceOf, usesLeft } from './queries/prices'
import { pay, queryOf } from './queries/store'

answer(queryPayAmt, ({ qryTyp, couponCode }) => priceOf(qryTyp, couponCode))
answer(qryRights, ({ configTyp }, caller) => ({ remainingTimes: usesLeft(configTyp, caller) }))

/** No WeChat stands behind this back end, so that to start a payment is to make it. */
answer(payOrder, ({ carQryOrdNo }, caller) => {
  pay(queryOf(carQryOrdNo, caller))
  return {
    appid: 'wx0000000000000000',
    partnerId: '1600000000',
    prepayId: newNumber('wx'),
    packageStr: 'Sign=WXPay',
    nonceStr: newNumber('N'),
    timestamp: String(Math.floor(Date.now() / 1000)),
    sign: 'SAMPLE',
  }
})
