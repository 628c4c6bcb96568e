/*
 * Drives the sale page in a browser against a sample back end, from opening an order to what is
 * sent or stored. openOrder picks a sample order and returns a function that opens its sale, so a
 * test can replace answers or change the order before the page reads them. Where the content of a
 * request matters, refusing records it and turns it down, which leaves the page open for further
 * steps. The tests cover new and returned sales, drafts, changes made meanwhile and cars in
 * exchange.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { drafts } from '@backend/sample/drafts'
import { answerInstead, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { chooseFiles, sampleFile } from '@tests/files'
import { choose, enter, open, opens, photograph, row, tap, type } from '@tests/form'
import { fillSaleRemark } from '@tests/saleRemark'
import { getFormId } from '@/api/appForm'
import { filesOf } from '@/api/files'
import { selectSellOtherFeeList } from '@/api/fee'
import { type SaleApplication, sellAmtQuery, sellApplyAgain, sellerInfo, type TradeIn } from '@/api/sale'
import { approvals } from '@/dict/approval'
import { navigateTo, topPage, userBack } from '@/platform/pages'

/**
 * The same text can be there more than once, and an assertion on several matches would fail; the
 * last one is taken.
 */
const told = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()
/**
 * Returns the assertion, not the element, so callers go on with a matcher and await that.
 */
const value = (label: string) => expect.element(row(label).getByRole('textbox'))

/** Opens the page of a sample order, above which its sale is opened. */
async function openOrder(ordSts: string, sellSignMethod?: string) {
  await openApp('/pages/index/index')
  // Without sellSignMethod this finds an order whose sale has no way of signing, or which has no
  // sale at all.
  const order = orders.find(
    (one) => one.ordSts === ordSts && one.compId === 'C1001' && one.sale?.sellSignMethod === sellSignMethod,
  )!
  const { carOrderNo } = order
  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  // The query is spread last, so a test can replace the defaults; back: '1' makes it a returned
  // sale.
  const openSale = (
    query: { back?: '1'; intenNo?: string; carBookOrdNo?: string } = {},
    handedOver?: { tradeIn: TradeIn },
  ) => navigateTo('/pages/carSell/index', { carOrderNo, purcTyp: '03', sellFeeFlag: true, ...query }, handedOver)
  return { order, openSale }
}

/** Keeps what is sent, and refuses it. */
function refusing(call: typeof sellAmtQuery) {
  // The list is handed out empty and fills as requests come, so read it after the refusal has been
  // shown.
  const sent: SaleApplication[] = []
  answerInstead(call, (form) => {
    sent.push(form)
    return refuse('系统繁忙')
  })
  return sent
}

/**
 * Groups without files are dropped, so the expected lists name just the kinds that have a photo.
 */
const photosIn = ({ kvrsFileDtoList = [] }: SaleApplication) =>
  kvrsFileDtoList.filter((group) => filesOf(group).length).map(({ fileType }) => fileType)

test('a person buys a car with an electronic contract', async () => {
  const { order, openSale } = await openOrder('09')
  await openSale()
  await expect.element(row('签约方式')).toHaveTextContent('电子签约')
  await choose('客户来源', '自然到店')
  await photograph('购车人身份证正面')
  await value('姓名').toHaveValue('顾晓雯')
  // The photo has filled in the name, so the phone number is the first thing found missing.
  await tap('提交')
  await told('请输入联系电话')
  await type('联系电话', '13917820034')

  // Without a price the templates can't be asked for, and the select tells what is missing
  // instead.
  open('电子合同')
  await told('请输入售价')
  await enter('售价(元)', '98000')
  await choose('电子合同', '二手车销售合同')
  await tap('提交')
  // The remark isn't checked with its field but among the demands, after the contract; so it is
  // told once a template is chosen.
  await told('请输入销售备注')
  await fillSaleRemark('pages/carSell/index')
  await tap('合同预览')
  await opens('pages/agreement/index')
  await userBack()
  await tap('提交')
  await opens('pages/orderDetail/index')
  // The price was typed as text and is stored as a number.
  expect(order).toMatchObject({ ordSts: '091', sale: { carBuyerName: '顾晓雯', buyerPrice: 98_000 } })
})

