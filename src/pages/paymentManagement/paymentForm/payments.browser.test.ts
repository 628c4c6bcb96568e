/*
 * Drives the payment pages in a browser against a backend whose objects the tests hold themselves,
 * so a test can tap through a form and then read the stored payment directly. The usual path is to
 * open the app, make or find an order, go to its page by ordNo, fill rows by their labels and
 * check headings, messages and state. answerInstead replaces the answer of one call and loseReply
 * drops a reply; a direct change to a payee or payment plays the part of somebody else acting
 * meanwhile. The app is opened before orders are made or looked up.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { dues, pay } from '@backend/core/paying'
import { callerOf, openSession } from '@backend/core/sessions'
import { orderPayments } from '@backend/payments/paymentOrders'
import { payees as feePayees } from '@backend/fees/payees'
import { payees, payeesOf } from '@backend/payments/payees'
import { newBatch } from '@backend/payments/batches'
import { payablesOf } from '@backend/payments/payables'
import { sendBack } from '@backend/payments/payment'
import { users } from '@backend/sample/people'
import { answerInstead, loseReply, openApp } from '@tests/app'
import { choose, confirmDialog, open, opens, photograph, row, tap, type } from '@tests/form'
import {
  accountAllList,
  feeItemWarnPayWarn,
  htbAccBalSyncQur,
  listHtbAcc,
  purchasePayHtb,
  updSingle,
} from '@/api/paymentHandling'
import type { PaymentOrder } from '@/api/paymentManagement'
import { fileTypes } from '@/dict/fileTypes'
import { money } from '@/utils/format'
import { navigateBack, navigateTo } from '@/platform/pages'
import { setStorage } from '@/platform/storage'
import { useUserStore } from '@/store/user'

/**
 * A text may stand in several places at once, so the last match is taken. The expectation retries
 * until it is visible, which also makes this a way to wait.
 */
const seen = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
/**
 * An exact name at level 1 keeps a button or a longer heading with the same words from matching.
 */
const titled = (name: string) =>
  expect.element(page.getByRole('heading', { name, exact: true, level: 1 })).toBeVisible()

/** An order of the company to pay somebody for parking. */
const parking = (payAmount: number) =>
  orderPayments({ compId: 'C1001', jrnType: '04', bizScene: '01', feeType: 'CAR_EXPENSES' }, [
    { payAmount, recId: 'CY1001', receNm: '沪安停车场' },
  ])

/**
 * Returns the order's only child, the payment itself, which tests read again after submitting.
 * Waiting for the mode row makes sure the form is there before anything is chosen.
 */
async function openPayment(payAmount: number) {
  await openApp('/pages/index/index')
  const payment = parking(payAmount).children[0]!
  await navigateTo('/pages/paymentManagement/payDispose', { ordNo: payment.ordNo })
  await expect.element(row('付款方式')).toBeVisible()
  return payment
}

/**
 * Both tokens must be stored before the user is fetched, as the store would otherwise ask with
 * those of the previous user.
 */
async function signIn(userId: string) {
  const { token, mngToken } = openSession(users.get(userId)!)
  setStorage('login_status', token)
  setStorage('login_token', mngToken)
  await useUserStore().getUserInfo()
}

test('the page tells what became of a payment whose reply was lost', async () => {
  const payment = await openPayment(120)
  await choose('付款方式', '人工付款')
  await choose('账户名称', '门店现金')
  await choose('人工付款方式', '现金')
  await photograph('付款凭证')
  // The delete button shows that the photograph has been taken in; submitting earlier could leave
  // it out.
  await expect.element(page.getByRole('button', { name: '删除' })).toBeVisible()
  // Set just before submitting, so that only this reply is lost. The stored mode and account prove
  // that the payment arrived, and the heading that the page found out.
  loseReply(updSingle)
  await tap('付款提交')
  await titled('付款待审核')
  expect(payment).toMatchObject({ payMode: '05', accId: 'A4' })
})

