/*
 * Drives the purchase form in a real browser against the sample back end, whose stored orders the
 * tests read and change directly. A typical test opens the app, fills rows by their labels, waits
 * for a text or route, and then checks the stored order or the call that was sent. Answers
 * replaced with `answerInstead` let a test hold back, refuse or spy on a call. Steps are awaited
 * in the order in which a user would meet them, because a page must be open before its rows can be
 * found.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { describe, formOf } from '@backend/cars/applications'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { vinOfSeveral } from '@backend/sample/carModels'
import { drafts } from '@backend/sample/drafts'
import { paper } from '@backend/sample/photos'
import { answerInstead, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { callsDone } from '@tests/browser'
import { chooseFiles, sampleFile } from '@tests/files'
import { choose, enterAnew, opens, photograph, row, tap, type } from '@tests/form'
import { queryCustomSign } from '@/api/agreement'
import { formConfigQuery } from '@/api/appForm'
import type { FileRecord } from '@/api/files'
import { applyUpdate, isBlackAccQur } from '@/api/orderForm'
import { applyAgain, carDetailQuery, loanApply, purchaseCancel } from '@/api/purchase'
import { quickEnterDetail } from '@/api/quickEnter'
import { approvals } from '@/dict/approval'
import { fileTypes } from '@/dict/fileTypes'
import { at } from '@/dict/orderStatus'
import { navigateTo, topPage, userBack } from '@/platform/pages'
import { getStorage, setStorage } from '@/platform/storage'
import { groupOf } from '@/utils/files/fileGroups'
import { grouped } from '@/utils/format'
import { emptyPurchase } from './purchase/record'

/**
 * Hands out the back end's own record and no copy, so assigning to it changes what the next call
 * answers, and its status can be read again after a submission. The `!` merely quiets the type
 * checker: with no such order the test fails at the first use of the result.
 */
const orderAt = (status: string) => orders.find(({ ordSts, compId }) => ordSts === status && compId === 'C1001')!
const says = (text: string | RegExp) => expect.element(page.getByText(text).first()).toBeVisible()
const value = (label: string) => expect.element(row(label).getByRole('textbox'))

/** The pictures that the tile with this caption shows. */
const pictures = (caption: string) =>
  expect.poll(() => [...page.getByText(caption, { exact: true }).element().parentElement!.querySelectorAll('img')])

// The VIN is typed in lower case although the order may hold capitals, so the car has to be found
// whatever the case. The price is compared as grouped text, since the row shows it formatted and
// has no text box for it.
test('a VIN that was entered before brings its car along', async () => {
  const entered = orderAt('00')
  await openApp('/pages/carProcurement/index')
  await type('VIN码', entered.vinNo.toLowerCase())
  await value('车牌号码').toHaveValue(entered.carNo!)
  await expect.element(row('采购合同价(元)').getByText(grouped(String(entered.purcPrice)))).toBeVisible()
})

test('the photo that tells such a VIN stays, as does the model that was entered', async () => {
  await openApp('/pages/carProcurement/index')
  const entered = orderAt('00')
  // The order takes on the VIN that the photo tells, and loses its number plate. The plate
  // expected further down therefore can't have come from this order.
  Object.assign(entered, { vinNo: vinOfSeveral, carNo: '' })
  await photograph('行驶证')
  await expect.element(row('采购合同价(元)').getByText(grouped(String(entered.purcPrice)))).toBeVisible()
  await callsDone()
  // Checked after the pending calls, since a late answer could still open another page on top of
  // the form.
  expect(topPage.value!.route.route).toBe('pages/carProcurement/index')
  await expect.element(row('品牌车型').getByText(entered.carBrand)).toBeVisible()
  await value('车牌号码').toHaveValue('沪A6K518')
  await pictures('行驶证').toHaveLength(1)
})

