/*
 * Tests the signing form in a browser against the sample backend: new signings, ones begun again,
 * and the read-only snapshot. Each test starts the app on the signing list and only then alters
 * stored records or replaces answers, before it opens the form by its path. What the form sends is
 * checked in two ways: refusing collects submissions and turns them down, while the other tests
 * let them through and look into the store. Since the form loads sellers, buyers and payees on its
 * own, many expectations wait or poll.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { payees } from '@backend/payments/payees'
import { parties } from '@backend/signings/parties'
import { signings, signingsOf } from '@backend/signings/store'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { chooseFiles, sampleFile } from '@tests/files'
import { choose, confirmDialog, enter, nextTap, open, opens, photographOnPage, row, tap, type } from '@tests/form'
import { inventoryStsUpt } from '@/api/inventory'
import type { RemarkValues } from '@/api/order'
import { receListPayee } from '@/api/payee'
import {
  querySigningDetails,
  qurTmplFields,
  type SigningForm,
  type SigningMethod,
  submitOnLineSigning,
  verifyTranSacModModify,
} from '@/api/signing'
import { queryBuyerOne, querySellerOne } from '@/api/signingParty'
import { navigateTo, topPage, userBack } from '@/platform/pages'

const list = 'pages/pagesStandard/signMent/signList/index'
const form = 'pages/pagesStandard/signMent/signAdd/index'
const fields = '其他签约所需信息'
const initiator = '苏州顺驰二手车经纪有限公司（交易主体）'

const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const shows = (label: string, text: string) => expect.element(row(label)).toHaveTextContent(text)
const standardCars = () => orders.filter(({ compId }) => compId === 'C1002')
/** cars that nothing has been signed for */
const freeCars = () => standardCars().filter(({ carOrderNo }) => !signings.find((one) => one.carOrderNo === carOrderNo))
/**
 * Finds the first signing of that contract type, method and state. The result is the stored record
 * itself, so a test that changes it changes what the backend answers.
 */
const stored = (typ: string, modTyp: string, sts: string) =>
  signings.find((signing) => signing.typ === typ && signing.modTyp === modTyp && signing.sts === sts)!

const payeeOf = (carOrderNo: string) => payees.find((payee) => payee.orderNo === carOrderNo)!.sellerRecName

const openList = () => openApp(`/${list}`, { as: 'standard' })

/** Opens the form of a signing for a car. */
async function openForm({ carOrderNo, carBrand }: { carOrderNo: string; carBrand: string }, typ: string, type: string) {
  await navigateTo(`/${form}`, { carOrderNo, carBrand, typ, type: type as SigningMethod })
  await shows('关联车辆', carBrand)
}

/**
 * A double click sends two clicks in quick succession; the tests that use it then expect a single
 * signing or go on with the list.
 */
async function submitTwice() {
  await nextTap()
  await page.getByRole('button', { name: '提交' }).last().dblClick()
}

/** Keeps what is sent, and refuses it. */
function refusing() {
  // The array is handed out at once and fills with each submission, so it can be polled. As the
  // answer is a refusal, the form stays open and can be submitted again.
  const sent: SigningForm[] = []
  answerInstead(submitOnLineSigning, (signing) => {
    sent.push(signing)
    return refuse('系统繁忙')
  })
  return sent
}

async function addPicture() {
  // The files are laid ready before the taps that ask for them.
  chooseFiles([await sampleFile('photo.jpg')])
  await page.getByText('添加图片').click()
  await tap('相册选择')
  await tap('关闭')
}

/** Fills in what the template of a purchase asks for. */
async function fillFields() {
  open(fields)
  await says('合同补充字段')
  const place = page.elementLocator(document.querySelector('[name=handoverPlace]')!)
  await place.fill('吴中店')
  // The picker is confirmed as it opens, so the answer is whatever it proposes.
  await page.getByRole('button', { name: '请选择' }).click()
  await tap('确定')
  await tap('提交')
  await shows(fields, '已确认')
}

const addContract = () => photographOnPage('合同照片')

