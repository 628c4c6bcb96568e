/*
 * Mounts the fee card in a browser with made-up applications and checks how it groups and numbers
 * fees, where it finds vouchers and what a tap opens.
 */
import { h } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { opens } from '@tests/form'
import type { FeeApplication, FeeItem } from '@/api/feeApplication'
import FeeItemCard from './fee-item-card.vue'

const fee = (feeName: string, more: Partial<FeeItem> = {}): FeeItem => ({ feeName, feeAmount: '1280', ...more })
const voucher = { fileType: '1041', filePathVoList: [{ filePath: 'a.pdf', ossFilePathList: ['a.pdf'] }] }
/**
 * Each list after the type becomes one entry, and all entries share the number VIN1.
 */
const open = (feeTyp: FeeApplication['feeTyp'], ...fees: FeeItem[][]) =>
  openView(() =>
    h(FeeItemCard, {
      formData: { feeTyp, feeApplyInfoList: fees.map((expFeeItemVos) => ({ expFeeItemVos, vinNo: 'VIN1' })) },
    }),
  )
const shown = (text: string) => expect.element(page.getByText(text, { exact: true }))

test('fees stand by car and are numbered where a car has several; a tap opens one', async () => {
  await open(
    'CAR_EXPENSES',
    [fee('停车费', { kvrsFileRespVo: [], kvrsFileRespVos: [voucher] })],
    [fee('机电维修', { kvrsFileRespVo: [voucher] }), fee('精洗', { costGenerationTime: '20261201103000' })],
  )
  for (const text of ['关联车辆2', '费用项：停车费', '费用项1：机电维修']) await shown(text).toBeVisible()
  // Three fees but two vouchers: one comes from `kvrsFileRespVos` because the other list is empty,
  // one from `kvrsFileRespVo`, and 精洗 has none.
  expect(page.getByText('费用项凭据').elements()).toHaveLength(2)
  await page.getByText('费用项2：精洗').click()
  await opens('pages/feeApplyMent/feeItemDetail')
  await shown('发票未上传').toBeVisible()
  await expect.element(page.getByText('2026-12-01 10:30:00').last()).toBeVisible()
})

test('daily expenses have no car', async () => {
  await open('DAILY_EXPENSES', [fee('场地租金')])
  await shown('费用信息').toBeVisible()
  // VIN1 is in the data here too, so its absence shows that the card itself leaves it out.
  expect(page.getByText('VIN1').query()).toBeNull()
})
