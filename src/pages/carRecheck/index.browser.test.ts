/*
 * Takes a recheck from the order's tab through form, approval, withdrawal and a second try, and
 * checks who is offered which button. The tests act on the pages but also change and read the
 * order in the test back end directly. What the back end answers instead is set before the page
 * that asks for it opens.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Order } from '@backend/cars/record'
import { orders } from '@backend/cars/store'
import { runningFlow } from '@backend/core/workflow'
import { answerInstead, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { chooseFiles, sampleFile } from '@tests/files'
import { confirmDialog, nextTap, opens } from '@tests/form'
import { formConfigQuery } from '@/api/appForm'
import { detailQuery, type OrderRecord } from '@/api/orderRecord'
import { approvals } from '@/dict/approval'

const button = (name: string) => page.getByRole('button', { name, exact: true })
const row = (label: string) => page.getByRole('group', { name: label, exact: true })
/**
 * The last match is taken, as the same words may stand on the page more than once and a click
 * needs exactly one element.
 */
const text = (words: string) => page.getByText(words, { exact: true }).last()
const seen = (words: string) => expect.element(text(words)).toBeVisible()
/** Taps on the bottom bar that follow each other too soon are dropped. */
const tap = async (name: string) => {
  await nextTap()
  await button(name).click()
}

/**
 * The order is looked up again once the app is open, so that a test changes and checks the record
 * that the store holds by then.
 */
async function openTab(matches: (order: Order) => boolean, options?: { as: 'buyer' }) {
  const { carOrderNo } = orders.find(matches)!
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`, options)
  await page.getByRole('tab', { name: '复检' }).click()
  return orders.get(carOrderNo)!
}
const isNew = ({ recheckSts }: Order) => recheckSts === 'NOT_INIT'

test('a recheck is handed in, withdrawn, sent again and approved', async () => {
  const order = await openTab(isNew)
  // Tag '401' reaches the form as 一手车. The tag is followed to the end of this test.
  order.tagIdList = ['401']
  await seen('未提交')
  await tap('发起复检')
  await expect.element(row('车辆标签').getByText('一手车')).toBeVisible()
  // Handing in without a state only brings the message, so the form is still there to be filled.
  await tap('确定')
  await seen('请选择复检状态')
  await row('复检状态').getByRole('button').click()
  await text('复检不通过').click()
  await confirmDialog()
  await row('复检内容').getByRole('textbox').fill('底盘渗油')
  await row('附件').getByText('添加图片').click()
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('相册选择')
  await expect.element(button('删除')).toBeVisible()
  await tap('关闭')
  await tap('确定')
  await seen('复检提交成功')

  // nth counts from zero: the words have to be there at least twice, and the second is checked.
  await expect.element(page.getByText('审核中', { exact: true }).nth(1)).toBeVisible()
  await expect.element(button('发起复检')).not.toBeInTheDocument()
  await text('车辆复检').click()
  await seen('底盘渗油')
  await tap('撤销申请')
  await seen('确定要撤销该复检申请吗？')
  await confirmDialog()

  await expect.element(page.getByText('申请撤销', { exact: true }).nth(1)).toBeVisible()
  // The car's own tag changes while the recheck is withdrawn. The form still shows 一手车, so it
  // takes the tags from the withdrawn recheck and not from the car.
  order.tagIdList = ['402']
  await text('车辆复检').click()
  await tap('重新提交')
  await expect.element(row('车辆标签').getByText('一手车')).toBeVisible()
  await tap('确定')
  await opens('pages/orderDetail/index')
  await expect.element(page.getByText('审核中', { exact: true }).nth(1)).toBeVisible()

  // Has to come before the decision, while the flow is still running.
  const flow = runningFlow('180', { carOrderNo: order.carOrderNo })!
  expect(flow.record).toMatchObject({ recheckContent: '底盘渗油', kvrsFileRespVos: [{ fileType: '300' }] })
  decideAll(approvals.recheck, order.carOrderNo, 'S')
  // Approval writes the outcome to the order: the tags go from '402' back to the '401' that was
  // handed in, and the state becomes the one chosen in the form.
  expect(order).toMatchObject({ recheckSts: 'RECHECK_FAILED', tagIdList: ['401'] })
  await text('车辆复检').click()
  await seen('底盘渗油')
  await expect.element(button('重新提交')).not.toBeInTheDocument()
})

test('a company asks for tags, which the car has none of, and hides a field', async () => {
  // One field for each thing a company can set: a value to start with, a duty to fill in, and a
  // row that is hidden.
  const fields = [
    { name: 'recheckSts', defaultValue: 'RECHECK_SUC' },
    { name: 'tagIdList', isRequired: true },
    { name: 'recheckCompleteTime', isShow: false },
  ]
  answerInstead(formConfigQuery, () => ({ formJson: JSON.stringify(fields) }))
  // Only an empty list matches; an order without any list gives undefined here and is passed over.
  const order = orders.find(({ tagIdList }) => tagIdList?.length === 0)!
  await openApp(`/pages/carRecheck/index?carOrderNo=${order.carOrderNo}`)
  await expect.element(row('复检状态').getByText('复检通过')).toBeVisible()
  await expect.element(row('复检完成时间')).not.toBeInTheDocument()
  await tap('确定')
  await seen('请选择车辆标签')
})

test('who neither bought nor rechecks the car can only read', async () => {
  // The car was bought by U1, so the buyer who is signed in has no part in it.
  await openTab((order) => isNew(order) && order.purcPersonId === 'U1', { as: 'buyer' })
  await seen('未提交')
  await expect.element(button('分配复检员')).not.toBeInTheDocument()
  await expect.element(button('发起复检')).not.toBeInTheDocument()
})

// The two buttons don't hang on the same condition: here one is offered without the other.
test('an order that tells no state offers no recheck, but a rechecker can be chosen', async () => {
  const order = orders.find(isNew)!
  answerInstead(detailQuery, () => ({ ...order, recheckAuditSts: '' }) as OrderRecord)
  await openTab(isNew)
  await expect.element(button('分配复检员')).toBeVisible()
  await expect.element(button('发起复检')).not.toBeInTheDocument()
})
