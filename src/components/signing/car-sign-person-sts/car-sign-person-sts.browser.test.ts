/*
 * Checks which signers get a button that leads to signing, and which only a state. Each case
 * changes a dealer who can sign, and the click is followed to the page it opens.
 */
import { h } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import type { SignerLink } from '@/api/orderRecord'
import { topPage } from '@/platform/pages'
import CarSignPersonSts from './car-sign-person-sts.vue'

// The columns are the changed fields, the state shown and whether the row is a button.
test.each<[string, Partial<SignerLink>, string, boolean]>([
  ['the dealer', {}, '去签约', true],
  ['the dealer once he has signed', { signStatus: 'S' }, '签约完成', true],
  ['the dealer without a link', { signSealUrl: '' }, '未签约', false],
  ['somebody who gets a text message', { smsFlag: true }, '未签约', false],
  ['the seller', { signerType: 'SELLER_SIGN' }, '未签约', false],
  ['the buyer once he has signed', { signerType: 'BUYER_SIGN', signStatus: 'S' }, '签约完成', false],
])('%s', async (_, fields, state, signsHere) => {
  // The fields come last, so they override the defaults.
  const signer = { signerType: 'COMP_SIGN', signerTypeName: '', authName: '安行名车', signSealUrl: '/sign', ...fields }
  const contractInfo = { contractBusiType: '03' as const, signerUrlList: [signer] }
  await openView(() => h(CarSignPersonSts, { title: '采购签约详情', contractInfo }))
  await expect.element(page.getByText(state)).toBeVisible()
  const row = page.getByRole('button', { name: '安行名车' })
  expect(row.elements()).toHaveLength(signsHere ? 1 : 0)
  // Without a button there is nothing to click, so such cases end here.
  if (!signsHere) return
  await row.click()
  await expect.poll(() => topPage.value!.query.src).toBe('/sign')
})