test('a purchase is signed electronically, with what its template asks for', async () => {
  await openList()
  const car = freeCars()[0]!
  await openForm(car, '03', 'C01')
  await tap('提交')
  await says('请选择签约发起方')
  await choose('签约发起方', initiator)
  await enter('本次签约付款金额', '98000')
  await tap('提交')
  await says('请选择电子合同模版')
  await choose('电子合同模版', '二手车收购合同')
  await tap('提交')
  await says('请输入其他签约所需信息')
  open('收款人')
  // Payees depend on who sells, so their page stays closed until the seller has been entered.
  await says('请完善售车人信息')

  open(fields)
  await says('合同补充字段')
  await tap('提交')
  await says('请输入交车地点')
  const place = page.elementLocator(document.querySelector('[name=handoverPlace]')!)
  await place.fill('吴中店')
  await page.getByRole('button', { name: '请选择' }).click()
  await tap('确定')
  await page.getByRole('checkbox', { name: '备胎' }).click()
  await addPicture()
  await tap('提交')
  await shows(fields, '已确认')
  // Opened a second time, the page has to show the answers that were confirmed before, not an
  // empty template.
  open(fields)
  await expect.element(place).toHaveValue('吴中店')
  await expect.element(page.getByRole('checkbox', { name: '备胎' })).toBeChecked()
  await tap('提交')

  await tap('预览合同')
  await opens('pages/agreement/index')
  await userBack()
  await submitTwice()
  await opens(list)
  await says(car.carBrand)
  // The rest must be empty: the double click may not have stored a second signing.
  const [signing, ...others] = signingsOf(car.carOrderNo)
  expect(others).toEqual([])
  expect(signing).toMatchObject({
    modTyp: 'C01',
    contractAmt: '98000',
    conStdFormParams: { handoverPlace: '吴中店' },
    contractFormParms: { belongings: ['备胎'], formFileDtoList: [{ filePathList: [expect.any(String)] }] },
  })
})

test('a template without fields of its own is confirmed all the same', async () => {
  await openList()
  // The template answers with nothing at all. The page still has to open, and submitting it counts
  // as the confirmation.
  answerInstead(qurTmplFields, () => undefined)
  await openForm(freeCars()[0]!, '03', 'C01')
  await choose('签约发起方', initiator)
  await choose('电子合同模版', '二手车收购合同')
  open(fields)
  await says('合同补充字段')
  await tap('提交')
  await shows(fields, '已确认')
})

// The form is filled for one car and then switched to another while the first car's seller is
// still being looked up. Neither that late answer nor the payees and template answers of the first
// car may reach the submission.
test('nothing of one car is sent for another', async () => {
  await openList()
  const [before, now] = freeCars()
  const sent = refusing()
  let reply = () => {}
  // The executor runs at once, so reply already resolves this promise when the test calls it
  // further down.
  const late = new Promise<void>((resolve) => (reply = resolve))
  answerInstead(querySellerOne, async ({ carOrderNo }) => {
    if (carOrderNo !== before!.carOrderNo) return {}
    await late
    return { id: 'QYR1' }
  })
  const keys = new Set<string>()
  answerInstead(receListPayee, ({ orderNo }) => {
    const payee = { id: 'SKR1', recName: '顾晓雯', acctBnk: '', acctNo: '' }
    // The set has one entry as long as a single order number has been asked for, so the first car
    // has a payee. The second number makes it two, and from then on the list is empty.
    const content = keys.add(orderNo).size === 1 ? [payee] : []
    return { content, totalElements: content.length }
  })
  let isDown = true
  // Gives the order number back as traderId, so the submission reveals which car the check was
  // made for.
  answerInstead(verifyTranSacModModify, ({ carOrderNo: traderId }) => {
    if (isDown) refuse('交易信息读取失败')
    return { ownerAccProperty: 'PUBLIC', traderId, traderName: '', brokerId: '', traderTyp: '' }
  })

  await openForm(before!, '03', 'C01')
  await shows('收款人', '顾晓雯')
  await choose('签约发起方', initiator)
  await choose('电子合同模版', '二手车收购合同')
  await fillFields()
  open('关联车辆')
  await page.getByText(now!.carOrderNo).click()
  await shows('关联车辆', now!.carBrand)
  // Lets the first car's seller arrive after the switch. The empty traderPersonId in the
  // submission below proves that QYR1 was dropped.
  reply()
  await shows('收款人', '不完善')
  await enter('本次签约付款金额', '5')
  await tap('提交')
  await says('请输入其他签约所需信息')

  // The answers went with the first car, so they have to be given once more.
  await fillFields()
  await tap('提交')
  await says('交易信息读取失败')
  // A failed check of the transaction stops the submission before anything is sent.
  expect(sent).toEqual([])
  isDown = false
  await tap('提交')
  await says('系统繁忙')
  expect(sent).toEqual([
    expect.objectContaining({ carOrderNo: now!.carOrderNo, traderId: now!.carOrderNo, traderPersonId: '' }),
  ])
  // Without payees the property has to be absent, not an empty list.
  expect(sent[0]).not.toHaveProperty('recipientIds')
})

