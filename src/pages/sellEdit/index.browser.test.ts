/*
 * Works the form of a sale in the browser, for a first sale (sell), a returned one (back) and a
 * change (sellEdit). openSale picks a sample order and opens the form above the order's page;
 * decideAll then plays the approver and changeSale a colleague. Much of it concerns two versions
 * of one sale meeting: a form, a draft and the stored sale may differ, and the tests fix which
 * value wins. Some answers of the back end are replaced to see what is sent, or to delay or refuse
 * it.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { choose, enter, enterAnew, open, opens, row, tap, type } from '@tests/form'
import { selectSellOtherFeeList } from '@/api/fee'
import { filesOf } from '@/api/files'
import { qryReplaceCarInfo, type ReplacementCar } from '@/api/orderForm'
import { detailQuery } from '@/api/orderRecord'
import { markBookRecReceived } from '@/api/preSale'
import { resubmitSell, sellAmtQuery, sellApplyAgain, type SaleApplication, sellerInfo } from '@/api/sale'
import { approvals } from '@/dict/approval'
import { navigateTo, userBack } from '@/platform/pages'

const told = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()
const switches = { sellFeeFlag: true, signSellDepositFlg: true, allowSellTransModeEditFlag: true }

/** Opens the sale of a sample order above the order's page. */
async function openSale(type: 'sell' | 'back' | 'sellEdit', ordSts: string, sellSignMethod?: string) {
  await openApp('/pages/index/index')
  // Without a third argument this matches orders whose sale has no signing method, and also orders
  // without a sale, such as those still to be sold.
  const isIt = (order: (typeof all)[number]) =>
    order.ordSts === ordSts && order.compId === 'C1001' && order.sale?.sellSignMethod === sellSignMethod
  const all = [...orders.values()]
  const order = all.find(isIt)!
  const { carOrderNo } = order
  // The order's page has to lie below the form, since the tests expect to land there when the form
  // is sent or left.
  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  await navigateTo('/pages/sellEdit/index', { type, carOrderNo, purcTyp: '03', ...switches })
  return order
}

// The order already has its photos stored and gets a paper contract here; sending again must pass
// on one file of each type, neither losing nor doubling them.
test('a returned sale goes again with its photos and paper, each once', async () => {
  const order = await openSale('back', '092', 'OFFLINE')
  order.contractOfflineFiles = [
    { fileType: '115', filePathVoList: [{ filePath: 'sample/paper/113.jpg', ossFilePathList: [] }] },
  ]
  let sent: SaleApplication | undefined
  // The refusal keeps the form open after its content has been caught, so the test can go on
  // changing it.
  answerInstead(sellApplyAgain, (form) => {
    sent = form
    return refuse('系统繁忙')
  })
  await tap('提交')
  await told('系统繁忙')
  expect(sent).toMatchObject({ carOrderNo: order.carOrderNo, templateCode: '', toDeductRecOrdList: [] })
  expect(sent!.kvrsFileDtoList!.map((group) => [group.fileType, filesOf(group).length])).toEqual([
    ['147', 1],
    ['148', 1],
    ['115', 1],
  ])

  // Somebody else hasn't signed that paper.
  await type('姓名', '顾小雯')
  await tap('提交')
  await expect
    .element(page.getByText(/^合同照片是修改前的合同，请确认购车人已按[\d,.]+元签署。确定提交吗？$/))
    .toBeVisible()
})

