/*
 * Drives the collection and payment forms in a browser as a company's user would, against the back
 * end's stores. A test takes its cars, agreements and amounts from those stores, fills in the form
 * and follows it to the next page, whose query can lead to the record that was made. Some tests
 * change the stores midway to play what happens elsewhere meanwhile. Fixed sums, such as the
 * 50,000 received for the agreement of collection 3015, hold at a test's start, so what one test
 * pays must not reach the next.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { dues, pay } from '@backend/core/paying'
import { payees } from '@backend/payments/payees'
import { signings } from '@backend/signings/store'
import { collections } from '@backend/standard/collections'
import { payments } from '@backend/standard/payments'
import { tradeParties } from '@backend/tradeParties/store'
import { answerInstead, openApp } from '@tests/app'
import { choose, confirmDialog, enter, enterAnew, open, opens, row, tap, type } from '@tests/form'
import { posList } from '@/api/orderCollection'
import { receListPayee } from '@/api/payee'
import { querySellerOne } from '@/api/signingParty'
import { navigateTo, topPage, userBack } from '@/platform/pages'

const folder = 'pages/pagesStandard'
const detail = `${folder}/collMent/collDetail/index`
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const shows = (label: string, text: string) => expect.element(row(label)).toHaveTextContent(text)
/** The row also holds the options of its picker. */
const chosen = (label: string, name: string) =>
  expect.element(row(label).getByRole('button', { name, exact: true }).first()).toBeVisible()

const openForm = (form: string) => openApp(`/${folder}/${form}`, { as: 'standard' })
const own = ['苏州顺驰二手车经纪有限公司', '苏州顺驰汽车服务有限公司'] as const
const merchant = '顺驰二手车吴中店'

/**
 * Waiting for the brand matters: another car empties the agreement at once, so an agreement picked
 * before that would be lost.
 */
async function pickCar(carOrderNo: string) {
  const { carBrand } = orders.get(carOrderNo)!
  open('关联车辆')
  await page.getByRole('article').filter({ hasText: carOrderNo }).click()
  await shows('关联车辆', carBrand)
}

async function pickAgreement(name: string) {
  open('关联协议')
  await opens(`${folder}/collMent/collAdd/selectAgree`)
  await page.getByRole('button', { name }).click()
  await shows('关联协议', name)
}

test('a collection follows its agreement, and what stands in the way is cleared up', async () => {
  await openForm('collMent/collAdd/index')
  const waiting = collections.get('3015')!
  const { carOrderNo } = waiting
  await enter('本次收款金额(元)', '150000')
  await choose('收款方式', '客户扫码收款')
  await choose('收款商户号', merchant)
  await pickCar(carOrderNo!)
  await pickAgreement('线下签约')
  await shows('应收款金额(元)', '140,000.00')
  await chosen('收款方', own[0])

  await choose('收款方', own[1])
  await tap('去收款')
  await says(`${own[1]}暂未开通电子账户，请先开通后再收款`)
  await tap('开通电子账户')
  await opens(`${folder}/accountOpen/accList`)
  const { signer, name: newBody } = tradeParties.get('T206')!
  // Changed while the form lies beneath: when it is shown again, useReceivers reads the bodies
  // anew and this one is among them.
  signer.signStatus = 'S'
  await userBack()
  await expect.element(row('收款方').getByText(newBody)).toBeInTheDocument()
  open('关联协议')
  await opens(`${folder}/collMent/collAdd/selectAgree`)
  // Leaving without a choice makes useAgreement read the agreement again, but its name and a
  // receiver are already there, so the user's receiver stays.
  await userBack()
  await chosen('收款方', own[1])

  // This channel doesn't keep the picked agreement, and the sum due goes with it. The former
  // channel brings both back, with the agreement's own receiver in place of the user's.
  await choose('收款方式', '电子账户收款')
  await shows('关联协议', '请选择')
  await expect.element(row('应收款金额(元)')).not.toBeInTheDocument()
  await choose('收款方式', '客户扫码收款')
  await shows('关联协议', '线下签约')
  await shows('应收款金额(元)', '140,000.00')
  await chosen('收款方', own[0])
  await tap('去收款')
  await tap('查看冲突收款信息')
  await opens(detail)
  expect(topPage.value!.query.id).toBe('3015')
  // Paying the waiting collection removes the conflict and raises what has been received to
  // 80,000. The 150,000 entered is then refused as too much, and 修改金额 puts in 140,000 − 80,000 =
  // 60,000.
  pay(dues.get(waiting.payNo!)!, waiting.amount)
  await userBack()
  await shows('已收款金额(元)', '80,000.00')
  await tap('去收款')
  await tap('修改金额')
  await shows('本次收款金额(元)', '60,000')
  await tap('去收款')
  await opens(detail)
  expect(collections.get(topPage.value!.query.id!)).toMatchObject({
    amount: 60_000,
    agreementNo: waiting.agreementNo,
    payeeId: 'T201',
  })
})