test('who sells the car is known as soon as it is to be bought; payees are taken along by what was sent', async () => {
  await openList()
  const { carOrderNo, traderPersonId } = signings.find(
    ({ typ, traderPersonId }) => typ === '03' && Boolean(traderPersonId),
  )!
  const { carBrand } = orders.get(carOrderNo)!
  const sent = refusing()
  const payee = { id: 'SKR1', recName: '顾晓雯', acctBnk: '', acctNo: '' }
  // There is a payee until something has been sent, and none afterwards. The form therefore shows
  // the row as incomplete once it has asked again after the refused submission.
  answerInstead(receListPayee, () => ({ content: sent.length ? [] : [payee], totalElements: 1 }))
  // No contract type is passed, so the seller can't be looked up until the type has been chosen
  // below.
  await navigateTo(`/${form}`, { carOrderNo, carBrand, type: 'C01' })
  await choose('签约发起方', initiator)
  await choose('合同类型', '车辆采购合同')
  await shows('售车人', parties.get(traderPersonId)!.record.sellerName!)
  await choose('电子合同模版', '二手车收购合同')
  await fillFields()
  await enter('本次签约付款金额', '5')
  await tap('提交')
  await expect.poll(() => sent).toMatchObject([{ traderPersonId, recipientIds: ['SKR1'] }])
  await shows('收款人', '不完善')
})

test('who buys the car is looked up once it is chosen, and what its template asks for waits for it too', async () => {
  await openList()
  const { carOrderNo } = stored('04', 'C02', 'S')
  const { carBrand } = orders.get(carOrderNo)!
  // Any other car has no buyer, so the name can appear only if the lookup is made with the chosen
  // car.
  answerInstead(queryBuyerOne, (car) => (car.carOrderNo === carOrderNo ? { id: 'QYR1', perName: '黄志强' } : {}))
  await navigateTo(`/${form}`, { type: 'C01-1' })
  await choose('合同类型', '车辆销售合同')
  await choose('电子合同模版', '二手车销售合同')
  await nextTap()
  // The template is chosen but the car isn't, so its fields can't be asked for yet and the form
  // says so.
  open(fields)
  await says('请先选择关联的车辆')
  await shows('购车人', '不完善')
  open('关联车辆')
  await page.getByText(carOrderNo).click()
  await shows('关联车辆', carBrand)
  await shows('购车人', '黄志强')
})

test('a broker’s purchase that was cancelled begins again with all that it had', async () => {
  await openList()
  const { id, carOrderNo } = stored('03', 'C01', 'C')
  // Laid over the stored purchase, these turn it into a broker's one on paper with a payee. The
  // method that is sent is expected to be C01 all the same.
  const ofBroker = { typ: '06', modTyp: 'C02', recipientIds: ['SKR1'] }
  const sent = refusing()
  let isDown = true
  answerInstead(querySigningDetails, () =>
    isDown ? refuse('系统繁忙') : ({ ...signings.get(id)!, ...ofBroker } as never),
  )
  await navigateTo(`/${form}`, { id, carOrderNo })
  await says('重新加载')
  // While the signing couldn't be loaded there is no button to submit, so a half-empty form can't
  // replace what is stored.
  await expect.element(page.getByRole('button', { name: '提交' })).not.toBeInTheDocument()
  isDown = false
  await tap('重新加载')
  await shows(fields, '已确认')
  await shows('收款人', payeeOf(carOrderNo))
  // Both rows are locked because the signing has an id.
  for (const label of ['关联车辆', '合同类型'])
    await expect.element(row(label).getByRole('button').first()).toBeDisabled()
  await tap('提交')
  const { traderPersonId, conStdFormParams } = signings.get(id)!
  const kept = { id, traderPersonId, conStdFormParams, recipientIds: ['SKR1'] }
  await expect
    .poll(() => sent)
    .toEqual([expect.objectContaining({ ...kept, modTyp: 'C01', ownerAccProperty: 'PRIVATE' })])
})