// The pre-sale has two collections. The sale is first sent with YSK10021 alone and returned;
// YSK10022 is received only afterwards, and the form must then deduct both.
test('a returned sale keeps its own pre-seller, and also deducts what the buyer has paid since', async () => {
  await openApp('/pages/index/index', { as: 'buyer' })
  const { carOrderNo } = orders.find(({ carBookOrdNo }) => carBookOrdNo === 'YS1002')!
  // Borrows the buyer's details of another sale, so that only the fields that matter here need to
  // be written out.
  const { buyerInfoVo: other } = await sellerInfo(orders.find(({ sale }) => sale?.sellSignMethod === 'OFFLINE')!)
  const preSeller = { bookSellerUserId: 'U1', bookSellerNm: '陈立' }
  const sale = { ...other, ...preSeller, carOrderNo, salesperson: 'U2', sellAmt: 158_000 }
  await sellAmtQuery({ ...sale, toDeductRecOrdList: ['YSK10021'] } as SaleApplication)
  // The sale must be returned before 修改提交 can be used on the order's page.
  decideAll(approvals.sale, carOrderNo, 'BACK')
  await markBookRecReceived({ ordNo: 'YSK10022' })

  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  await tap('修改提交')
  await opens('pages/sellEdit/index')
  await expect.element(page.getByText('预售抵扣金额')).toHaveTextContent('42,000.50')
  await tap('提交')
  await opens('pages/orderDetail/index')
  decideAll(approvals.sale, carOrderNo, 'S')
  // The price of 158,000 less the 42,000.50 deducted leaves 115,999.50.
  expect(await detailQuery({ carOrderNo })).toMatchObject({ totalCarAmt: 42_000.5, collectedAmt: 115_999.5 })
  // The form was sent by another user, yet the pre-seller stays the one given at the start.
  expect((await sellerInfo({ carOrderNo })).buyerInfoVo).toMatchObject(preSeller)
})

// A down payment above the price is reported on entry and again on sending, and the loan shows no
// figure instead of a negative one.
test('what the buyer pays down leaves the loan, and never more than the price', async () => {
  await openSale('sellEdit', '10')
  await expect.element(row('是否分期')).toBeVisible()
  await choose('是否分期', '是')
  await enter('首付金额(元)', '99999999')
  await told('首付款不能大于售价')
  await tap('提交')
  await told('首付款不能大于售价')
  await expect.element(row('贷款金额(元)')).not.toHaveTextContent(/\d/)
})

test('the contract of a deposit asks for its own fields, and goes with the deposit', async () => {
  await openSale('sell', '09')
  await enter('销售定金(元)', '5000')
  // The last row is meant, as the contract of the sale itself may have a row with the same label.
  await choose(row('电子合同').last(), '二手车销售定金合同')
  await expect.element(page.getByRole('button', { name: '定金合同预览' })).toBeVisible()
  const fields = row('电子合同补充字段').last()
  await tap('提交')
  await expect.element(fields).toHaveTextContent('请输入电子合同补充字段')
  // A deposit of 0 needs no contract, so its preview disappears again.
  await enterAnew('销售定金(元)', '0')
  await expect.element(page.getByRole('button', { name: '定金合同预览' })).not.toBeInTheDocument()
})

// The number of the pre-sale isn't typed anywhere in the form. It has to survive both a direct
// change and the way through a draft.
test('a sale that is changed stays with its pre-sale, also by a draft', async () => {
  let sent: SaleApplication | undefined
  answerInstead(resubmitSell, (form) => {
    sent = form
    return refuse('系统繁忙')
  })
  const { carOrderNo } = await openSale('sellEdit', '10', 'OFFLINE')
  await expect.element(row('售价(元)')).toBeVisible()
  await userBack()
  // Read before sellerInfo is replaced, because the replacement is built from this real answer.
  const info = await sellerInfo({ carOrderNo })
  answerInstead(sellerInfo, () => ({ ...info, buyerInfoVo: { ...info.buyerInfoVo!, carBookOrdNo: 'YS1001' } }))
  // Hides the imported open within this test.
  const open = () => navigateTo('/pages/sellEdit/index', { type: 'sellEdit', carOrderNo, ...switches })
  const isSent = async () => {
    await tap('提交')
    await expect.poll(() => sent?.carBookOrdNo).toBe('YS1001')
    // Forgets the form that was caught, or the next check could pass on the earlier one.
    sent = undefined
  }
  await open()
  await isSent()
  await enter('售价(元)', '88000')
  // Not awaited, because leaving a changed form first asks about a draft, which the next tap
  // answers.
  void userBack()
  await tap('保存草稿')
  await opens('pages/orderDetail/index')
  await open()
  await tap('草稿箱')
  await opens('pages/carProcurement/draftList')
  await page.getByRole('button', { name: '使用' }).first().click()
  await opens('pages/sellEdit/index')
  await expect.element(row('售价(元)')).toHaveTextContent('88,000')
  await isSent()
})