test('only what stops the payment is marked, and comes into sight', async () => {
  await openPayment(90)
  await choose('付款方式', '人工付款')
  // Starting from the top, the row can be in view at the end only if submitting brought it there.
  document.querySelector('.page.shown .scroll')!.scrollTop = 0
  await tap('付款提交')
  // Read afresh at each poll. The whole list is compared, so an additional mark on another row
  // fails the test as well.
  const marks = () => [...document.querySelectorAll('.van-field__error-message')].map(({ textContent }) => textContent)
  await expect.poll(marks).toEqual(['请选择账户名称'])
  await expect.element(row('账户名称')).toBeInViewport()
  await choose('账户名称', '门店现金')
  await expect.poll(marks).toEqual([])
})

test('a payment by hand goes out with its proof, and somebody else checks it', async () => {
  const payment = await openPayment(260)
  await choose('付款方式', '人工付款')
  await tap('付款提交')
  await seen('请选择账户名称')
  await choose('账户名称', '门店现金')
  await choose('人工付款方式', '现金')
  await type('处理备注', '当面付清')
  await photograph('付款凭证')
  await expect.element(page.getByRole('button', { name: '删除' })).toBeVisible()
  // The warning must come back at the second submission, after the user has first stepped back
  // from it.
  answerInstead(feeItemWarnPayWarn, () => ({ warnFlag: true, warnMsgList: ['停车费已付过一次'] }))
  await tap('付款提交')
  await seen('1. 停车费已付过一次')
  await tap('我再看看')
  await tap('付款提交')
  // Still unpaid while the warning is open: nothing goes out until the user chooses to continue.
  expect(payment.paySts).toBe('OU')
  await tap('继续提交')
  await titled('付款待审核')
  await seen('付款处理人')
  expect(payment).toMatchObject({
    payMode: '05',
    accId: 'A4',
    handleRemark: '当面付清',
    kvrsFileDtoList: [{ fileType: '1003', filePathVoList: [{}] }],
  })

  // The check is done by another user than the one who paid.
  await signIn('U2')
  async function pass() {
    await tap('复核通过')
    await opens('pages/paymentManagement/payCheck')
    await page.getByRole('textbox').fill('同意')
  }
  // pass stops short of the final confirmation, leaving room to change the payee's card between
  // opening the check and confirming it.
  await pass()
  feePayees.get(payment.recId)!.recCardNo = '31050161360000008888'
  await tap('确定')
  await seen('付款单已有变化，请核对')
  await seen('31050161360000008888')
  // The first confirmation was refused because of the new card, so the payment still waits for its
  // check; only the second round brings it to 'OS'.
  expect(payment.paySts).toBe('D')
  await pass()
  await tap('确定')
  await titled('付款成功')
  await seen('门店现金')
  expect(payment.paySts).toBe('OS')
})

test.each([
  ['OU', 'PR', '打款拒绝'],
  ['D', 'R', '复核拒绝'],
] as const)('a payment in state %s that is refused tells why', async (paySts, refused, title) => {
  await openApp('/pages/index/index')
  const payment = parking(80).children[0]!
  payment.paySts = paySts
  // Refused directly in the backend, so the page meets a payment that is already sent back. The
  // state is set first because each refusal belongs to its own starting state.
  sendBack(payment, refused, '发票抬头有误', callerOf('U1'))
  await navigateTo('/pages/paymentManagement/payDispose', { ordNo: payment.ordNo })
  await titled(title)
  await seen('发票抬头有误')
})

test('a moment that comes as digits can be read', async () => {
  await openApp('/pages/index/index')
  const payment = parking(80).children[0]!
  // The digits are split as 2026, 12, 06, 15, 41, 06.
  Object.assign(payment, { paySts: 'OS', payMode: '05', paymentTime: '20261206154106' })
  await navigateTo('/pages/paymentManagement/payDispose', { ordNo: payment.ordNo })
  await seen('2026-12-06 15:41:06')
})

