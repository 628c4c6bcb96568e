/*
 * Checks which address the payment page loads into its frame for each kind of src, and that a
 * refused request leaves a button to try again.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { walletPay } from '@/api/electronicAccount'
import { finance } from '@/api/loan'

const at = (status: string) => orders.find(({ ordSts }) => ordSts === status)!.carOrderNo
/**
 * Goes into the address right after "src=", so the value brings further parameters of the query
 * along with it.
 */
const order = (ordSts: string) => `pay&carOrderNo=${at(ordSts)}&ordSts=${ordSts}&buyerPrice=100`

test.each([
  ['the bank’s page for a purchase', order('06'), /^\/documents\/pay\/PAY\d+$/],
  ['the bank’s page for a sale', order('10'), /^\/documents\/pay\/PAY\d+$/],
  ['the wallet', 'sign', /^\/documents\/wallet\//],
  ['the loans', 'finance', /^\/loans$/],
])('%s is shown', async (_, src, path) => {
  answerInstead(finance, () => `${location.origin}/loans`)
  await openApp(`/pages/pay/index?src=${src}`)
  const frame = () => document.querySelector<HTMLIFrameElement>('.page.shown iframe')
  // Until the frame is there, the bare origin stands in, whose path "/" matches none of the
  // patterns, so the poll goes on.
  await expect.poll(() => new URL(frame()?.src ?? location.origin).pathname).toMatch(path)
})

test('a page that can’t be asked for offers another try', async () => {
  answerInstead(walletPay, () => refuse('系统繁忙'))
  await openApp('/pages/pay/index?src=sign')
  await expect.element(page.getByRole('button', { name: '重新加载' })).toBeVisible()
})
