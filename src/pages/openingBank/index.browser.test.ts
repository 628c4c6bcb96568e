/*
 * Checks both ways to pick a bank branch: from the list of one bank in one city, and by free
 * search. The first two tests open the picker through `ask` and check the record it resolves with;
 * the last replaces the query to see when it is sent and how many results are shown.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp, openView } from '@tests/app'
import { opens } from '@tests/form'
import { type BankBranch, brBankListQuery } from '@/api/bank'
import { ask } from '@/platform/pages'

const bankInCity = { bankName: '招商银行', params: '江苏省--南京市' }
const branch = { unionBankName: '招商银行股份有限公司南京鼓楼区支行', unionBankId: '308100400005' }

const search = (text: string) => page.getByPlaceholder('请输入支行名称').fill(text)

test('a branch of a bank in a city is found among the others', async () => {
  await openView(() => '收款人')
  // Not awaited yet: the promise settles only once a branch is tapped further down.
  const chosen = ask('/pages/openingBank/index', bankInCity)
  await opens('pages/openingBank/index')
  await expect.element(page.getByText('招商银行股份有限公司南京玄武区支行')).toBeVisible()
  await search('鼓楼')
  await expect.element(page.getByText('招商银行股份有限公司南京玄武区支行')).not.toBeInTheDocument()
  await page.getByText(branch.unionBankName).click()
  expect(await chosen).toMatchObject(branch)
})

test('a free search tells bank and city too', async () => {
  await openView(() => '收款人')
  const chosen = ask('/pages/openingBank/fastSelectBank')
  await opens('pages/openingBank/fastSelectBank')
  await search(branch.unionBankName)
  await page.getByText(branch.unionBankName).click()
  expect(await chosen).toMatchObject({
    ...branch,
    bankName: '招商银行',
    provinceName: '江苏省',
    cityName: '南京市',
  })
})

test('a free search asks once the text stands still, and shows a hundred branches but not more', async () => {
  const asked: unknown[] = []
  answerInstead(brBankListQuery, (query) => {
    asked.push('unionBankName' in query && query.unionBankName)
    // The first answer has exactly 100 branches, the second 101, one on each side of the limit.
    const count = asked.length === 1 ? 100 : 101
    return Array.from({ length: count }, (_, index) => ({ unionBankName: `第${index + 1}支行` }) as BankBranch)
  })
  await openApp('/pages/openingBank/fastSelectBank')
  const hint = page.getByText('请输入开户银行支行的具体信息，以便您更快的找到')
  await expect.element(hint).toBeVisible()
  await search('建')
  // Typed straight after 建, so only 建设 is asked for.
  await search('建设')
  await expect.element(page.getByText('第100支行')).toBeInTheDocument()
  // This answer is one too many, so the hint appears instead of a list.
  await search('建')
  await expect.element(hint).toBeVisible()
  await search('')
  // Gives a delayed request time to go out; `asked` then shows that the emptied field sent none.
  await new Promise((resolve) => setTimeout(resolve, 600))
  await expect.element(hint).toBeVisible()
  expect(asked).toEqual(['建设', '建'])
})