test('an account goes with its bank, whose balance must do', async () => {
  // Will hold the resolver of the delayed answer for bank '02', so the test decides when it
  // arrives.
  let answerLate = () => {}
  const accounts: Record<string, Awaited<ReturnType<typeof listHtbAcc>>> = {
    '01': [{ id: 'H3', accNm: '嘉定展厅', accAvailBal: 9000 }],
    '02': [{ id: 'H8', accNm: '浦东展厅', accAvailBal: 50 }],
    '03': [{ id: 'H1', accNm: '安行名车', accAvailBal: 50 }],
  }
  let isDown = true
  answerInstead(listHtbAcc, async ({ htbBankCode }) => {
    // The first list fails. Once isDown is false, opening the account row is enough to ask again,
    // without choosing the bank anew.
    if (isDown) refuse('系统繁忙')
    if (htbBankCode === '02') await new Promise<void>((resolve) => (answerLate = resolve))
    return accounts[htbBankCode]!
  })
  // H3 is told to have 0, which overrides the 9000 of the list and fails against 1000. For the
  // others the bank tells nothing, so isTold is false and the payment from H1 passes although the
  // list says 50.
  answerInstead(htbAccBalSyncQur, ({ id }) => ({ accAvailBal: id === 'H3' ? 0 : null }))
  const payment = await openPayment(1000)
  await choose('付款方式', '银企直连付款')
  await choose('开户银行', '兴业银行')
  await seen('系统繁忙')
  isDown = false
  await choose('付款账户', '嘉定展厅')
  // The bank knows of less than the list.
  await expect.element(row('账户可用余额').getByText('0.00', { exact: true })).toBeVisible()
  await tap('付款提交')
  await seen('当前账户可用余额不足')

  // The banks are changed while the answer for '02' is still held back. It arrives after '03' was
  // chosen and must not fill in an account, hence the request to choose one.
  await choose('开户银行', '交通银行')
  await choose('开户银行', '招商银行')
  answerLate()
  await tap('付款提交')
  await seen('请选择付款账户')
  await choose('付款账户', '安行名车')
  await tap('付款提交')
  await titled('付款待审核')
  expect(payment).toMatchObject({ payMode: '07', htbPayId: 'H1', htbBankCode: '03' })
})

test('a payment is launched once, and a refusal leaves what was entered', async () => {
  await openApp('/pages/index/index')
  const main = payablesOf(callerOf('U1')).find(({ paySts, jrnType }) => paySts === 'U' && jrnType === '00')!
  await navigateTo('/pages/paymentManagement/launchPay', { ordNo: main.ordNo })
  await expect.element(row('付款金额')).toBeVisible()
  await choose('付款方式', '人工付款')
  await choose('款项类型', '购车尾款')
  await choose('账户名称', '门店现金')
  // The last figure and the decimals.
  open('付款金额')
  // Only the number of characters counts: four taps delete four, so 258000.00 would become 25800.
  for (const _ of '0.00') await tap('删除')
  await tap('确认')

  // The first attempt is refused; the second one then succeeds without anything being entered
  // again.
  answerInstead(updSingle, () => refuse('系统繁忙'))
  await tap('确定')
  await seen('系统繁忙')
  let answer = () => {}
  const sent: PaymentOrder[] = []
  answerInstead(updSingle, async (payment) => {
    sent.push(payment)
    // Keeps the submission pending, so that the next click falls into the time before the reply.
    await new Promise<void>((resolve) => (answer = resolve))
  })
  await tap('确定')
  await expect.poll(() => sent).toHaveLength(1)
  // A second click while the first is under way. The list of sent payments must still hold one
  // entry at the end.
  await page.getByRole('button', { name: '确定' }).last().click()
  answer()
  await opens('pages/index/index')
  // Repeats the four deletions on the expected figure: 258000.00 gives 25800.
  const payAmount = main.totalPayAmount.toFixed(2).slice(0, -4)
  expect(sent).toMatchObject([{ ordNo: main.ordNo, payAmount, accId: 'A4', offlinePayforType: '601' }])
})

