/*
 * Drives the seller's form in a browser, once within the whole purchase page and once mounted
 * alone on a record that was filled from stored data. The tests type, photograph and choose as a
 * user would, then look at the text boxes, at the query handed to the payee list or at the seller
 * object itself. They show which values survive when a paper is read or the type of seller
 * changes.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { h, reactive } from 'vue'
import { portraitSide } from '@backend/sample/recognition'
import { answerInstead, openApp, openView } from '@tests/app'
import { callsDone } from '@tests/browser'
import { choose, opens, photograph, row, tap, type } from '@tests/form'
import { insertPayee } from '@/api/payee'
import { identityCard } from '@/api/recognition'
import { navigateBack, topPage } from '@/platform/pages'
import { emptyPurchase, layOver } from './record'
import SellerForm from './seller-form.vue'

/**
 * The assertion is retried until it holds, so a value that arrives after a recognition needs no
 * explicit wait.
 */
const value = (label: string) => expect.element(row(label).getByRole('textbox'))

test('a person sells for the owner; a company has payees of its own', async () => {
  const kinds: unknown[] = []
  answerInstead(identityCard, ({ cerType }) => {
    kinds.push(cerType)
    return portraitSide
  })
  await openApp('/pages/carProcurement/index')
  await type('售车人联系电话', '021523400')
  await expect.element(page.getByText('请输入正确的手机号或区号+座机号')).toBeVisible()
  await type('售车人联系电话', '02152340001')
  await choose('售车人是否为车主', '否')
  await type('车主名称', '周建国')
  await type('车主住址', '上海市')
  // The typed name stays because a read name fills only an empty field, while the typed address
  // gives way to the one on the card.
  await photograph('车主身份证正面')
  await value('车主证件号').toHaveValue(portraitSide.idCardNo)
  await value('车主名称').toHaveValue('周建国')
  await value('车主住址').toHaveValue(portraitSide.address)
  expect(kinds).toEqual([''])

  // Opens the list of payees only to learn its query, then goes back to the form.
  const payees = async () => {
    await tap('不完善')
    await opens('pages/carProcurement/payeeList')
    const { query } = topPage.value!
    await navigateBack()
    return query as { uuid: string; type: string }
  }
  const ofPerson = await payees()
  await insertPayee({ orderNo: ofPerson.uuid, kind: '01', name: '周建国', accountNo: '', bank: '' })
  await payees()
  await expect.element(page.getByRole('button', { name: '周建国' })).toBeVisible()
  await choose('类型', '公司')
  const ofCompany = await payees()
  expect([ofPerson.type, ofCompany.type]).toEqual(['01', '02'])
  // Each type of seller has its own key, so the payee stored under the person's does not count for
  // the company.
  expect(ofCompany.uuid).not.toBe(ofPerson.uuid)
  await value('售车人联系电话').toHaveValue('02152340001')

  await expect.element(row('法人联系电话')).toBeVisible()
  await choose('签约方式', '线下签约')
  await expect.element(row('法人联系电话')).not.toBeInTheDocument()
})

test('the seller of a stored purchase is changed without a configuration', async () => {
  const record = reactive(emptyPurchase())
  layOver(record, {
    purcSignMethod: 'OFFLINE',
    signSaleVo: { sellerTyp: '02', legalSignFlg: 'N', sellerName: '捷运租赁' },
  })
  // layOver keeps this object in place, so the reference still shows what the form has changed by
  // the end.
  const seller = record.signSaleVo
  await openView(() => h(SellerForm, { record, wanted: (rows) => rows, payeeKey: 'CO1', payeeNames: '' }))
  await photograph('营业执照')
  await value('售车人名称').toHaveValue('上海恒驰汽车贸易有限公司')
  await page.getByText('是否支持法人电子签约').click()
  await expect.element(page.getByText('若使用法人签约，请更换签约方式为电子签约')).toBeVisible()

  layOver(record, { copartnerPayType: 'COP_PAY', partnershipCarFlg: 'Y' })
  await expect.element(page.getByText('收款人信息')).not.toBeInTheDocument()
  await choose('类型', '个人')
  await callsDone()
  expect(seller).toMatchObject({ sellerTyp: '01', sellerRecAcctType: '01', sellerName: '上海恒驰汽车贸易有限公司' })
})
