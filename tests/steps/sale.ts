/*
 * Fills in and sends the sale form the way a user would, from a shown order back to the order
 * page.
 */
import { expect } from 'vitest'
import { addPhoto, choose, enter, opens, row, tap, type } from '../form'
import { fillSaleRemark } from '../saleRemark'

/** Sells the car whose order is open, with its contract on paper. */
export async function sellCar(price: string) {
  await tap('售车')
  await opens('pages/sellEdit/index')

  await expect.element(row('签约方式')).toBeVisible()
  await choose('签约方式', '线下签约')
  await addPhoto('销售全款合同(购车人)')
  await tap('关闭')
  await choose('客户来源', '自然到店')
  await addPhoto('购车人身份证正面')
  // Nothing types this name: it appears after the photo of the card, so waiting for it keeps later
  // entries behind that reply.
  await expect.element(row('姓名').getByRole('textbox')).toHaveValue('顾晓雯')
  await type('联系电话', '13917820034')
  await enter('售价(元)', price)
  await fillSaleRemark('pages/sellEdit/index')

  await tap('提交')
  await opens('pages/orderDetail/index')
}