test('what has changed meanwhile must be seen before more is paid', async () => {
  await openApp('/pages/index/index')
  const manager = callerOf('U1')
  const { ordNo, carOrderNo = '', totalPayAmount } = payablesOf(manager).find(({ paySts }) => paySts === 'U')!
  await navigateTo('/pages/paymentManagement/launchPay', { ordNo })
  await expect.element(row('付款金额')).toBeVisible()
  const [payee, ...others] = payeesOf(carOrderNo, manager)
  expect(others).toEqual([])
  // Pays 1 behind the page's back. launching.stateOf covers the amounts and the numbers of the
  // children, so the page notices, and the amount left is the total less 1.
  await updSingle({ ordNo, recId: payee!.id, payAmount: 1, accId: 'A4' } as PaymentOrder)
  await tap('确定')
  await seen('付款单已有变化，请核对后重新填写')
  await expect.element(row('付款金额')).toHaveTextContent(money(Number(totalPayAmount) - 1))
  // There is nobody else to pay.
  await expect.element(row('收款人')).toHaveTextContent(payee!.sellerRecName)

  // Now only the payee changes, not the amounts; the last four figures of the new card show that
  // the page took it over.
  payee!.sellerRecAcct = '6222021001123456780'
  await tap('确定')
  await seen('收款人已有变化，请核对')
  await expect.element(row('收款人')).toHaveTextContent('6780')

  // Ties the payee to another order number, so this order has nobody left to pay. The choice must
  // be dropped together with the card shown for it.
  payee!.orderNo = payee!.id
  await tap('确定')
  await expect.poll(() => document.querySelector('.van-field__error-message')?.textContent).toBe('请选择收款人')
  await expect.element(row('收款银行卡号')).not.toHaveTextContent('6780')
})

test.each([
  ['payDispose', false],
  ['mergepay', true],
] as const)('%s pays nobody by a card that was corrected meanwhile', async (form, isBatch) => {
  await openApp('/pages/index/index')
  const payee = feePayees.get('CY1001')!
  payee.recAcctInfoType = 'SIMPLE'
  // A single account, so that takesOnlyAccount can fill it in where the kind has it.
  answerInstead(accountAllList, () => [{ id: 'A4', accNo: '', accName: '门店现金' }])
  const order = parking(500)
  const payment = order.children[0]!
  // A batch has a number of its own, even with one order in it.
  const ordNo = isBatch ? newBatch([order.ordNo], callerOf('U1')).ordNo : payment.ordNo
  await navigateTo(`/pages/paymentManagement/${form}`, { ordNo })
  // One payment to somebody of whom little is known needs no choice at all.
  const fill = async () => {
    // A single payment to a 'SIMPLE' payee starts by hand and takes the only account by itself.
    // batching lacks takesOnlyAccount, so there the account is chosen here.
    if (isBatch) await choose('付款方式', '人工付款')
    if (isBatch) await choose('账户名称', '门店现金')
    await expect.element(row('账户名称')).toHaveTextContent('门店现金')
  }
  await fill()
  payee.recCardNo = '31050161360000009999'
  await tap('付款提交')
  await seen('付款单已有变化，请核对后重新填写')
  await seen('31050161360000009999')
  // Nothing was paid to either card. The form has begun anew, which is why it is filled a second
  // time.
  expect(payment.paySts).toBe('OU')

  await fill()
  const sent: PaymentOrder[] = []
  answerInstead(updSingle, (sentPayment) => void sent.push(sentPayment))
  await tap('付款提交')
  await expect.poll(() => sent).toMatchObject([{ receBankAcctNo: '31050161360000009999', accId: 'A4' }])
})

