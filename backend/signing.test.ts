/*
 * Runs the signing desk through its API functions and checks what a contract does to payees,
 * prices, sums and the state of the car. A test first chooses its user with callAs, then takes a
 * form for an unsigned car and submits it. Online contracts stay pending until their signers have
 * signed, which the tests do directly through findSigner and sign. Paper contracts are signed as
 * soon as they are submitted. The records live in memory and are shared by the calls of a test.
 */
import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { carDetail } from '@/api/bookkeeping'
import { carAbolish, editStdOrdPurcPrice, queryDetail, receAndPayment, wechatStoreSts } from '@/api/carInfo'
import { frqtCustList, qryFrqtCust, saveTraPubFrqtCust } from '@/api/frequentCustomer'
import { inventoryDetailQuery, inventoryListQuery } from '@/api/inventory'
import { insertPayee, receListPayee } from '@/api/payee'
import { priceMarkDetail, priceMarkUpt } from '@/api/priceMark'
import {
  cancelSigning,
  giveUpSigning,
  qryRecCarListInfo,
  queryContractManageList,
  querySigningDetails,
  type SigningFilter,
  type SigningForm,
  submitOfflineSigning,
  submitOnLineSigning,
} from '@/api/signing'
import { querySellerOne, saveSeller } from '@/api/signingParty'
import { queryContractOrderInfo, selectOrdAllConList } from '@/api/standardAgreement'
import { contractPayInfo } from '@/api/standardPayment'
import { freshRecords } from './core/records'
import { findSigner, sign } from './core/signing'
import { paper } from './sample/photos'
import { signings } from './signings/store'
import { movedFor } from './standard/agreements'

// Tests add signings, payees and prices to the shared records, so each has to begin with records
// of its own.
beforeEach(freshRecords)

const page = { pageNum: 1, pageSize: 50 }
const noFilter: SigningFilter = {
  modTypList: [],
  stsList: [],
  supplyStatusList: [],
  carBrand: '',
  vinNo: '',
  conAmtBegin: '',
  conAmtEnd: '',
  createDtBegin: '',
  createDtEnd: '',
  finDtBegin: '',
  finDtEnd: '',
}
/**
 * Newest come first, so the tests find the signing that they have just made in the first row.
 */
const list = (filter: Partial<SigningFilter> = {}) =>
  queryContractManageList({ ...page, ...noFilter, ...filter, carInfo: '' })

/**
 * Needs a user chosen by callAs. State U means that the car has no signing at all, so once a form
 * has been submitted, the next call picks a different car, even if that signing was cancelled.
 */
async function newForm(): Promise<SigningForm> {
  const { content } = await qryRecCarListInfo({ ...page, carInfo: '', contractTyp: '03' })
  const { carOrderNo, carBrand } = content.find(({ sts }) => sts === 'U')!
  // No party is named here, so a signing made from this form begins with supplyStatus 01.
  return {
    carOrderNo,
    carBrand,
    typ: '03',
    modTyp: 'C01',
    signInitiatorId: 'T201',
    contractAmt: '86000',
    ownerAccProperty: 'PUBLIC',
    traderId: 'T201',
    traderName: '',
    brokerId: '',
    traderTyp: '',
    tradeBodyId: '',
    traderPersonId: '',
    templateCode: 'M0301',
    conStdFormParams: {},
    contractFormParms: '',
    remarkFormParms: {},
    remarks: '',
  }
}

