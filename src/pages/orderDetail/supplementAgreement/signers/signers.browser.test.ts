/*
 * Tests the page that picks a signer and the form behind it, which adds and corrects one. Each
 * test opens the picker through ask, as a calling page would, and the promise it gets resolves
 * with what was picked. Between the two lie the checks of the form, a refused deletion and the
 * search on both tabs. The stored result is read back through the list API.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { addPhoto, choose, opens, row, tap, type } from '@tests/form'
import { PubBizRelationList, PubBizRelationRemove } from '@/api/frequentSigner'
import { ask } from '@/platform/pages'

const picker = 'pages/orderDetail/supplementAgreement/selectSginPreson'
const form = 'pages/orderDetail/supplementAgreement/addSignPerson'

const card = (name: string) => page.getByRole('article').filter({ hasText: name })
const says = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()
const listed = async () => (await PubBizRelationList({ pageNum: 1, pageSize: 100, name: '' })).content

async function pickSigner() {
  await openApp('/pages/index/index')
  const answer = ask(`/${picker}`)
  await expect.element(card('周海涛')).toBeVisible()
  // Wrapped in an object, because an async function that returned the promise itself would wait
  // for the pick, which the tests make later.
  return { answer }
}

test('a person is added from his identity card, corrected and picked', async () => {
  const { answer } = await pickSigner()
  await tap('添加签约人信息')
  await opens(form)
  await choose('类型', '个人')
  await tap('确定')
  await says('请选择证件类型')
  await choose('证件类型', '身份证')
  await addPhoto('身份证正面')
  // The name was never typed: it is read from the photo, and so is the certificate number expected
  // below.
  await expect.element(row('名称').getByRole('textbox')).toHaveValue('顾晓雯')
  await type('手机号', '13916620418')
  await tap('确定')
  await says('新增成功')

  await card('顾晓雯').getByText('修改').click()
  await opens(form)
  await type('手机号', '13916620419')
  await tap('确定')
  await says('修改成功')
  // The card masks the number: of 18 characters it shows the first four and the last four, with
  // ten asterisks between.
  await expect.element(card('顾晓雯')).toHaveTextContent('3101**********2412')
  await card('顾晓雯').getByText('选择').click()
  const signer = { type: 'P', cerType: 'IDCARD', certNo: '310105198503162412', phone: '13916620419' }
  expect(await answer).toMatchObject(signer)
  // The correction of the phone number must not lose the photo that was added before.
  expect((await listed())[0]).toMatchObject({ ...signer, carFiles: [{ fileType: '222' }] })
})

test('a signer is deleted at once, or stays where that is refused', async () => {
  await pickSigner()
  // The back end's refusal must reach the user, and the card has to stay in the list.
  answerInstead(PubBizRelationRemove, () => refuse('该签约人正在签约'))
  await card('周海涛').getByText('删除').click()
  await says('该签约人正在签约')
  await expect.element(card('周海涛')).toBeVisible()
})

test('each search looks through the whole tab', async () => {
  const { answer } = await pickSigner()
  const search = page.getByRole('searchbox')
  await search.fill('捷运')
  await expect.element(card('周海涛')).not.toBeInTheDocument()
  await expect.element(card('上海捷运汽车租赁有限公司')).toBeVisible()

  await page.getByText('交易主体', { exact: true }).first().click()
  // Changing the tab empties the search, so the word from the other tab doesn't filter this one.
  await expect.element(search).toHaveValue('')
  const rows = () => page.getByRole('button', { name: /交易主体$/ }).elements().length
  await expect.poll(rows).toBe(3)
  await search.fill('经纪')
  await expect.poll(rows).toBe(1)
  // From one row back to three: a new word is looked up in the whole tab, not in what the last
  // search left.
  await search.fill('上海')
  await expect.poll(rows).toBe(3)
  // Anchored at the start only, since the button's name goes on after the company's name.
  await tap(/^上海安行汽车服务有限公司/)
  expect(await answer).toMatchObject({ traderTyp: 'C', name: '上海安行汽车服务有限公司' })
})