// The sale is changed, returned, changed again and approved. Both times the user must say whether
// the contract is signed anew; with 否 a warning follows, and the signed contract has to be among
// the order's contracts at the end.
test('each change of a signed sale says what becomes of its contract', async () => {
  const order = await openSale('sellEdit', '14')
  const { carOrderNo } = order
  const signed = order.contractInfoList.find(({ contractBusiType }) => contractBusiType === '04')
  const changePrice = async () => {
    await expect.element(row('售价(元)')).toBeVisible()
    // enter types behind the digits already there, so this changes the price whatever the sample
    // order costs.
    await enter('售价(元)', '.5')
    await tap('提交')
    await told('是否重签全款合同不能为空')
    await choose('是否重签全款合同', '否')
    await tap('提交')
    await told('销售修改后未重新签订合同可能导致纠纷，请谨慎操作！')
    await tap('确认')
    await opens('pages/orderDetail/index')
  }
  await changePrice()
  decideAll(approvals.sale, carOrderNo, 'BACK')
  await navigateTo('/pages/sellEdit/index', { type: 'back', carOrderNo, purcTyp: '03', ...switches })
  await changePrice()
  decideAll(approvals.sale, carOrderNo, 'S')
  // The approved change takes the order from state 14 back to 10, although its contract was kept.
  expect(order.ordSts).toBe('10')
  expect(order.contractInfoList).toContainEqual(signed)
})

test('a sale without a car in exchange says so, also when the back end has nothing to tell of one', async () => {
  answerInstead(qryReplaceCarInfo, () => undefined)
  await openSale('sellEdit', '10')
  await expect.element(row('是否为置换车')).toHaveTextContent('否')
})

// The form opens without a linked car and asks again once 是 is chosen. What comes then fills the
// chassis number and the deduction.
test('the car that a purchase has linked meanwhile appears in the form', async () => {
  await openSale('sell', '09')
  await expect.element(row('是否为置换车')).toHaveTextContent('否')
  let reply!: (car: ReplacementCar) => void
  // The answer is held back until reply is called, which leaves time to see the loading state.
  // reply is set only when the request is made, so it can't be called earlier.
  answerInstead(qryReplaceCarInfo, () => new Promise<ReplacementCar>((resolve) => (reply = resolve)))
  await choose('是否为置换车', '是')
  // Nothing is typed that the answer would overwrite.
  await told('加载中')
  reply({
    carSellReplaceFlg: 'Y',
    sellReplaceAllowUptFlg: 'N',
    sellReplaceVinNo: 'LSVAA49J132047371',
    replaceCarSellDdtAmt: 20_000,
  })
  await expect.element(row('采购车架号').getByRole('textbox')).toHaveValue('LSVAA49J132047371')
  await expect.element(row('销售抵扣金额(元)')).toHaveTextContent('20,000')
})

test('nothing can be sent before the sale has come; a draft is taken up again', async () => {
  let isDown = true
  const { carOrderNo } = await openSale('sell', '09')
  // openSale has already loaded the form with a proper answer; it is left and opened anew to meet
  // the failing one.
  await userBack()
  // isDown is read at each call, so setting it to false lets the retry succeed without another
  // replacement.
  answerInstead(sellerInfo, () => (isDown ? refuse('系统繁忙') : { carOrderNo, ownerAccProperty: 'PUBLIC' }))
  await navigateTo('/pages/sellEdit/index', { type: 'sell', carOrderNo, purcTyp: '03', ...switches })
  await told('重新加载')
  await expect.element(page.getByRole('button', { name: '提交' })).not.toBeInTheDocument()
  isDown = false
  await tap('重新加载')

  await expect.element(row('售价(元)')).toBeVisible()
  await enter('售价(元)', '88000')
  void userBack()
  await tap('保存草稿')
  await opens('pages/orderDetail/index')
  await navigateTo('/pages/sellEdit/index', { type: 'sell', carOrderNo, purcTyp: '03', ...switches })
  await tap('草稿箱')
  await opens('pages/carProcurement/draftList')
  await page.getByRole('button', { name: '使用' }).first().click()
  await opens('pages/sellEdit/index')
  await expect.element(row('售价(元)')).toHaveTextContent('88,000')
})

