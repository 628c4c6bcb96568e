/*
 * Sells a car from stock in one form, without the longer way of a sale, and changes that sale
 * later. The first test goes through the pages and checks the order in the test back end after
 * each submission. The other two open the form directly with answers of their own, to see what it
 * does while something fails or is missing and what exactly it sends.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { choose, confirmDialog, enter, open, opens, photographOnPage, row, tap, type } from '@tests/form'
import { fillSaleRemark } from '@tests/saleRemark'
import { selectSellOtherFeeList } from '@/api/fee'
import { detailQuery } from '@/api/orderRecord'
import { fastSellApply, type QuickSale, sellerInfo } from '@/api/sale'
import { navigateTo } from '@/platform/pages'

const form = 'pages/carSell/fastSell'
/**
 * Query values travel as text, hence the quotes. The form opened with these has no row for other
 * income.
 */
const off = { sellFeeFlag: 'false', allowSellTransModeEditFlag: 'false' }

const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()

/** Opens the app, and finds a car that is for sale. */
async function carInStock(options?: Parameters<typeof openApp>[1]) {
  await openApp('/pages/index/index', options)
  return orders.find(
    ({ compId, ordSts, ownerAccProperty }) => compId === 'C1001' && ordSts === '09' && ownerAccProperty === 'PUBLIC',
  )!
}

/**
 * Goes two pages down, to the list and then to the item, and has to come back the same way: 确定
 * returns to the list, 提交 to the sale form.
 */
async function addIncome(fee: string, amount: string) {
  open('其他销售收入(元)')
  await opens('pages/carSell/feeItem/feeItemList')
  await tap('新增')
  await opens('pages/carSell/feeItem/addFeeItem')
  const item = row('费用项名称')
  await expect.element(item).toBeVisible()
  open('费用项名称')
  await item.getByText(fee, { exact: true }).last().click()
  await item.getByRole('button', { name: '确定' }).click()
  await enter('金额', amount)
  await tap('确定')
  await opens('pages/carSell/feeItem/feeItemList')
  await tap('提交')
  await opens(form)
}

test('a car is sold quickly, and its sale changed', async () => {
  const order = await carInStock()
  const { carOrderNo } = order
  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  await tap('快速售车')
  await opens(form)
  await expect.element(row('销售员')).toHaveTextContent('陈立')
  open('销售员')
  await opens('pages/preSellAdd/operList')
  await tap(/^王一帆/)
  await opens(form)
  // A broker is chosen and the mode then changed back, so that one left behind would show up in
  // the order below.
  await choose('交易模式', '经纪模式')
  await choose('经纪方', '上海安行二手车经纪有限公司')
  await choose('交易模式', '经销模式')
  await expect.element(row('经纪方')).not.toBeInTheDocument()
  await enter('售价(元):', '98000')
  await addIncome('保险返佣', '1200')
  await expect.element(row('其他销售收入(元)')).toHaveTextContent('1,200.00')
  await choose('是否分期', '是')
  await enter('首付金额(元)', '30000')
  await type('分期期数', '36')
  // The down payment was entered before this. It is hidden from here on but not lost, as the
  // change of the sale shows later.
  await choose('是否分期', '否')
  await fillSaleRemark(form)
  await expect.element(row('出售备注')).toHaveTextContent('已输入')
  await photographOnPage('售车合同照片')
  await tap('提交')
  await opens('pages/orderDetail/index')
  // The total is price and other income: 98,000 + 1,200 = 99,200. U2 is the salesperson chosen
  // above, not the one the form started with.
  expect(order).toMatchObject({
    ordSts: '10',
    sellRemarkFormParms: { accessoryFee: '0' },
    sale: { fastSellFlag: true, buyerPrice: 98_000, sellRecTotalAmt: 99_200, sellPersonId: 'U2' },
  })
  expect(await detailQuery({ carOrderNo })).toMatchObject({ brokerId: '' })
  const { contractOfflineFiles } = order
  expect(contractOfflineFiles).toMatchObject([{ fileType: '115', filePathVoList: [{}] }])

  await callsDone()
  await tap('销售修改')
  await opens(form)
  await choose('是否分期', '是')
  // The 30,000 from the first sale is back as soon as instalments are chosen again.
  await expect.element(row('首付金额(元)')).toHaveTextContent('30,000')
  // Typed behind the price that is there: 98000 becomes 98000.5, which the question below shows as
  // 98,000.50.
  await enter('售价(元):', '.5')
  await tap('提交')
  await says('合同照片是修改前的合同，请确认购车人已按98,000.50元签署。确定提交吗？')
  await confirmDialog()
  await opens('pages/orderDetail/index')
  // The photographed contract stays as it was, although the price has changed.
  expect(order).toMatchObject({
    ordSts: '10',
    contractOfflineFiles,
    sale: { fastSellFlag: true, buyerPrice: 98_000.5 },
  })

  // Somebody else lowers the price while the form is open.
  await tap('销售修改')
  await opens(form)
  await type('分期期数', '24')
  // What is stored comes in two layers. The buyer's part is spread over the rest, and the values
  // written last win, so that only price and type differ from the stored sale.
  const { buyerInfoVo, ...info } = await sellerInfo({ carOrderNo })
  await fastSellApply({ ...info, ...buyerInfoVo, carOrderNo, applySellType: '041', sellAmt: 90_000 })
  // The first submission is turned down. The form takes over the new price of 90,000 but keeps the
  // 24 instalments that the user typed, and the second submission goes through.
  await tap('提交')
  await says('销售已有变化，请在最新内容上修改')
  await expect.element(row('售价(元):')).toHaveTextContent('90,000')
  await expect.element(row('分期期数').getByRole('textbox')).toHaveValue('24')
  await tap('提交')
  await opens('pages/orderDetail/index')
  expect(order.sale).toMatchObject({ buyerPrice: 90_000 })
})

