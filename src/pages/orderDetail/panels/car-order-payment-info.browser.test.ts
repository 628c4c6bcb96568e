/*
 * Checks what happens when an order can't simply be paid out or settled: the page asks first,
 * refuses, or leads to a signing that is under way. Each test finds an order by a condition, opens
 * it and follows a button to a message or to another page. Those other pages are empty views,
 * since only their route and query count.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Order } from '@backend/cars/record'
import { orders } from '@backend/cars/store'
import { answerInstead, openApp } from '@tests/app'
import { nextTap, opens } from '@tests/form'
import { queryDelegateContractInfo } from '@/api/orderContract'
import { topPage } from '@/platform/pages/stack'
import { setView } from '@/platform/pages/views'

/**
 * The last match is taken because a dialog may repeat the name of a button on the page below it.
 */
const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().click()
const told = (text: string) => expect.element(page.getByText(text, { exact: true })).toBeVisible()
/**
 * Returns the poll unfinished: the caller adds the matcher and awaits it. Route and query are read
 * together, so they belong to the same page.
 */
const opened = () => expect.poll(() => ({ route: topPage.value!.route.route, query: topPage.value!.query }))

async function openOrder(isIt: (order: Order) => unknown) {
  // The condition may give undefined where an order lacks a part, hence the Boolean. If no order
  // fits, the test fails here.
  const { carOrderNo } = orders.find((order) => Boolean(isIt(order)))!
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  return orders.get(carOrderNo)!
}

test('the seller is paid before the partners have paid only after a question', async () => {
  setView('pages/orderDetail/payApply', () => null)
  const { carOrderNo, carId } = await openOrder(
    ({ ordSts, partnership }) => ordSts === '07' && partnership?.copartnerPayType === 'MERC_PAY',
  )
  await tap('申请打款')
  await told('当前订单未收齐合伙车款，是否确定发起采购付款')
  await tap('确定')
  // Compared as a whole, so a parameter too many fails the test as well as a missing one.
  const query = { carOrderNo, carId, sellerTyp: '01', purcTyp: '03', copartnerPayType: 'MERC_PAY' }
  await opened().toEqual({ route: 'pages/orderDetail/payApply', query })
})

test('the owner of a consigned car signs before he is paid, perhaps while the order is open', async () => {
  setView('pages/orderDetail/payApply', () => null)
  const { sale } = await openOrder(({ ordSts, sale }) => ordSts === '101' && !sale!.delegateSigned)
  await expect.element(page.getByText('未签约')).toBeVisible()
  await tap('申请打款')
  await told('请先完成售车签约，再申请打款')
  // The owner signs while the page is open. The second tap has to find that out and may not rely
  // on what was loaded before.
  sale!.delegateSigned = true
  await nextTap()
  await tap('申请打款')
  await opens('pages/orderDetail/payApply')
})

test('what is settled with the owner can’t be entered while the contract is signed anew', async () => {
  setView('pages/orderDetail/replenPurcSign/signDetail', () => null)
  // 'P' stands for a signing in progress, which blocks the entry and is offered for viewing
  // instead.
  answerInstead(queryDelegateContractInfo, () => ({ replSignState: 'P' }))
  const { carOrderNo } = await openOrder(({ ordSts, ordPurcInfoFlg }) => ordSts === '101' && ordPurcInfoFlg === false)
  await tap('补充寄售结算信息')
  await told('当前订单有一个【补签采购电子合同】正在进行中，暂不能进行该操作.')
  await tap('查看')
  await opened().toEqual({ route: 'pages/orderDetail/replenPurcSign/signDetail', query: { carOrderNo } })
})
