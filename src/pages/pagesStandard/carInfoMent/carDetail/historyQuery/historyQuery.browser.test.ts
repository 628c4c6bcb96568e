/*
 * Tests what the two history forms demand before a query is made. The claims form is submitted too
 * early on purpose, once without the second photo and once without consent, and then followed to
 * the cashier; the other form is only given a VIN that is too short.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { queries } from '@backend/queries/store'
import { openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { opens, photograph, row, tap, type } from '@tests/form'

const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
/**
 * The store keeps its queries in order of insertion, so the last is the one just made.
 */
const newest = () => [...queries.values()].at(-1)!
const folder = '/pages/pagesStandard/carInfoMent/carDetail'

test('the claims of a car need both photos and go to the cashier', async () => {
  await openApp(`${folder}/indanger/indangerSelect`, { as: 'standard' })
  await photograph('行驶证照片')
  await expect.element(row('VIN码').getByRole('textbox')).not.toHaveValue('')
  await tap('确定')
  await says('请完善图片信息')
  await photograph('车辆左前照片')
  await callsDone()
  // Replaces the VIN read from the photo, and the typed one must be in the stored query.
  await type('VIN码', 'LSVAB4188E2201013')
  await tap('确定')
  await says('请阅读并勾选协议')
  await page.getByRole('checkbox').click()
  await tap('确定')
  await says('原价')
  await page.getByPlaceholder('请输入代金券码').fill('DJQ20')
  await tap('立即支付')
  await opens('pages/cashierDesk/CashierDesk')
  expect(newest()).toMatchObject({ qryTyp: '04', vinNo: 'LSVAB4188E2201013', actualPayAmt: 19 })
  expect(newest().kvrsFileRespVoList).toHaveLength(2)
})

test('a VIN has 17 characters', async () => {
  await openApp(`${folder}/mance/manceSelect`, { as: 'standard' })
  // One character short: this has 16.
  await type('VIN码', 'LSVAB4188E220101')
  await tap('确定')
  await says('请输入正确的VIN码')
})