test('a company buys on paper, which outlives other buyers and a refusal', async () => {
  const { openSale } = await openOrder('09')
  await openSale()
  const sent = refusing(sellAmtQuery)
  await expect.element(row('签约方式')).toBeVisible()
  await enter('售价(元)', '98000')
  // Chosen before the switch to paper on purpose: the request must leave it out, while the form
  // must still have it afterwards.
  await choose('电子合同', '二手车销售合同')
  await choose('签约方式', '线下签约')
  chooseFiles([await sampleFile('photo.jpg')])
  await row('销售全款合同(购车人)').getByText('添加图片').click()
  await tap('相册选择')
  await tap('关闭')
  // Going back and forth shows that the paper contract survives a change of buyer.
  for (const buyer of ['企业', '个人', '企业']) await choose('类型', buyer)
  await expect.element(row('法人名称')).not.toBeInTheDocument()
  await photograph('营业执照')
  await value('公司名称').not.toHaveValue('')
  await fillSaleRemark('pages/carSell/index')
  await tap('提交')
  await told('系统繁忙')
  // The paper contract travels in a list of its own, and the template chosen earlier is sent as an
  // empty text.
  expect(sent[0]).toMatchObject({
    sellType: 'C',
    legalSignFlg: 'N',
    templateCode: '',
    sellOfflineContractFileDtoList: [{ fileType: '115', filePathList: [expect.any(String)] }],
  })
  // Only the licence is left among the photos; the paper, type 115, must not appear here a second
  // time.
  expect(photosIn(sent[0]!)).toEqual(['153'])

  await choose('签约方式', '电子签约')
  // applicationOf works on a copy, so emptying the template for the request hasn't touched the
  // form.
  await expect.element(row('电子合同')).toHaveTextContent('二手车销售合同')
  await expect.element(row('法人名称')).toBeVisible()
})

test('a returned sale goes again with its photos and paper', async () => {
  const { order, openSale } = await openOrder('092', 'OFFLINE')
  const paper = { filePath: 'sample/paper/113.jpg', ossFilePathList: [] }
  // Set before the page opens, because the sale reads its files while loading.
  order.contractOfflineFiles = [{ fileType: '115', filePathVoList: [paper] }]
  const sent = refusing(sellApplyAgain)
  await openSale({ back: '1' })
  await expect.element(row('销售员')).toHaveTextContent(order.sale!.sellerNickNm!)
  await tap('提交')
  await told('系统繁忙')
  expect(sent[0]).toMatchObject({
    applySellType: '02',
    salesperson: order.sale!.sellPersonId,
    sellOfflineContractFileDtoList: [{ fileType: '115', filePathList: [paper.filePath] }],
  })
  // Paper and photos are joined in one list within the form, and must come apart again when sent.
  expect(photosIn(sent[0]!)).toEqual(['147', '148'])
})

test('a returned sale keeps what a colleague has changed meanwhile', async () => {
  const { order, openSale } = await openOrder('092', 'OFFLINE')
  const { carOrderNo } = order
  await openSale({ back: '1' })
  await type('姓名', '顾小雯')
  // Plays the colleague: reads the sale, sends it with another price, and has it returned so that
  // it can be sent once more.
  const { buyerInfoVo, ...info } = await sellerInfo({ carOrderNo })
  await sellApplyAgain({ ...info, ...buyerInfoVo, carOrderNo, sellAmt: 150_000 } as SaleApplication)
  decideAll(approvals.sale, carOrderNo, 'BACK')

  // The first attempt only reports the change. The form then shows the colleague's 150,000 beside
  // the name typed here, and the second attempt sends both.
  await tap('提交')
  await told('销售已有变化，请在最新内容上修改')
  await expect.element(row('售价(元)')).toHaveTextContent('150,000')
  await tap('提交')
  await opens('pages/orderDetail/index')
  expect(order.sale).toMatchObject({ buyerPrice: 150_000, carBuyerName: '顾小雯' })
})

test('nothing can be sent before the sale has come; a draft brings its photos back', async () => {
  const { order, openSale } = await openOrder('09')
  let isDown = true
  // The answer depends on isDown at the time of the call, so the same page can fail at first and
  // load on the next try.
  answerInstead(sellerInfo, () => (isDown ? refuse('系统繁忙') : { ...order }))
  await openSale()
  await told('重新加载')
  await expect.element(page.getByRole('button', { name: '提交' })).not.toBeInTheDocument()
  isDown = false
  await tap('重新加载')

  await photograph('购车人身份证正面')
  await value('姓名').toHaveValue('顾晓雯')
  // Not awaited, since leaving first asks about a draft, which the next step answers.
  void userBack()
  await tap('保存草稿')
  await opens('pages/orderDetail/index')
  // The draft must not hold ossFilePathList, yet its photo has to show again at the end.
  expect([...drafts.values()].at(-1)!.jsonStr).not.toContain('ossFilePathList')
  await openSale()
  await tap('草稿箱')
  await opens('pages/carProcurement/draftList')
  await page.getByRole('button', { name: '使用' }).first().click()
  await opens('pages/carSell/index')
  await value('姓名').toHaveValue('顾晓雯')
  const tile = page.getByText('购车人身份证正面').element().parentElement!
  // Polled, as the picture may appear later than the name.
  await expect.poll(() => tile.querySelectorAll('img')).toHaveLength(1)
})

