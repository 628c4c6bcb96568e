import { carDetail, feeDownList } from '@/api/bookkeeping'
import { moneyOf, profitOf } from './cars/money'
import { orderOf } from './cars/store'
import { sumOf } from './core/amounts'
import { answer } from './core/answer'
import { hasValues } from './core/records'
import { feeItems } from './sample/dictionariesFee'

answer(carDetail, ({ carOrderNo }, context) => {
  const order = orderOf(carOrderNo, context)
  const payCarDetail = moneyOf(order).filter(({ kind }) => kind !== 'received')
  return {
    estGroProfitInfo: profitOf(order),
    expendAmt: sumOf(payCarDetail.map(({ feeAmt }) => feeAmt)),
    payCarDetail,
  }
})

/** Ways to collect and to pay by hand. */
const byHand: Record<string, Record<string, string>> = {
  COLLECTION_FEE: { 501: '银行转账', 502: '现金', 503: '支付宝', 504: '微信' },
  PAY_FEE: { 601: '网银转账', 602: '现金支付', 603: '支票' },
}

answer(feeDownList, ({ catalogTyp, feeTyp }) =>
  byHand[catalogTyp]
    ? Object.entries(byHand[catalogTyp]).map(([id, feeNm]) => ({ id, feeNm }))
    : feeItems.filter(hasValues({ catalogTyp, feeTyp })),
)
