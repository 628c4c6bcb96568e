/*
 * Submits purchases through the real pages, with the backend's answers replaced where a question
 * or a refusal is needed. The first test walks through the questions about buying back, price and
 * deposit, stopping at each in turn, and then looks at what was sent. The second tries to submit
 * without the extra fields that a contract's template asks for, from two different pages.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { describe } from '@backend/cars/applications'
import { orders } from '@backend/cars/store'
import { designedForms } from '@backend/sample/forms'
import { answerInstead, openApp } from '@tests/app'
import { opens, row, tap, type } from '@tests/form'
import { qryPrePurcList, qryRepurchaseCar } from '@/api/orderForm'
import { loanApply, type PurchaseApplication } from '@/api/purchase'
import { fastEst } from '@/api/valuation'
import { userBack } from '@/platform/pages'

test('each question may stop a purchase; what is sent tells of the price checks so far', async () => {
  const { carId, carOrderNo } = orders.find(({ ordSts, compId }) => ordSts === '042' && compId === 'C1001')!
  const sent: PurchaseApplication[] = []
  answerInstead(loanApply, (form) => {
    // Each form is kept before it is answered. The first one is refused, so the purchase has to be
    // submitted a second time.
    sent.push(form)
    return sent.length > 1 ? { carOrderNo } : refuse('额度不足')
  })
  answerInstead(qryRepurchaseCar, () => ({ buyBackCarFlg: 'Y' }))
  answerInstead(qryPrePurcList, () => [{ ordNo: 'D1', feeNm: '预采定金', payAmount: 5000 }])
  let checks = 0
  answerInstead(fastEst, async () => {
    // Whoever wants to leave with what he has typed has to wait for the question.
    await userBack()
    // Every check gets the next number, which later tells which of them were sent along.
    return { riskType: '02', riskMesg: '价格偏高', cnlTyp: 'FAST_EST', cnlOrdNo: String(++checks) }
  })
  await openApp(`/pages/carProcurement/index?type=03&carId=${carId}`)
  await type('车辆来源备注', '朋友介绍')

  const answerAll = async (...answers: string[]) => {
    await tap('提交')
    for (const answer of answers) await tap(answer)
  }
  // This stops at the first question, before any price check. The next two attempts use up checks
  // 1 and 2 without sending anything.
  await answerAll('我再看看')
  await answerAll('回购车辆', '修改价格')
  await answerAll('回购车辆', '继续提交')
  await expect.element(page.getByText(/^已付5,000.00元预采定金未抵扣车款/)).toBeVisible()
  await tap('取消')
  expect(sent).toEqual([])
  await answerAll('回购车辆', '继续提交', '确定')
  await expect.element(page.getByText('额度不足')).toBeVisible()
  // With the deposit ticked, its question no longer comes up, so the last attempt needs one answer
  // fewer.
  await page.getByRole('checkbox', { name: '预采定金' }).click()
  await answerAll('回购车辆', '继续提交')
  await opens('pages/orderDetail/index')

  const priceChecks = sent.map(({ ordCnlQryVos }) => ordCnlQryVos!.map((check) => check.cnlOrdNo))
  // Checks 1 and 2 belong to attempts that were given up and are not sent. Check 3 went out with
  // the refused form and goes along again beside check 4.
  expect(priceChecks).toEqual([['3'], ['3', '4']])
  expect(sent[0]!.buyBackCarFlg).toBe('Y')
})

test.each([
  ['carProcurement', '提交', '&back=back'],
  ['orderDetail/replenPurcSign', '直接提交', ''],
])('%s asks for the fields of a contract, of which an empty record has none', async (folder, action, query) => {
  const order = orders.find(({ ordSts, compId }) => ordSts === '042' && compId === 'C1001')!
  const { carId, carOrderNo } = order
  // The stored order has an object without entries for its extra fields. It must count as not
  // filled in, although an empty object is truthy in JavaScript.
  describe(order, { templateCode: 'M0301', contractFormParms: {} })
  // The template is a copy of an existing design under the code that the order names.
  designedForms.add({ ...designedForms.get('STD_04')!, code: 'M0301' })
  await openApp(`/pages/${folder}/index?carId=${carId}&carOrderNo=${carOrderNo}${query}`)
  await expect.element(row('电子合同补充字段')).toBeVisible()
  await tap(action)
  await expect.element(row('电子合同补充字段').getByText('请输入电子合同补充字段')).toBeVisible()
})
