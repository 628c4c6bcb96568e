/*
 * Opens a waiting task for each of several kinds, directly by its flowTaskId, and checks the facts
 * on its page and the page it links to. The second table also checks that a withdrawal is offered
 * there or not depending on how that page was reached.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { flows, waitingStep } from '@backend/core/workflow'
import { openApp } from '@tests/app'
import { opens } from '@tests/form'
import { openAddress, navigateTo, reLaunch, topPage } from '@/platform/pages'

const button = (name: string) => page.getByRole('button', { name })
const seen = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()

async function openTask(type: string) {
  await openApp('/pages/mine/mine')
  // Flows without a waiting step yield an empty list and drop out, so this is the first step that
  // still waits.
  const waiting = flows.filter((flow) => flow.type === type).flatMap((flow) => waitingStep(flow) ?? [])[0]!
  await navigateTo('/pages/procurementPayment/index', { flowTaskId: waiting.flowTaskId })
}

test.each([
  ['140', '销售标价', '变更前标价信息', '变更后标价信息'],
  ['180', '复检通过'],
  ['320', '周敏结算42,000.00元'],
  ['350', '修改前采购备注', '修改后采购备注'],
  ['560', '1,234.50'],
])('a task of kind %s shows what is decided', async (type, ...texts) => {
  await openTask(type)
  for (const text of texts) await seen(text)
  await expect.element(button('通过')).toBeVisible()
})

test.each([
  ['50', '买入过户信息', '查看审核', '撤销申请'],
  ['70', '车辆订单', '审核情况', '撤销审核'],
  ['90', '费用申请单', '审核状态', '撤销申请'],
  ['230', '集采单', '取消申请状态', '撤销审核'],
  ['340', '合同', '查看审核', '撤销申请'],
  ['410', '预售单', '查看审核详情', '撤回申请'],
])(
  'who decides on a task of kind %s can read its %s, but not withdraw it, and comes back from there',
  async (type, link, text, withdrawal) => {
    await openTask(type)
    await button(link).click()
    // A page's file is fetched when it is first opened.
    await expect.poll(() => topPage.value!.route.route, { timeout: 10_000 }).not.toBe('pages/procurementPayment/index')
    await seen(text)
    await expect.element(button(withdrawal)).not.toBeInTheDocument()

    // Read before the relaunch, which replaces the top page. Opened again by its address, with no
    // task beneath it, the same page does offer the withdrawal, so its absence above isn't due to
    // the record.
    const { address } = topPage.value!
    await reLaunch('/pages/mine/mine')
    await openAddress(address)
    await expect.element(button(withdrawal)).toBeVisible()
    // Whoever is to decide sees there who has agreed so far.
    await page.getByText(text).last().click()
    await opens('pages/orderDetail/examineRecord')
  },
)
