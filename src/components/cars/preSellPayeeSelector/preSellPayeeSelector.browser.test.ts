/*
 * Mounts the selector for pre-sales of the backend store and checks which collections it deducts
 * from the car's price, and what its exposed areAsSeen answers before the sale is submitted. Most
 * tests go through open, which waits for the selector's first report and hands back a reader of
 * the latest one. The tests of areAsSeen take hold of the component through a ref instead, and one
 * of them changes the store's records in place while the selector is on screen.
 */
import { h } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { preSales } from '@backend/preSales/store'
import { preSellDetail } from '@/api/preSale'
import { answerInstead, openView } from '@tests/app'
import { confirmDialog, opens, tap } from '@tests/form'
import { money, sumOf } from '@/utils/format'
import PreSellPayeeSelector from './preSellPayeeSelector.vue'

/**
 * The optional chosen and unticked are spread into the props as an earlier draft would give them.
 * The returned function looks up the last call each time, so it also sees reports made after open
 * has finished.
 */
const open = async (carBookOrdNo: string, before?: { chosen: string[]; unticked?: string[] }) => {
  const change = vi.fn<(ordNos: string[]) => void>()
  await openView(() => h(PreSellPayeeSelector, { carBookOrdNo, ...before, onDataChange: change }))
  await expect.poll(() => change.mock.calls.length).toBe(1)
  return () => change.mock.lastCall![0]
}
const tick = (name: string) => page.getByRole('checkbox', { name })
const total = (amount: string) => expect.element(page.getByText('预售抵扣金额')).toHaveTextContent(amount)

test('a partly received collection is deducted once it has been marked as received', async () => {
  const chosen = await open('YS1002')
  expect(chosen()).toEqual(['YSK10021'])
  await total('10,000.00')

  // The balance is only partly received, so ticking it asks for it to be marked as received first.
  // Cancelling must leave it unticked.
  await tick('尾款').click()
  await expect.element(page.getByText('请先标记成收款完成')).toBeVisible()
  await page.getByRole('button', { name: '取消' }).click()
  await expect.element(tick('尾款')).not.toBeChecked()

  await tick('尾款').click()
  await confirmDialog()
  await opens('pages/preSellManager/preSellPayee/preSellPayDetail')
  await tap('标记为已收款')
  await confirmDialog()
  await opens('pages/uiDemo/uiDemo')
  // Back from the detail page the same tick goes through without a question: 10,000.00 of deposit
  // and 32,000.50 of balance make 42,000.50.
  await tick('尾款').click()
  expect(chosen()).toEqual(['YSK10021', 'YSK10022'])
  await total('42,000.50')
  await tick('尾款').click()
  await tick('定金').click()
  expect(chosen()).toEqual([])
  await total('0.00')
})

// With nothing unticked, YSK10012 joins the drafted YSK10011. Once the draft names YSK10012 as
// unticked, it stays out.
test.each([
  [undefined, ['YSK10011', 'YSK10012']],
  [['YSK10012'], ['YSK10011']],
])('what has come in since a draft is deducted, too, but for what its user has unticked: %j', async (unticked, all) => {
  const chosen = await open('YS1001', { chosen: ['YSK10011'], unticked })
  expect(chosen()).toEqual(all)
})

test('what the buyer has paid since is shown before the sale goes', async () => {
  let selector!: { areAsSeen: () => Promise<boolean> }
  const ref = (one: unknown) => void (selector = one as typeof selector)
  await openView(() => h(PreSellPayeeSelector, { ref, carBookOrdNo: 'YS1002' }))
  const { name, phone, recInfoRspVoList } = preSales.get('YS1002')!
  await expect.element(page.getByText(`预售客户：${name} ${phone}`)).toBeVisible()
  await tick('定金').click()
  // These are the store's own objects, not copies, so the changes to them below are what the
  // selector reads next.
  const [deposit, rest] = recInfoRspVoList
  recInfoRspVoList.push({ ...deposit!, ordNo: 'YSK9', recAmount: 20_000, netRecAmount: 0, status: 'TO_REC' })
  // The SERVICE record is also open for 20,000, yet left counts that sum only once: this type must
  // not enter the question.
  recInfoRspVoList.push({ ...recInfoRspVoList.at(-1)!, ordNo: 'YSK8', recTyp: 'SERVICE' })
  const left = sumOf([20_000, rest!.recAmount, -rest!.netRecAmount])
  for (const [button, goesOn] of [
    ['取消', false],
    ['确定', true],
  ] as const) {
    // The promise is not awaited here, because it settles only after the dialog has been answered.
    const answer = selector.areAsSeen()
    const question = `还有${money(left)}元预售款未到账或待确认，提交后到账的不再抵扣车款。确定提交吗？`
    await expect.element(page.getByText(question)).toBeVisible()
    await confirmDialog(button)
    expect(await answer).toBe(goesOn)
  }
  await total('0.00')
  recInfoRspVoList.splice(2)
  // The two added records are gone and the balance is complete, so the first check finds news,
  // shows it and answers false. The second finds the screen up to date and answers true.
  rest!.status = 'REC_DONE'
  expect(await selector.areAsSeen()).toBe(false)
  await total('32,000.50')
  expect(await selector.areAsSeen()).toBe(true)
  // A changed amount counts as news even though the deposit is unticked. Ticked again it brings
  // 10,500.50, which with 32,000.50 makes 42,501.00.
  deposit!.netRecAmount += 500.5
  expect(await selector.areAsSeen()).toBe(false)
  await tick('定金').click()
  await total('42,501.00')
  expect(await selector.areAsSeen()).toBe(true)
})

test('a pre-sale that has not come is not one without money', async () => {
  let selector!: { areAsSeen: () => Promise<boolean> }
  const ref = (one: unknown) => void (selector = one as typeof selector)
  // An empty reply has to make areAsSeen reject. If it resolved to true, the sale would go on as
  // though nothing had been paid.
  answerInstead(preSellDetail, () => null as never)
  await openView(() => h(PreSellPayeeSelector, { ref, carBookOrdNo: 'YS1002' }))
  await expect(selector.areAsSeen()).rejects.toThrow()
})

test('without a collection to deduct there is nothing to see', async () => {
  const chosen = await open('YS1003')
  expect(chosen()).toEqual([])
  // query() looks once without waiting. That is enough here, since open has already waited for the
  // first report.
  expect(page.getByText('预售抵扣信息').query()).toBeNull()
})
