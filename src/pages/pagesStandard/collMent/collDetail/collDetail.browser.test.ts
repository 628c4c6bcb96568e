/*
 * Drives the page of a single collection through its states: waiting for money, paid, cancelled,
 * or still to be told what the money was for. Tests get the record out of the backend's store and
 * change it behind the page's back, as a colleague or a payer would. The page shows what it read
 * last, so such a change appears after a pull down, a return to the page or an action that reads
 * again. Where a reply itself matters, answerInstead puts another one in its place for that call.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { collections } from '@backend/standard/collections'
import { findAgreement } from '@backend/standard/agreements'
import { answerInstead, loseReply, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { choose, open, opens, row, tap } from '@tests/form'
import {
  contractCollInfo,
  qryOtherScanInfo,
  qryScanInfo,
  receDetails,
  receSuppleInfo,
  type CollectionSupplement,
  type StdCollectionOrder,
} from '@/api/standardCollection'
import { navigateTo, topPage, userBack } from '@/platform/pages'
import { runHooks } from '@/platform/pages/stack'

const folder = 'pages/pagesStandard/collMent'
const text = (words: string | RegExp) => page.getByText(words, { exact: true })
/**
 * Runs the refresh hooks of the top page directly, in place of the gesture, so the page under test
 * must be on top when this is called.
 */
const pullDown = () => runHooks(topPage.value!.hooks.refresh)
const titled = (title: string) => expect.poll(() => topPage.value!.title).toBe(title)

/**
 * Waits for the collection number, so that the record has been read before a test goes on. What it
 * returns is the stored record itself, which tests change later.
 */
async function openCollection(id: string) {
  await openApp(`/${folder}/collDetail/index?id=${id}`, { as: 'standard' })
  await expect.element(text('收款单号')).toBeVisible()
  return collections.get(id)!
}

/**
 * The expiry lies far in the past, so the page must show 已过期 for it.
 */
const transfer = { orderAmount: 50_000, largePaymentNo: '6222', expiredAt: '2020-01-01 00:00:00' }

// Each row gives a name, the fields that differ from the plain collection below, the texts of the
// buttons in their order, a text that must be there and one that must not.
test.each<[string, Partial<StdCollectionOrder>, string[], string | RegExp, string | RegExp]>([
  ['a transfer', { payType: '06', largeDetail: transfer }, ['取消收款'], '已过期', '请完成协议签署后再进行收款'],
  ['a transfer without account', { payType: '06' }, ['取消收款'], /该交易主体暂未开通电子账户/, '户名'],
  [
    'a transfer before the agreement is signed',
    { payType: '06', contractFlg: 'N', largeDetail: transfer },
    ['仅取消收款', '取消收款与协议', '完成签约'],
    '请完成协议签署后再进行收款',
    '户名',
  ],
  ['a started payment', { payType: '07', sts: 'OC' }, ['取消收款'], '本次收款金额', /向付款人出示二维码/],
  ['one of unknown purpose', { sts: 'OS', supplyStatus: '01' }, ['提交补录'], '可补录信息', '本次收款金额'],
  [
    'the same before the agreement is signed',
    { sts: 'OS', supplyStatus: '01', contractFlg: 'N' },
    [],
    '可补录信息',
    '提交补录',
  ],
  ['a transfer that has come in', { payType: '06', sts: 'OS' }, ['再收一笔'], '收款凭证', '户名'],
])('%s offers what can be done', async (_, collection, actions, shown, hidden) => {
  // The row is spread last, so it wins over these defaults. For the started payment payType
  // becomes 07 and sts becomes OC, while contractFlg stays Y.
  answerInstead(receDetails, () => ({
    id: '1',
    bizNo: 'SK1',
    typ: '001',
    modTyp: '01',
    payType: '02',
    sts: 'OU' as const,
    refundSts: 'N',
    contractFlg: 'Y',
    supplyStatus: '03',
    receAmount: 1,
    totalAmount: 1,
    createTime: '',
    ...collection,
  }))
  await openCollection('1')
  // Waiting for a visible text first matters for the two checks after it, since an absent text or
  // an empty row of buttons would also be found on a page that has not loaded.
  await expect.element(text(shown)).toBeVisible()
  await expect.element(text(hidden)).not.toBeInTheDocument()
  // The whole list is compared, so a button too many fails as well as a missing one or another
  // order.
  expect([...document.querySelectorAll('.bar-button')].map((button) => button.textContent!.trim())).toEqual(actions)
})

