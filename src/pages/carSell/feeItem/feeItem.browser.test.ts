/*
 * Edits the other income of a sale in a list page and an item page. The list gets its items from
 * the form that asks for them and gives them back only on 提交; until then each change lives in the
 * list. Most taps are made twice, so that a button which acts twice would add an item too many or
 * leave a page too far.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp, openView } from '@tests/app'
import { choose, enter, nextTap, opens, row, tap } from '@tests/form'
import { type SaleIncomeItem, selectSellOtherFeeList } from '@/api/fee'
import { ask, userBack } from '@/platform/pages'

const list = 'pages/carSell/feeItem/feeItemList'
const item = 'pages/carSell/feeItem/addFeeItem'

const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Takes the first match, which matters when two items have the same fee.
 */
const entry = (text: RegExp) => page.getByRole('button', { name: text }).first()
const says = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()

const insurance: SaleIncomeItem = { feeId: '212', feeCode: 'INCOME_12', feeNm: '保险返佣', feeAmt: '20.5' }
const finance: SaleIncomeItem = { feeId: '211', feeCode: 'INCOME_11', feeNm: '金融服务费', feeAmt: '100' }
/** of a fee that the company has given up, with a field that only stored items have */
const old = { feeId: '299', feeCode: 'INCOME_99', feeNm: '旧车代办费', feeAmt: 1234.5, id: '7' }

/** Opens the list above a form; `entered` is what that gets. */
async function openList(items: SaleIncomeItem[] = []) {
  await openView(() => '售车表单')
  // The items go along as the third argument, apart from the query, which stays empty.
  const entered = ask(`/${list}`, {}, { feeList: items })
  await opens(list)
  return { entered }
}

/** Taps as a hasty user does. */
async function tapTwice(name: string) {
  await nextTap()
  await button(name).dblClick()
}

async function chooseFee(name: string) {
  await expect.element(row('费用项名称')).toBeVisible()
  await choose('费用项名称', name)
}

async function add({ feeNm, feeAmt }: SaleIncomeItem) {
  await tapTwice('新增')
  await opens(item)
  await chooseFee(feeNm)
  await enter('金额', String(feeAmt))
  await tapTwice('确定')
  await opens(list)
}

test('Items are added, changed and deleted, and the form gets them', async () => {
  const { entered } = await openList([old])
  // Two items of the same fee, with 1 and 20.5, show that changing one leaves the other alone.
  await add({ ...insurance, feeAmt: 1 })
  await add(insurance)

  await entry(/保险返佣/).click()
  await opens(item)
  await chooseFee(finance.feeNm)
  // Typed behind the amount that is there: 1 becomes 100. With the other fee, the first insurance
  // item now equals `finance`.
  await enter('金额', '00')
  await tapTwice('确定')
  await opens(list)

  await entry(/旧车代办费/).click()
  await opens(item)
  await tapTwice('删除')
  await opens(list)

  await tapTwice('提交')
  await says('售车表单')
  // The old item is deleted, and the changed one keeps its place before the untouched one.
  expect(await entered).toEqual([finance, insurance])
})

test('A new item needs a fee and an amount, and there is nothing to delete', async () => {
  await openList()
  // Fee first, then amount: the messages come one by one, and the page stays open after each.
  await tap('新增')
  await opens(item)
  await tap('确定')
  await says('请选择费用项')
  await chooseFee(finance.feeNm)
  await tap('确定')
  await says('请输入金额')
  await expect.element(button('删除')).not.toBeInTheDocument()
})

test('An item keeps a fee that the company no longer has', async () => {
  const { entered } = await openList([old, finance])
  await entry(/旧车代办费.*1,234.50/).click()
  await opens(item)
  await expect.element(row('费用项名称')).toHaveTextContent('旧车代办费')
  await button('确定').click()
  await opens(list)
  await tapTwice('提交')
  // Confirming without a change drops the id that only stored items have. Fee, amount and place
  // stay, and the amount is still the number 1234.5, though shown as 1,234.50.
  const { id: _, ...kept } = old
  expect(await entered).toEqual([kept, finance])
})

test('Whoever leaves changed items is asked first', async () => {
  const { entered } = await openList([finance])
  await entry(/金融服务费/).click()
  await opens(item)
  await button('删除').click()
  await opens(list)
  // Not awaited, so that the test can go on and answer the question that this brings up.
  void userBack()
  await button('取消').click()
  await says('暂无新增费用项')
  void userBack()
  await button('确定').click()
  await says('售车表单')
  // Leaving gives the form undefined and not an empty list, so it can tell this from all items
  // being deleted.
  expect(await entered).toBeUndefined()
})

test('The items of an order are only read', async () => {
  // Only XS1 has an item, so the amount shows up only if the page asks for the order in its
  // address.
  answerInstead(selectSellOtherFeeList, ({ carOrderNo }) => (carOrderNo === 'XS1' ? [finance] : []))
  await openApp(`/${list}?carOrderNo=XS1&disable=disable`)
  // Waits for the item first; the checks for what is absent would pass on an empty page too.
  await says('100.00')
  await expect.element(entry(/金融服务费/)).not.toBeInTheDocument()
  await expect.element(button('提交')).not.toBeInTheDocument()
  await expect.element(page.getByText('提示：')).not.toBeInTheDocument()
})