test('nothing is sent before all has come, nor without what the company wants to know', async () => {
  const { carOrderNo } = await carInStock({ as: 'buyer' })
  // One refused call is enough: the form offers to load again and has no button to submit.
  const restore = answerInstead(selectSellOtherFeeList, () => refuse('系统繁忙'))
  await navigateTo(`/${form}`, { carOrderNo, ...off })
  await says('重新加载')
  await expect.element(page.getByRole('button', { name: '提交' })).not.toBeInTheDocument()
  // Must come before the next tap, or loading again would be refused as well.
  restore()
  await tap('重新加载')

  await expect.element(row('销售员')).toHaveTextContent('王一帆')
  await expect.element(row('销售员').getByRole('button')).toHaveAttribute('aria-disabled', 'true')
  // query() looks once and doesn't wait. It tells something only because the checks above have
  // waited for the form.
  expect(row('其他销售收入(元)').query()).toBeNull()
  // One message comes at a time, in the order price, instalments, remark, so each gap is filled
  // before the next try.
  await tap('提交')
  await says('请输入售价')
  await enter('售价(元):', '98000')
  await tap('提交')
  await says('请选择是否分期')
  await choose('是否分期', '否')
  await tap('提交')
  await says('请输入出售备注')
})

test('a stored sale is sent back whole, under its own order, until it is taken', async () => {
  const { carOrderNo } = await carInStock()
  const sellOtherFeeList = [{ feeId: '212', feeCode: 'INCOME_12', feeNm: '保险返佣', feeAmt: '20.50' }]
  const stored = {
    applySellType: '04',
    salesperson: 'U2',
    salePerson: '王一帆',
    sellAmt: '98000.00',
    installmentFlg: 'N',
    downPayment: '30000',
    sellRemarkFormParms: { remark: '急' },
  }
  answerInstead(selectSellOtherFeeList, () => sellOtherFeeList)
  // Two values are there to be confused: the order number CO1 is not that of the page, and broker
  // T101 contradicts the outer T102.
  answerInstead(sellerInfo, () => ({
    carOrderNo: 'CO1',
    brokerId: 'T102',
    sellOfflineContractFileRspVo: [{ fileType: '115', filePathVoList: [{ filePath: 'a.jpg', ossFilePathList: [] }] }],
    buyerInfoVo: { ...stored, brokerId: 'T101' },
  }))
  const sent: QuickSale[] = []
  answerInstead(fastSellApply, (sale) => {
    // Noted before the refusal, so that the failed attempt counts too.
    sent.push(sale)
    if (sent.length === 1) refuse('系统繁忙')
  })

  await navigateTo(`/${form}`, { carOrderNo, type: 'update', ...off })
  await expect.element(row('销售员')).toHaveTextContent('王一帆')
  await tap('提交')
  await says('系统繁忙')
  await tap('提交')
  await opens('pages/index/index')
  // The page's own order number wins over CO1 and the outer T102 over T101, type '04' turns into
  // '041', and the files come as plain paths. Both attempts must be alike, so a refusal may not
  // change what the form holds.
  const whole = {
    ...stored,
    carOrderNo,
    brokerId: 'T102',
    applySellType: '041',
    sellOtherFeeList,
    kvrsFileDtoList: [{ fileType: '115', filePathList: ['a.jpg'] }],
  }
  expect(sent).toMatchObject([whole, whole])
})
