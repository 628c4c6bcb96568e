import { expect, test } from 'vitest'
import { orders } from '@backend/cars/store'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { addPhoto, choose, enter, opens, row, tap, tapBar, type } from '@tests/form'
import { fillSaleRemark } from '@tests/saleRemark'

test('a car in stock is sold with its contract on paper', { timeout: 90_000 }, async () => {
  const { carOrderNo } = orders.find(({ ordSts, compId }) => ordSts === '09' && compId === 'C1001')!
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  const order = orders.get(carOrderNo)!
  await tap('售车')
  await opens('pages/sellEdit/index')

  await expect.element(row('签约方式')).toBeVisible()
  await choose('签约方式', '线下签约')
  await addPhoto('销售全款合同(购车人)')
  await tap('关闭')
  await choose('客户来源', '自然到店')
  await addPhoto('购车人身份证正面')
  await expect.element(row('姓名').getByRole('textbox')).toHaveValue('顾晓雯')
  await type('联系电话', '13917820034')
  await enter('售价(元)', '98000')
  await fillSaleRemark('pages/sellEdit/index')

  await tapBar('提交')
  await opens('pages/orderDetail/index')
  expect(order).toMatchObject({ ordSts: '091', sale: { carBuyerName: '顾晓雯', buyerPrice: 98_000 } })
  decideAll('80', carOrderNo, 'S')
  expect(order.ordSts).toBe('10')
})
