/*
 * Runs the page on which a replacement purchase contract is signed, through its three outcomes:
 * signed by all, signed on paper, and cancelled. Each test opens the same order number afresh and
 * checks the result on the page or in the backend.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { addPhoto, opens, tap } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { signAll } from '@tests/steps/signing'
import { queryDelegateContractInfo } from '@/api/orderContract'
import { navigateTo } from '@/platform/pages'

const says = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()

/**
 * The index page is opened first, so the signing page lies on top of another page.
 */
async function openSigning() {
  await openApp('/pages/index/index')
  const carOrderNo = orderNumber('1057')
  await navigateTo('/pages/orderDetail/replenPurcSign/signDetail', { carOrderNo })
  await expect.element(page.getByText('经销商签约信息')).toBeVisible()
  // Asks the backend anew at each call, so a test can poll for a change.
  return { stateNow: async () => (await queryDelegateContractInfo({ carOrderNo })).replSignState }
}

test('what all have signed is under approval', async () => {
  const { stateNow } = await openSigning()
  await signAll()
  await expect.poll(stateNow).toBe('TO_AUDIT')
})

test('a contract signed on paper is under approval, too', async () => {
  await openSigning()
  await page.getByText('线下签约').click()
  await tap('确认')
  // Without a photo the first confirmation is refused; the same button succeeds once one is added.
  await says('请上传合同照片')
  await addPhoto('车辆采购合同(售车人)')
  await tap('关闭')
  await tap('确认')
  await says('补签采购电子合同正在审核中.')
  await tap('查看审核详情')
  await opens('pages/orderDetail/examineRecord')
})

test('a signing is cancelled at the first tap', async () => {
  const { stateNow } = await openSigning()
  await tap('取消签约')
  await opens('pages/index/index')
  expect(await stateNow()).toBe('UNSUB')
})
