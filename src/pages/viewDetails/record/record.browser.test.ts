/*
 * Drives the record page of an order in a browser against the test back end. The tests open the
 * record, go through its tabs and actions, and then check what the page shows and, for most
 * changes, what the back end's order holds. Several change data behind the page's back or replace
 * an answer of the back end, so the order of steps within a test matters.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { runningFlow } from '@backend/core/workflow'
import { answerInstead, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { nextTap, opens, tap, tapMore } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { modifyTag, qryTagList } from '@/api/carInfo'
import { detailQueryNew } from '@/api/fullRecord'
import { ordPurcParamUpdate, ordSellBelongsDeptUpdate } from '@/api/orderChange'
import { approvals } from '@/dict/approval'

const says = (text: string) => expect.element(page.getByText(text)).toBeVisible()
/**
 * Both the page opened by default and the one that the actions are expected to return to.
 */
const route = 'pages/viewDetails/index'

/**
 * The order returned is the back end's own object, so a test sees in it what the page has changed
 * since. For "1044" the car's id is "CAR1044".
 */
async function openRecord(end: string, options?: Parameters<typeof openApp>[1], opener = route) {
  const carOrderNo = orderNumber(end)
  await openApp(`/${opener}?carOrderNo=${carOrderNo}&carId=CAR${end}`, options)
  return orders.get(carOrderNo)!
}
const openTab = (name: string) => page.getByRole('tab', { name }).click()

test('A record leads to the partners of its car and to those who are paid for them', async () => {
  await openRecord('1044')
  await openTab('采购信息')
  await page.getByText('合伙信息').click()
  await opens('pages/viewDetails/partList')
  await says('合伙人信息2')
  await page.getByText('点击查看').last().click()
  await opens('pages/viewDetails/collPersonDetail')
  await says('收款账户类型')
})

// The tag is added through the API once the page is open, so the page itself still knows the old
// tags. Were the selection built from those, saving would lose 准新车; the last expectation wants
// both.
test.each([route, 'pages/carMent/detail'])('%s: tags are added to those that the car has by now', async (opener) => {
  const order = await openRecord('1044', {}, opener)
  const tags = await qryTagList({ tagType: 'CAR' })
  const idOf = (name: string) => tags.find(({ tagName }) => tagName === name)!.id
  await expect.element(page.getByRole('button', { name: '更多' })).toBeVisible()
  await modifyTag({ carOrderNo: order.carOrderNo, tagIdList: [idOf('准新车')] })
  // The record offers this action directly, the other page only in its menu of further actions.
  if (opener === route) await tap('修改车辆标签')
  else {
    await tapMore('修改车辆标签')
  }
  await opens('pages/carMent/carTagSelect')
  await page.getByText('准新车').last().click()
  await page.getByRole('checkbox', { name: '支持分期' }).click()
  await page.getByRole('button', { name: '确定' }).first().click()
  await tap('确定')
  await opens(opener)
  await says('修改成功')
  await says('支持分期')
  expect(order.tagIdList).toEqual([idOf('准新车'), idOf('支持分期')])
})

// The picker drops a choice equal to the last one it has saved. Were a choice remembered before
// the back end accepts it, the later picks of the same department would end without a question.
test('A department that wasn’t saved can be picked again, and the record shows the saved one', async () => {
  const order = await openRecord('1044')
  const pick = async (answer: '取消' | '确定') => {
    await tapMore('分配销售负责部门')
    await opens('pages/preSellAdd/selectDepartment')
    await page.getByRole('button', { name: '选择部门' }).last().click()
    await opens(route)
    await says('确定要将该车辆的销售负责部门设置为【安行名车】吗？')
    await nextTap()
    await page.getByRole('button', { name: answer, exact: true }).click()
  }
  await pick('取消')
  // Only the second pick is refused; `restore` must come before the third, which has to succeed.
  const restore = answerInstead(ordSellBelongsDeptUpdate, () => refuse('系统繁忙'))
  await pick('确定')
  await says('系统繁忙')
  restore()
  await pick('确定')
  await says('分配成功')
  await expect.element(page.getByText('安行名车', { exact: true })).toBeVisible()
  expect(order.sellBelongDeptId).toBe('D1')
})