test('a signing ends with its last signature; cancelled or given up it can be started anew', async () => {
  callAs('U3')
  const form = await newForm()
  await submitOnLineSigning(form)
  const [{ id } = { id: '' }] = (await list()).content
  const ends = { id, carOrderNo: form.carOrderNo, typ: '03' }
  // Reads the signers at the time of the call, because starting a signing anew puts new signers
  // with new links in place of the old ones.
  const signAll = () => {
    for (const { signSealUrl } of signings.get(id)!.signers) sign(findSigner(signSealUrl!)!)
  }
  const state = async () => (await querySigningDetails({ id })).sts

  // Giving up needs a signed contract, and this one is still pending. Cancelling is the step for
  // that state.
  await expect(giveUpSigning(ends)).rejects.toThrow('合同当前状态不支持作废')
  await cancelSigning(ends)
  expect(await state()).toBe('C')
  // The first variant changes the car, the second only the type. Both keep the id, and a signing
  // that is started anew must keep its car and its type.
  for (const other of [{ carOrderNo: (await newForm()).carOrderNo }, { typ: '04' }])
    await expect(submitOnLineSigning({ ...form, id, ...other })).rejects.toThrow('不能更换车辆或合同类型')
  // The details serve as the form again. They bring the id along, so the same signing starts over
  // instead of a second one being made.
  await submitOnLineSigning({ ...(await querySigningDetails({ id })), contractAmt: '85000' })
  expect(await state()).toBe('P')
  signAll()
  expect(await state()).toBe('S')
  await giveUpSigning(ends)
  expect(await state()).toBe('C')
  // The amount is exactly 85000, so this also shows that the upper bound is included.
  expect((await list({ stsList: ['C'], conAmtEnd: '85000' })).content.map((row) => row.id)).toContain(id)

  // A signing that belongs to somebody else is refused just like an id that doesn't exist, and
  // lists leave it out.
  callAs('U1')
  await expect(querySigningDetails({ id })).rejects.toThrow('签约记录不存在')
  expect((await list()).totalElements).toBe(0)
})

test.each(['cancelled', 'signed'])('a signed contract counts until the one in its place is signed: %s', async (end) => {
  callAs('U3')
  // Picks a signed purchase for which 100,000 has been moved already, so that the new amount
  // leaves a remainder that is easy to check.
  const signing = signings.find((one) => one.typ === '03' && one.sts === 'S' && movedFor(one) === 100_000)!
  const { id, carOrderNo, bizNo, contractAmt } = signing
  // Collects what five separate queries tell of the contract. Comparing the whole shows whether
  // one of them turns to the new amount too early.
  const read = async () => {
    const { contractSum, contractCountAmt, actReceAmount } = (await receAndPayment({ carOrderNo })).purcPayAmtRspVo!
    const { unpaidAmt, estGroProfitInfo } = await carDetail({ carOrderNo })
    const payees = (await receListPayee({ orderNo: carOrderNo, bizNo })).content.map((payee) => payee.id)
    const { payAmount } = await contractPayInfo({ carOrderNo, bizNo })
    const { contractAmt: due } = await queryContractOrderInfo({ carOrderNo, bizNo })
    return {
      contractSum,
      contractCountAmt,
      actReceAmount,
      unpaidAmt,
      payAmount,
      due,
      profit: estGroProfitInfo!.estGroProfit,
      payees,
    }
  }
  const before = await read()
  // This summary counts in units of 10,000, so the 100,000 moved reads as 10.
  expect(before).toMatchObject({ contractSum: 1, actReceAmount: 10 })

  const recipientIds = before.payees.slice(0, 1)
  await submitOnLineSigning({ ...(await querySigningDetails({ id })), contractAmt: '110000', recipientIds })
  expect(await querySigningDetails({ id })).toMatchObject({ sts: 'P', coFlg: 'N' })
  // While the new contract is pending, the sums still follow the old one. The payees alone change
  // at once, to those named in the new form.
  expect(await read()).toEqual({ ...before, payees: recipientIds })
  if (end === 'cancelled') {
    await cancelSigning({ id, carOrderNo, typ: '03' })
    // Cancelling the replacement brings back the signed contract with its old amount, and with the
    // payees that it had before.
    expect(await querySigningDetails({ id })).toMatchObject({ sts: 'S', contractAmt })
    expect(await read()).toEqual(before)
  } else {
    for (const { signSealUrl } of signings.get(id)!.signers) sign(findSigner(signSealUrl!)!)
    // The new contract takes the place of the old one, so the count stays 1. Its 110,000 reads as
    // 11, and less the 100,000 already moved, 10,000 is unpaid.
    expect(await read()).toMatchObject({ contractSum: 1, contractCountAmt: 11, unpaidAmt: 10_000 })
  }
})

