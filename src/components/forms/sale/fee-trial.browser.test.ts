/*
 * Checks that the fee display follows the latest price even when answers arrive out of order or a
 * call fails. The back end is replaced by a handler that counts its calls: it holds the first
 * answer back, refuses the third and answers the others with a hundredth of the price.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { defineComponent, h, reactive } from 'vue'
import { refuse } from '@backend/core/answer'
import { answerInstead, openView } from '@tests/app'
import { callsDone } from '@tests/browser'
import { incurred } from '@/api/loan'
import FeeTrial from './fee-trial.vue'

test('the fees are those of the price that stands there, or none', async () => {
  const asked: number[] = []
  let answerFirst!: () => void
  const first = new Promise<void>((resolve) => (answerFirst = resolve))
  answerInstead(incurred, async ({ price = 0 }) => {
    // Noted before any waiting, since the length of the list tells which call this is.
    asked.push(price)
    if (asked.length === 1) await first
    if (asked.length === 3) refuse('系统繁忙')
    return { amt: [{ chargeMode: '01', feeName: '服务费', feeAmt: price / 100 }] }
  })
  const sale = reactive({ price: '10000', perName: '' })
  await openView(defineComponent(() => () => h(FeeTrial, { carOrderNo: 'OD1', price: sale.price, form: sale })))
  const fees = page.getByText('服务费')

  await expect.poll(() => asked).toEqual([10_000])
  sale.price = '20000'
  await expect.element(fees).toHaveTextContent('服务费 = 200.00元')
  // The answer for 10000 arrives only now and would show 100.00. Waiting for it to finish makes
  // sure that the next check sees its effect, if there were one.
  answerFirst()
  await callsDone()
  await expect.element(fees).toHaveTextContent('服务费 = 200.00元')

  sale.price = '30000'
  await expect.element(fees).not.toBeInTheDocument()
  // The price stays the same here: a change of the form alone must ask again, and it clears the
  // way after the refusal.
  sale.perName = '顾晓雯'
  await expect.element(fees).toHaveTextContent('服务费 = 300.00元')
})
