/*
 * Walks a group purchase through its whole life: entering it, approval, signing and two payments.
 * Each helper enters one part of the form and ends on the page from which the next one starts, so
 * their order matters. The pages do what the user would do, while approvals and signatures are
 * made directly in the back end, whose stored purchase is then compared with the expected states.
 * The amounts belong together: what the first payment leaves open is exactly what the second one
 * pays.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { findSigner, sign } from '@backend/core/signing'
import { groupPurchases, ordersOf } from '@backend/groupPurchases/store'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { addPhoto, choose, enter, open, opens, photograph, row, tap, type } from '@tests/form'
import { passPayment, payByHand } from '@tests/steps/payment'
import { approvals } from '@/dict/approval'
import { navigateTo, reLaunch } from '@/platform/pages'

const purchase = 'pages/carGroupBuying/index'
const carForm = 'pages/carGroupBuying/carInfo/index'

/**
 * Each name is one tap on the way from the brand down to the model. After the last one the page
 * goes back to the car by itself, so the names must lead all the way to a model.
 */
async function chooseModel(...names: (string | RegExp)[]) {
  open('品牌车型')
  await opens('pages/vehicle/index')
  for (const name of names) await tap(name)
  await opens(carForm)
}

async function describeCar() {
  open('车辆颜色')
  await page.getByText('蓝色', { exact: true }).last().click()
  await type('表显里程(万公里)', '4.6')
  await choose('燃料类型', '汽油')
}

/**
 * Enters one car by its licence and then a batch by its model, which makes four cars with two
 * different prices. The later payments count on this.
 */
async function enterCars() {
  open('车辆信息')
  await opens('pages/carGroupBuying/carInfo/carList')
  await tap('新增单台车')
  await opens(carForm)
  await enter('单车采购价（元）', '98000.5')
  await addPhoto('行驶证')
  // Adding the photo of the licence leads to a choice of models; only when one is tapped does the
  // form of the car come back.
  await opens('pages/carProcurement/vinOnCar')
  await tap(/3系 2021款 325Li/)
  await opens(carForm)
  await describeCar()
  await tap('提交')
  await opens('pages/carGroupBuying/carInfo/carList')

  await tap('批量新增')
  await opens(carForm)
  await enter('单车采购价（元）', '50000')
  await type('采购数量', '3')
  await chooseModel('大众', '迈腾', /迈腾 2020款/)
  await describeCar()
  await tap('提交')
  // One car at 98,000.50 and three at 50,000 make 98,000.50 + 150,000 = 248,000.50.
  await expect.element(page.getByText('共4辆·¥248,000.50 服务费：¥0.00')).toBeVisible()
  await tap('返回')
}

async function enterSeller() {
  open('售车人信息')
  await opens('pages/carGroupBuying/sellPerson/index')
  await addPhoto('售车人身份证人像面')
  // The name is read from the photo and never typed. Waiting for it makes sure that the reading is
  // done before the form is submitted.
  await expect.element(row('售车人名称').getByRole('textbox')).toHaveValue('顾晓雯')
  await type('售车人联系电话', '13916620418')
  await tap('提交')
  await opens(purchase)
}

async function enterPayee() {
  open('收款人信息')
  await opens('pages/carGroupBuying/payApply/selectCollPer')
  await tap('常用收款人')
  await opens('pages/orderDetail/otherFee/collList')
  const card = page.getByRole('article').filter({ hasText: '沈国强' })
  await card.getByRole('button', { name: '选择' }).click()
  await opens('pages/carGroupBuying/payApply/selectCollPer')
  await expect.element(page.getByText(/沈国强\(招商银行 5678\)/)).toBeVisible()
  await tap('返回')
}

