/*
 * Runs the form for signing a purchase contract anew in the browser, against a sample backend
 * whose answers are partly replaced. The replaced endpoints collect what the form sends, so the
 * tests can compare it with what was typed. One test switches between person and company, the
 * other changes the order behind the open page.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { describe, formOf } from '@backend/cars/applications'
import { orders } from '@backend/cars/store'
import { answerInstead, openApp } from '@tests/app'
import { choose, opens, row, tap, type } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { delegateContractAdvPreview, delegateContractReplSign, type ResigningForm } from '@/api/orderContract'
import { navigateBack } from '@/platform/pages'

const folder = 'pages/orderDetail/replenPurcSign'
const says = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()

test('the seller is corrected for the new contract; what was entered of another kind stays on the page', async () => {
  const carOrderNo = orderNumber('1056')
  const { carId } = orders.get(carOrderNo)!
  const sent: ResigningForm[] = []
  answerInstead(delegateContractAdvPreview, (form) => {
    sent.push(form)
    return { eqbFileDownloadUrl: '/documents/contracts/HT1.pdf' }
  })
  await openApp(`/${folder}/index?carOrderNo=${carOrderNo}&carId=${carId}`)
  await expect.element(row('售车人证件号码')).toBeVisible()
  const idNumber = row('售车人证件号码').getByRole('textbox').element() as HTMLInputElement
  // Kept to prove later that the person's number survives the switch to a company and back.
  const ofPerson = idNumber.value

  await choose('类型', '公司')
  await tap('合同预览')
  await says('请输入售车人证件号')
  await type('售车人证件号码', '91310112MA1GBXXX1A')
  await type('法人名称', '顾晓雯')
  await type('法人证件号', '310104198203160027')
  await type('法人联系电话', '13916620418')
  await tap('合同预览')
  await opens('pages/agreement/index')
  // The person's number is blank in what is sent for a company, although the page still remembers
  // it.
  expect(sent[0]).toMatchObject({ carOrderNo, signSaleVo: { legalSignFlg: 'Y', sellerIdCrad: '' }, signerList: [] })
  expect(sent[0]!.kvrsFileDtoList).toHaveLength(9)

  await navigateBack()
  await choose('售车人类型', '个人')
  await expect.element(row('售车人证件号码').getByRole('textbox')).toHaveValue(ofPerson)
  // The preview above went out without a chosen contract, but submitting insists on one.
  await tap('直接提交')
  await says('请选择电子合同')
  await choose('电子合同', '二手车收购合同（含置换）')
  await says('车辆共有人')
})

test('what a colleague has corrected about the seller goes into the new contract', async () => {
  const carOrderNo = orderNumber('1056')
  const order = orders.get(carOrderNo)!
  const sent: ResigningForm[] = []
  answerInstead(delegateContractReplSign, (form) => {
    sent.push(form)
    return { id: 'JY1' }
  })
  await openApp(`/${folder}/index?carOrderNo=${carOrderNo}&carId=${order.carId}`)
  await choose('电子合同', '二手车收购合同')
  await type('售车人证件号码', '31010419820316002X')
  // Changes the stored phone number after the page has read the order, so that the form is out of
  // date when it is submitted.
  describe(order, { signSaleVo: { ...formOf(order).signSaleVo, sellerTel: '13916620499' } })
  await tap('直接提交')
  await says('售车人信息已有变化，请在最新内容上修改')
  // The first tap sends nothing and takes over the new phone number; the second sends it together
  // with the typed identity number.
  await tap('直接提交')
  await expect
    .poll(() => sent)
    .toMatchObject([{ signSaleVo: { sellerTel: '13916620499', sellerIdCrad: '31010419820316002X' } }])
})