test('a contract that is signed again begins with its payees, and the one before keeps them until then', async () => {
  await openList()
  const { id, carOrderNo, bizNo } = stored('03', 'C01', 'S')
  // Reads the store anew at each call, and only the payees under this contract's number, so it
  // shows whether the old contract still has them.
  const names = () => payees.filter((payee) => payee.orderNo === carOrderNo && payee.bizNo === bizNo).map(nameOf)
  const nameOf = ({ sellerRecName }: { sellerRecName: string }) => sellerRecName
  const [first, ...others] = names()
  await navigateTo(`/${form}`, { id, carOrderNo })
  await shows('收款人', names().join('、'))
  open('收款人')
  await says(new RegExp(first!))
  await page.getByRole('button', { name: '删除' }).first().click()
  await says('删除成功')
  await userBack()
  // The label is part of the expected text so that the remaining names must follow it directly.
  // With the deleted payee still in front, the text wouldn't match.
  await shows('收款人', `收款人${others.join('、')}`)
  // The deletion belongs to the new signing. The earlier contract keeps its payees until the
  // submission goes through.
  expect(names()).toEqual([first, ...others])
  await tap('提交')
  await opens(list)
  expect(names()).toEqual(others)
})

test.each([
  ['finds all else as it was entered', '预览合同', false],
  ['does so too where the old one couldn’t be compared', '提交', true],
])('who signs again after a VIN was corrected confirms the new one, and %s', async (_, action, isDown) => {
  await openList()
  // In the second case the template can't be fetched when the form opens. What couldn't be
  // compared needs confirming just like a difference that was found.
  const restore = isDown ? answerInstead(qurTmplFields, () => refuse('系统繁忙')) : () => {}
  const { id, carOrderNo, conStdFormParams } = stored('03', 'C01', 'C')
  // Corrects the car in the store after the contract was drawn up, so its answers still hold the
  // former VIN.
  Object.assign(orders.get(carOrderNo)!, { vinNo: 'LSVNV2182E2100001', carBrand: '大众 朗逸 2021款' })
  await navigateTo(`/${form}`, { id, carOrderNo })
  await shows('关联车辆', '大众 朗逸 2021款')
  await shows(fields, '请重新确认')
  // Brings the template back, since its page has to load it for the confirmation. In the first
  // case this does nothing.
  restore()
  await tap(action)
  await says('请重新确认其他签约所需信息')
  open(fields)
  const field = (name: string) => expect.element(page.elementLocator(document.querySelector(`[name=${name}]`)!))
  // The label names the former VIN while the field already holds the corrected one.
  await says(`车架号（原为${(conStdFormParams as RemarkValues).vinNo}）`)
  await field('vinNo').toHaveValue('LSVNV2182E2100001')
  await field('handoverPlace').toHaveValue('吴中店')
  await page.getByRole('button', { name: '请选择' }).click()
  await tap('确定')
  await tap('提交')
  await shows(fields, '已确认')
  await tap('提交')
  await opens(list)
  // All answers are expected as they were, except for the VIN.
  const answers = { ...(conStdFormParams as object), vinNo: 'LSVNV2182E2100001' }
  expect(signings.get(id)).toMatchObject({ conStdFormParams: answers, carBrand: '大众 朗逸 2021款' })
})

test.each(['03', '06'])('payees of a person (%s) go once a company sells in his place', async (typ) => {
  await openList()
  const { id, carOrderNo, traderPersonId } = [...signings.values()].find(
    (one) => one.typ === '03' && one.modTyp === 'C01' && one.sts !== 'P',
  )!
  const seller = parties.get(traderPersonId)!
  // Makes the seller a person who owns the car, whatever the sample data had, so that the change
  // to a company below is a real one.
  seller.record = { sellerTyp: '01', sellerName: '马骏', sellerTel: '13916620418', ownerFlg: 'Y' }
  seller.record.sellerIdCrad = '310104198203160027'
  signings.get(id)!.typ = typ
  await navigateTo(`/${form}`, { id, carOrderNo })
  await shows('收款人', payeeOf(carOrderNo))
  open('售车人')
  await choose('类型', '公司')
  await type('售车人证件号码', '91310115MA1K30017X')
  await tap('直接提交')
  await opens(form)
  await shows('收款人', '不完善')
  const sent = refusing()
  await tap('提交')
  await expect.poll(() => sent).toHaveLength(1)
  expect(sent[0]).not.toHaveProperty('recipientIds')
  // Another seller is stored under a number of his own; the one of the earlier contract isn't
  // overwritten.
  expect(sent[0]!.traderPersonId).not.toBe(traderPersonId)
})

