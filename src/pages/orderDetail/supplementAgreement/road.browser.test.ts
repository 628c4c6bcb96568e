/*
 * Takes two agreements through the whole app, from the page where they start to the state they
 * leave behind. The first is a price change: it is entered, approved and then signed, and
 * afterwards the order itself must hold the new price. The second is a purchase whose electronic
 * contract is signed first and approved after that. The approvals are decided straight in the back
 * end's store, between steps of the user interface, so each decideAll must stand after the
 * submission it decides.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { choose, enter, nextTap, opens, row, tap } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { signAll } from '@tests/steps/signing'
import { approvals } from '@/dict/approval'
import { navigateBack, navigateTo } from '@/platform/pages'

const folder = 'pages/orderDetail/supplementAgreement'
/**
 * The first match is enough, because a text may occur several times and a locator with several
 * matches would fail.
 */
const sees = (text: string | RegExp) => expect.element(page.getByText(text).first()).toBeVisible()

test('a new price is agreed on, approved and signed by all', async () => {
  const carOrderNo = orderNumber('1015')
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  await tap('更多')
  await nextTap()
  await page.getByText('补充协议').click()
  await opens(`${folder}/index`)
  await tap('新增')
  await opens(`${folder}/contractSigning`)
  await choose('合同类型', '采购价变更协议')
  await choose('电子合同', '采购价格变更协议')
  await tap('选择签约人')
  await opens(`${folder}/selectSginPreson`)
  await page.getByRole('article').filter({ hasText: '周海涛' }).getByRole('button', { name: '选择' }).click()
  await opens(`${folder}/contractSigning`)
  // The picker hands its choice back to the form that opened it.
  await expect.element(page.getByPlaceholder('请输入').first()).toHaveValue('周海涛')
  await enter('修改后采购价(元)', '88000')
  await tap('确定')
  await opens(`${folder}/index`)
  await sees('审核中')

  decideAll(approvals.agreement, carOrderNo, 'S')
  await page.getByText('采购价变更协议').click()
  await opens(`${folder}/auditDetail`)
  await tap('查看签约(签约中)')
  await opens(`${folder}/signDetail`)
  await signAll()
  await navigateBack()
  await sees('发起费用申请')
  // Read from the store rather than the page: the agreement has changed the purchase price of the
  // order.
  expect(orders.get(carOrderNo)!.purcPrice).toBe(88000)
})

test('a purchase that was signed on paper is signed once more, electronically', async () => {
  const carOrderNo = orderNumber('1056')
  const { carId } = orders.get(carOrderNo)!
  await openApp('/pages/index/index')
  await navigateTo('/pages/orderDetail/replenPurcSign/index', { carOrderNo, carId })
  await expect.element(row('电子合同')).toBeVisible()
  await choose('电子合同', '二手车收购合同')
  await tap('直接提交')
  await opens('pages/orderDetail/replenPurcSign/signDetail')
  await signAll()
  await navigateBack()
  // Here the approval follows the signing, the other way round than for the price change above.
  decideAll(approvals.consignment, carOrderNo, 'S')
  await navigateTo('/pages/orderDetail/replenPurcSign/signDetail', { carOrderNo })
  await sees('采购电子合同已补签完成.')
})