test('the photos of such a car arrive also while those of the form are open', async () => {
  await openApp('/pages/carProcurement/index')
  const { vinNo, ordCarFiles: kvrsFileDtoList } = orderAt('00')
  // The promise runs its function at once, so `tell` is already the real resolver when the answer
  // is set up. The details of the car stay pending until the test calls it.
  let tell = () => {}
  const told = new Promise<void>((resolve) => (tell = resolve))
  answerInstead(quickEnterDetail, () => told.then(() => ({ vinNo, kvrsFileDtoList })))
  await type('VIN码', vinNo)
  await tap('对外照片共0张')
  await opens('pages/common/imageList')
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('添加图片')
  await tap('从相册选择')
  await expect.element(page.getByRole('button', { name: '删除' })).toBeVisible()
  // Let go while the picture list covers the form and already holds a new photo. The form below
  // must add the arriving pictures to its own without losing that one.
  tell()
  await callsDone()
  await userBack()
  await opens('pages/carProcurement/index')
  // Two pictures arriving with the car would make the button read 3: those two and the one chosen
  // from the album.
  const count = groupOf(kvrsFileDtoList, fileTypes.photosForCustomers).filePathVoList.length
  await expect.element(page.getByRole('button', { name: `对外照片共${count + 1}张` })).toBeVisible()
})

test('photos stay in the copy on the phone while a payee is entered', async () => {
  await openApp('/pages/carProcurement/index')
  await photograph('售车人身份证正面')
  await value('售车人名称').toHaveValue('顾晓雯')
  await tap('不完善')
  await opens('pages/carProcurement/payeeList')
  await tap('新增')
  await opens('pages/carProcurement/morePayee')
  // Taken once the payee page is open, so a copy stored earlier can't satisfy the poll. While no
  // copy exists the timestamp is undefined, which fails the comparison and makes the poll try
  // again.
  const opened = Date.now()
  await expect.poll(() => getStorage('procurement-form')?.timestamp, { timeout: 3000 }).toBeGreaterThan(opened)
  const { kvrsFileDtoList } = getStorage('procurement-form')!.data as { kvrsFileDtoList: FileRecord[] }
  expect(groupOf(kvrsFileDtoList, fileTypes.sellerIdFront).filePathVoList).toHaveLength(1)
})

test('a copy from the phone comes back as it was, before the company has told its defaults', async () => {
  let tell = () => {}
  const told = new Promise<void>((resolve) => (tell = resolve))
  // A default for a field that the copy holds as an empty text. If the default were laid over the
  // copy, the row would show 天窗 in place of nothing.
  const formJson = JSON.stringify([{ name: 'carOpention', defaultValue: '天窗', isShow: true }])
  answerInstead(formConfigQuery, () => told.then(() => ({ formJson })))
  await openApp('/pages/index/index')
  const kvrsFileDtoList = [
    { fileType: fileTypes.sellerIdFront, filePathList: [paper('143').filePathVoList[0]!.filePath] },
  ]
  const data = { ...emptyPurchase(), carOpention: '', carNo: '沪A6K518', kvrsFileDtoList }
  setStorage('procurement-form', { data, timestamp: Date.now() })
  // The copy is stored before the form opens, and the defaults are let go after that. This puts
  // the restoring ahead of the answer, the order in which a default could overwrite restored
  // values.
  await navigateTo('/pages/carProcurement/index')
  tell()
  await value('车牌号码').toHaveValue('沪A6K518')
  await value('车辆选配(对内)').toHaveValue('')
  await pictures('售车人身份证正面').toHaveLength(1)
})

test('a draft comes back with its pictures, and is offered to whoever leaves', async () => {
  await openApp('/pages/carProcurement/index')
  await photograph('售车人身份证正面')
  await value('售车人名称').toHaveValue('顾晓雯')
  // Not awaited, because leaving raises a question that the next steps have to answer.
  void userBack()
  await says('离开新增车辆')
  await tap('保存草稿')
  await opens('pages/index/index')
  // The last entry is taken as the draft just saved, which holds as long as drafts are kept in the
  // order of their storing.
  const draft = [...drafts.values()].at(-1)!
  expect(JSON.parse(draft.jsonStr)).toMatchObject({ purcBack: '', signSaleVo: { sellerName: '顾晓雯' } })

  await navigateTo('/pages/carProcurement/index')
  await tap('草稿箱')
  await opens('pages/carProcurement/draftList')
  await page.getByRole('button', { name: '使用' }).first().click()
  await opens('pages/carProcurement/index')
  await value('售车人名称').toHaveValue('顾晓雯')
  await pictures('售车人身份证正面').toHaveLength(1)
})

