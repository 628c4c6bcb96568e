import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp } from '@tests/app'
import { enter, open, opens, row, tap } from '@tests/form'
import { editStdOrdPurcPrice, editStdOrdSellPrice } from '@/api/carInfo'
import { inventoryStsUpt } from '@/api/inventory'

const folder = '/pages/pagesStandard/carInfoMent/carDetail'
const says = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()

test('a car leaves the stock with its price and time, neither of them missing', async () => {
  const sent = vi.fn<(change: object) => void>()
  answerInstead(inventoryStsUpt, sent)
  await openApp(`${folder}/inventSts?carId=C1&inventorySts=OUTBOUND&sellPrice=&sellCompleteTime=`, { as: 'standard' })
  await tap('提交')
  await says('请输入售价')
  await enter('销售价(元)', '95')
  await tap('提交')
  await says('请选择销售时间')
  open('销售时间')
  await page.getByRole('button', { name: '确定' }).click()
  await tap('提交')
  await says('提交成功')
  await opens('pages/index/index')
  const [change] = sent.mock.lastCall! as [{ sellCompleteTime: string }]
  expect(change).toMatchObject({ carId: 'C1', inventorySts: 'OUTBOUND', sellPrice: '95' })
  expect(Date.parse(change.sellCompleteTime)).toBeLessThanOrEqual(Date.now())
})

test('another status asks for neither, and sends what the car has', async () => {
  const sent = vi.fn<(change: object) => void>()
  answerInstead(inventoryStsUpt, sent)
  const sale = { sellPrice: '95000', sellCompleteTime: '' }
  await openApp(`${folder}/inventSts?carId=C1&inventorySts=STORAGE&${new URLSearchParams(sale)}`, { as: 'standard' })
  expect(page.getByText('销售时间').query()).toBeNull()
  await tap('提交')
  await says('提交成功')
  await opens('pages/index/index')
  expect(sent.mock.lastCall![0]).toMatchObject({ inventorySts: 'STORAGE', ...sale })
})

test.each([
  ['updatePrice?carOrderNo=D1&purcPrice=86000', editStdOrdPurcPrice, '采购价(元)', 'purcPrice'],
  ['updatesellPrice?carOrderNo=D1&buyerPrice=95000', editStdOrdSellPrice, '销售价(元)', 'sellPrice'],
] as const)('%s overwrites the price, also by none', async (address, endpoint, label, field) => {
  const sent = vi.fn<(change: object) => void>()
  answerInstead(endpoint as typeof editStdOrdPurcPrice, sent)
  await openApp(`${folder}/${address}`, { as: 'standard' })
  await row(label).getByRole('button', { name: '清除' }).click()
  await tap('确定')
  await says('修改成功')
  await opens('pages/index/index')
  expect(sent.mock.lastCall![0]).toMatchObject({ carOrderNo: 'D1', [field]: '' })
})
