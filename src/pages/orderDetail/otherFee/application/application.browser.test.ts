/*
 * Applies for fees through the real pages against a simulated back end: with warnings, fees of
 * different owners, a partner's share, drafts and refused applications. The pages for choosing a
 * fee, an invoice or a payee are mostly not filled in; `answer` gives their result instead, so
 * that the tests stay with the form itself. What was sent is then read from the back end's own
 * applications and drafts. Sample cars and payees are shared, so counts are compared with those
 * taken before.
 */
import { expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Partner } from '@backend/cars/partnership'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { runningFlow } from '@backend/core/workflow'
import { applications } from '@backend/fees/applications'
import { drafts } from '@backend/sample/drafts'
import { paper } from '@backend/sample/photos'
import { answerInstead, loseReply, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { addPhoto, enter, open, opens, row, tap, type } from '@tests/form'
import { saveDraft } from '@/api/draft'
import { expenseItemsPay, type FeeItem, feeItemApplyWarn, ordFeeApplyDetail } from '@/api/feeApplication'
import { deleteRecInfo, feeRecDetailQuery } from '@/api/feePayee'
import type { FeeInvoice } from '@/api/recognition'
import { approvals } from '@/dict/approval'
import { navigateBack, navigateTo, topPage } from '@/platform/pages'

const folder = 'pages/orderDetail/otherFee'
const form = `${folder}/addFeeApply`
const home = 'pages/index/index'
/**
 * The last match is taken, since a text may stand on the page several times.
 */
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const isAbsent = (text: string) => expect.element(page.getByText(text)).not.toBeInTheDocument()

/** Cars of the company that are for sale. Their trader is a company. */
const carsForSale = () =>
  orders
    .filter(({ compId, ordSts }) => compId === 'C1001' && ordSts === '09')
    .map(({ carOrderNo, carBrand, vinNo }) => ({ carOrderNo, carBrand, vinNo }))

const parking = { feeItem: '130', feeName: '停车费', feeAmount: '45.5' }
const owner = { payeeId: 'T101', traderName: '安行名车（上海）有限公司', traderTyp: 'C' }
const otherOwner = { payeeId: 'T102', traderName: '安行二手车有限公司', traderTyp: 'C' }

/** The page on top answers as if the user had entered all that. */
async function answer(value: object) {
  // The answer has to be there before the page closes, and the page must already be on top: hence
  // `opens` before each call.
  topPage.value!.answer = value
  await navigateBack()
}

async function enterFee(fee: FeeItem) {
  await tap('添加车辆')
  await opens(`${folder}/addChargeItem`)
  await answer({ fee })
}

/** Opens the form for a car as its order does. */
async function openForm() {
  await openApp(`/${home}`)
  const [car, otherCar] = carsForSale()
  await navigateTo(`/${folder}/index`, car)
  await tap('下一步')
  await opens(form)
  await says('添加费用项')
  return { car: car!, otherCar: otherCar! }
}

/**
 * A Map keeps the order of insertion, so the last application is the newest.
 */
const newest = () => [...applications.values()].at(-1)!

test('fees go out once, however often one taps, and not unasked where they went out before', async () => {
  const { car } = await openForm()
  // Applications and drafts are counted together, as neither may grow when the user steps back.
  const before = [applications.size, drafts.size]
  await tap('提交')
  await says('请选择费用归属方')
  await enterFee({ ...car, ...owner, ...parking })
  await enterFee({ ...car, ...parking, feeName: '加油充电费', feeAmount: '0.05' })
  // 45.5 and 0.05 add up to 45.55.
  await says('45.55')

  // Replaced by the resolver of each warning call, so the test decides when the reply comes.
  let release = () => {}
  answerInstead(feeItemApplyWarn, async () => {
    await new Promise<void>((resolve) => (release = resolve))
    return { warnFlag: true, warnMsgList: ['停车费已提交', '加油充电费已提交'] }
  })
  // While the warnings are still being asked for, neither a second submission nor saving may get
  // through.
  for (const name of ['提交', '提交', '保存并返回']) await tap(name)
  release()
  await says(/1\. 停车费已提交\s+2\. 加油充电费已提交/)
  await tap('我再看看')
  await isAbsent('2. 加油充电费已提交')
  // Having a second look leaves nothing behind, neither an application nor a draft.
  expect([applications.size, drafts.size]).toEqual(before)

  await tap('提交')
  // The second submission asks for the warnings anew and so has a new resolver. Releasing with
  // each poll makes sure that one is caught too, whenever the call starts.
  await expect.poll(() => (release(), page.getByRole('button', { name: '继续提交' }).query())).not.toBeNull()
  await tap('继续提交')
  await opens(home)
  // Exactly one application was added, and no draft.
  expect([applications.size, drafts.size]).toEqual([before[0]! + 1, before[1]])
})

test('the user decides about cars of another owner, until he has heard enough', async () => {
  const { car, otherCar } = await openForm()
  const bearer = (name: string) => expect.element(row('费用归属方').getByText(name)).toBeVisible()
  // A fee for the other car, whose owner differs from the one who bears the fees so far.
  const fee = (feeName: string) => ({ ...otherCar, ...parking, ...otherOwner, feeName })
  await enterFee({ ...car, ...owner, ...parking })
  await bearer(owner.traderName)

  await enterFee(fee('拖车运输费'))
  // Three choices are tried in turn. This one drops the new fee, the next keeps it and leaves the
  // bearer as he is, and the last makes the new owner the bearer.
  await tap('取消选择')
  await enterFee(fee('车辆检测费'))
  await tap('继续提交')
  await says('车辆检测费')
  await isAbsent('拖车运输费')
  await bearer(owner.traderName)
  await enterFee(fee('采购过户费'))
  await tap('修改归属方')
  await bearer(otherOwner.traderName)

  // The bearer is the other owner by now, so it is the first car's fee that differs.
  await enterFee({ ...car, ...owner, ...parking, feeName: '加油充电费' })
  // Ticked along with a cancellation, this drops the present fee but lets later ones in without a
  // question, as the next fee shows.
  await page.getByText('不再提醒').click()
  await tap('取消选择')
  await enterFee({ ...car, ...owner, ...parking, feeName: '场地租金' })
  await says('场地租金')
  await isAbsent('加油充电费')
})

test('who bears the share of a partner is settled, and so are its car and its one fee', async () => {
  await openApp(`/${home}`)
  const { carOrderNo, partnership } = orders.find((order) => order.ordSts === '07' && Boolean(order.partnership))!
  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  await page.getByRole('tab', { name: '合车' }).click()
  await tap('合伙费用申请')
  await says('添加费用项')
  open('费用归属方')
  await tap('添加费用项')
  await opens(`${folder}/addChargeItem`)
  await expect.element(row('费用项').getByText('合车分润款').first()).toBeVisible()
  await enter('费用项金额', '250')
  await tap('确定')
  await opens(form)
  await says('250.00')
  // With its one fee entered, neither another fee nor another car is offered.
  for (const name of ['添加费用项', '添加车辆', '更换车辆']) await isAbsent(name)
  await says('暂无收款人信息')
  // Submitting without a payee is refused first, and only then is one chosen.
  await tap('提交')
  await says('请选择收款人')
  await tap('选择收款人')
  await opens(`${folder}/collList`)
  await answer({ id: 'CY1005', name: '周敏' })
  await tap('提交')
  await opens('pages/orderDetail/index')
  // The application carries the number of the first partner's share, not that of the order.
  const [{ ordCopartnerNo: bizNo, name: traderName, traderId }] = partnership!.partners as [Partner]
  expect(newest()).toMatchObject({ sceneTyp: 'INNER_COP', bizNo, traderName, traderId, recInfoId: 'CY1005' })
})

async function attach(applyNo: string) {
  await tap('添加发票')
  await opens(`${folder}/addInvoice`)
  await answer({ applyNo })
}

test('a draft comes back with all that it held, and a removed fee frees its invoice', async () => {
  const { car } = await openForm()
  // This invoice belongs to the fee, unlike those that are added to the application as a whole.
  await enterFee({ ...car, ...owner, ...parking, feeApplyInvoiceInfoVoList: [{ applyNo: 'FP1' } as FeeInvoice] })
  await says('45.50')
  await page.getByText('顾晓雯').click()
  await opens(`${folder}/collList`)
  await answer({ id: 'CY1003', name: '沈国强' })
  await addPhoto('费用申请凭据')
  await tap('关闭')
  await type('费用申请备注', '三月')
  await tap('保存并返回')
  await opens(home)
  const draft = [...drafts.values()].at(-1)!
  // As drafts were stored once, with addresses that have ended since.
  const [photo] = paper('1041').filePathVoList
  const filePathVoList = [{ ...photo, ossFilePathList: ['expired.jpg'] }]
  const invoice = { applyNo: 'FP2', kvrsFileRespVos: [{ fileType: '1042', filePathVoList }] }
  // The draft now has FP2 as the invoice of the whole application, while FP1 is still held by the
  // fee.
  draft.jsonStr = JSON.stringify({ ...JSON.parse(draft.jsonStr), feeInvoiceInfoVos: [invoice] })
  const count = drafts.size

  await navigateTo('/pages/carProcurement/draftList', { draftTyp: '09' })
  await page.getByRole('button', { name: '使用' }).first().click()
  await opens(form)
  await says('沈国强')
  await says('文件(1)')
  const pictures = () => [...document.querySelectorAll<HTMLImageElement>('.invoice-card img')].map(({ src }) => src)
  // The picture has the address that the back end gives now, not the expired one from the draft.
  await expect.poll(pictures).toEqual([expect.stringContaining(photo!.ossFilePathList[0]!)])
  await expect.element(row('费用申请备注').getByRole('textbox')).toHaveValue('三月')
  // FP1 is tried twice: it is refused as long as the parking fee holds it, and accepted once that
  // fee is removed.
  await attach('FP1')
  await says('请勿重复提交发票')
  await tap('删除停车费')
  await attach('FP1')
  await says('FP1')
  // The whole text has to match, as '保存并返回' contains the same word.
  await tap(/^返回$/)
  await tap('保存草稿')
  await opens(home)
  // Saving again has written to the same draft instead of adding one.
  expect(drafts.size).toBe(count)
  expect(JSON.parse(draft.jsonStr)).toMatchObject({
    feeInvoiceInfoVos: [{ applyNo: 'FP2' }, { applyNo: 'FP1' }],
    collInfo: { id: 'CY1003', recName: '沈国强' },
  })
})

test('a draft shows its payee as he is now, and none once he is deleted', async () => {
  await openApp(`/${home}`)
  // The card number differs on purpose from the one the back end has, which begins with 6225.
  // Seeing that one proves that the payee was read again.
  const collInfo = { id: 'CY1003', recName: '沈国强', recCardNo: '6222000000000000' }
  // A draft may hold null for its lists, and the form has to open all the same.
  const none = { feeApplyInfoList: null, feeInvoiceInfoVos: null, feeItemGroupFeeReqVoList: null }
  await saveDraft({ draftTyp: '09', jsonStr: JSON.stringify({ feeTyp: 'DAILY_EXPENSES', collInfo, ...none }) })
  await navigateTo('/pages/carProcurement/draftList', { draftTyp: '09' })
  await page.getByRole('button', { name: '使用' }).first().click()
  await opens(form)
  await says(/^6225/)

  const look = async () => {
    await page.getByText('沈国强').click()
    await opens(`${folder}/collList`)
  }
  await look()
  // A lost reply tells nothing about the payee, so he stays. Only after the deletion below is he
  // taken off the form.
  loseReply(feeRecDetailQuery)
  await navigateBack()
  await says('请检查您的手机网络连接是否正常')
  await says('沈国强')
  await look()
  await deleteRecInfo({ id: 'CY1003' })
  await navigateBack()
  await says('暂无收款人信息')
})

test('a refused application is made again in its own place', async () => {
  const { car } = await openForm()
  await enterFee({ ...car, ...owner, ...parking })
  await says('45.50')
  await tap('提交')
  await opens(home)
  // Kept before the new application is made, since `newest` will then give that one.
  const { taskBatchNo, procInsId: flowInstanceId } = newest()
  const { ordTaskId } = runningFlow('90', { carOrderNo: car.carOrderNo })!
  decideAll(approvals.fees, car.carOrderNo, 'F')

  const answerAgain = answerInstead(ordFeeApplyDetail, () => refuse('系统繁忙'))
  // Also puts the real answer back if the test fails before it does so itself.
  onTestFinished(answerAgain)
  await navigateTo(`/${form}`, { ordTaskId, flowInstanceId })
  await expect.element(page.getByRole('button', { name: '重新加载' })).toBeVisible()
  // Nothing can be submitted before the refused application has been read.
  await isAbsent('提交')
  answerAgain()
  await tap('重新加载')
  await says('顾晓雯')
  await tap('提交')
  await opens(home)
  // The new application points to the old one by `lastBatchNo`, and only the new one is valid.
  expect(newest()).toMatchObject({ lastBatchNo: taskBatchNo, recInfoId: 'CY1002', validFlg: '1' })
  expect(applications.get(taskBatchNo)!.validFlg).toBe('0')
})

test('payees of single fees stay until one is chosen for all', async () => {
  await openApp(`/${home}`)
  const { carOrderNo } = carsForSale()[0]!
  const expFeeItemVos = [{ ...parking, carOrderNo }]
  // Two entries for the same car and the same fee, which differ only in their payee.
  const feeApplyInfoList = ['CY1001', 'CY1003'].map((recInfoId) => ({ carOrderNo, recInfoId, expFeeItemVos }))
  await expenseItemsPay({ feeTyp: 'CAR_EXPENSES', traderName: owner.traderName, feeApplyInfoList })
  const { ordTaskId, procInsId: flowInstanceId } = runningFlow('90', { carOrderNo })!
  // Sent back rather than refused, which also allows the application to be made again.
  decideAll(approvals.fees, carOrderNo, 'BACK')

  await navigateTo(`/${form}`, { ordTaskId, flowInstanceId })
  await says('各项费用的收款人不变，选择后全部费用将付给所选收款人')
  await tap('提交')
  await opens(home)
  // Submitted without choosing a payee, both entries keep their own, in the same order.
  expect(newest().feeApplyInfoList.map(({ collInfo }) => collInfo!.recName)).toEqual(['上海申捷汽车维修厂', '沈国强'])
})
