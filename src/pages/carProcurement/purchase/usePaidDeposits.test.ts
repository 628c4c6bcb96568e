/*
 * Runs usePaidDeposits against a faked back end and checks what it offers, ticks and sums. Each
 * test installs its own answers with sendWith, then changes a reactive record, whose watcher
 * starts the requests. The steps within a test build on each other, so their order matters.
 */
import { reactive } from 'vue'
import { expect, test, vi } from 'vitest'
import { sendWith } from '@/api/endpoint'
import { Refusal } from '@/api/refusal'
import { emptyPurchase, replacePurchase } from './record'
import { usePaidDeposits } from './usePaidDeposits'

// It draws what the user is told.
vi.mock('@/platform/toast-kit', () => ({}))

/**
 * Both have 17 characters, the length at which the watcher begins to ask.
 */
const [first, second] = ['LSVAA49J132047371', 'LE4ZG4CB2JL012345']
/**
 * D1 has a number and D2 a string as amount, so the total of 1500.5 also proves that strings are
 * added as numbers.
 */
const deposits: Record<string, object[]> = {
  [first]: [
    { ordNo: 'D1', feeNm: '定金', payAmount: 1000 },
    { ordNo: 'D2', feeNm: '定金', payAmount: '500.5', checked: true },
  ],
  [second]: [{ ordNo: 'D3', feeNm: '定金', payAmount: 800 }],
}

test('deposits are deducted for the VIN that they were paid for', async () => {
  sendWith(async (_method, _path, question) => {
    const { vinNo } = question as { vinNo: string }
    return { code: '000000', msg: '', data: deposits[vinNo] }
  })
  const record = reactive(emptyPurchase())
  const { offered, chosen, total, question } = usePaidDeposits(record)
  const offers = (...ordNos: string[]) =>
    vi.waitFor(() => expect(offered.value.map(({ ordNo }) => ordNo)).toEqual(ordNos))

  record.vinNo = first
  await offers('D1', 'D2')
  // A typed VIN takes over the ticks of the answer, here D2, which leaves the 1000 of D1 for the
  // question.
  expect(record.purcDepositOrdNoList).toEqual(['D2'])
  expect(question.value).toMatch(/^已付1,000.00元预采定金未抵扣车款，/)
  chosen.value = ['D1', 'D2']
  expect(total.value).toBe(1500.5)
  expect(question.value).toBe('')

  // With 16 characters the watcher returns early, so offers and choice stay.
  record.vinNo = first.slice(1)
  await offers('D1', 'D2')
  expect(record.purcDepositOrdNoList).toHaveLength(2)
  record.vinNo = second
  await offers('D3')
  expect(record.purcDepositOrdNoList).toEqual([])

  // The list arrives together with the VIN and counts as decided: D2 stays out although its answer
  // is ticked.
  replacePurchase(record, { vinNo: first, purcDepositOrdNoList: ['D1'] })
  await offers('D1', 'D2')
  expect(chosen.value).toEqual(['D1'])
  expect(total.value).toBe(1000)
})

test('a purchase waits for deposits that could not be read, and for a look at those paid since', async () => {
  let paid: object[] | undefined
  sendWith(async () => {
    if (!paid) throw new Refusal('系统繁忙')
    return { code: '000000', msg: '', data: paid }
  })
  const record = reactive({ ...emptyPurchase(), vinNo: first })
  const { offered, areAsSeen } = usePaidDeposits(record)
  // A failed request keeps askAgain set, which blocks sending; an empty answer clears it.
  expect(await areAsSeen()).toBe(false)
  paid = []
  expect(await areAsSeen()).toBe(true)

  paid = deposits[first]!
  expect(await areAsSeen()).toBe(false)
  expect(offered.value).toHaveLength(2)
  record.purcDepositOrdNoList = ['D1', 'D2']
  expect(await areAsSeen()).toBe(true)
  // Another purchase has deducted the other one.
  paid = paid.slice(0, 1)
  // D2 has gone from the answer, so the choice shrinks to D1 and the user must look again.
  expect(await areAsSeen()).toBe(false)
  expect(record.purcDepositOrdNoList).toEqual(['D1'])
})