test('the code of the payer is typed where no camera reads it, and money that came in can be paid back', async () => {
  const collection = await openCollection('3012')
  await titled('收款中')
  const more = page.getByRole('button', { name: '选项' })
  // The menu with the refunds is absent until money has come in; the same locator finds it after
  // the payment.
  await expect.element(more).not.toBeInTheDocument()
  await tap('去收款')
  // The spaces are typed as they stand on a phone; typePayerCode takes them out, which leaves 18
  // digits.
  await page.getByPlaceholder('请输入付款码下方的数字').fill('1345 6789 0123 4567 89')
  await tap('确定')
  await titled('收款成功')
  expect(collection.sts).toBe('OS')
  await more.click()
  await tap('查看退款')
  await opens(`${folder}/refund/refundDetail`)
  expect(topPage.value!.query).toEqual({ id: '3012' })
})

test('the new code of a fee is that of a fee, until the collection has another one', async () => {
  const collection = await openCollection('3015')
  // vi.fn is used so that the number of requests can be checked as well as the picture.
  const asked = vi.fn(() => ({ url: 'https://pay.example/new' }))
  answerInstead(qryOtherScanInfo, asked)
  const picture = page.getByAltText('收款二维码')
  await expect.element(picture).toBeVisible()
  // The type decides which call brings a new code: with 002 it is qryOtherScanInfo, while the next
  // test, which leaves the type alone, answers qryScanInfo. The page has to read the record again
  // before it knows.
  collection.typ = '002'
  await pullDown()
  const before = picture.element().getAttribute('src')
  await tap('刷新二维码')
  await expect.poll(() => picture.element().getAttribute('src')).not.toBe(before)
  expect(asked).toHaveBeenCalledOnce()
  const after = picture.element().getAttribute('src')
  // Reading the same collection again must not bring back the old code. Waiting for the calls to
  // finish gives a wrong picture time to appear before the check.
  await pullDown()
  await callsDone()
  expect(picture.element().getAttribute('src')).toBe(after)
  // A new payment number means another code, so now the one that was asked for has to give way.
  collection.payNo = 'PAY2'
  await pullDown()
  await expect.poll(() => picture.element().getAttribute('src')).not.toBe(after)
})

test('another code can be asked for when no reply has come', async () => {
  await openCollection('3015')
  const picture = page.getByAltText('收款二维码')
  await expect.element(picture).toBeVisible()
  const before = picture.element().getAttribute('src')
  answerInstead(qryScanInfo, () => ({ url: 'https://pay.example/new' }))
  // The first tap gets no reply and leads to a message with 请先核对. The second must still go
  // through, so the button may not stay blocked after the loss.
  loseReply(qryScanInfo)
  await tap('刷新二维码')
  await expect.element(page.getByText(/请先核对/)).toBeVisible()
  await tap('刷新二维码')
  await expect.poll(() => picture.element().getAttribute('src')).not.toBe(before)
})

test('a code that is asked for after the payer was faster shows that he has paid', async () => {
  const collection = await openCollection('3015')
  // The page is not refreshed here, so it still shows the code when the button is tapped and
  // learns of the payment by asking for a new one.
  collection.sts = 'OS'
  await tap('刷新二维码')
  await titled('收款成功')
  await expect.element(page.getByAltText('收款二维码')).not.toBeInTheDocument()
})

test('an agreement that is still being signed can go with its collection', async () => {
  const collection = await openCollection('3016')
  await tap('取消收款与协议')
  await expect.element(text('请确认是否取消此次收款及其关联的电子签约')).toBeVisible()
  await tap('确定')
  await titled('取消收款')
  // Cancelling has to reach the agreement too, not just the collection whose title is checked
  // above.
  expect(findAgreement(collection.agreementNo)!.sts).toBe('C')
})

test('nobody is led to pay what a colleague has cancelled', async () => {
  const collection = await openCollection('3014')
  await expect.element(text('户名')).toBeVisible()
  // Changed after the page was read, so it still offers to cancel. The backend refuses, and the
  // page must then take over the real state and hide the account details.
  collection.sts = 'PR'
  await tap('取消收款')
  await tap('确定')
  await expect.element(text('收款当前状态不支持取消')).toBeVisible()
  await titled('取消收款')
  await expect.element(text('户名')).not.toBeInTheDocument()
})

test('an agreement that was signed meanwhile opens the way to pay, and what was typed stays', async () => {
  const collection = { payType: '06', contractFlg: 'N', supplyStatus: '01', largeDetail: transfer }
  // The object is spread anew for each reply, so setting contractFlg below changes what the next
  // reading returns.
  answerInstead(receDetails, () => ({ ...collections.get('3014')!, ...collection }) as never)
  await openCollection('3014')
  const remark = row('收款备注').getByRole('textbox')
  await remark.fill('尾款')
  await tap('完成签约')
  await opens('pages/pagesStandard/signMent/signDetail/index')
  collection.contractFlg = 'Y'
  // Coming back makes the page read again. The account details appear, but the remark, typed
  // before leaving and never sent, must survive that reading.
  await userBack()
  await expect.element(text('户名')).toBeVisible()
  await expect.element(text('请完成协议签署后再进行收款')).not.toBeInTheDocument()
  await expect.element(remark).toHaveValue('尾款')
})

