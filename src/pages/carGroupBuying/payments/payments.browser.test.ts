/*
 * Pays a group purchase through its pages and compares the result with the back end's stores. The
 * car price and the service fee have a payment card each, and an application starts from one of
 * them, for some cars or for all. The tests also change the stores directly, to play another user
 * or an approver, and then check that the pages follow. The last two tests replace answers or open
 * the card alone, to reach states that the sample data doesn't give.
 */
import { h } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { groupPurchases, ordersOf } from '@backend/groupPurchases/store'
import { payees } from '@backend/fees/payees'
import { payments } from '@backend/payments/purchasePayments'
import { answerInstead, openApp, openView } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { addPhoto, choose, enter, nextTap, open, opens, row, tap } from '@tests/form'
import { type GroupPurchaseOrder, type GroupPurchasePaySummary, otherDetails, payCarList } from '@/api/groupPurchase'
import { approvals } from '@/dict/approval'
import { navigateBack, navigateTo } from '@/platform/pages'
import PayInfoCard from './pay-info-card.vue'

const carCtrlOrdNo = 'JC1005'
const purchasePage = 'pages/carGroupBuying/index'
const applicationPage = 'pages/carGroupBuying/payApply/index'

const text = (words: string) => page.getByText(words, { exact: true }).last()
const seen = (words: string) => expect.element(text(words)).toBeVisible()
/**
 * Finds the element at once instead of waiting for it, and throws if the title isn't there yet.
 * Wait for the title first, as applyOn does.
 */
const card = (title: string) => page.elementLocator(page.getByText(title).element().closest('.page-card')!)

/** Asks for a payment on the card with this title. */
async function applyOn(title: string, way: string) {
  await expect.element(page.getByText(title)).toBeVisible()
  await nextTap()
  await card(title).getByRole('button', { name: '申请付款' }).click()
  await card(title).getByRole('button', { name: way }).click()
}

async function choosePayee() {
  await opens(applicationPage)
  await expect.element(row('收款人')).toBeVisible()
  open('收款人')
  await opens('pages/carGroupBuying/payApply/selectCollPer')
  await tap('选择')
  await opens(applicationPage)
}

test('some cars are paid, and once more after a refusal', async () => {
  await openApp(`/${purchasePage}?carCtrlOrdNo=${carCtrlOrdNo}`)
  const [first, second] = ordersOf({ carCtrlOrdNo })
  await Promise.all(['集采付款信息', '基础信息'].map(seen))
  const topOf = (title: string) => text(title).element().getBoundingClientRect().top
  // While there is something to pay, the payment card stands above the basic information.
  expect(topOf('集采付款信息')).toBeLessThan(topOf('基础信息'))
  await applyOn('集采付款信息', '部分车辆付款')
  await opens('pages/carGroupBuying/payApply/selectCar')
  const box = ({ vinNo }: { vinNo: string }) => page.getByRole('checkbox').filter({ hasText: vinNo })
  await expect.element(box(second!)).toBeVisible()
  await tap('确定')
  await seen('请选择车辆')
  // The second car is chosen before the first, and payOrdList is expected in that order below.
  await box(second!).click()
  await box(first!).click()
  const unpaid = (sum: string) => expect.element(page.getByText(`未付总额${sum}元`).first()).toBeVisible()
  await unpaid('252,000.00')
  // Somebody else pays for a chosen car, and takes that back.
  const { shares } = payments.find((payment) => Boolean(payment.shares?.[first!.carOrderNo]))!
  // Leaving the page and returning makes it ask for the sums again, while the chosen cars must
  // stay chosen.
  const readAgain = async () => {
    await navigateTo('/pages/mine/mine')
    await navigateBack()
  }
  // The shares are the store's own object, so the back end now counts 1000 more as paid: 252,000 −
  // 1,000 = 251,000.
  shares![first!.carOrderNo]! += 1000
  await readAgain()
  await unpaid('251,000.00')
  shares![first!.carOrderNo]! -= 1000
  await readAgain()
  await unpaid('252,000.00')
  await tap('确定')

  await choosePayee()
  await expect.element(row('打款车辆').getByRole('textbox')).toHaveValue('共2台')
  await expect.element(row('未付款金额(元)')).toHaveTextContent('252,000')
  await choose('款项类型', '购车尾款')
  await addPhoto('申请凭证')
  await tap('关闭')
  await enter('付款金额(元)', '25200')
  await tap('提交')
  await opens(purchasePage)
  const payOrdList = [second!.carOrderNo, first!.carOrderNo]
  const asked = { carPayMode: 'PART_CAR', payOrdList, paymentType: 'BALANCE' }
  // A function, because a second application is added later and must then be the newest.
  const newest = () => [...payments.values()].at(-1)
  expect(newest()).toMatchObject({ ...asked, payAmount: 25_200 })

  decideAll(approvals.payment, carCtrlOrdNo, 'F')
  const payee = payees.get(newest()!.recId)!
  // The payee comes back under another id, so the recId of the refused application no longer leads
  // to anybody. The form must then ask for a payee instead of keeping the old one.
  payees.delete(payee.id)
  payees.add({ ...payee, id: 'CY1' })
  await card('集采付款信息').getByText('已拒绝').click()
  await opens('pages/orderDetail/payMentInfo')
  await page.getByRole('button', { name: '重新发起' }).first().click()
  await opens(applicationPage)
  await expect.element(row('打款车辆').getByRole('textbox')).toHaveValue('共2台')
  // Somebody else has taken the place of who was to be paid.
  await expect.element(row('收款人')).toHaveTextContent('请选择收款人')
  await choosePayee()
  // A digit more than what was refused.
  await enter('付款金额(元)', '0')
  await tap('提交')
  await opens(purchasePage)
  const payApplyKvrsFileDtoList = [{ fileType: '0101', filePathVoList: [{}] }]
  // The refused 25200 was still in the field, so the added 0 makes it 252000, the whole sum owed.
  // The picture wasn't added again either: it came along from the refused application.
  expect(newest()).toMatchObject({ ...asked, recId: 'CY1', payAmount: 252_000, payApplyKvrsFileDtoList })
})