test('a purchase contract replaces the price that was entered before it, not one that is entered afterwards', async () => {
  callAs('U3')
  const form = await newForm()
  const { carOrderNo } = form
  const price = async () => Number((await queryDetail({ carOrderNo })).purcPrice)
  // C02 stands for paper, and a purchase on paper is accepted only with a photo of type 113.
  const paper113 = { modTyp: 'C02' as const, kvrsFileDtoList: [paper('113')] }
  await editStdOrdPurcPrice({ carOrderNo, purcPrice: '150000' })
  await submitOfflineSigning({ ...form, ...paper113, contractAmt: '142000' })
  // Starting the signing dropped the 150,000 entered by hand, and as paper is signed at once, its
  // own amount holds immediately.
  expect(await price()).toBe(142_000)
  // Without an id this is a second signing for the same car, and it stays pending.
  await submitOnLineSigning({ ...form, contractAmt: '143000' })
  // Entered after the start, which clears only earlier entries, so this price outlasts the
  // signatures that follow.
  await editStdOrdPurcPrice({ carOrderNo, purcPrice: '144000' })
  for (const { signSealUrl } of signings.find(({ contractAmt }) => contractAmt === '143000')!.signers)
    sign(findSigner(signSealUrl!)!)
  expect(await price()).toBe(144_000)
})

test('paper needs its photo and is signed at once', async () => {
  callAs('U3')
  const form = { ...(await newForm()), modTyp: 'C02' as const }
  await expect(submitOfflineSigning({ ...form, kvrsFileDtoList: [] })).rejects.toThrow('请上传合同照片')
  await submitOfflineSigning({ ...form, kvrsFileDtoList: [paper('113')] })
  // Paper has no signers to wait for. It counts as signed although its party is still to be
  // entered, hence supplyStatus 01.
  expect((await list()).content[0]).toMatchObject({ sts: 'S', supplyStatus: '01' })
})

test('a seller entered for a signing supplements it; payees of the form go to the order', async () => {
  callAs('U3')
  const form = await newForm()
  const { carOrderNo } = form
  // The payee is entered before the signing exists, so he is kept under a provisional key until
  // the form is submitted.
  await insertPayee({ orderNo: 'key', kind: '01', level: 'SIMPLE', name: '甲', accountNo: '62', bank: '' })
  const recipientIds = (await receListPayee({ orderNo: 'key' })).content.map(({ id }) => id)
  await submitOnLineSigning({ ...form, recipientIds })
  const [{ id, bizNo } = { id: '', bizNo: '' }] = (await list()).content
  // Submitting has moved him from the key to the order and the number of the contract.
  expect((await receListPayee({ orderNo: carOrderNo, bizNo })).content).toMatchObject([{ name: '甲' }])

  const signSaleVo = { sellerTyp: '01', sellerName: '钱志远' }
  const entry = { ordBizStandardReqVo: { carOrderNo, id }, signSaleVo, kvrsFileDtoList: [] }
  await saveSeller(entry)
  // The entry carries no party id, so the second attempt counts as a different party for a signing
  // that already has one.
  await expect(saveSeller(entry)).rejects.toThrow('签约人已补录')
  expect((await list()).content[0]).toMatchObject({ id, supplyStatus: '02' })
  const { name, traderPersonId } = await querySigningDetails({ id })
  expect(name).toBe('钱志远')
  expect(await querySellerOne({ carOrderNo })).toMatchObject({ ...signSaleVo, id: traderPersonId })
})

