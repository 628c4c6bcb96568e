/*
 * Walks through the pages on which a car's payments and collections appear, in a browser, against
 * back-end stores that the tests read and change directly. Each test opens the app as a standard
 * user, picks a car or agreement that fits or makes up the replies, then goes to a page and checks
 * its texts, its buttons and the query it hands on. Pages pick up a changed store when they are
 * opened, so tests that alter an amount or status navigate afterwards. A check that something is
 * absent follows a wait for other content, or it would pass on a page still loading.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { type Signing, signings, signingsOf } from '@backend/signings/store'
import { movedFor, moneyStateOf } from '@backend/standard/agreements'
import { collections, isUnlinked } from '@backend/standard/collections'
import { answerInstead, openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { qryPayDetail } from '@/api/carInfo'
import { inventoryStsUpt } from '@/api/inventory'
import { selectOrdAllConList } from '@/api/standardAgreement'
import { contractCollInfo, receList } from '@/api/standardCollection'
import { contractPayInfo, payOrdList } from '@/api/standardPayment'
import { navigateBack, navigateTo, topPage } from '@/platform/pages'
import { setView } from '@/platform/pages/views'

const folder = 'pages/pagesStandard/carInfoMent/carDetail'
/**
 * An exact match needs the whole text of an element, so lines of which only a part is known are
 * sought with patterns instead.
 */
const seen = (text: string) => expect.element(page.getByText(text, { exact: true })).toBeVisible()
const open = () => openApp('/pages/index/index', { as: 'standard' })

test('only an empty reply says that nothing has been signed', async () => {
  await open()
  // The car must have no signing at all, so that the genuine reply after the refusal is an empty
  // one.
  const { carOrderNo, carBrand } = orders.find((car) => car.compId === 'C1002' && !signingsOf(car.carOrderNo).length)!
  const restore = answerInstead(selectOrdAllConList, () => refuse('系统繁忙'))
  await navigateTo(`/${folder}/carpayDetall`, { carOrderNo })
  await seen('重新加载')
  expect(page.getByText(/暂无采购信息/).elements()).toEqual([])
  // Without this the retry would be refused as well and the empty state could never appear.
  restore()
  await tap('重新加载')
  await seen('暂无采购信息,您可点击下方按钮新增采购签约,并在签约完成后进行付款')
  await tap('去签约')
  await opens('pages/pagesStandard/signMent/signAdd/index')
  expect(topPage.value!.query).toEqual({ carOrderNo, carBrand, typ: '03', type: 'C01' })
  await navigateTo(`/${folder}/carcollDetall`, { carOrderNo })
  await seen('销售价 -')
})

test('a purchase that is paid in part shows its payments and leads to the next one', async () => {
  const form = 'pages/pagesStandard/payMent/payAdd/index'
  // An empty view stands in for the payment form, as only its route and query matter here.
  setView(form, () => null)
  await open()
  // State P means that part of the money has moved, which the detail page later shows as 部分付款 in
  // its title.
  const { carOrderNo, bizNo } = signings.find((one) => one.typ === '03' && moneyStateOf(one) === 'P')!
  const { carBrand } = orders.get(carOrderNo)!
  const payment = { carOrderNo, carBrand, qryType: '001', bizNo }
  await navigateTo(`/${folder}/carpayDetall`, { carOrderNo })
  await tap('去付款')
  await opens(form)
  expect(topPage.value!.query).toEqual(payment)
  await navigateBack()
  // Only a contract that can't be paid through the app needs it.
  answerInstead(selectOrdAllConList, () => refuse('系统繁忙'))
  await tap(/^付款金额/)
  await opens(`${folder}/payDetail`)
  // The row hands on neither brand nor qryType, yet the payment form must get both again further
  // down, so the detail page has to find them itself.
  expect(topPage.value!.query).toEqual({ carOrderNo, bizNo })
  // The title is a plain value and not a locator, so it has to be polled until the reply has set
  // it.
  await expect.poll(() => topPage.value!.title).toBe('部分付款')
  await expect.element(page.getByText(/^付款成功 \| 付款金额：[\d,]+\.00 \| /)).toBeVisible()
  await tap('去付款')
  await opens(form)
  expect(topPage.value!.query).toEqual(payment)
})

test('money is only asked for where some is due and the app can move it', async () => {
  await open()
  // Opens the first signed agreement that fits and expects no button for moving money. The dot in
  // the patterns stands for 付 or 收, which lets one helper serve both detail pages.
  const opened = async (name: 'payDetail' | 'collDetail', isIt: (one: Signing) => boolean) => {
    const { carOrderNo, bizNo } = signings.find((one) => one.sts === 'S' && isIt(one))!
    await navigateTo(`/${folder}/${name}`, { carOrderNo, bizNo })
    await expect.element(page.getByText(/^应.款金额/).last()).toBeVisible()
    expect(page.getByRole('button', { name: /^去.款$/ }).elements()).toEqual([])
  }
  // Some money is still due here, so the missing button can't be put down to a settled agreement.
  // The sentence checked next gives the real reason.
  await opened('payDetail', (one) => one.typ === '03' && one.modTyp === 'C02' && moneyStateOf(one) !== 'S')
  await seen('该协议不支持电子账户付款，请在APP外付款')
  await navigateBack()
  const sale = signings.find((one) => one.typ === '04' && one.sts === 'S')!
  // Lowering the agreed amount to what has been received leaves nothing due: with 30,000 received,
  // the contract becomes 30,000 and the rest 0.
  sale.contractAmt = movedFor(sale)
  // Compares by identity, so that the agreement just changed is opened and no other.
  await opened('collDetail', (one) => one === sale)
})

