/*
 * Answers the payment types of a category, for paying or collecting, as code and name pairs in the
 * order written here.
 */
import { paymentTypQuery } from '@/api/payType'
import { answer } from './core/answer'

const types = {
  PAY: { CAR_PAY: '购车款', DEPOSIT: '购车定金', BALANCE: '购车尾款', SERVICE: '服务费', OTHER: '其他' },
  COLLECT: { CAR_SELL: '售车款', DEPOSIT: '售车定金', BALANCE: '售车尾款', SERVICE: '服务费', OTHER: '其他' },
}

// Builds the whole envelope with code, message and data itself, not just the data.
answer(paymentTypQuery, ({ category }) => ({
  code: '000000',
  msg: '操作成功',
  data: Object.entries(types[category]).map(([paymentTypeCode, paymentTypeName]) => ({
    paymentTypeCode,
    paymentTypeName,
  })),
}))