test('a returned purchase is sent again as that order, once, after a warning about its payee', async () => {
  const { carId, carOrderNo } = orderAt('042')
  // Both ways of sending are replaced by spies with the same answer. The page can go on to the
  // order after either, and the calls tell which one was taken.
  const again = vi.fn(async () => ({ carOrderNo }))
  const anew = vi.fn(async () => ({ carOrderNo }))
  answerInstead(applyAgain, again)
  answerInstead(loanApply, anew)
  answerInstead(isBlackAccQur, () => ({ blackFlag: 'Y', recName: '赵文博' }))
  await openApp(`/pages/carProcurement/index?carId=${carId}&carOrderNo=${carOrderNo}&back=back`)
  await expect.element(page.getByRole('button', { name: '提交' })).toBeVisible()
  await tap('提交')
  await says(/^赵文博电子账户已被加入/)
  // Somebody else is to buy the car now.
  Object.assign(orders.get(carOrderNo)!, { purcPersonId: 'U2', purcerNickNm: '王一帆' })
  // Three taps, three outcomes: the first meets the warning about the payee, the second finds that
  // the order has changed meanwhile and sends nothing, the third sends the refreshed form.
  await tap('提交')
  await says('采购已有变化，请在最新内容上修改')
  expect(again).not.toHaveBeenCalled()
  await tap('提交')
  await opens('pages/orderDetail/index')
  expect(again).toHaveBeenCalledOnce()
  // The purchaser is the one written into the stored order between the taps, so the form must have
  // taken over the new content before it was sent. The order number shows that the same order is
  // used again.
  const sent = { carId, carOrderNo, purchaser: 'U2', purcPerson: '王一帆' }
  expect(again).toHaveBeenCalledWith(expect.objectContaining(sent), expect.anything())
  expect(anew).not.toHaveBeenCalled()
})

test('partners that two people have changed are those that a colleague has stored', async () => {
  await openApp('/pages/index/index')
  const shared = orders.find(({ partnership }) => partnership?.copartnerPayType === 'MERC_PAY')!
  // Cloned, because the test later changes an amount in it. Without the clone that change would
  // also reach the order from which the partnership was borrowed.
  const order = Object.assign(orderAt(at.purchaseReturned), { partnership: structuredClone(shared.partnership!) })
  const [partner] = order.partnership.partners
  const { carId, carOrderNo } = order
  await navigateTo('/pages/carProcurement/index', { carId, carOrderNo, back: 'back' })
  const openPartners = async () => {
    await tap('填写')
    await opens('pages/carProcurement/partInfo/partList')
    return row('出资金额(元)').first()
  }
  await enterAnew(await openPartners(), '20000')
  await tap('确定')
  await opens('pages/carProcurement/index')

  // Plays the colleague: the stored amount becomes 30,000 while the open form still holds 20,000.
  // The submission is turned down, the order stays returned, and the partner list then shows
  // 30,000, so the stored value has replaced the one typed here.
  partner!.amt = 30_000
  await tap('提交')
  await says('采购已有变化，请在最新内容上修改')
  expect(order.ordSts).toBe(at.purchaseReturned)
  await expect.element(await openPartners()).toHaveTextContent('30,000')
  await tap('确定')
  await opens('pages/carProcurement/index')
  await tap('提交')
  await opens('pages/orderDetail/index')
  expect(order.partnership.partners[0]).toMatchObject({ name: partner!.name, amt: 30_000 })
})