/** A colleague changes the sale, which is approved. */
async function changeSale(carOrderNo: string, change: Partial<SaleApplication>) {
  // The buyer's details come nested but are sent flat, hence the two spreads. The change stands
  // last so that it wins over what is stored.
  const { buyerInfoVo, ...info } = await sellerInfo({ carOrderNo })
  await resubmitSell({ ...info, ...buyerInfoVo, carOrderNo, ...change } as SaleApplication)
  decideAll(approvals.sale, carOrderNo, 'S')
}

// The form is open while a colleague changes the price. The first attempt to send stops with a
// message and brings in that price but keeps the name typed here; the second one stores both.
test('a sale that the manager changes stays that of its salesperson, and keeps what others have changed', async () => {
  const order = await openSale('sellEdit', '10', 'OFFLINE')
  const { carOrderNo } = order
  // Gives the sale to another salesperson directly in the store of the back end, so the form has
  // to be opened again to show him.
  Object.assign(order.sale!, { sellPersonId: 'U2', sellerNickNm: '王一帆' })
  await userBack()
  await navigateTo('/pages/sellEdit/index', { type: 'sellEdit', carOrderNo, ...switches })
  await expect.element(row('销售员')).toHaveTextContent('王一帆')
  await type('姓名', '顾小雯')

  await changeSale(carOrderNo, { sellAmt: 150_000, salesperson: 'U2', salePerson: '王一帆' })
  await tap('提交')
  await told('销售已有变化，请在最新内容上修改')
  await expect.element(row('售价(元)')).toHaveTextContent('150,000')
  await expect.element(row('姓名').getByRole('textbox')).toHaveValue('顾小雯')
  await tap('提交')
  await opens('pages/orderDetail/index')
  // The salesperson is still U2, not the user who sent the change.
  expect(order.sale).toMatchObject({ buyerPrice: 150_000, carBuyerName: '顾小雯', sellPersonId: 'U2' })
})

// A down payment of 0 must show as 0.00 and not as missing. The stored answer N to signing the
// deposit's contract anew isn't taken over by a new change, which begins with 是.
test('a change begins with the stored loan, and has the contract of the deposit signed by who buys now', async () => {
  const { carOrderNo } = await openSale('sellEdit', '10')
  await userBack()
  const loan = { installmentFlg: 'Y', sellAmt: 240_000, downPayment: 0, bankLoanAmount: 240_000 }
  const deposit = { sellCarDeposit: '5000', sellDepositTemplateCode: 'M0411', resignSellDepositFlg: 'N' }
  await changeSale(carOrderNo, { ...loan, ...deposit })
  await navigateTo('/pages/sellEdit/index', { type: 'sellEdit', carOrderNo, ...switches })
  await expect.element(row('首付金额(元)')).toHaveTextContent('0.00')
  await expect.element(row('是否重签定金合同')).toHaveTextContent('是')
  await enterAnew('售价(元)', '200000')
  // The loan follows the new price: 200,000 less a down payment of 0.
  await expect.element(row('贷款金额(元)')).toHaveTextContent('200,000')
})

// Unlike a new change, a returned one takes up its own earlier answer. It is sent once untouched
// to show that N survives, then with 是, after which the question is gone.
test('a returned change still keeps the contract of the deposit, until the user says otherwise', async () => {
  const { carOrderNo } = await openSale('sellEdit', '10')
  await userBack()
  const { buyerInfoVo, ...info } = await sellerInfo({ carOrderNo })
  await resubmitSell({ ...info, ...buyerInfoVo, carOrderNo, resignSellDepositFlg: 'N' } as SaleApplication)
  const sendAgain = async () => {
    await tap('提交')
    await opens('pages/orderDetail/index')
  }
  const openReturned = async () => {
    decideAll(approvals.sale, carOrderNo, 'BACK')
    await navigateTo('/pages/sellEdit/index', { type: 'back', carOrderNo, purcTyp: '03', ...switches })
    // Waits for the form, so that the absence checked at the end isn't merely that of a page still
    // loading.
    await expect.element(row('销售定金(元)')).toBeVisible()
  }
  const answer = row('是否重签定金合同')
  await openReturned()
  await sendAgain()
  await openReturned()
  await expect.element(answer).toHaveTextContent('否')
  await choose(answer, '是')
  await sendAgain()
  await openReturned()
  await expect.element(answer).not.toBeInTheDocument()
})

