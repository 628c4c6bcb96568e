/*
 * Walks two courses of business through the pages: a purchase leads from a contract and its
 * signatures to a payment, and a sale leads from a collection to a partial refund. Both tests
 * begin with openCar, so no earlier contract or collection of the car gets in the way. They move
 * as a user would, and each step relies on the page that the one before has left open. Money moves
 * through payDue, which settles the latest due directly in the back end.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { dues, pay } from '@backend/core/paying'
import { signings } from '@backend/signings/store'
import { collections } from '@backend/standard/collections'
import { openApp } from '@tests/app'
import { choose, confirmDialog, enter, nextTap, open, opens, photograph, row, tap, type } from '@tests/form'
import { enterParty, signAll } from '@tests/steps/signing'
import { navigateBack, navigateTo, topPage } from '@/platform/pages'

const folder = 'pages/pagesStandard'
const detail = `${folder}/carInfoMent/carDetail`
const shows = (label: string, text: string | RegExp) => expect.element(row(label)).toHaveTextContent(text)
/**
 * The title belongs to the state of the page rather than to an element, so it is polled until it
 * matches.
 */
const titled = (title: string) => expect.poll(() => topPage.value!.title).toBe(title)

/** Somebody pays what was asked for last. */
const payDue = (amount: number) => expect(pay([...dues.values()].at(-1)!, amount)).toBe(true)

/** A car for which nothing has been signed, and no money is on its way. */
async function openCar() {
  await openApp('/pages/index/index', { as: 'standard' })
  // A car is used if its order number stands in a contract or a collection. One of C1002 that
  // stands in neither is taken.
  const used = [...signings.values(), ...collections.values()].map(({ carOrderNo }) => carOrderNo)
  const car = orders.find(({ compId, carOrderNo }) => compId === 'C1002' && !used.includes(carOrderNo))!
  // Set before the detail page is opened, so that the page starts from this status.
  car.inventorySts = 'STORAGE'
  await navigateTo(`/${detail}/index`, { carId: car.carId })
  return car
}

/** Enters who is paid, a person with his identity card. */
async function enterPayee() {
  open('收款人')
  await opens(`${folder}/payMent/payee/payeeList`)
  await tap('新增')
  await opens(`${folder}/payMent/payee/morePayee`)
  await photograph('收款人身份证人像面')
  // Waits for the name that was read from the card before going on with the form.
  await expect.element(row('收款人姓名').getByRole('textbox')).toHaveValue('顾晓雯')
  await photograph('收款人身份证国徽面')
  await type('收款银行卡号(一类卡)', '6222021001123456789')
  await type('银行卡绑定手机号', '13916620418')
  await tap('直接提交')
  await opens(`${folder}/payMent/payee/payeeList`)
  await navigateBack()
}

test('a seller signs and is paid from the electronic account', async () => {
  await openCar()
  await tap(/^采购信息/)
  await opens(`${detail}/carpayDetall`)
  await tap('去签约')
  await opens(`${folder}/signMent/signAdd/index`)
  await shows('签约发起方', '请选择')
  await choose('签约发起方', '苏州顺驰二手车经纪有限公司（交易主体）')
  await enter('本次签约付款金额', '86000')
  await choose('电子合同模版', '二手车收购合同')
  open('其他签约所需信息')
  await opens(`${folder}/signMent/signAdd/otherSignParams`)
  await expect.element(page.getByText('合同补充字段')).toBeVisible()
  await page.elementLocator(document.querySelector('[name=handoverPlace]')!).fill('吴中店')
  await tap('请选择')
  await tap('确定')
  await tap('提交')
  await opens(`${folder}/signMent/signAdd/index`)
  open('售车人')
  await opens(`${folder}/signMent/sellPerson/index`)
  await enterParty('售车人')
  await tap('直接提交')
  await shows('售车人', '顾晓雯')
  await enterPayee()
  await tap('提交')
  await opens(`${detail}/carpayDetall`)
  await tap(/^签约状态/)
  await opens(`${folder}/signMent/signDetail/index`)
  await signAll()

  await navigateBack()
  await tap(/^付款金额/)
  await titled('未付款')
  await tap('去付款')
  await opens(`${folder}/payMent/payAdd/index`)
  await enter('本次支付金额(元)', '86000')
  await shows('关联协议', '二手车收购合同')
  // The payee who was entered along with the contract is picked from the list here, not entered a
  // second time.
  open('收款人')
  await tap(/^顾晓雯/)
  await shows('收款人', '顾晓雯')
  await tap('去付款')
  await opens('pages/sign/index')
  // The due is paid behind the page that is open, so going back has to bring up the new state.
  payDue(86_000)
  await navigateBack()
  await titled('付款成功')
  await navigateBack()
  await titled('付款完成')
})

test('a buyer pays by scanning, and gets a part back', async () => {
  const { carOrderNo, carBrand } = await openCar()
  await navigateTo('/pages/index/index')
  await tap('收款管理')
  await opens(`${folder}/collMent/collList/index`)
  await tap('发起收款')
  await nextTap()
  await page.getByRole('menuitem', { name: '车辆销售收款' }).click()
  await opens(`${folder}/collMent/collAdd/index`)
  await enter('本次收款金额(元)', '8000')
  await choose('收款方式', '客户扫码收款')
  await choose('收款商户号', '顺驰二手车吴中店')
  open('关联车辆')
  await page.getByRole('article').filter({ hasText: carOrderNo }).click()
  await shows('关联车辆', carBrand)
  await choose('收款方', '苏州顺驰二手车经纪有限公司')
  await tap('去收款')
  await opens(`${folder}/collMent/collDetail/index`)
  await titled('收款中')
  payDue(8000)
  await navigateBack()
  // The detail was opened before the money came. It is opened again from the list and must now
  // tell of the payment.
  await page.getByRole('article').filter({ hasText: carOrderNo }).click()
  await titled('收款成功')

  await tap('选项')
  await tap('查看退款')
  await opens(`${folder}/collMent/refund/refundDetail`)
  await tap('发起退款')
  await shows('退款金额', '8,000')
  open('退款金额')
  // The field starts with 8000, so the loop over four characters deletes four digits. Then 3, 0, 0
  // and 0 are tapped one by one, which makes it a refund of a part.
  for (const _ of '8000') await row('退款金额').getByRole('button', { name: '删除' }).click()
  for (const digit of '3000') await tap(digit)
  await tap('确认')
  await tap('确定')
  await page.getByPlaceholder('请输入登录密码').fill('Trelvo123')
  await confirmDialog()
  await opens(`${folder}/collMent/refund/refundDetail`)
  await expect.element(page.getByText('退款中 | 退款金额：3,000.00')).toBeVisible()
})