test('money for another car counts for none of the agreements of the former one', async () => {
  await openForm('collMent/collAdd/index')
  await enter('本次收款金额(元)', '500')
  await choose('收款方式', 'POS收款')
  await choose('收款商户号', merchant)
  await pickCar(collections.get('3015')!.carOrderNo!)
  await pickAgreement('线下签约')
  const other = orders.find(
    (order) =>
      order.compId === 'C1002' &&
      !signings.find((one) => one.carOrderNo === order.carOrderNo) &&
      !collections.find((one) => one.carOrderNo === order.carOrderNo),
  )!
  await pickCar(other.carOrderNo)
  await shows('关联协议', '请选择')
  // The receiver came with the agreement and was emptied with it, so it has to be chosen; the
  // missing agreement itself is no obstacle.
  await tap('去收款')
  await says('请选择收款方')
  await choose('收款方', own[0])
  await tap('去收款')
  await opens(detail)
  const { carOrderNo, agreementNo } = collections.get(topPage.value!.query.id!)!
  expect([carOrderNo, agreementNo]).toEqual([other.carOrderNo, undefined])
})

test('money for an agreement stays with it through every channel that can take it', async () => {
  await openApp('/pages/index/index', { as: 'standard' })
  const { carOrderNo = '', agreementNo: bizNo } = collections.get('3014')!
  const { carBrand } = orders.get(carOrderNo)!
  await navigateTo(`/${folder}/collMent/collAdd/index`, { carOrderNo, carBrand, qryType: '004', bizNo })
  await enter('本次收款金额(元)', '500')
  await shows('关联协议', '二手车销售合同')
  await choose('收款方式', 'POS收款')
  await choose('收款方', own[1])
  // Unlike the picked agreement of the first test, the one given in the query stays when this
  // channel is chosen; the receiver changes from the second body to the first.
  await choose('收款方式', '电子账户收款')
  await chosen('收款方', own[0])
  await shows('关联协议', '二手车销售合同')
})

test('money that a buyer has paid before there was an agreement isn’t asked for once more unawares', async () => {
  await openApp('/pages/index/index', { as: 'standard' })
  const waiting = collections.get('3015')!
  const { carOrderNo = '', agreementNo: bizNo } = waiting
  waiting.sts = 'PR'
  Object.assign(collections.get('3007')!, { carOrderNo })
  const { carBrand } = orders.get(carOrderNo)!
  await navigateTo(`/${folder}/collMent/collAdd/index`, { carOrderNo, carBrand, qryType: '004', bizNo })
  // Of 140,000 due, 50,000 has come in, so 90,000 is open and 90,000 alone passes. With the
  // unlinked 5,000 of collection 3007 it makes 95,000, which is what exceedsOpen looks for; 85,000
  // later makes just 90,000 and goes through unasked.
  await enter('本次收款金额(元)', '90000')
  await choose('收款方式', 'POS收款')
  await choose('收款商户号', merchant)
  await shows('已收款金额(元)', '50,000.00')
  await chosen('收款方', own[0])
  await tap('去收款')
  await says('该车辆还有5,000.00元收款未关联协议，补录后才能计入已收款。确定再收90,000.00元吗？')
  await tap('取消')
  await enterAnew('本次收款金额(元)', '85000')
  await tap('去收款')
  await opens(detail)
})

test('a daily fee is collected under an item of its own, for no car', async () => {
  await openForm('collMent/collAdd/otherColl')
  await enter('本次收款金额(元)', '300')
  await choose('收款方式', '客户扫码收款')
  await choose('收款商户号', merchant)
  await choose('收款方', own[0])
  open('费用项')
  await says('请先选择费用类型')
  await choose('费用类型', '车辆费用')
  await pickCar(collections.get('3015')!.carOrderNo!)
  // The car picked a moment ago doesn't belong to this type; the record below proves that it isn't
  // kept.
  await choose('费用类型', '日常费用')
  open('费用项')
  await opens(`${folder}/collMent/collAdd/feeList`)
  await tap('新增')
  await opens(`${folder}/collMent/collAdd/feeAdd`)
  await tap('确 定')
  await says('请输入名称')
  await type('费用项名称', '广告位出租')
  await tap('确 定')
  await tap('广告位出租')
  await shows('费用项', '广告位出租')
  await tap('去收款')
  await opens(detail)
  const { carOrderNo, feeName } = collections.get(topPage.value!.query.id!)!
  expect([carOrderNo, feeName]).toEqual([undefined, '广告位出租'])
})

