/*
 * Takes whole orders through the app, from purchase to the last payment or to cancellation, and
 * compares the screens with the backend's own record. `buyCar` gives that record, and the later
 * steps change it, so a test reads the same `order` again after each step. The helpers below do
 * one stage each and lean on the state that the stage before has left, so their order matters.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Order } from '@backend/cars/record'
import { runningFlow } from '@backend/core/workflow'
import { changeUser, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { chooseFiles, sampleFile } from '@tests/files'
import { enter, open, opens, row, tap } from '@tests/form'
import { enterReceipt, payByScan } from '@tests/steps/collection'
import { payForCar } from '@tests/steps/payment'
import { buyCar } from '@tests/steps/purchase'
import { sellCar } from '@tests/steps/sale'
import { approvals } from '@/dict/approval'
import { navigateBack, navigateTo, reLaunch } from '@/platform/pages'

const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
/**
 * The text may be any part of the card, such as the last six characters of a VIN.
 */
const card = (text: string) => page.getByRole('article').filter({ hasText: text }).first()
const home = () => reLaunch('/pages/index/index')
const openOrder = ({ carOrderNo }: Order) => navigateTo('/pages/orderDetail/index', { carOrderNo })

/** Approves what waits for an order, from the approval centre. */
async function approve({ vinNo, carOrderNo }: Order, type: string) {
  await home()
  await page.getByText('审批', { exact: true }).click()
  // Each round gives one approval, so a flow with several steps comes round again until none is
  // running. If no such flow was started the loop does nothing, which is why callers check the
  // order afterwards.
  while (runningFlow(type, { carOrderNo })) {
    await card(vinNo.slice(-6)).click()
    await opens('pages/procurementPayment/index')
    await tap('通过')
    await page.getByRole('textbox').fill('同意')
    await tap('确定')
    await opens('pages/procurementPayment/index')
    // Back to the list, where the next round looks for the card.
    await navigateBack()
  }
}

/** What the car is offered for has to be approved. */
async function offer(order: Order) {
  await navigateTo('/pages/carMent/detail', { carId: order.carId })
  await tap('价格标记')
  await opens('pages/pagesStandard/carInfoMent/carDetail/priceSign')
  // Entered in units of 10,000 yuan, so 17.2 means 172,000; the record keeps the text as it was
  // typed.
  await enter('销售标价(万元)', '17.2')
  await tap('确定')
  await opens('pages/common/auditDetail/index')
  await approve(order, '140')
  expect(order.networkPrice).toBe('17.2')
}

async function sell(order: Order) {
  await openOrder(order)
  await sellCar('168000')
  await approve(order, '80')
  expect(order.ordSts).toBe('10')
}

/** The buyer pays a part by his phone and transfers the rest, which is entered by hand and confirmed. */
async function collect(order: Order) {
  await home()
  await openOrder(order)
  await payByScan(50_000)
  // 168,000 less the 50,000 paid by scan leaves 118,000, which the receipt then covers exactly.
  await says('￥ 118,000.00')
  await enterReceipt('118000')
  await navigateTo('/pages/mine/mine')
  await navigateBack()
  // Polled, because the total may reach the record later than the page is back.
  await expect.poll(() => order.sale!.totalCarAmt).toBe(168_000)
}

/** What the lists say of an order and its money. */
async function listed({ carOrderNo, vinNo, sale }: Order) {
  // Each list is opened from the home page, so every look at one starts there again.
  await home()
  await tap('查看全部订单')
  await page.getByRole('tab', { name: '历史' }).click()
  await expect.element(card(vinNo)).toHaveTextContent('订单完成')
  await home()
  await tap('收款管理')
  await expect.element(card(sale!.ordCnlMainNo)).toHaveTextContent(/收款成功.*已到账：168,000.00/)
  await home()
  await tap('付款管理')
  await page.getByRole('tab', { name: '已付款' }).click()
  await expect.element(card(carOrderNo)).toHaveTextContent('158,000.00')
}

test('a car is bought, paid, sold and paid for by two users', async () => {
  await openApp('/pages/index/index', { as: 'buyer' })
  const order = await buyCar()
  // The buyer only enters the purchase; the manager does everything from the approval on.
  await changeUser('manager')
  await approve(order, '70')
  expect(order.ordSts).toBe('07')
  await payForCar(order)
  expect(order).toMatchObject({ ordSts: '09', paidAmt: 158_000 })
  await offer(order)
  await sell(order)
  await collect(order)
  expect(order.ordSts).toBe('14')
  await listed(order)
})

test('a consigned car is sold first, and its owner paid', async () => {
  await openApp('/pages/index/index')
  const order = await buyCar('寄售模式')
  await approve(order, '70')
  // A consigned car gets here by approval alone, while the bought one above had to be paid first.
  expect(order.ordSts).toBe('09')
  await sell(order)
  await collect(order)
  // Not yet 14 as for a bought car: the owner still has to sign and be paid.
  expect(order.ordSts).toBe('101')

  chooseFiles([await sampleFile('photo.jpg')])
  await page.getByText('添加图片').last().click()
  await tap('相册选择')
  await tap('关闭')
  await tap('确认')
  // The payment starts only once the record shows the signature.
  await expect.poll(() => order.sale!.delegateSigned).toBe(true)
  await payForCar(order)
  expect(order.ordSts).toBe('14')
  await listed(order)
})

test('a purchase is sent back, changed and given up', async () => {
  await openApp('/pages/index/index', { as: 'buyer' })
  const order = await buyCar()
  const { carOrderNo } = order
  await changeUser('manager')
  await page.getByText('审批', { exact: true }).click()
  await card(order.vinNo.slice(-6)).click()
  await opens('pages/procurementPayment/index')
  await tap('拒绝')
  await page.getByRole('textbox').fill('价格偏高')
  await tap('确定')
  // Waits until the refusal is recorded before the user changes.
  await expect.poll(() => order.ordSts).toBe('042')

  await changeUser('buyer')
  await openOrder(order)
  await says('价格偏高')
  await tap('修改提交')
  await opens('pages/carProcurement/index')
  await expect.element(row('采购合同价(元)')).toBeVisible()
  // The helper of the form tests, not the browser's `window.open`.
  open('采购合同价(元)')
  // The text only counts the taps: five digits, five deletions. Typing 50000 then makes the whole
  // price 150,000, as the other 100,000 isn't in this field.
  for (const _ of '58000') await row('采购合同价(元)').getByRole('button', { name: '删除' }).click()
  for (const digit of '50000') await page.getByRole('button', { name: digit, exact: true }).click()
  await tap('确认')
  await tap('提交')
  await says('合同照片是修改前的合同，请确认售车人已按150,000.00元签署。确定提交吗？')
  await tap('确定')
  await opens('pages/orderDetail/index')
  expect(order).toMatchObject({ ordSts: '041', purcPrice: 150_000 })
  // Decided directly in the backend, without the screens of the approval centre, so the order is
  // opened anew to show the result.
  decideAll(approvals.purchase, carOrderNo, 'S')

  await home()
  await openOrder(order)
  await tap('取消采购')
  await page.getByPlaceholder('输入取消原因').fill('车主不卖了')
  await tap('确定')
  await says('取消采购审核')
  decideAll(approvals.purchaseCancellation, carOrderNo, 'S')
  await home()
  await openOrder(order)
  await says('车主不卖了')
  expect(order.ordSts).toBe('16')
})