/** Applies for all that is still owed for the chosen cars, or for all. */
async function applyForPayment(payAmt: string, chooseCars?: () => Promise<void>) {
  await tap('申请付款')
  // With a function for choosing cars only a part of them is paid for; without it the payment is
  // for all that remain.
  await tap(chooseCars ? /部分车辆付款/ : /全部车辆付款/)
  await chooseCars?.()
  await opens('pages/carGroupBuying/payApply/index')
  await expect.element(row('收款人')).toBeVisible()
  open('收款人')
  await opens('pages/carGroupBuying/payApply/selectCollPer')
  await tap(/^选择$/)
  await opens('pages/carGroupBuying/payApply/index')
  await enter('付款金额(元)', payAmt)
  await choose('款项类型', '购车款')
  await tap('提交')
  await opens(purchase)
}

/** Pays from home on what has been approved. */
async function payApproved(carCtrlOrdNo: string, tab: string) {
  // The payment must have been applied for already, as this decides the approval that is waiting
  // under the number of the purchase.
  decideAll(approvals.payment, carCtrlOrdNo, 'S')
  await reLaunch('/pages/index/index')
  await tap('付款管理')
  await page.getByRole('tab', { name: tab }).click()
  await page.getByRole('article').filter({ hasText: carCtrlOrdNo }).click()
  await opens('pages/paymentManagement/basicInfo')
  await page.getByText(/^待处理/).click()
  await opens('pages/paymentManagement/payDispose')
  await payByHand('付款提交', () => photograph('付款凭证'))
  await passPayment()
}

test('a car and a batch of three are bought together, signed and paid for', async () => {
  await openApp('/pages/index/index')
  await tap('车辆集采')
  await opens('pages/carGroupBuying/list')
  await tap('新增')
  await opens(purchase)
  await choose('交易模式', '经销模式')
  open('交易方')
  await opens('pages/carProcurement/selectDeal')
  await tap(/^安行名车（上海）有限公司/)
  await opens(purchase)
  await enterSeller()
  await enterPayee()
  await enterCars()
  await choose('电子合同', '车辆集采合同')
  await tap('提交')
  await opens('pages/carGroupBuying/list')

  // A Map keeps the order of insertion, so the last purchase is the one just submitted.
  const bought = [...groupPurchases.values()].at(-1)!
  const { carCtrlOrdNo } = bought
  // A function rather than a list, so that each expectation reads the states as they are at that
  // moment.
  const states = () => ordersOf(bought).map(({ ordSts }) => ordSts)
  await page.getByText(carCtrlOrdNo).click()
  decideAll(approvals.groupPurchase, carCtrlOrdNo, 'S')
  await reLaunch('/pages/index/index')
  await navigateTo('/pages/carGroupBuying/index', { carCtrlOrdNo })
  await tap('去签约')
  await opens('pages/carGroupBuying/sellPersonSign')
  // Everyone who has to sign does so through his own link, without a page being opened for him.
  for (const { signSealUrl } of bought.signers) sign(findSigner(signSealUrl!)!)
  await tap('返回')

  const [first, second] = ordersOf(bought)
  // The single car and one of the batch: 98,000.50 + 50,000 = 148,000.50.
  await applyForPayment('148000.5', async () => {
    await opens('pages/carGroupBuying/payApply/selectCar')
    for (const { vinNo } of [first!, second!]) await page.getByRole('checkbox').filter({ hasText: vinNo }).click()
    await expect.element(page.getByText('148,000.50').first()).toBeVisible()
    await tap('确定')
  })
  await payApproved(carCtrlOrdNo, '未付款')
  // Only the two cars that were chosen have moved on; the other two wait for the second payment.
  expect(states()).toEqual(['09', '09', '07', '07'])

  await navigateTo('/pages/carGroupBuying/index', { carCtrlOrdNo })
  // The rest is 248,000.50 - 148,000.50 = 100,000, the price of the two remaining cars. The
  // purchase now stands under another tab, because a part of it has been paid.
  await applyForPayment('100000')
  await payApproved(carCtrlOrdNo, '付款处理中')
  expect(bought.carCtrlSts).toBe('PURC_COMPLETE')
  expect(states()).toEqual(['09', '09', '09', '09'])
})