test('a company without merchant number is told so', async () => {
  // Set before the form opens, so that it reads an empty list. 切换其他方式 just closes the dialog; the
  // message comes from the watch in useCollecting once the channel is chosen.
  answerInstead(posList, () => [])
  await openForm('collMent/collAdd/otherColl')
  await tap('切换其他方式')
  await choose('收款方式', '客户扫码收款')
  await says(/^暂未开通POS账户/)
})

test('a tap that comes too early says what must be given first, and marks nothing', async () => {
  await openForm('payMent/payAdd/index')
  await enter('本次支付金额(元)', '500')
  open('收款人')
  await says('请先选择关联的车辆')
  const marks = () => [...document.querySelectorAll('.van-field__error-message')].map(({ textContent }) => textContent)
  expect(marks()).toEqual([])
  await tap('去付款')
  // In the order of the rows. 付款方 is empty too, but its rule is optional(), so it gets no mark.
  await expect.poll(marks).toEqual(['请选择关联车辆', '请选择关联协议', '请选择收款人'])
})

test('whom to pay for a car can be told once its seller is known', async () => {
  await openForm('payMent/payAdd/index')
  answerInstead(querySellerOne, () => undefined)
  answerInstead(receListPayee, () => ({ content: [] }))
  await enter('本次支付金额(元)', '500')
  await pickCar(payments.get('FK2006')!.carOrderNo)
  open('收款人')
  await says('请先完善售车人信息，再新增收款人')
})

/** Chooses who is paid for the car; all is known of him. */
async function pickPayee(carOrderNo: string) {
  const { id, sellerRecName: recName } = payees.find(({ orderNo }) => orderNo === carOrderNo)!
  const payee = { id, recName, acctBnk: '招商银行', acctNo: '6225881200556677' }
  answerInstead(receListPayee, () => ({ content: [payee], totalElements: 1 }))
  open('收款人')
  await tap(new RegExp(recName))
  await shows('收款人', recName)
  return recName
}

test('a seller is paid again, and never for another car', async () => {
  // The number of an earlier payment fills the form, amount included, without which the other rows
  // would stay hidden.
  await openForm('payMent/payAdd/index?ordNo=FK2002')
  const { carOrderNo, agreementNo } = payments.get('FK2002')!
  await shows('已付款金额(元)', '100,000.00')
  await pickPayee(carOrderNo)
  await pickCar(payments.get('FK2006')!.carOrderNo)
  await shows('关联协议', '请选择')
  // Returning to the first car restores nothing: agreement and payee must both be chosen again.
  await pickCar(carOrderNo)
  await pickAgreement('二手车收购合同')
  await tap('去付款')
  await says('请选择收款人')

  const receNm = await pickPayee(carOrderNo)
  await enter('本次支付金额(元)', '0')
  await tap('去付款')
  await tap('修改金额')
  await shows('本次支付金额(元)', '125,000')
  await tap('去付款')
  await says('该协议还有50,000.00元付款中，确定再付125,000.00元吗？')
  await confirmDialog()
  await opens('pages/sign/index')
  // The store keeps the order of entry, so the last payment is the one just made.
  const payment = [...payments.values()].at(-1)!
  expect(payment).toMatchObject({ amount: 125_000, agreementNo, receNm })
  pay(dues.get(payment.ordNo)!, payment.amount)
  await userBack()
  await expect.poll(() => topPage.value!.title).toBe('付款成功')
  expect(topPage.value!.query).toEqual({ ordNo: payment.ordNo })
})

test('a payment waits until its agreement is signed', async () => {
  await openForm('payMent/payAdd/index?ordNo=FK2006')
  await shows('关联协议', '二手车收购合同')
  await pickPayee(payments.get('FK2006')!.carOrderNo)
  // The payment is accepted but leads to its detail, not to the signing page as in the test
  // before.
  await tap('去付款')
  await opens(`${folder}/payMent/payDetail/index`)
})
