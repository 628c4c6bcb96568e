/*
 * Takes one contract through its whole life: created and previewed, approved, then signed on paper
 * with a photo as proof. The approval is given straight in the backend's store between two visits
 * to the page.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { preSales } from '@backend/preSales/store'
import { decideAll } from '@tests/approvals'
import { openApp } from '@tests/app'
import { addPhoto, choose, opens, tap } from '@tests/form'
import { approvals } from '@/dict/approval'
import { userBack } from '@/platform/pages'

/**
 * The same words can stand on the screen more than once, so the last match is the one that counts.
 */
const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
const pages = 'pages/preSellAdd/replContract'

test('a contract with the buyer is seen, approved and signed on paper', async () => {
  await openApp(`/${pages}/list?carBookOrdNo=YS1002`)
  await says('暂无签约信息')
  await tap('新增')
  await opens(`${pages}/add`)
  await choose('电子合同', '车辆预售合同')
  await tap('合同预览')
  await opens('pages/agreement/index')
  await userBack()
  await tap('确定')
  await opens(`${pages}/list`)
  await says('审核中')

  // Plays the approvers, who know the contract by the car's order number and not by that of the
  // pre-sale.
  decideAll(approvals.preSaleContract, preSales.get('YS1002')!.carOrderNo!, 'S')
  await page.getByText('车辆预售合同').last().click()
  await opens(`${pages}/detail`)
  await says('买车人签约')
  await page.getByText('线下签约', { exact: true }).last().click()
  // Confirming without a photo has to fail first, which shows that signing on paper needs its
  // proof.
  await tap('确定')
  await says('线下合同不能为空')
  await addPhoto('线下合同')
  await tap('关闭')
  await tap('确定')
  await says('签约完成')
  await userBack()
  await opens(`${pages}/list`)
  await says('签约完成')
})