test('who would have paid through the bank does not pay by hand', async () => {
  await openApp('/pages/index/index')
  const manager = callerOf('U1')
  const main = payablesOf(manager).find(({ paySts, jrnType }) => paySts === 'U' && jrnType === '00')!
  const [seller] = payeesOf(main.carOrderNo!, manager)
  // Both payees share bank and card and differ in name and in what is known of their account, so
  // only that can cause the change of mode.
  payees.add({ ...seller!, id: 'SK1', sellerRecName: '顾晓雯', recAcctInfoType: 'SIMPLE' })
  payees.add({ ...seller!, id: 'SK2', sellerRecName: '沈国强', recAcctInfoType: 'COMPLETE', sellerRecAcctType: '01' })
  await navigateTo('/pages/paymentManagement/launchPay', { ordNo: main.ordNo })
  const choosePayee = (name: string) =>
    choose('收款人', [name, seller!.sellerRecBank, seller!.sellerRecAcct.slice(-4)].join(' '))
  await choosePayee('沈国强')
  await choose('付款方式', '银企直联付款')
  await choose('开户银行', '招商银行')
  await choose('付款账户', '安行名车（上海）有限公司')
  await choose('款项类型', '购车尾款')
  // The bank was already chosen for the other payee. The new one forces payment by hand and the
  // account is chosen again, but the type isn't among payerKeys and stays, so it needn't be.
  await choosePayee('顾晓雯')
  await expect.element(row('付款方式')).toHaveTextContent('人工付款')
  await choose('账户名称', '门店现金')
  await tap('确定')
  await opens('pages/index/index')
  expect(payablesOf(manager).find(({ ordNo }) => ordNo === main.ordNo)!.children[0]).toMatchObject({
    recId: 'SK1',
    payMode: '05',
    payNm: '门店现金',
  })
})

test('whoever has told no account is paid by hand alone', async () => {
  await openApp('/pages/index/index')
  const manager = callerOf('U1')
  const seller = payees.find(({ recAcctInfoType, orderNo }) =>
    Boolean(recAcctInfoType === 'SIMPLE' && payablesOf(manager).find((one) => one.carOrderNo === orderNo)),
  )!
  Object.assign(feePayees.get('CY1001')!, { recAcctInfoType: 'SIMPLE', recCardNo: '' })
  seller.sellerRecAcct = ''
  // One order is paid alone and two go into a batch, so that each of the three pages has something
  // open for such a payee.
  const [alone, ...together] = [parking(10), parking(20), parking(30)]
  const { ordNo: batch } = newBatch(
    together.map(({ ordNo }) => ordNo),
    manager,
  )
  const main = payablesOf(manager).find(({ carOrderNo }) => carOrderNo === seller.orderNo)!
  const places = [
    ['payDispose', alone!.children[0]!.ordNo],
    ['mergepay', batch],
    ['launchPay', main.ordNo],
  ] as const
  for (const [page, ordNo] of places) {
    await navigateTo(`/pages/paymentManagement/${page}`, { ordNo })
    await expect.element(row('付款方式').getByRole('button', { name: '人工付款' }).first()).toBeVisible()
    // Payment by hand must be the only thing offered; texts naming the other ways would match this
    // pattern.
    expect(
      row('付款方式')
        .getByText(/支付|银企/)
        .elements(),
    ).toEqual([])
    // The backend is called past the form, to show that it refuses by itself and doesn't rely on
    // the page hiding the modes.
    await expect(purchasePayHtb({ ordNo, recId: seller.id, payAmount: 1 } as PaymentOrder)).rejects.toThrow(
      '只能人工付款',
    )
    await navigateBack()
  }
})

