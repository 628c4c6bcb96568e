/*
 * Checks which rows a payment gets in its different states and ways, and how their values read,
 * without rendering a page.
 */
import { expect, test } from 'vitest'
import type { PaymentProgress } from '@/api/orderPayment'
import { shownRows, textOf } from '@/components/shapes/car-record-rows/recordRows'
import type { PaymentState, PayMode } from '@/dict/payment'
import { handlingRows, paymentRows } from './paymentRows'

const payment = (more: Partial<PaymentProgress>): PaymentProgress => ({
  ordNo: 'ZF1',
  jrnType: '04',
  paySts: 'OU',
  ...more,
})
const labels = (rows: { label: string }[]) => rows.map(({ label }) => label)

// The remark of the finance department is expected although the payment has none: unlike those of
// paymentRows, these rows are not left out for lack of a value.
test.each<[PaymentState, PayMode, string[]]>([
  ['OS', '05', ['处理备注', '付款凭证', '付款时间']],
  ['OS', '06', ['处理备注', '电子回单']],
  ['OS', '07', ['处理备注', '电子回单']],
  ['OS', '02', ['处理备注']],
  ['PR', '05', ['拒绝原因']],
  ['OP', '07', []],
])('of a payment in state %s by way %s the finance department tells %j', (paySts, payMode, told) => {
  expect(
    labels(
      shownRows(
        handlingRows(() => 0),
        payment({ paySts, payMode }),
      ),
    ),
  ).toEqual(told)
})

test('only what is known is shown, and the fees only of a payment for fees', () => {
  const told = (more: Partial<PaymentProgress>) =>
    shownRows(paymentRows, payment(more)).map((row) => `${row.label} ${textOf(row, payment(more))}`)
  // OC has a wording of its own in these rows.
  expect(told({ dictLabel: '停车费', paySts: 'OC', createDate: '20261209152008' })).toEqual([
    '付款状态 电子账户继续付款',
    '具体费用项 停车费',
    '申请时间 2026-12-09 15:20:08',
  ])
  // The fee is known here too, but jrnType 05 hides it. The state is the OU of the sample, and 80
  // gets its decimals.
  expect(told({ dictLabel: '停车费', jrnType: '05', payAmount: '80' })).toEqual(['付款状态 待处理', '付款金额 80.00'])
})
