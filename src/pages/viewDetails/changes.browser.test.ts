/*
 * Browser tests of two forms that correct an order: the source of the car and the instalments. The
 * API calls are replaced, so each test decides what the form reads and collects what it sends.
 * Both make sure that values the user did not touch go back as they were read.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { choose, opens, row, tap, type } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { detailQueryNew, type FullOrderRecord, type Instalments, qryOrdInstallmentInfo } from '@/api/fullRecord'
import { editCarCustomerSource, installmentInfoUpdate } from '@/api/orderChange'

const carOrderNo = orderNumber('1044')

test('a source is changed once it has been read, and one that is out of use stays', async () => {
  // Read at each call, so one stub first refuses and later answers.
  let isThere = false
  const ordPurcInfoVo = { purcCarSourceId: '105', purcCarSourceRemark: '' }
  answerInstead(detailQueryNew, () => (isThere ? ({ ordPurcInfoVo } as FullOrderRecord) : refuse('系统繁忙')))
  const sent: unknown[] = []
  // `void` drops the new length that `push` returns, so the stub replies with nothing.
  answerInstead(editCarCustomerSource, (change) => void sent.push(change))
  await openApp(`/pages/viewDetails/updateSource?type=purc&carOrderNo=${carOrderNo}`)
  await expect.element(page.getByRole('heading', { name: '修改车辆来源信息' })).toBeVisible()
  await expect.element(page.getByText('重新加载')).toBeVisible()
  // Without a record there is nothing to confirm, and no blank values can overwrite the stored
  // ones.
  await expect.element(page.getByRole('button', { name: '确认' })).not.toBeInTheDocument()

  isThere = true
  await page.getByRole('button', { name: '重新加载' }).click()
  // Only the remark is typed; the source 105 has to survive from the reply.
  await type('车辆来源备注', '年底批量退役')
  await tap('确认')
  await opens('pages/index/index')
  expect(sent).toMatchObject([{ carOrderNo, purcCarSourceId: '105', purcCarSourceRemark: '年底批量退役' }])
})

test('a sale without instalments keeps what was known of them, and amounts are checked', async () => {
  // The amount has more decimals than the form accepts, so it serves both the check and the proof
  // that it is kept.
  const stored = { installmentFlg: 'Y', downPayment: '30000.12345', loanContract: 'DK1' } as Instalments
  answerInstead(qryOrdInstallmentInfo, () => stored)
  const sent: unknown[] = []
  answerInstead(installmentInfoUpdate, (change) => void sent.push(change))
  await openApp(`/pages/viewDetails/installmentInfo?carOrderNo=${carOrderNo}`)
  await expect.element(row('首付金额(元)')).toBeVisible()
  await tap('提交')
  await expect.element(page.getByText('请输入正确的首付金额(元)').first()).toBeVisible()

  // Takes the field for the amount away and its check with it, which lets the same value through.
  await choose('是否分期', '否')
  await expect.element(row('首付金额(元)')).not.toBeInTheDocument()
  await tap('提交')
  await opens('pages/index/index')
  // One entry is expected, so the refused attempt sent nothing. The amount 30000.12345 and the
  // contract DK1 go along unchanged beside the new flag.
  expect(sent).toMatchObject([{ ...stored, installmentFlg: 'N', carOrderNo }])
})
