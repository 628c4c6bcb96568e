/*
 * Follows the inspection fee of one car through the app: withdrawn, submitted again, approved and
 * paid, with the tabs of the list showing how far it has come. The approval is decided by a
 * helper, without its pages.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { runningFlow } from '@backend/core/workflow'
import { orders } from '@backend/cars/store'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { opens, tap } from '@tests/form'
import { payFee } from '@tests/steps/payment'
import { approvals } from '@/dict/approval'
import { reLaunch } from '@/platform/pages'

const folder = 'pages/feeApplyMent'
const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()

test('fees are withdrawn, applied for again, approved and paid', async () => {
  await openApp('/pages/index/index')
  // The fee must still be waiting for approval, or there would be nothing to withdraw.
  const car = orders.find(({ carOrderNo }) => runningFlow('90', { carOrderNo })?.record.feeName === '车辆检测费')!
  // The VIN is needed too, as other cars can have the same fee.
  const card = () => page.getByRole('article').filter({ hasText: '车辆检测费' }).filter({ hasText: car.vinNo })
  const showTab = async (name: string) => {
    await tap('费用申请')
    await opens(`${folder}/list`)
    await page.getByRole('tab', { name }).click()
  }

  await showTab('审核中')
  await card().click()
  await opens(`${folder}/detail`)
  await tap('撤销申请')
  await tap('确定')
  await says('审核撤销')
  await tap('重新提交')
  await opens('pages/orderDetail/otherFee/addFeeApply')
  // The form has taken over the old application; nothing is typed before it is sent.
  await says('顾晓雯')
  await tap('提交')
  await opens(`${folder}/list`)
  await expect.element(card()).toHaveTextContent('审核中')

  decideAll(approvals.fees, car.carOrderNo, 'S')
  await payFee(car)
  // showTab begins with an entry of the index page, so the app has to be back there.
  await reLaunch('/pages/index/index')
  await showTab('打款成功')
  await expect.element(card()).toHaveTextContent('打款成功')
})
