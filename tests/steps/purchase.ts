import { expect } from 'vitest'
import { page } from 'vitest/browser'
import { vinOfSeveral } from '@backend/sample/carModels'
import { orders } from '@backend/cars/store'
import { chooseFiles, sampleFile } from '../files'
import { choose, enter, open, opens, photograph, row, tap, type } from '../form'

/** Tells the form of a car who is paid for it. */
export async function enterPayee() {
  open('收款人信息')
  await opens('pages/carProcurement/payeeList')
  await tap('新增')
  await opens('pages/carProcurement/morePayee')
  await type('收款人户名', '顾晓雯')
  await type('收款银行卡号', '6222021001123456789')
  await tap('提交')
  await opens('pages/carProcurement/payeeList')
  await tap('返回')
  await expect.element(row('收款人信息').getByText('顾晓雯')).toBeVisible()
}

/**
 * Buys a car from home on, by photos and with its contract on paper; answers its order.
 * @param enterMore fills in what else there is before the purchase is sent
 */
export async function buyCar(tradeMode = '经销模式', enterMore?: () => Promise<unknown>) {
  await tap('车辆采购')
  await opens('pages/carProcurement/index')

  await photograph('行驶证')
  await opens('pages/carProcurement/vinOnCar')
  await tap(/3系 2021款 325Li/)
  await expect.element(row('VIN码').getByRole('textbox')).toHaveValue(vinOfSeveral)
  await choose('燃料类型', '汽油')
  open('车辆颜色')
  await page.getByText('蓝色', { exact: true }).last().click()
  await enter('表显里程(万公里)', '4.6')

  await choose('交易模式', tradeMode)
  open('交易方')
  await opens('pages/carProcurement/selectDeal')
  await tap(/^安行名车（上海）有限公司/)
  await enter('采购合同价(元)', '158000')
  await choose('车辆来源', '个人车主')
  await choose('签约方式', '线下签约')
  chooseFiles([await sampleFile('photo.jpg')])
  await row('车辆采购合同(售车人)').getByText('添加图片').click()
  await tap('相册选择')
  await tap('关闭')

  await photograph('售车人身份证正面')
  await expect.element(row('售车人名称').getByRole('textbox')).toHaveValue('顾晓雯')
  await enterPayee()

  await enterMore?.()
  await tap('提交')
  await opens('pages/orderDetail/index')
  return orders.find(({ vinNo }) => vinNo === vinOfSeveral)!
}