test('nobody is paid in place of a company that a colleague enters while the form is open', async () => {
  await openList()
  const { id, carOrderNo, traderPersonId } = stored('03', 'C01', 'C')
  const seller = parties.get(traderPersonId)!.record
  seller.sellerTyp = '01'
  answerInstead(querySigningDetails, () => ({ ...signings.get(id)!, recipientIds: ['SKR1'] }) as never)
  await navigateTo(`/${form}`, { id, carOrderNo })
  await shows('收款人', payeeOf(carOrderNo))
  // The form must have finished loading the seller as a person. Otherwise it could see the company
  // from the start, and there would be no change to notice on submission.
  await callsDone()
  seller.sellerTyp = '02'
  const sent = refusing()
  await tap('提交')
  await says('售车人已有变化，请重新填写收款人')
  await shows('收款人', '不完善')
  expect(sent).toEqual([])
})

test('a sale is signed on paper: only its own photos go along', async () => {
  await openList()
  const car = freeCars()[0]!
  await openForm(car, '03', 'C02')
  await choose('签约发起方', initiator)
  await enter('本次签约付款金额', '5')
  await expect.element(page.getByText('预览合同')).not.toBeInTheDocument()
  await addContract()
  await choose('合同类型', '车辆销售合同')
  await tap('提交')
  // The photo taken for the purchase doesn't count for the sale, which has a kind of its own.
  await says('请上传合同照片')
  await addContract()
  await submitTwice()
  await opens(list)
  const [signing] = signingsOf(car.carOrderNo)
  // The exact list shows that the purchase's photo was left out, though it had been added in the
  // same form.
  expect(signing!.kvrsFileDtoList).toEqual([{ fileType: '115', filePathList: [expect.any(String)] }])
})

/** A sale in the fast way, filled in as far as it has to be. */
async function fillFastSale(car: { carOrderNo: string; carBrand: string }) {
  await openForm(car, '04', 'C01-1')
  await choose('签约发起方', initiator)
  await enter('本次签约收款金额', '5')
  await choose('电子合同模版', '二手车销售合同')
}

async function startFastSale() {
  await openList()
  const car = freeCars()[0]!
  await fillFastSale(car)
  return car
}

test('the fast way insists on nothing that its template asks for', async () => {
  const car = await startFastSale()
  open(fields)
  await says('付款方式')
  await tap('提交')
  await shows(fields, '已确认')
  // After another initiator and the same template have been chosen, the confirmed answers must
  // still stand.
  await choose('签约发起方', '苏州顺驰汽车服务有限公司（交易主体）')
  await choose('电子合同模版', '二手车销售合同')
  await shows(fields, '已确认')
  await tap('提交')
  await opens(list)
  expect(signingsOf(car.carOrderNo)).toMatchObject([{ modTyp: 'C01-1', sts: 'P' }])
})

test('a car that a colleague is selling meanwhile isn’t sold once more unawares', async () => {
  const car = await startFastSale()
  const other = { ...stored('04', 'C02', 'S'), carOrderNo: car.carOrderNo, contractAmt: '98000' }
  // Added once the form is filled, so the form still reckons with 0.00 when the amount under
  // contract has become 98,000.00.
  signings.add({ ...other, id: 'QY1', sts: 'P' })
  await tap('提交')
  await says('该车辆签约中和已签约的金额由0.00元增至98,000.00元，请核对后再提交')
  await confirmDialog()
  // The one signing is the colleague's. Confirming the changed amount sends nothing; it takes
  // another submission, which then asks about the other contract.
  expect(signingsOf(car.carOrderNo)).toHaveLength(1)
  await tap('提交')
  await says(/的销售合同还未作废，确定再签约吗？$/)
  await confirmDialog()
  await opens(list)
  expect(signingsOf(car.carOrderNo)).toHaveLength(2)
})

test('a sale that begins again stays with its buyer, whoever has been entered since', async () => {
  await openList()
  const signing = stored('04', 'C01', 'P')
  const { id, carOrderNo, traderPersonId } = signing
  const buyer = parties.get(traderPersonId)!
  signing.sts = 'C'
  // The copy belongs to the same car as the first buyer, so a lookup by car could find this one
  // instead.
  parties.add({ ...buyer, id: 'QYR1', record: { ...buyer.record, perName: '顾晓雯' } })
  const sent = refusing()
  await navigateTo(`/${form}`, { id, carOrderNo })
  await shows('购车人', buyer.record.perName!)
  open('购车人')
  await opens('pages/pagesStandard/signMent/collPerson/index')
  await userBack()
  // Waits for outstanding calls, because a late answer could still replace the buyer after the
  // page was left.
  await callsDone()
  await shows('购车人', buyer.record.perName!)
  await tap('提交')
  await expect.poll(() => sent).toMatchObject([{ id, traderPersonId }])
})

