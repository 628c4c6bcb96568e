/*
 * Checks the page for the seller as the purchase form uses it: it is opened with a way of signing
 * and a seller, and hands the seller back once he is accepted. One test signs by link as a
 * company, where missing particulars stop the submission one after another; the other signs on
 * paper, where few are needed but the back end may still refuse.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { company } from '@backend/sample/groupPurchaseForms'
import { answerInstead, openApp } from '@tests/app'
import { addPhoto, choose, opens, row, tap, type } from '@tests/form'
import { filesOf } from '@/api/files'
import { checkSellerInfo, type GroupPurchaseSeller } from '@/api/groupPurchase'
import { ask } from '@/platform/pages'

const route = 'pages/carGroupBuying/sellPerson/index'
const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
const value = (label: string) => expect.element(row(label).getByRole('textbox'))

/** Opens the page as the form of the purchase does. */
async function openSeller(signMod: string, seller: GroupPurchaseSeller = {}) {
  await openApp('/pages/index/index')
  const answer = ask(`/${route}`, { signMod }, { seller })
  await opens(route)
  // The promise is wrapped in an object because an async function that returned it bare would wait
  // for it, and the page answers only after the test has submitted.
  return { answer }
}

test('a company signs by link, so that its legal representative must be known', async () => {
  const { answer } = await openSeller('02')
  await tap('提交')
  await says('请输入售车人名称')
  await choose('售车人类型', '公司')
  await addPhoto('售车人营业执照')
  await value('统一社会信用代码').toHaveValue('91310117MA1J20008M')
  await tap('提交')
  await says('请输入法人姓名')
  await addPhoto('法人身份证人像面')
  await value('法人身份证号').toHaveValue('310105198503162412')
  await tap('提交')
  await says('请输入法人联系电话')
  await type('法人联系电话', '13916620418')

  await choose('售车人是否为车主', '否')
  await addPhoto('车主营业执照')
  await value('原车主名称').toHaveValue('上海恒驰汽车贸易有限公司')
  await tap('提交')
  const seller = await answer
  expect(seller).toMatchObject({ signMod: '02', legalSignFlg: 'Y' })
  const { kvrsFileDtoList = [] } = seller!
  // Groups without a file are left out, so that exactly the three photos added above remain.
  const sent = kvrsFileDtoList.filter((group) => filesOf(group).length)
  expect(sent.map(({ fileType }) => fileType)).toEqual(['152', '222', '154'])
})

test('on paper hardly anything must be known, and a refused seller stays to be mended', async () => {
  // The seller was entered for signing by link, but the page is opened for paper: the answer must
  // carry '01' and 'N' in place of these values.
  const before = { ...company, sellerTyp: '01', sellerCerType: 'TWCARD', signMod: '02', legalSignFlg: 'Y' }
  const { answer } = await openSeller('01', { ...before, sellerName: '', legalNm: '' })
  await says('手持证件照')
  const check = vi.fn<(seller: GroupPurchaseSeller) => void>(() => refuse('售车人已被列入黑名单'))
  answerInstead(checkSellerInfo, check)
  await type('售车人名称', '魏志远')
  await tap('提交')
  await says('售车人已被列入黑名单')
  await value('售车人名称').toHaveValue('魏志远')

  // From here the check lets the seller pass, so the same page can be submitted again without
  // entering anything anew.
  check.mockImplementation(() => {})
  await tap('提交')
  expect(await answer).toMatchObject({ signMod: '01', legalSignFlg: 'N' })
})