test('a returned change asks who signs, and what becomes of the signed contract', async () => {
  await openApp('/pages/index/index')
  const order = orders.find((car) => car.ordSts === at.toSell && car.compId === 'C1001' && !car.purcSignMethod)!
  const { carId, carOrderNo, contractInfoList } = order
  // The pictures are taken out of the details because the update expects them under another name,
  // `kvrsFileDtoList`.
  const { carFiles, ...stored } = await carDetailQuery({ carId })
  const coOwner = { signKey: 'coOwner', signName: '车辆共有人', signatoryType: 'P' as const }
  const signerList = [{ ...coOwner, name: '周敏', idCard: '310101198001011234', phone: '13912340001' }]
  const contract = { templateCode: 'M0302', signerList, resignPurcContractFlg: 'N' }
  await applyUpdate({ ...stored, carId, carOrderNo, kvrsFileDtoList: carFiles, ...contract })
  // Sends the change back, which gives the order the returned status that the form is opened with
  // and that is checked again below.
  decideAll(approvals.purchase, carOrderNo, 'BACK')

  // The function returned here ends the refusal. It stays in force while the form opens and
  // through the first tap on 提交, and is lifted before the second, which leads to the question
  // about the contract.
  const restore = answerInstead(queryCustomSign, () => refuse('系统繁忙'))
  await navigateTo('/pages/carProcurement/index', { carId, carOrderNo, back: 'back' })
  await says('系统繁忙')
  await expect.element(row('采购合同价(元)')).toBeVisible()
  await choose('是否重新签订电子合同', '否')
  await tap('提交')
  await callsDone()
  restore()
  await tap('提交')
  await says('采购修改后未重新签订合同可能导致纠纷，请谨慎操作！')
  expect(order.ordSts).toBe(at.purchaseReturned)
  await tap('确认')
  await opens('pages/orderDetail/index')
  decideAll(approvals.purchase, carOrderNo, 'S')
  expect(order).toMatchObject({ ordSts: at.toSell, contractInfoList })
  // The signers sent with the first change are still there, although the form could not load its
  // signing settings when it opened.
  expect(formOf(order)).toMatchObject({ signerList })
})

test('a cancelled purchase is made anew without what belonged to its order alone', async () => {
  await openApp('/pages/index/index')
  const order = orders.find(
    ({ ordSts, partnership }) => ordSts === '07' && partnership?.copartnerPayType === 'MERC_PAY',
  )!
  const { carOrderNo, vinNo, partnership } = order
  // This `describe` is the back end's and not the one of vitest. It adds details to the form kept
  // for the order, the same that `formOf` reads, so that the test can see them reset in the new
  // purchase.
  describe(order, { purcDepositOrdNoList: ['D1'], replaceDisabled: true })
  Object.assign(order, { purcSignMethod: 'OFFLINE', contractOfflineFiles: [paper(fileTypes.purchaseContract)] })
  await purchaseCancel({ carOrderNo })
  decideAll(approvals.purchaseCancellation, carOrderNo, 'S')

  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  await tap('重新提交')
  await opens('pages/carProcurement/index')
  await expect.element(row('车辆采购合同(售车人)').getByText('添加图片')).toBeVisible()
  await expect.element(row('车辆采购合同(售车人)').getByRole('img')).not.toBeInTheDocument()
  // Opens the partners and goes back without confirming, which must leave them as they were for
  // the submission.
  await tap('填写')
  await opens('pages/carProcurement/partInfo/partList')
  await userBack()
  await tap('提交')
  await opens('pages/orderDetail/index')
  // The cancelled order has the same VIN, so the status is needed to tell the new one apart.
  const anew = orders.find((one) => one.vinNo === vinNo && one.ordSts === '041')!
  expect(formOf(anew)).toMatchObject({ purcDepositOrdNoList: [], replaceDisabled: false })
  decideAll(approvals.purchase, anew.carOrderNo, 'S')
  expect(anew).toMatchObject({ ordSts: '061', contractInfoList: [] })
  // Names and amounts carry over while the amount already received starts at 0: a partner with
  // 30,000, of which 10,000 was received, comes back with 30,000 and 0. Arrays must match in
  // length too, so a lost or doubled partner would fail.
  expect(anew.partnership!.partners).toMatchObject(
    partnership!.partners.map(({ name, amt }) => ({ name, amt, recvDoneAmt: 0 })),
  )
})
