import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { carsOf } from '@backend/cars/shown'
import { decideAll } from '@tests/approvals'
import { openApp } from '@tests/app'
import { confirmDialog, nextTap } from '@tests/form'
import { reLaunch } from '@/platform/pages'

const tap = async (name: string, place = 0) => {
  await nextTap()
  await page.getByRole('button', { name, exact: true }).nth(place).click()
}
const sees = (text: string) => expect.element(page.getByText(text, { exact: true }).first()).toBeVisible()

test('one partner leaves, the other gets his share, and the partnership is complete', async () => {
  const { carOrderNo } = carsOf('C1001').find(({ copartnerSts }) => copartnerSts === 'TO_SETTLE_COPARTNER')!
  const openPartners = () => page.getByRole('tab', { name: '合车' }).click()
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  await openPartners()
  await sees('合车待结算')
  await tap('取消合车')
  await confirmDialog()
  await sees('合伙已取消')
  await tap('删除合伙人')
  await confirmDialog()
  await sees('合伙人列表(1)')

  await tap('发起结算')
  await tap('确定')
  await sees('请为第1个合伙人选择结算方式')
  await page.getByText('自行填写').click()
  await page.getByText('结算金额(元)').click()
  for (const key of '20.05') await page.getByRole('button', { name: key, exact: true }).click()
  await page.getByRole('button', { name: '确认', exact: true }).click()
  await tap('确定')
  await sees('结算金额提交后不可更改，确定结算金额为：20.05元吗')
  await confirmDialog()
  await sees('合车结算审核中')

  decideAll('320', carOrderNo, 'S')
  await reLaunch('/pages/orderDetail/index', { carOrderNo })
  await openPartners()
  await tap('确认完成合车')
  await confirmDialog()
  await sees('合车完成')
  await sees('20.05')
})