async function pickCar(carOrderNo = '') {
  open('关联车辆')
  await page.getByRole('article').filter({ hasText: carOrderNo }).click()
  // Waits to be back on the collection, so that the next step does not act on the page of cars.
  await opens(`${folder}/collDetail/index`)
}

/**
 * Does not wait for the return, so callers go on with a check that waits for something on the
 * collection's page.
 */
async function pickAgreement() {
  open('关联协议')
  await opens(`${folder}/collAdd/selectAgree`)
  await tap(/^线下签约/)
}

const receives = (name: string) => expect.element(row('收款方').getByRole('button', { name })).toBeVisible()

test('money from outside is told its car, and later its agreement, with what was picked before another reading', async () => {
  const collection = await openCollection('3010')
  const { carOrderNo, agreementNo } = collections.get('3015')!
  await tap('提交补录')
  await expect.element(text('请选择是否售车收款').last()).toBeVisible()
  await choose('是否售车收款', '是')
  // An agreement can't be picked before the car: the tap gives a message and leaves the user on
  // the page.
  open('关联协议')
  await expect.element(text('请先选择关联车辆')).toBeVisible()
  await pickCar(carOrderNo)
  await choose('收款方', '苏州顺驰汽车服务有限公司')
  await tap('提交补录')
  await expect.element(text('补录成功')).toBeVisible()
  // With a car but no agreement the status stays 01, so the page still offers to add more; the
  // agreement at the end makes it 03.
  expect(collection).toMatchObject({ carOrderNo, supplyStatus: '01' })
  // Reading the agreement's details fails this time, and the receiver chosen by hand must stay.
  const readAgreement = answerInstead(contractCollInfo, () => refuse('系统繁忙'))
  await pickAgreement()
  await expect.element(text('系统繁忙')).toBeVisible()
  await receives('苏州顺驰汽车服务有限公司')
  // Ends the refusal, so the second pick can read the details and set the agreement's own
  // receiver.
  readAgreement()
  await pickAgreement()
  // Another reading of the collection must not overwrite the receiver that came with the pick and
  // has not been sent yet.
  await pullDown()
  await receives('苏州顺驰二手车经纪有限公司')
  await tap('提交补录')
  await expect.element(page.getByRole('button', { name: '再收一笔' })).toBeVisible()
  expect(collection).toMatchObject({ carOrderNo, agreementNo, supplyStatus: '03' })
})

test('money that came in for a car counts for its agreement, and stays with the body that got it', async () => {
  await openApp('/pages/index/index', { as: 'standard' })
  const collection = collections.get('3007')!
  const { carOrderNo, agreementNo } = collections.get('3015')!
  Object.assign(collection, { carOrderNo, payRemarks: '尾款' })
  // The agreement is given another body than the one that got the money. If picking it changed the
  // receiver, the check for T201 at the end would fail.
  findAgreement(agreementNo)!.signInitiatorId = 'T206'
  await navigateTo(`/${folder}/collDetail/index`, { id: '3007' })
  await tap('提交补录')
  await expect.element(text('请选择关联协议').last()).toBeVisible()
  await pickAgreement()
  await tap('提交补录')
  await expect.element(page.getByRole('button', { name: '再收一笔' })).toBeVisible()
  expect(collection).toMatchObject({ agreementNo, payeeId: 'T201', payRemarks: '尾款' })
})

test('a fee is sent without the car that was picked before', async () => {
  const sent: CollectionSupplement[] = []
  answerInstead(receSuppleInfo, (supplement) => void sent.push(supplement))
  await openCollection('3010')
  await choose('是否售车收款', '是')
  await pickCar(collections.get('3015')!.carOrderNo)
  // The answer changes after the car was picked. The car's field goes out of sight, and its number
  // and brand must go out empty with it.
  await choose('是否售车收款', '否')
  await choose('费用类型', '日常费用')
  await choose('收款方', '苏州顺驰二手车经纪有限公司')
  await tap('提交补录')
  await expect.element(text('请选择费用项').last()).toBeVisible()
  open('费用项')
  await opens(`${folder}/collAdd/feeList`)
  await text('展位出租').click()
  await opens(`${folder}/collDetail/index`)
  await tap('提交补录')
  await expect.poll(() => sent).toMatchObject([{ id: '3010', salesFlg: 'N', carOrderNo: '', carBrand: '' }])
  // The item's id comes from the choice on the page of fees, so it is enough that there is one.
  expect(sent[0]!.feeId).toBeTruthy()
})