test.each<[string, { buyer?: string; isUnknown?: true; isBack?: true; asks?: true }]>([
  ['another buyer is told of the one before', { buyer: '顾晓雯', asks: true }],
  ['the same buyer signs once more without a word', {}],
  ['so does one who wasn’t entered before', { isUnknown: true }],
  ['so does another one once the car has come back', { buyer: '顾晓雯', isBack: true }],
])('a car is under contract: %s', async (_, { buyer, isUnknown, isBack, asks }) => {
  await openList()
  const signing = stored('04', 'C02', 'S')
  const { carOrderNo, traderPersonId } = signing
  const before = parties.get(traderPersonId)!
  const car = orders.get(carOrderNo)!
  if (buyer) parties.add({ ...before, id: 'QYR1', record: { ...before.record, perName: buyer } })
  // Without a party number the earlier contract can't tell who bought, so there is nobody to warn
  // of.
  if (isUnknown) signing.traderPersonId = ''
  // The car leaves and comes into stock again, which ends the earlier sale, so another buyer is no
  // conflict.
  if (isBack)
    for (const inventorySts of ['OUTBOUND', 'STORAGE'])
      await inventoryStsUpt({ carId: car.carId, inventorySts, sellPrice: '5', sellCompleteTime: '2026-01-05 10:00:00' })
  await fillFastSale(car)
  await shows('购车人', buyer ?? before.record.perName!)
  await tap('提交')
  if (asks) {
    await says(`该车辆与${before.record.perName}的销售合同还未作废，确定再与${buyer}签约吗？`)
    await confirmDialog()
  }
  await opens(list)
  // In each case the earlier contract stays in the store beside the new one.
  expect(signingsOf(carOrderNo).filter(({ typ }) => typ === '04')).toHaveLength(2)
})

test('whoever buys a car that was sold before signs his contract again without a word', async () => {
  await openList()
  const before = stored('04', 'C02', 'S')
  const { carOrderNo, traderPersonId } = before
  const buyer = parties.get(traderPersonId)!
  parties.add({ ...buyer, id: 'QYR1', record: { ...buyer.record, perName: '顾晓雯' } })
  signings.add({ ...before, id: 'QY1', modTyp: 'C01-1', traderPersonId: 'QYR1' })
  // Set after the copy was made, so QY1 keeps the later time and the other buyer's contract
  // clearly comes before it.
  before.createTime = '2020-01-05 10:00:00'
  await navigateTo(`/${form}`, { id: 'QY1', carOrderNo })
  await shows('购车人', '顾晓雯')
  await tap('提交')
  await opens(list)
  expect(signings.get('QY1')!.sts).toBe('P')
})

test('a contract on paper that begins again wants a photo of its own', async () => {
  await openList()
  const signing = stored('04', 'C02', 'S')
  signing.sts = 'C'
  await navigateTo(`/${form}`, { id: signing.id, carOrderNo: signing.carOrderNo })
  await shows('合同类型', '车辆销售合同')
  await tap('提交')
  // The photo of the cancelled contract isn't taken over for the new one.
  await says('请上传合同照片')
})

test('a snapshot shows the party and the photos that the signing had', async () => {
  await openList()
  const { id, carOrderNo, traderPersonId } = stored('04', 'C02', 'S')
  // Another party for the same car under a different number; the snapshot has to stay with the
  // number of its signing.
  parties.add({ ...parties.get(traderPersonId)!, id: 'QYR1' })
  await navigateTo('/pages/pagesStandard/signMent/signAdd/signSnapshoot', { id, carOrderNo, disabled: 'true' })
  await shows('合同类型', '车辆销售合同')
  // Goes from the label to its parent and looks for an image there. It gives null until the photo
  // is shown, hence the poll.
  const photo = () => page.getByText('合同照片').last().element().parentElement!.querySelector('img')
  await expect.poll(photo).toBeTruthy()
  open('关联车辆')
  open('购车人')
  await opens('pages/pagesStandard/signMent/collPerson/index')
  // The disable flag comes from the read-only variant of the party row, so the party page opens
  // for reading.
  expect(topPage.value!.query).toMatchObject({ traderPersonId, disable: 'true' })
})