test('the service fee of all cars is paid apart from their price', async () => {
  await openApp(`/${purchasePage}?carCtrlOrdNo=${carCtrlOrdNo}`)
  await applyOn('服务费付款信息', '部分车辆付款')
  await tap('全部选中')
  await expect.element(page.getByText('未付总额3,200.00元').first()).toBeVisible()
  // Choosing some cars is given up here, and the application below for all cars must not be
  // limited by it.
  await navigateBack()
  await applyOn('服务费付款信息', '全部车辆付款')
  await choosePayee()
  await expect.element(row('打款车辆').getByRole('textbox')).toHaveValue('共4台')
  await expect.element(row('未付款金额(元)')).toHaveTextContent('3,200')
  await choose('款项类型', '购车尾款')
  await enter('付款金额(元)', '3200')
  await tap('提交')
  await opens(purchasePage)
  await expect.element(card('服务费付款信息')).toHaveTextContent('申请中 ￥ 3,200.00')
  // With the full 3,200 applied for, there is nothing left to ask for on this card.
  expect(card('服务费付款信息').getByRole('button', { name: '申请付款' }).query()).toBeNull()
})

test('a payment is applied for also where the back end knows of no fee and nothing is left to pay', async () => {
  await openApp('/pages/index/index')
  // Fetched before the answers are replaced, so that the replacement can hand out the real summary
  // for the price while it refuses the one for the fee.
  const summary = await otherDetails({ orderNo: carCtrlOrdNo, bizScene: '02' })
  answerInstead(otherDetails, ({ bizScene }) => (bizScene === '02' ? summary : refuse('付款单不存在')))
  answerInstead(payCarList, () => ({ content: [] }))
  await navigateTo(`/${applicationPage}`, { carCtrlOrdNo, ordNo: summary.ordNo, carPayMode: 'ALL_CAR', carNum: '4' })
  // No car is left to pay and the query brings no sum, yet the field must show an amount, or the
  // form would stop at it before the payee.
  await expect.element(row('未付款金额(元)')).toHaveTextContent('0.00')
  await tap('提交')
  await seen('收款人不能为空')
})

test.each<[string, Partial<GroupPurchaseOrder>, Partial<GroupPurchasePaySummary>, string[]]>([
  ['nothing applied for', { taskDoneFlag: true }, { ordSts: 'A', payFlg: 'Y', refuseAmt: 0 }, ['申请付款']],
  ['a purchase that is still to be approved', {}, { payFlg: 'Y', applyAmt: '' }, []],
  ['an application', { taskDoneFlag: true }, { payFlg: 'N', applyAmt: '5.50' }, ['申请中 ￥ 5.50', '状态 审核中']],
])('%s: only what has an amount can be looked at', async (_, purchase, summary, buttons) => {
  // Spread into a new object, so the changes of one row don't reach the store that the next row
  // reads.
  const formData = { ...groupPurchases.get(carCtrlOrdNo)!.form, ...purchase } as GroupPurchaseOrder
  // The summary comes last, so a row can override the state AUDIT_P that is set here.
  const dealerPayData = { ordNo: 'FK1', ordSts: 'AUDIT_P', bizScene: '02' as const, ...summary }
  await openView(() => h(PayInfoCard, { formData, dealerPayData }))
  await seen('集采付款信息')
  const shown = page
    .getByRole('button')
    .elements()
    .map((button) => button.textContent!.trim())
  // Buttons without text are left out before comparing.
  expect(shown.filter(Boolean)).toEqual(buttons)
})
