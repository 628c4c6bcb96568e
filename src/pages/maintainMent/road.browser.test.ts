/*
 * Follows one work order through the pages, from the list to a claim for its cost, then approval
 * and payment. The order is chosen from the sample store by its state, and its numbers tie the
 * steps together: mtNo finds it in the list, carOrderNo finds the car's order for approval and
 * payment.
 */
import { expect, test } from 'vitest'
import { type Locator, page, userEvent } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { cardsOf } from '@backend/fees/workRecords'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { open, opens, row, tap } from '@tests/form'
import { payFee } from '@tests/steps/payment'
import { approvals } from '@/dict/approval'
import { reLaunch, userBack } from '@/platform/pages'

const claim = 'pages/maintainMent/mainFeeApply'
/**
 * Each line of the claim is a form of its own, named by its number, so the same field label can be
 * told apart between lines.
 */
const fee = (number: number) => row('费用项', page.getByRole('form', { name: `整备明细${number}` }))

async function pick(field: string | Locator, name: string) {
  open(field)
  await tap(name)
  // Waits until the claim is back on top, or the next field would be sought on the page of
  // choices.
  await opens(claim)
}

/** The list has the work order among those whose fees have come this far. */
async function isListed(mtNo: string, state: string) {
  await page.getByRole('button', { name: '费用状态' }).click()
  await page.getByRole('menuitem', { name: state }).click()
  await expect.element(page.getByText(mtNo)).toBeVisible()
}

test('what a work order has cost is claimed, approved and paid', async () => {
  await openApp('/pages/index/index')
  // Needs work in progress that has passed its audit and has no fee state yet; another order might
  // not offer a claim.
  const { mtNo, carOrderNo } = orders
    .filter(({ compId }) => compId === 'C1001')
    .flatMap(cardsOf)
    .find((work) => work.status === 'MT_PROCESSING' && work.auditStatus === 'S' && !work.feeStsCategory)!
  const order = orders.get(carOrderNo)!
  await tap('整备管理')
  await page.getByRole('searchbox').fill(mtNo)
  await userEvent.keyboard('{Enter}')
  await page.getByText(mtNo).click()
  await opens('pages/orderDetail/carFeeHost/index')
  await tap('发起费用申请')
  await opens(claim)
  await expect.element(row('费用归属方')).toBeVisible()
  await pick('费用归属方', '安行名车（上海）有限公司')
  await pick(fee(1), '钣金喷漆')
  await pick(fee(2), '机电维修')
  await tap('提交')
  await opens('pages/orderDetail/carFeeHost/index')
  // Once submitted, the claim cannot be started a second time from the car's fees.
  await expect.element(page.getByRole('button', { name: '发起费用申请' })).not.toBeInTheDocument()
  await userBack()

  decideAll(approvals.fees, order.carOrderNo, 'S')
  await isListed(mtNo, '待付款')

  await payFee(order)
  // Opens the list afresh, because isListed looks for the menu under its title 费用状态, as it stands
  // before a choice.
  await reLaunch('/pages/maintainMent/list')
  await isListed(mtNo, '打款完成')
})
