/*
 * Pays for an order through the channels of its panel and checks that what one channel has taken
 * is missing from what the next one asks for. `dues` holds what was asked for, and `pay` settles
 * it behind the page's back, so the page has to find out by itself. In the long test 40,000 are
 * left after the transfer, then 36,000, 31,000, 30,000 and 20,000, so its steps can't be reordered
 * without changing the figures.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { describeSale } from '@backend/cars/sales'
import { claimNumber } from '@backend/cars/status'
import { orders } from '@backend/cars/store'
import { receiptsOf } from '@backend/collections/receipts'
import { dues, pay } from '@backend/core/paying'
import { openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { insertRecieve } from '@/api/orderCollection'
import { navigateBack, navigateTo, topPage } from '@/platform/pages'
import { setView } from '@/platform/pages/views'

const shows = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()
const choose = (channel: string) => page.getByRole('tab', { name: channel }).click()

/** What the shown channel has asked for last. */
async function newestDue(amount: number) {
  // The channel asks some time after it is shown, so the expected amount is waited for first;
  // otherwise the number of an older due could be returned. Keys and values of a Map run in the
  // same order.
  await expect.poll(() => [...dues.values()].at(-1)?.amount).toBe(amount)
  return [...dues.keys()].at(-1)!
}

/**
 * Leaving the order and coming back makes it look for new payments.
 */
async function lookAgain() {
  await navigateTo('/pages/mine/mine')
  await navigateBack()
}

async function payAndReturn(payNo: string, amount: number) {
  expect(pay(dues.get(payNo)!, amount)).toBe(true)
  await lookAgain()
}

test('without brokerage the trader gets the money, whoever else is stored', async () => {
  const { carOrderNo } = orders.find(
    ({ ordSts, ownerAccProperty }) => ordSts === '10' && ownerAccProperty === 'PUBLIC',
  )!
  await openApp('/pages/index/index')
  // The broker is stored only to mislead: as there is no brokerage, the panel must still show the
  // trader's way of being paid.
  describeSale(orders.get(carOrderNo)!, { brokerId: 'T102' })
  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  await shows('银企直联')
})

test('a financed car is paid for by every channel, a part by each', async () => {
  setView('pages/orderDetail/addSelfColl', () => null)
  const { carOrderNo } = orders.find(({ ordSts }) => ordSts === '06')!
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  const order = orders.get(carOrderNo)!

  await shows('安行名车电子账户')
  // The remark of the transfer consists of digits alone and is also the key under which the due is
  // stored.
  const remark = page.getByText(/^62\d+$/).last()
  await expect.element(remark).toBeVisible()
  await payAndReturn(remark.element().textContent, 10_000)
  await shows('￥ 10,000.00')
  await shows('1. 累计转账金额不能超过40,000.00元，可分多次转账支付')

  await choose('Pos支付')
  await shows('安行名车收银台')
  // The amount offered is 40,000; deleting its last digit leaves 4,000.
  await tap('修改付款金额')
  await tap('删除')
  await tap('确认')
  const number = page.getByText('Pos订单号：')
  const due = await newestDue(4000)
  await expect.element(number).toHaveTextContent(due)
  await payAndReturn(due, 4000)
  await expect.element(number).toHaveTextContent(await newestDue(36_000))

  await choose('扫码支付')
  await expect.element(page.getByAltText('收款二维码')).toBeVisible()
  // The payer has paid a part while the page lay open.
  pay(dues.get(await newestDue(36_000))!, 5000)
  await tap('修改付款金额')
  await tap('确认')
  // Again paid without the page being told. The next channel has to come to 30,000 by itself.
  pay(dues.get(await newestDue(31_000))!, 1000)

  await choose('电子账户')
  await shows('30,000.00')
  await expect.element(page.getByText('账户名称')).not.toBeInTheDocument()
  await tap('确认支付')
  await opens('pages/pay/index')
  pay(dues.get(await newestDue(30_000))!, 10_000)
  await navigateBack()

  await choose('线下支付')
  await tap('新增线下收款')
  await opens('pages/orderDetail/addSelfColl')
  // The page for an offline receipt is an empty view, so the receipt is entered through the API
  // below.
  expect(topPage.value!.query).toEqual({ carOrderNo, traderId: order.traderId })
  const receipt = { carOrderNo, receAmount: 20_000, receMode: '01', offlinePayType: '501', payType: '01' } as const
  await insertRecieve({ ...receipt, paymentTime: '2026-12-24 10:00:00', kvrsFileDtoList: [] })
  // The finance department takes its time.
  const entry = receiptsOf(claimNumber(order)).at(-1)!
  // Keeps the receipt waiting for its confirmation until the count is set to 1 at the end.
  entry.readings = -20
  await navigateBack()
  await tap(/^待确认/)
  await opens('pages/orderDetail/collMentInfo')
  await shows('20,000.00')
  await navigateBack()

  // The rest waits to be confirmed, so nothing more is asked for.
  const asked = dues.size
  // The amount is waited for in each channel, so that each has had its chance to ask before the
  // dues are counted.
  for (const channel of ['Pos支付', '银行转账', '电子账户']) {
    await choose(channel)
    // A refusal may have said the same.
    await expect.element(page.getByText('待收金额', { exact: true })).toBeVisible()
  }
  await choose('线下支付')
  await shows('新增线下收款')
  expect(dues.size).toBe(asked)

  // Now the last 20,000 can be confirmed. Nothing is left to pay, and the order moves on to 07.
  entry.readings = 1
  await lookAgain()
  await expect.poll(() => order.ordSts).toBe('07')
})
