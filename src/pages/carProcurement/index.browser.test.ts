import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { drafts } from '@backend/sample/drafts'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { isBlackAccQur } from '@/api/orderForm'
import { applyAgain, loanApply } from '@/api/purchase'
import { photograph, row, tap } from '@/pages/carFastEnter/fixture'
import { navigateTo, userBack } from '@/platform/pages'
import { readSlots } from '@/utils/files/slotLists'
import { opens, type } from './fixture'

const orderAt = (status: string) => orders.find(({ ordSts, compId }) => ordSts === status && compId === 'C1001')!
const says = (text: string | RegExp) => expect.element(page.getByText(text).first()).toBeVisible()
const value = (label: string) => expect.element(row(label).getByRole('textbox'))

test('a VIN that was entered before brings its car along', async () => {
  const entered = orderAt('00')
  await openApp('/pages/carProcurement/index')
  await type('VIN码', entered.vinNo.toLowerCase())
  await value('车牌号码').toHaveValue(entered.carNo!)
  await expect.element(row('采购合同价(元)').getByText(String(entered.purcPrice))).toBeVisible()
})

test('a draft comes back with its pictures, and is offered to whoever leaves', async () => {
  await openApp('/pages/carProcurement/index')
  await photograph('售车人身份证正面')
  await value('售车人名称').toHaveValue('顾晓雯')
  void userBack()
  await says('离开新增车辆')
  await tap('保存草稿')
  await opens('pages/index/index')
  const draft = [...drafts.values()].at(-1)!
  expect(JSON.parse(draft.jsonStr)).toMatchObject({ purcBack: '', signSaleVo: { sellerName: '顾晓雯' } })

  await navigateTo('/pages/carProcurement/index')
  await tap('草稿箱')
  await opens('pages/carProcurement/draftList')
  await page.getByRole('button', { name: '使用' }).first().click()
  await opens('pages/carProcurement/index')
  await value('售车人名称').toHaveValue('顾晓雯')
  await callsDone()
  const pictures = (key: 'img_enter' | 'oss_sign') => readSlots(key)!.find(({ fileType }) => fileType === '143')!
  expect(pictures('img_enter').filePathList).toHaveLength(1)
  expect(pictures('oss_sign').filePathList[0]).not.toEqual([])
})

test('a returned purchase is sent again as that order, once, after a warning about its payee', async () => {
  const { carId, carOrderNo } = orderAt('042')
  const again = vi.fn(async () => ({ carOrderNo }))
  const anew = vi.fn(async () => ({ carOrderNo }))
  answerInstead(applyAgain, again)
  answerInstead(loanApply, anew)
  answerInstead(isBlackAccQur, () => ({ blackFlag: 'Y', recName: '赵文博' }))
  await openApp(`/pages/carProcurement/index?carId=${carId}&carOrderNo=${carOrderNo}&back=back`)
  await expect.element(page.getByRole('button', { name: '提交' })).toBeVisible()
  await tap('提交')
  await says(/^赵文博电子账户已被加入/)
  expect(again).not.toHaveBeenCalled()
  await new Promise((resolve) => setTimeout(resolve, 350))
  await tap('提交')
  await opens('pages/orderDetail/index')
  expect(again).toHaveBeenCalledOnce()
  expect(again).toHaveBeenCalledWith(expect.objectContaining({ carId, carOrderNo }), expect.anything())
  expect(anew).not.toHaveBeenCalled()
})
