/*
 * Follows the settlement of a consigned car: the terms and the seller are entered, the application
 * is approved, the contract is signed and the seller is paid. The order object comes from the back
 * end's store and is checked after approval and again after payment.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { findSigner, sign } from '@backend/core/signing'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { addPhoto, choose, confirmDialog, enter, open, opens, row, tap, type } from '@tests/form'
import { payForCar } from '@tests/steps/payment'
import { enterPayee } from '@tests/steps/purchase'
import { approvals } from '@/dict/approval'
import { navigateTo } from '@/platform/pages'

const route = 'pages/carDelegateInfoModify/carDelegateInfoModify'

test('the owner of a sold car signs for his money and is paid', async () => {
  await openApp('/pages/index/index')
  // The strict comparison leaves out orders whose flag is undefined, so the order found is one
  // explicitly marked false.
  const order = orders.find(({ ordSts, ordPurcInfoFlg }) => ordSts === '101' && ordPurcInfoFlg === false)!
  await navigateTo('/pages/orderDetail/index', { carOrderNo: order.carOrderNo })
  await tap('补充寄售结算信息')
  await opens(route)

  await expect.element(row('采购合同价(元)')).toBeVisible()
  await enter('采购合同价(元)', '152000')
  open('售车人信息')
  await opens('pages/carDelegateInfoModify/sellPerson/index')
  await addPhoto('售车人身份证人像面')
  // The name is filled in from the photo, so the test waits for it before it types the rest.
  await expect.element(row('售车人名称').getByRole('textbox')).toHaveValue('顾晓雯')
  await type('售车人联系电话', '13916620418')
  await type('联系地址', '上海市徐汇区天平路188号')
  await tap('提交')
  await opens(route)
  await enterPayee()
  await choose('电子合同', '车辆寄售合同')
  open('电子合同补充字段')
  await opens('pages/fromH5/index')
  await tap('请选择')
  await tap('确定')
  await tap('提交')
  await opens(route)
  await tap('提交')
  // A deposit of 12,502.50 has been paid but not deducted, so the form asks before it sends.
  await expect.element(page.getByText('已付12,502.50元预采定金未抵扣车款，提交后售车人将多收该款。')).toBeVisible()
  await confirmDialog()
  await opens('pages/orderDetail/index')

  decideAll(approvals.consignment, order.carOrderNo, 'S')
  // Approval stores the price and the seller but leaves the status at '101'. It becomes '14' after
  // the signatures and the payment.
  expect(order).toMatchObject({ ordSts: '101', purcPrice: 152_000, carSellerName: '顾晓雯' })
  const { signerUrlList } = order.contractInfoList.find(({ contractBusiType }) => contractBusiType === '03')!
  // Each signer in the list signs in turn before the payment is made.
  for (const { signSealUrl } of signerUrlList!) sign(findSigner(signSealUrl!)!)
  await payForCar(order)
  expect(order.ordSts).toBe('14')
})