test('a sale waits for what it must ask, and its draft keeps what isn’t deducted', async () => {
  const { openSale } = await openOrder('092', 'OFFLINE')
  let isDown = true
  // Refuses while isDown is true; afterwards it gives no answer of its own.
  answerInstead(getFormId, () => (isDown ? refuse('系统繁忙') : undefined))
  const sent = refusing(sellApplyAgain)
  const query = { back: '1', carBookOrdNo: 'YS1001' } as const
  await openSale(query)
  const deposit = page.getByRole('checkbox', { name: '定金' })
  // The box starts ticked, so this click takes the deposit out of the deduction.
  await deposit.click()
  isDown = false
  // Finds the extra fields not loaded yet. They can be read by now, so the second tap goes
  // through.
  await tap('提交')
  await told('补充字段加载中，请稍后再试')
  await tap('提交')
  await told('系统繁忙')
  // Exactly one request is expected, which also proves that the first tap sent nothing.
  expect(sent).toMatchObject([{ toDeductRecOrdList: ['YSK10011'] }])

  void userBack()
  await tap('保存草稿')
  await opens('pages/orderDetail/index')
  await openSale(query)
  // A fresh opening ticks the box again, so the empty box at the end can only come from the draft.
  await expect.element(deposit).toBeChecked()
  await tap('草稿箱')
  await opens('pages/carProcurement/draftList')
  await page.getByRole('button', { name: '使用' }).first().click()
  await opens('pages/carSell/index')
  await expect.element(deposit).not.toBeChecked()
})

test('the car that a purchase has linked comes with its price', async () => {
  const { openSale } = await openOrder('09')
  // Two prices that are easily confused: 98,000 becomes the price of this sale, 52,000 is shown as
  // the purchase price of the linked car.
  const car = { carOrderNo: 'OD1', vinNo: 'LSVAA49J132047371', purcPrice: 52_000, replaceCarSellAmt: 98_000 }
  const tradeIn = { purcReplaceCarFlg: 'Y', purcReplaceCarInfo: car, replaceCarSellDdtAmt: 50_000 }
  await openSale({}, { tradeIn })
  await value('采购车架号').toHaveValue(car.vinNo)
  await expect.element(row('采购车金额(元)')).toHaveTextContent('52,000')
  await expect.element(row('销售抵扣金额(元)')).toHaveTextContent('50,000')
  await expect.element(row('售价(元)')).toHaveTextContent('98,000')
  // A linked car can't be exchanged for another here, so the row for choosing one must be gone.
  await expect.element(row('置换车信息')).not.toBeInTheDocument()
})

test('other income and the car in exchange come from pages of their own', async () => {
  const { order, openSale } = await openOrder('09')
  const income = { feeId: 'F1', feeCode: 'F1', feeNm: '精品加装', feeAmt: '1200.5' }
  // The same item comes with every call, so the amount must be the same before and after the visit
  // to the list.
  answerInstead(selectSellOtherFeeList, () => [income])
  await openSale()
  await expect.element(row('其他销售收入(元)')).toHaveTextContent('1,200.50')
  open('其他销售收入(元)')
  await opens('pages/carSell/feeItem/feeItemList')
  await told(income.feeNm)
  await tap('提交')
  await opens('pages/carSell/index')
  await expect.element(row('其他销售收入(元)')).toHaveTextContent('1,200.50')

  await choose('是否为置换车', '是')
  open('置换车信息')
  await opens('pages/carProcurement/selectReplaceCar')
  // It can't be taken for itself.
  expect(topPage.value!.query).toEqual({ type: 'sell', carOrderNo: order.carOrderNo })
  // Takes a car of the same company from the sample orders.
  const { vinNo } = orders.find(({ ordSts, compId }) => ordSts === '00' && compId === 'C1001')!
  await page.getByText(vinNo).click()
  await expect.element(row('置换车信息')).toHaveTextContent(vinNo)
  // Saying no clears the chosen car, so that saying yes again starts with an empty choice.
  await choose('是否为置换车', '否')
  await choose('是否为置换车', '是')
  await expect.element(row('置换车信息')).toHaveTextContent('请选择')
})
