/*
 * Follows one batch sale from the list to the final payment: the buyer is pasted, cars are picked
 * by VIN, the contract is chosen, and approval, signature and collection follow. The order of the
 * steps matters, as the payment is made after the sale has been approved and signed. The cars and
 * the sale are read from the back end's stores, so the last checks see the state that the steps
 * left there.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { batchSales } from '@backend/batchSales/store'
import { orders } from '@backend/cars/store'
import { findSigner, sign } from '@backend/core/signing'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { choose, open, opens, row, tap, type } from '@tests/form'
import { payByScan } from '@tests/steps/collection'
import { approvals } from '@/dict/approval'
import { navigateBack } from '@/platform/pages'

const route = 'pages/carBatchSale/index'

test('three cars in stock are sold to a company whose data are pasted', async () => {
  await openApp('/pages/carBatchSale/list')
  // These are the stored orders themselves, not copies, which lets the last line check their new
  // status.
  const cars = orders
    .filter(
      ({ ordSts, compId, ownerAccProperty }) => ordSts === '09' && compId === 'C1001' && ownerAccProperty === 'PUBLIC',
    )
    .slice(0, 3)
  await tap('新增批量出售')
  await opens(route)

  // A former company is entered first, so that pasting has a phone, a bank and a legal
  // representative to clear.
  await choose('类型', '企业')
  await type('公司名称', '苏州旧友商贸有限公司')
  await type('法人姓名', '陆建平')
  await type('公司电话', '051200000000')
  await choose('开户银行', '招商银行')
  await tap('粘贴识别买方')
  await opens('pages/carIntelligentRecognition/index')
  const copied = '公司名称：苏州恒达商贸有限公司\n税号：91320594MA1P400332\n地址：苏州工业园区星湖街328号'
  // The first read of the clipboard fails and later ones succeed, which covers the error message
  // and the second try in one go.
  vi.spyOn(navigator.clipboard, 'readText').mockRejectedValueOnce(new Error()).mockResolvedValue(copied)
  await tap('粘贴内容')
  await expect.element(page.getByText('读取粘贴板失败')).toBeVisible()
  await tap('粘贴内容')
  await expect.element(row('待识别内容').getByRole('textbox')).toHaveValue(copied)
  await tap('确认')
  await tap('确定')
  await opens(route)
  await expect.element(row('公司名称').getByRole('textbox')).toHaveValue('苏州恒达商贸有限公司')
  // The copied text tells no phone, and the name belongs to another company. So the phone, the
  // bank and the legal representative must all be empty rather than left from the former buyer.
  await expect.element(row('公司电话').getByRole('textbox')).toHaveValue('')
  await expect.element(row('开户银行')).toHaveTextContent('开户银行 请选择')
  await expect.element(row('法人姓名').getByRole('textbox')).toHaveValue('')
  await type('公司电话', '051262880016')
  await type('法人姓名', '沈国栋')
  await type('法人证件号', '320502197603110038')
  await type('法人联系电话', '13862100456')

  open('车辆信息')
  await opens('pages/carBatchSale/carInfoList')
  await tap('VIN输入选车')
  await opens('pages/carVinListRecognition/index')
  // The first VIN is put in as one that matches no car, so the list page reports one not found and
  // still takes the other three.
  await type('待识别内容', ['LSVAA4187E2123456', ...cars.map(({ vinNo }) => vinNo)].join('，'))
  await tap('确认')
  await opens('pages/carBatchSale/carInfoList')
  await expect.element(page.getByText('1个VIN未找到车辆')).toBeVisible()
  await page.getByText('全选').click()
  await tap('批量输入金额')
  // The amount is tapped digit by digit on the page's own keys. It applies to each chosen car, so
  // three times 16000 gives the 48,000 expected below.
  for (const digit of '16000') await page.getByRole('button', { name: digit, exact: true }).click()
  await tap('确认')
  await tap('提交')
  await opens(route)
  await expect.element(row('销售总价（元）')).toHaveTextContent('48,000')

  open('出售备注')
  await opens('pages/fromH5/index')
  await page.getByRole('textbox').first().fill('嘉定展厅')
  await tap('提交')
  await opens(route)
  await choose('电子合同', '二手车批量销售合同（分批交车）')
  // The preview opens without the supplement, but submitting with this template is refused until
  // it is filled. The other template chosen next goes through without one.
  await tap('预览合同')
  await opens('pages/agreement/index')
  await navigateBack()
  await tap('提交')
  await expect.element(row('电子合同补充字段').getByText('请输入电子合同补充字段')).toBeVisible()
  await choose('电子合同', '二手车批量销售合同')
  await tap('提交')
  await opens('pages/carBatchSale/orderOfBatchDetail')
  // There is no collection yet that a tap could open.
  await expect.element(page.getByText('售车应收金额')).toBeVisible()
  expect(page.getByRole('button', { name: /售车应收金额/ }).query()).toBeNull()

  // A Map keeps the order of insertion, so the last value is the sale just made.
  const sale = [...batchSales.values()].at(-1)!
  expect(sale).toMatchObject({ batchSts: 'SELL_AUDITING', buyer: { compName: '苏州恒达商贸有限公司' } })
  // Approval comes first, then the signature, and the detail page is opened anew afterwards so
  // that it loads the state in which the money can be collected.
  decideAll(approvals.batchSale, sale.carBatchSellNo, 'S')
  sign(findSigner(sale.contract!.signerUrlList![0]!.signSealUrl!)!)
  await navigateBack()
  await page.getByText(sale.carBatchSellNo).click()
  await opens('pages/carBatchSale/orderOfBatchDetail')
  // The whole price is paid at once, which finishes the sale and moves all three cars to '14'.
  await payByScan(48_000)
  expect(sale.batchSts).toBe('ORD_FIN')
  expect(cars.map(({ ordSts }) => ordSts)).toEqual(['14', '14', '14'])
})
