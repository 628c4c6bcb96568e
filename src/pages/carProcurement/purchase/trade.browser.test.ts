/*
 * Tries the trade section of a purchase in a browser: the mode and its parties, the exchange of a
 * car and the partners. Two tests open the whole page, one of them with a replaced configuration,
 * and the third mounts the section alone on a record whose exchange can't be changed. Where a tap
 * must lead nowhere, the number of open pages is the proof.
 */
import { type Component, h, reactive } from 'vue'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { carsOf } from '@backend/cars/shown'
import { answerInstead, openApp, openView } from '@tests/app'
import { callsDone } from '@tests/browser'
import { choose, enter, open, row, tap } from '@tests/form'
import { formConfigQuery, type FieldConfig } from '@/api/appForm'
import CarFormDynamic from '@/components/forms/car-form-dynamic/car-form-dynamic.vue'
import { purchaseTemplate } from '@/components/forms/rules/companyPurchaseRules'
import { livingPages } from '@/platform/pages'
import { grouped } from '@/utils/format'
import { emptyPurchase } from './record'
import { tradeRows } from './tradeRows'

/**
 * The defaults name a broker and switch the exchange on, while the last entry makes a price row
 * visible.
 */
const configs: FieldConfig[] = [
  { name: 'brokerId', defaultValue: 'T102' },
  { name: 'carReplaceFlg', defaultValue: 'Y' },
  { name: 'saleInvoicePrice', isShow: true },
]

const says = (text: string) => expect.element(page.getByText(text)).toBeVisible()

test('a trade with its broker, its prices and the car that was sold in exchange', async () => {
  answerInstead(formConfigQuery, () => ({ formJson: JSON.stringify(configs) }))
  await openApp('/pages/carProcurement/index')
  await expect.element(row('销售开票价(元)')).toBeVisible()

  // Without a mode, a tap on the party only brings a message.
  open('交易方')
  await says('请选择交易模式')
  await choose('交易模式', '经纪模式')
  // The configured broker is filled in once the mode calls for one.
  await expect.element(row('经纪方').getByText('上海安行二手车经纪有限公司')).toBeVisible()
  open('交易方')
  await tap('周敏')
  await expect.element(row('交易方').getByText('周敏')).toBeVisible()
  await enter('采购合同价(元)', '98000')
  await says('您配置了置换车提示，如有置换车，请补充相关信息!')

  // The car must be the only one of its order and not yet used in an exchange. If the sample data
  // had none, the test would fail right here.
  const { vinNo, buyerPrice } = carsOf('C1001').find(
    ({ ordSts, sellTyp, replaceCarSellDdtAmt }) => ordSts === '14' && sellTyp === 'SINGLE' && !replaceCarSellDdtAmt,
  )!
  // The last six characters of the number are enough for the search; the full number is then
  // tapped in the results.
  open('销售车架号')
  await page.getByRole('searchbox').fill(vinNo.slice(-6))
  await userEvent.keyboard('{Enter}')
  await page.getByText(vinNo).click()
  await expect.element(row('销售车金额(元)').getByText(grouped(String(buyerPrice)))).toBeVisible()

  // The same mode once more begins the trade anew, and keeps the exchange.
  await choose('交易模式', '经纪模式')
  await expect.element(row('交易方').getByText('周敏')).not.toBeInTheDocument()
  await expect.element(row('销售车架号').getByText(vinNo)).toBeVisible()
  await choose('交易模式', '寄售模式')
  for (const label of ['经纪方', '销售车架号', '是否为置换车', '是否为合伙车'])
    await expect.element(row(label)).not.toBeInTheDocument()
})

test('partners need a price and a party first', async () => {
  await openApp('/pages/carProcurement/index')
  await expect.element(row('是否为合伙车')).toBeVisible()
  await choose('是否为合伙车', '是')
  await expect.element(row('是否为置换车')).not.toBeInTheDocument()
  // The price is asked for before the party, so the same tap gives a different message once the
  // price is entered.
  await tap('填写')
  await says('请输入采购价')
  await enter('采购合同价(元)', '98000')
  await tap('填写')
  await says('请选择交易方')
  // Only the form itself is open, so neither tap has led to the page of the partners.
  expect(livingPages).toHaveLength(1)
})

test('an exchange that came with an entered car stays as it is', async () => {
  // The amount of 0 is deliberate: the row must show its placeholder and not a zero.
  const exchange = {
    carReplaceFlg: 'Y',
    replaceVinNo: 'LSVAA49J132047371',
    replaceCarSellAmt: 0,
    replaceDisabled: true,
  }
  const record = reactive({ ...emptyPurchase(), ...exchange })
  const formTemplate = purchaseTemplate(tradeRows(), record)
  await openView(() => h(CarFormDynamic as Component, { record, formTemplate }))
  for (const label of ['是否为置换车', '销售车架号', '销售车型', '销售车金额(元)', '采购抵扣金额(元)'])
    await expect.element(row(label).getByRole('button').first()).toHaveAttribute('aria-disabled', 'true')
  await expect.element(row('销售车金额(元)').getByText('请输入')).toBeVisible()
  // The row is tapped although it is disabled. Pending calls are awaited first, so that a page
  // opening late would still be counted.
  open('销售车架号')
  await callsDone()
  expect(livingPages).toHaveLength(1)
})
