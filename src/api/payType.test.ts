/*
 * Checks how payment types become a map or options and how other replies are refused; each test
 * installs its reply through the sender before it calls.
 */
import { expect, test } from 'vitest'
import { sendWith } from './endpoint'
import { getPaymentTypeMap } from './payType'

const replyWith = (reply: object) => sendWith(() => Promise.resolve(reply))

/**
 * "20" stands first because an object lists integer-like keys in ascending order, so only the
 * array can show that the reply's order is kept.
 */
const data = [
  { paymentTypeCode: '20', paymentTypeName: '尾款' },
  { paymentTypeCode: '10', paymentTypeName: '定金' },
]

test('payment types come as names by code, or as options in the order of the back end', async () => {
  replyWith({ code: '000000', data })
  expect(await getPaymentTypeMap('PAY')).toEqual({ '10': '定金', '20': '尾款' })
  expect(await getPaymentTypeMap('PAY', 'array')).toEqual([
    { text: '尾款', value: '20' },
    { text: '定金', value: '10' },
  ])
})

test('a company without payment types has an empty map', async () => {
  replyWith({ code: '000000', data: null })
  expect(await getPaymentTypeMap('COLLECT')).toEqual({})
  expect(await getPaymentTypeMap('COLLECT', 'array')).toEqual([])
})

// Both replies carry data, yet a code other than "000000" is refused; errorMsg replaces the
// default text.
test.each([
  [{ code: '200', data }, '获取款项类型配置失败'],
  [{ code: '200', data, errorMsg: '未配置' }, '未配置'],
])('the reply %o is refused with "%s"', async (reply, message) => {
  replyWith(reply)
  await expect(getPaymentTypeMap('PAY')).rejects.toThrow(message)
})