test('An order gets another purchaser only after a yes, and the record shows him', async () => {
  const order = await openRecord('1044')
  const pick = async (name: string, answer: '取消' | '确定') => {
    await tapMore('修改采购员')
    await opens('pages/preSellAdd/operList')
    await page.getByRole('button', { name }).click()
    await says(`确定要将采购员修改为【${name}】吗？`)
    await nextTap()
    await page.getByRole('button', { name: answer, exact: true }).click()
  }
  // Taken out before anything is picked, since `order` itself changes with the back end.
  const { purcPersonId } = order
  await pick('周敏', '取消')
  expect(order.purcPersonId).toBe(purcPersonId)
  await pick('刘志远', '确定')
  await says('修改成功')
  expect(order).toMatchObject({ purcPersonId: 'U12', purcerNickNm: '刘志远' })
})

test('The form of a remark begins with what a colleague has written meanwhile', async () => {
  const { carOrderNo } = await openRecord('1044')
  // Waits until the record has been shown, so that the remark written next is newer than what the
  // page has loaded.
  await says('车辆信息')
  await ordPurcParamUpdate({ carOrderNo, bizSceneCode: 'PURC_REMARK_PARM', purcRemarkFormParms: { remark: '带脚垫' } })
  // Decides the approval of the colleague's change, so that the remark is in force rather than
  // waiting.
  decideAll(approvals.purchaseRemark, carOrderNo, 'S')
  await tap('修改采购备注')
  await expect.element(page.getByPlaceholder('请输入采购备注')).toHaveValue('带脚垫')
})

// The same button is tapped twice: first it leads to the form, and after the form was sent it
// leads to the page of the waiting change.
test('A remark whose change waits for approval shows that change', async () => {
  await openRecord('1044')
  await tap('修改采购备注')
  await opens('pages/fromH5/index')
  await tap('提交')
  await tap('确定')
  await opens(route)
  await tap('修改采购备注')
  await opens('pages/fromH5/auditRemark')
})

test('A tab that is chosen further down opens at the top of its section', async () => {
  await openRecord('1044')
  await openTab('采购信息')
  // Without scrolling down first, the heading of the next tab might be in view anyway and the test
  // would prove nothing.
  page.getByText('采购合同信息').element().scrollIntoView()
  await openTab('出售信息')
  await expect.element(page.getByText('出售费用信息')).toBeInViewport()
})

// The whole answer is an empty object, replaced before the page opens. Each tab must still show
// its first heading, and a remark must still be sent from a record that has none of its parts.
test('A record can be read, and corrected, without the parts that the back end leaves out', async () => {
  answerInstead(detailQueryNew, () => ({}))
  const { carOrderNo } = await openRecord('1044')
  for (const [name, title] of Object.entries({
    采购信息: '采购费用信息',
    出售信息: '出售费用信息',
    收支明细: '收入',
  })) {
    await openTab(name)
    await says(title)
  }
  await tap('修改采购备注')
  await tap('提交')
  await tap('确定')
  await opens(route)
  // The page's return alone wouldn't show that the change arrived; a running flow for this order
  // does.
  expect(runningFlow('350', { carOrderNo })).toBeTruthy()
})

test('Who neither bought the car nor sells it sees no price and no party', async () => {
  await openRecord('1015', { as: 'buyer' })
  await openTab('采购信息')
  // The section must be there before the absences are checked, as they would also hold on a page
  // still loading.
  await says('采购费用信息')
  for (const hidden of ['采购价(元)', '售车人信息', '更多'])
    await expect.element(page.getByText(hidden)).not.toBeInTheDocument()
})