test('a sale that is paid for asks to mark its car as gone, until that is done', async () => {
  const text = '已签协议的款项已收齐。车辆交付后，请在库存状态中标记车辆出库。'
  await open()
  const [sale, ...others] = signings.filter(({ typ, sts }) => typ === '04' && sts === 'S')
  const { carOrderNo } = sale!
  // Other signed sales of the same car would count towards what is due, so they lose their signed
  // status and the car depends on this sale alone.
  for (const one of others) if (one.carOrderNo === carOrderNo) one.sts = 'C'
  await navigateTo(`/${folder}/carcollDetall`, { carOrderNo })
  // The button proves that money is still due, which is why the reminder must be absent on the
  // next line.
  await expect.element(page.getByRole('button', { name: '去收款' })).toBeVisible()
  expect(page.getByText(text).elements()).toEqual([])

  sale!.contractAmt = movedFor(sale!)
  // The open page still shows the old amount, so it is left and opened anew.
  await navigateBack()
  await navigateTo(`/${folder}/carcollDetall`, { carOrderNo })
  await seen(text)
  expect(page.getByRole('button', { name: '去收款' }).elements()).toEqual([])

  // Nor does it once the car has come back.
  const { carId } = orders.get(carOrderNo)!
  // The order matters: the car leaves first, so that STORAGE then means a return. The sale stays
  // fully paid in both rounds, and still the reminder must not come back.
  for (const inventorySts of ['OUTBOUND', 'STORAGE']) {
    await inventoryStsUpt({ carId, inventorySts, sellPrice: '5', sellCompleteTime: '2026-01-05 10:00:00' })
    await navigateBack()
    await navigateTo(`/${folder}/carcollDetall`, { carOrderNo })
    await seen('销售信息1')
    expect(page.getByText(text).elements()).toEqual([])
  }
})

test('a sale tells of money without an agreement, and its missing buyer can be entered', async () => {
  await open()
  const { id, carOrderNo, modTyp } = signings.find((one) => one.typ === '04' && !one.traderPersonId)!
  // Two collections without an agreement are moved to this car with 1,000 each, hence 2笔共2,000.00
  // below. This holds as long as the car has no further unlinked ones.
  for (const money of collections.filter(isUnlinked).slice(0, 2)) Object.assign(money, { carOrderNo, amount: 1000 })
  await navigateTo(`/${folder}/carcollDetall`, { carOrderNo })
  await seen('2笔共2,000.00')
  await tap(/^购车人 *点击补录/)
  await opens('pages/pagesStandard/signMent/collPerson/index')
  expect(topPage.value!.query).toEqual({ carOrderNo, id, modTyp })
  await navigateBack()

  await tap('选项')
  await tap('修改销售价')
  await opens(`${folder}/updatesellPrice`)
})

// Each row gives page, qryType and expected amount. With the plan below, 002 takes the 88,000 of
// wholeInfo and 003 the 5,000 of depositInfo, while 004 finds nothing planned and ends at 0.00.
test.each([
  ['payDetail', '002', '88,000.00'],
  ['payDetail', '004', '0.00'],
  ['collDetail', '003', '5,000.00'],
] as const)('on %s an agreement without an amount takes the one planned for %s', async (name, qryType, due) => {
  await open()
  // Both replies share these empty amounts, so that a figure on the page can only come from the
  // plan.
  const none = { payAmount: '0.00', totalAmount: '', unpaidAmt: 0, paidAmount: 0, receivedAmount: 0 }
  answerInstead(contractPayInfo, () => ({ ...none, paySts: 'U' as const, payeeName: '', jrnType: '' }))
  answerInstead(contractCollInfo, () => ({ ...none, sts: 'U' as const, payeeId: '' }))
  answerInstead(payOrdList, () => ({ content: [] }))
  answerInstead(receList, () => ({ content: [] }))
  answerInstead(selectOrdAllConList, () => ({ content: [], totalElements: 0 }))
  const plan = { depositInfo: { payAmount: 5000 }, wholeInfo: { payAmount: 88_000 } }
  answerInstead(qryPayDetail, () => ({ carBrand: '奥迪 Q5L', vinNo: '', ...plan }))
  await navigateTo(`/${folder}/${name}`, { carOrderNo: 'OD1', bizNo: 'XY1', qryType })
  await expect.element(page.getByText(/^应.款金额/)).toBeVisible()
  // The amount stands beside its label and not in it, so the text of their common parent is read.
  expect(page.getByText(/^应.款金额/).element().parentElement!.textContent).toContain(due)
  expect(page.getByText('子付款单').elements()).toEqual([])
})