test('whoever pays a batch is asked once about what has gone, and warned of what hasn’t', async () => {
  await openApp('/pages/index/index')
  const orders = [parking(3000), parking(1820), parking(600)]
  const { ordNo } = newBatch(
    orders.map((order) => order.ordNo),
    callerOf('U1'),
  )
  const [first, second, third] = orders.map(({ children }) => children[0]!)
  // One payment is done and one is on its way, which makes the two in the question; the sum is
  // still that of all three, 3000 + 1820 + 600 = 5420.
  Object.assign(first!, { paySts: 'OS' })
  Object.assign(second!, { paySts: 'OP' })
  const asked: string[][] = []
  answerInstead(feeItemWarnPayWarn, ({ paySubOrdNoList }) => {
    asked.push(paySubOrdNoList)
    return { warnFlag: true, warnMsgList: ['停车费已付过一次'] }
  })
  await navigateTo('/pages/paymentManagement/mergepay', { ordNo })
  await choose('付款方式', '人工付款')
  await tap('付款提交')
  await seen('请选择账户名称')
  await choose('账户名称', '门店现金')
  const sums = '其中2笔已付款或正在打款，确定支付全部5,420.00元吗？'
  await tap('付款提交')
  await seen(sums)
  await tap('取消')
  await tap('付款提交')
  await seen(sums)
  // Cancelling twice has not yet led to a request for warnings: that comes only after the sum is
  // confirmed.
  expect(asked).toEqual([])
  await confirmDialog()
  await seen('1. 停车费已付过一次')
  // Only the third payment is still unpaid, so the warning is asked for that one alone.
  expect(asked).toEqual([[third!.ordNo]])
  await tap('我再看看')
  expect(third!.paySts).toBe('OU')
  await tap('付款提交')
  await confirmDialog()
  await tap('继续提交')
  await titled('付款成功')
})

test('two payments go out together on the page of their channel', async () => {
  await openApp('/pages/index/index')
  const [first, second] = [parking(100.5), parking(20)]
  const { ordNo } = newBatch([first.ordNo, second.ordNo], callerOf('U1'))
  const payment = first.children[0]!
  // A code of the payee is no proof.
  payment.kvrsFileDtoList = [
    { fileType: fileTypes.collectionCode, filePathVoList: [{ filePath: 'code.jpg', ossFilePathList: [] }] },
  ]
  await navigateTo('/pages/paymentManagement/payDispose', { ordNo: payment.ordNo })
  await seen('当前订单在批量付款，不允许进行操作')
  await expect.element(row('付款方式')).toBeVisible()
  // handling.isOpen is false for a payment that is in a batch, so there is nothing to submit.
  // query looks once without waiting, hence the wait for the form before it.
  expect(page.getByRole('button', { name: '付款提交' }).query()).toBeNull()

  await navigateTo('/pages/paymentManagement/mergepay', { ordNo })
  await seen('费用信息2')
  await choose('付款方式', '电子账户支付')
  // A look at something else leaves what was entered.
  await navigateTo('/pages/index/index')
  await navigateBack()
  await expect.element(row('付款方式').getByText('电子账户支付').first()).toBeVisible()
  await tap('付款提交')
  await opens('pages/paymentManagement/previewFile')
  // Opening the channel's page is not yet a payment, so no success may be told.
  expect(page.getByText('操作成功').query()).toBeNull()

  await navigateBack()
  await titled('继续付款')
  await tap('继续付款')
  await opens('pages/paymentManagement/previewFile')
  // The payer settles the whole batch at the channel: 100.5 + 20 = 120.5.
  pay(dues.get(ordNo)!, 120.5)
  await navigateBack()
  await titled('打款中')
  expect(page.getByRole('button', { name: '付款提交' }).query()).toBeNull()
  // Leaving and returning makes the page look again, and what was on its way is now told as paid.
  await navigateTo('/pages/index/index')
  await navigateBack()
  await titled('付款成功')
  await navigateBack()
  await tap('查看付款凭证')
  await tap(/^查看$/)
  await opens('pages/paymentManagement/mergepay')
  // One payment through the channel must settle the child of each order in the batch.
  expect([first, second]).toMatchObject([{ children: [{ paySts: 'OS' }] }, { children: [{ paySts: 'OS' }] }])
})
