/*
 * Follows a supplementary agreement on its detail page and its signing page through signing,
 * cancelling, withdrawing and signing on paper. openAgreement finds a sample by title and state
 * and opens it, and offers then reads the buttons at the bottom after each step. Some steps change
 * the back end behind the open page, and coming back to the page has to bring the buttons up to
 * date. The last test replaces the back end's answer with one full of nulls.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { addPhoto, opens, row, tap } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { signAll } from '@tests/steps/signing'
import { queryReplContracrtRecords, queryReplContractDetail } from '@/api/agreement'
import { approvals } from '@/dict/approval'
import { navigateBack, navigateTo, topPage } from '@/platform/pages'

const folder = 'pages/orderDetail/supplementAgreement'
const says = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()
/**
 * Polled, because the title may change after the page has opened.
 */
const titled = (title: string) => expect.poll(() => topPage.value!.title).toBe(title)
/** What the page on top offers. */
const offers = (...names: string[]) =>
  expect
    .poll(() => {
      // Several pages can be in the document at once, each with its bar, so the last visible one
      // is taken as that of the page on top. Names and order must both match.
      const bars = [...document.querySelectorAll('.car-bottom-view')].filter((bar) => bar.checkVisibility())
      return [...bars.at(-1)!.querySelectorAll('button')].map((button) => button.textContent!.trim())
    })
    .toEqual(names)

/** Opens a sample agreement of a car in stock as the list of them does. */
async function openAgreement(title: string, state: string) {
  await openApp('/pages/index/index')
  const carOrderNo = orderNumber('1029')
  const { contractInfoList = [] } = await queryReplContracrtRecords({ carOrderNo })
  const isIt = ({ contractTitle, carAssessResult, contractStatus }: (typeof contractInfoList)[number]) =>
    contractTitle === title && [carAssessResult, contractStatus].includes(state)
  // The state may be that of the approval or that of the signing, so 'TO_AUDIT' and 'P' both find
  // a sample. Without a match the test fails here.
  const { ordTaskId, contractId = '' } = contractInfoList.find(isIt)!
  await navigateTo(`/${folder}/auditDetail`, { ordTaskId, contractId })
  return carOrderNo
}

test('what all have signed leads to the application for its fees', async () => {
  await openAgreement('采购价变更协议', 'P')
  await offers('取消签约', '查看审核', '查看签约(签约中)')
  await tap('查看签约(签约中)')
  await opens(`${folder}/signDetail`)
  await titled('签约中')
  await signAll()
  await expect.element(page.getByText('线下签约')).not.toBeInTheDocument()
  await navigateBack()
  // Once everybody has signed there is nothing left to cancel, and the application for fees takes
  // its place.
  await offers('查看审核', '发起费用申请', '查看签约(签约完成)')
  await tap('发起费用申请')
  await opens('pages/orderDetail/otherFee/index')
  expect(topPage.value!.query).toMatchObject({ contractName: '采购价变更协议', contractId: expect.any(String) })
})

test('an application that was approved meanwhile has a signing to cancel', async () => {
  const carOrderNo = await openAgreement('采购补充协议', 'TO_AUDIT')
  await offers('撤销申请', '查看审核')
  // The open page doesn't know of this approval; it has to notice when the user returns from the
  // record of the audit.
  decideAll(approvals.agreement, carOrderNo, 'S')
  await tap('查看审核')
  await opens('pages/orderDetail/examineRecord')
  await navigateBack()
  await offers('取消签约', '查看审核', '查看签约(签约中)')
  await tap('取消签约')
  await tap('确定')
  await says('取消成功')
  await offers('查看审核', '查看签约(签约取消)')
})

test('a withdrawn application leaves the page', async () => {
  await openAgreement('采购补充协议', 'TO_AUDIT')
  await tap('撤销申请')
  await says('确定取消审核吗？')
  await tap('确定')
  await opens('pages/index/index')
  await says('撤销成功')
})

test('photos of the paper outlast a look at the link', async () => {
  // The argument is evaluated first, so the agreement is opened while it waits for approval and
  // approved right after.
  decideAll(approvals.agreement, await openAgreement('采购补充协议', 'TO_AUDIT'), 'S')
  const { ordTaskId } = topPage.value!.query
  await navigateTo(`/${folder}/signDetail`, { ordTaskId: ordTaskId! })
  await page.getByText('线下签约').click()
  await tap('确认')
  await says('上传合同不能为空')
  await addPhoto('上传合同')
  await tap('关闭')
  // The anchors keep out longer labels such as 线下签约.
  await tap(/^签约$/)
  await opens('pages/sign/index')
  await navigateBack()
  // The photo was chosen but not submitted, and must still be there after closing the dialog and
  // visiting the signing page.
  await expect.element(row('上传合同').getByRole('img')).toBeVisible()
  await tap('确认')
  await opens(`${folder}/auditDetail`)
  await offers('查看审核', '发起费用申请', '查看签约(签约完成)')
})

test('what the back end has nothing for is left out', async () => {
  // Null isn't undefined: default values in a destructuring don't replace it, so each of these
  // fields needs its own handling in the pages.
  const none = { terminateContractRspVo: null, auditContractVoList: null, signerUrlList: null, signerList: null }
  const agreement = { contractBusiType: '21', signMethod: 'ONLINE', carAssessResult: 'S', contractStatus: 'P', ...none }
  // The cast lets the nulls past the declared type of the answer.
  answerInstead(queryReplContractDetail, () => agreement as never)
  await openApp(`/${folder}/auditDetail?ordTaskId=OT1`)
  await tap('查看签约(签约中)')
  await says('如已线下签署请上传')
})