test('a purchase that is signed again keeps its payees, unless others are named', async () => {
  callAs('U3')
  const form = await newForm()
  const { carOrderNo } = form
  // Files each payee under his own name as order number, so that reading it back yields his id
  // alone.
  const enter = async (name: string) => {
    await insertPayee({ orderNo: name, kind: '02', name, accountNo: '62', bank: '' })
    return (await receListPayee({ orderNo: name })).content.map(({ id }) => id)
  }
  await submitOnLineSigning({ ...form, recipientIds: await enter('甲') })
  const [{ id, bizNo } = { id: '', bizNo: '' }] = (await list()).content
  const paid = async () => (await receListPayee({ orderNo: carOrderNo, bizNo })).content.map(({ name }) => name)

  await cancelSigning({ id, carOrderNo, typ: '03' })
  const { recipientIds } = await querySigningDetails({ id })
  // The ids come from the details of the cancelled signing. Sending them again is what keeps the
  // payee.
  await submitOnLineSigning({ ...form, id, recipientIds })
  expect(await paid()).toEqual(['甲'])
  await cancelSigning({ id, carOrderNo, typ: '03' })
  // Naming somebody else drops the former payee, as the contract keeps its number and would
  // otherwise pay both.
  await submitOnLineSigning({ ...form, id, recipientIds: await enter('乙') })
  expect(await paid()).toEqual(['乙'])
})

test('a company that is saved as a seller is a frequent buyer too, with its own papers only', async () => {
  callAs('U3')
  const signSaleDto = { sellerTyp: '02', sellerName: '恒驰', sellerCompCode: '9131', sellerIdCrad: '' }
  const kvrsFileDtoList = ['152', '143'].map(paper)
  await saveTraPubFrqtCust({ perTyp: '01', signSaleDto, kvrsFileDtoList })
  const [{ id } = { id: '' }] = (await frqtCustList(page)).content
  // Saved as perTyp 01 and read as 02: the same id answers for both roles, with name and code
  // under the buyer's field names.
  const { signBuyRspVo } = await qryFrqtCust({ id, perTyp: '02' })
  expect(signBuyRspVo).toMatchObject({ sellType: 'C', compName: '恒驰', buyerCompCode: '9131' })
  // Two photos were sent, and only the one that belongs to a buyer's papers may show up here.
  expect(signBuyRspVo!.kvrsFileRespVos!.map(({ fileType }) => fileType)).toEqual(['businessLicense'])
})

test('a car is being sold as long as a contract says so; given up, it leaves the store and isn’t traded any more', async () => {
  callAs('U3')
  const { carOrderNo, carBrand, ...form } = await newForm()
  // May refer to isIt before its declaration, since it runs only after both exist.
  const car = async () => (await inventoryListQuery({ ...page, productCode: 'STD' })).content.find(isIt)!
  const isIt = (one: { carOrderNo: string }) => one.carOrderNo === carOrderNo
  const { carId } = await car()
  const listing = async () => (await inventoryDetailQuery({ carId })).carInfoVo.microStoreSts
  // Price and listing come first, so that the test can see the car leave the store later.
  await priceMarkUpt({ ...(await priceMarkDetail({ carId })), carId, networkPrice: '9.8' })
  await wechatStoreSts({ carId, microStoreSts: 'PUTAWAY' })
  const sale = { ...form, carOrderNo, carBrand, typ: '04', templateCode: 'M0401' }
  const signed = async () => (await selectOrdAllConList({ carOrderNo, typ: '04' })).content

  expect(await car()).toMatchObject({ carStatus: 'TO_SALE', ordSts: '09' })
  await submitOnLineSigning(sale)
  expect(await car()).toMatchObject({ carStatus: 'IN_SALE', ordSts: '10' })
  expect(await listing()).toBe('PUTAWAY')
  // The sale is still pending at this point. Abolishing the car cancels it along with the listing.
  await carAbolish({ carId, inventorySts: 'ABOLISH' })
  expect([(await car()).carStatus, await listing(), (await signed())[0]!.sts]).toEqual(['TO_SALE', 'SOLDOUT', 'C'])
  await expect(wechatStoreSts({ carId, microStoreSts: 'PUTAWAY' })).rejects.toThrow('不在售')
  await expect(priceMarkUpt({ carId, networkPrice: '9.5' })).rejects.toThrow('不能标记价格')
  // Purchases are refused because the car is abolished, sales because it is no longer on sale. The
  // list of cars to choose from has to agree with both refusals.
  for (const typ of ['03', '04']) {
    await expect(submitOnLineSigning({ ...sale, typ })).rejects.toThrow('不能签约')
    expect((await qryRecCarListInfo({ ...page, carInfo: '', contractTyp: typ })).content.some(isIt)).toBe(false)
  }
})
