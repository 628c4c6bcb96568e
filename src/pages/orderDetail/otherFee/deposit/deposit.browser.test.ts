/*
 * Follows a deposit for a pre-purchase through two refusals to its approval. It is entered on the
 * deposit page, sent again from the general fee form and then again from the deposit page, each
 * time with the payee kept. On the way the status of the car's order is changed in the store, to
 * bring up the warning about a purchase that has been sent already. The steps build on each other,
 * as each refusal needs the application sent before it.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { runningFlow } from '@backend/core/workflow'
import { feesOf } from '@backend/fees/applications'
import { applicationOf } from '@backend/fees/submission'
import { feeItems } from '@backend/sample/feeItems'
import { prePurchases } from '@backend/sample/prePurchases'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { chooseFiles, sampleFile } from '@tests/files'
import { addPhoto, confirmDialog, enter, open, opens, row, tap } from '@tests/form'
import { filesOf } from '@/api/files'
import { approvals } from '@/dict/approval'
import { at } from '@/dict/orderStatus'
import { navigateTo } from '@/platform/pages'
import { newFee } from './application'

const detail = 'pages/prePurcMent/prePurcDetail/index'
const otherPayee = '上海申捷汽车维修厂'
const prePurcNo = 'YC1002'
const seen = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()

async function chooseOwner(name: string) {
  open('费用归属方')
  await tap(new RegExp(`^${name}`))
  await expect.element(row('费用归属方').getByText(name)).toBeVisible()
}

test('a deposit is paid for a pre-purchase; a refused one goes out again with all its photos', async () => {
  await openApp(`/${detail}?prePurcNo=${prePurcNo}`)
  const { carOrderNo } = prePurchases.get(prePurcNo)!
  // Functions rather than values, because each round sends a new application and the later checks
  // must see the latest one.
  const applied = () => runningFlow('90', { carOrderNo })!
  const application = () => applicationOf(applied())!
  const fee = () => feesOf(application())[0]!.item
  const photos = () => fee().kvrsFileRespVos!.flatMap(filesOf)

  await tap('定金申请')
  await tap('确定')
  await seen('请选择费用归属方')
  await chooseOwner('周敏')
  await enter('付款金额', '3000')
  await addPhoto('付款依据')
  await tap('关闭')
  await tap('确定')
  await seen('请选择收款人')
  await tap('选择收款人')
  await opens('pages/orderDetail/otherFee/collList')
  await page.getByRole('article').filter({ hasText: otherPayee }).getByRole('button', { name: '选择' }).click()
  await seen(otherPayee)
  await tap('确定')
  await opens(detail)
  await seen('3,000.00')
  // newFee sets no feeItem, yet the stored fee carries the id of the item with the code PAY_29.
  expect(fee().feeItem).toBe(feeItems.find(({ feeCode }) => feeCode === 'PAY_29')!.id)
  expect(application().collInfo).toMatchObject({ recName: otherPayee })
  // Kept for the end, where this photo must still come first, before the one that is added in the
  // last round.
  const [photo] = photos()
  const refuse = () => {
    // The ids are read before the decision, since applied() finds a flow only while it is running.
    const { ordTaskId, procInsId: flowInstanceId } = applied()
    decideAll(approvals.fees, carOrderNo, 'F')
    return { ordTaskId, flowInstanceId }
  }

  await navigateTo('/pages/orderDetail/otherFee/addFeeApply', refuse())
  await seen(otherPayee)
  const { feeName } = newFee()
  const changes = ['添加车辆', '更换车辆', '添加费用项', `删除${orders.get(carOrderNo)!.carBrand}`, `删除${feeName}`]
  // Car and fee of a deposit are fixed, so the general form may offer no button to add, change or
  // remove them. query() doesn't wait, hence the check for the payee before it.
  for (const name of changes) expect(page.getByRole('button', { name }).query()).toBeNull()
  await page.getByText(feeName).click()
  await expect.element(row('费用项').first()).toBeVisible()
  expect(row('费用项分组').query()).toBeNull()
  open('费用项')
  await enter('费用项金额', '2000')
  await tap('确定')
  await seen('2,000.00')
  open('费用归属方')
  await tap(/^周敏/)
  const order = orders.get(carOrderNo)!
  // This state isn't among those of useLateDeposit that count as not sent, so submitting asks
  // first. purchaseReturned below is among them, and the same button then goes through without a
  // question.
  order.ordSts = at.purchaseInApproval
  const missed = '该车辆的采购已提交，定金不能再抵扣车款，售车人将多收该款。确定提交吗？'
  await tap('提交')
  await seen(missed)
  await tap('取消')
  order.ordSts = at.purchaseReturned
  await tap('提交')
  await opens(detail)
  expect(application()).toMatchObject({ bizType: 'PREPURC_DEPOSIT', collInfo: { recName: otherPayee } })

  await navigateTo('/pages/orderDetail/otherFee/PurcReq', refuse())
  await expect.element(row('付款金额').getByText('2,000')).toBeVisible()
  await seen(otherPayee)
  // keptDeposit takes over no owner, so he has to be chosen once more.
  await chooseOwner('周敏')
  chooseFiles([await sampleFile('photo.jpg')])
  await row('付款依据').getByRole('button').first().click()
  await tap('相册选择')
  await tap('关闭')
  order.ordSts = at.purchaseInApproval
  await tap('确定')
  await seen(missed)
  await confirmDialog()
  await opens(detail)
  // Two photos prove that the first one has survived both refusals and that the new one was added,
  // not put in its place.
  await expect.poll(photos).toEqual([photo, expect.anything()])
  decideAll(approvals.fees, carOrderNo, 'S')
  await navigateTo(`/${detail}`, { prePurcNo })
  await seen('付款中')
})