// Covers two rules for a figure that could be worked out anew: a typed loan isn't replaced by
// price less down payment, and a list of income is taken from one side as a whole.
test('a loan that was typed stays, and of two people’s other income one holds whole', async () => {
  const { carOrderNo } = await openSale('sellEdit', '10', 'OFFLINE')
  await userBack()
  const fee = (feeAmt: number) => ({ feeId: '212', feeCode: 'INCOME_12', feeNm: '保险返佣', feeAmt })
  const incomes = [fee(500), fee(50)]
  await changeSale(carOrderNo, { sellOtherFeeList: incomes, installmentFlg: 'Y', sellAmt: 300_000, downPayment: '0' })
  await navigateTo('/pages/sellEdit/index', { type: 'sellEdit', carOrderNo, ...switches })
  await enterAnew('首付金额(元)', '100000')
  // 300,000 less 100,000. The 180,000 typed next must then outlast the colleague's change.
  await expect.element(row('贷款金额(元)')).toHaveTextContent('200,000')
  await enterAnew('贷款金额(元)', '180000')
  open('其他销售收入(元)')
  // The pattern fits the fee of 500 as well as that of 50; the last match is the second.
  await page
    .getByRole('button', { name: /保险返佣.*50/ })
    .last()
    .click()
  // The 0 is added to the 50 and makes it 500, so the sum becomes 500 + 500 = 1,000.
  await enter('金额', '0')
  await tap('确定')
  await opens('pages/carSell/feeItem/feeItemList')
  await tap('提交')
  await expect.element(row('其他销售收入(元)')).toHaveTextContent('1,000.00')

  await changeSale(carOrderNo, { sellOtherFeeList: [...incomes, fee(900)] })
  await tap('提交')
  await told('销售已有变化，请在最新内容上修改')
  // The colleague's list holds: 500 + 50 + 900 = 1,450. A mixture with the fee raised here would
  // give 1,900.
  await expect.element(row('其他销售收入(元)')).toHaveTextContent('1,450.00')
  await tap('提交')
  await opens('pages/orderDetail/index')
  expect(await selectSellOtherFeeList({ carOrderNo })).toHaveLength(3)
  expect((await sellerInfo({ carOrderNo })).buyerInfoVo).toMatchObject({
    downPayment: '100000',
    bankLoanAmount: '180000',
  })
})

// The draft holds a new price and a new name. A colleague who stores the same name doesn't disturb
// it, but one who stores another price does, and then the stored price shows.
test('a draft of a change gives way once a colleague has changed the sale, unless in the same way', async () => {
  const { carOrderNo } = await openSale('sellEdit', '10', 'OFFLINE')
  await enter('售价(元)', '.5')
  await type('姓名', '顾小雯')
  void userBack()
  await tap('保存草稿')
  await opens('pages/orderDetail/index')
  const useDraft = async () => {
    await navigateTo('/pages/sellEdit/index', { type: 'sellEdit', carOrderNo, ...switches })
    await tap('草稿箱')
    await opens('pages/carProcurement/draftList')
    await page.getByRole('button', { name: '使用' }).first().click()
  }
  await changeSale(carOrderNo, { perName: '顾小雯' })
  await useDraft()
  await expect.element(row('售价(元)')).toHaveTextContent(/\d\.5/)
  await userBack()

  // The draft and the stored sale now differ in the price, which both have changed.
  await changeSale(carOrderNo, { sellAmt: 150_000 })
  await useDraft()
  await told('销售已有变化，请在最新内容上修改')
  await expect.element(row('售价(元)')).toHaveTextContent('150,000')
})
