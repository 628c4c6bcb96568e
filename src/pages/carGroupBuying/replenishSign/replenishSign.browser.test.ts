/*
 * Drives the pages for supplementary agreements of a group purchase through the browser, against
 * the sample purchases JC1002 and JC1005. The first test follows one agreement from the empty form
 * to its paper signature, the second looks at what the form sends, and the third ends agreements
 * early. The tests share the helpers that open the form and fill in the fields of a template, and
 * each opens the app anew.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { addPhoto, choose, open, opens, row, tap } from '@tests/form'
import { replContractApply } from '@/api/groupPurchase'
import { approvals } from '@/dict/approval'
import { userBack } from '@/platform/pages'

const pages = 'pages/carGroupBuying/replenishSign'
const [plain, guaranteed] = ['批量采购补充协议', '批量采购补充协议（含担保）']
/**
 * A text may occur more than once on a page, and an assertion on a locator with several matches
 * fails; the last match is taken.
 */
const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()

async function openForm() {
  await openApp(`/${pages}/replenishSignList?carCtrlOrdNo=JC1002`)
  await says('暂无补充合同,请根据业务实际需要新增协议')
  await tap('新增')
  await opens(`${pages}/replenishSignAdd`)
}

/**
 * Needs a chosen template that has fields of its own, since their row doesn't exist before. It
 * ends back on the form, where the row tells only that something was entered.
 */
async function fillIn() {
  await expect.element(row('补充协议补充字段')).toBeVisible()
  open('补充协议补充字段')
  await opens('pages/fromH5/index')
  await page.getByRole('button', { name: '请选择' }).first().click()
  await tap('确定')
  await tap('提交')
  await opens(`${pages}/replenishSignAdd`)
  await expect.element(row('补充协议补充字段')).toHaveTextContent('已输入')
}

test('An agreement is drawn up, seen, approved and signed on paper after all', async () => {
  await openForm()
  await tap('确定')
  await says('请选择电子合同')
  await choose('补充协议', guaranteed)
  await says('担保人')
  await tap('确定')
  await says('请输入电子合同补充字段')
  await fillIn()
  await tap('选择签约人')
  await page.getByRole('article').filter({ hasText: '周海涛' }).getByRole('button', { name: '选择' }).click()
  await opens(`${pages}/replenishSignAdd`)
  await tap('预览合同')
  await opens('pages/agreement/index')
  await userBack()
  await tap('确定')
  await opens(`${pages}/replenishSignList`)
  await says('签约审核中')

  // The decision is made behind the pages, so the agreement goes on from 签约审核中 to signing without
  // a visit to the approvals.
  decideAll(approvals.groupPurchaseAgreement, 'JC1002', 'S')
  await page.getByText(guaranteed).last().click()
  await opens(`${pages}/replenishSignDetail`)
  // elements() reads the page just once and doesn't wait, hence the poll until both codes are
  // there.
  await expect.poll(() => page.getByAltText('签约二维码').elements()).toHaveLength(2)
  await page.getByText('线下签约', { exact: true }).click()
  await tap('提交')
  await says('线下合同不能为空')
  await addPhoto('线下合同')
  await tap('关闭')
  await tap('提交')
  await opens(`${pages}/replenishSignList`)
  await says('签约完成')
  await page.getByText(guaranteed).last().click()
  await says('补充协议(线下签约)')
})

test('What belongs to another template or way of signing is not sent', async () => {
  await openForm()
  const sent = vi.fn()
  answerInstead(replContractApply, sent)
  await choose('补充协议', guaranteed)
  await fillIn()
  // Going to the other template and back must empty the fields, even though the template is the
  // same in the end as when they were filled in.
  await choose('补充协议', plain)
  await choose('补充协议', guaranteed)
  await expect.element(row('补充协议补充字段')).toHaveTextContent('请输入')

  await choose('签约方式', '线下签约')
  await expect.element(page.getByRole('button', { name: '预览合同' })).not.toBeInTheDocument()
  await addPhoto('补充协议')
  await tap('关闭')
  await tap('确定')
  // The request may go out some time after the tap. What belongs to signing by link is expected as
  // an empty string or an empty list, though a template had been chosen before the switch to
  // paper.
  await expect
    .poll(() => sent.mock.lastCall?.[0])
    .toMatchObject({
      signMethod: 'OFFLINE',
      templateCode: '',
      signerList: [],
      replSignerList: [],
      kvrsFileDtoList: [{ fileType: '410', filePathList: [expect.any(String)] }],
    })
})

test('An agreement is withdrawn and then stays closed; one that is being signed can be cancelled', async () => {
  await openApp(`/${pages}/replenishSignList?carCtrlOrdNo=JC1005`)
  await page.getByText('签约审核中').click()
  await tap('撤销审核')
  await says('撤销成功')
  await opens(`${pages}/replenishSignList`)
  await expect.element(page.getByText('签约审核中')).not.toBeInTheDocument()
  // This tap must lead nowhere: the next step still looks for its entry on the list.
  await page.getByText('签约取消').first().click()

  await page.getByText('签约中').click()
  await opens(`${pages}/replenishSignDetail`)
  await tap('取消签约')
  await opens(`${pages}/replenishSignList`)
  await expect.element(page.getByText('签约中', { exact: true })).not.toBeInTheDocument()
})
