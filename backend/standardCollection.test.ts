/*
 * Tests collecting and refunding money through the same api functions that the client calls,
 * against the backend's sample records. Each test starts from fresh records as the same user, and
 * most get a sale without open collections from agreement(). Some also reach into signings and
 * dues, to act as the payer or to compare sums with what the answers say.
 */
import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { accountSetInsert, feeDownList } from '@/api/bookkeeping'
import { compFeeList } from '@/api/fee'
import { giveUpSigning, querySigningDetails } from '@/api/signing'
import { selectRelatAvailConList } from '@/api/standardAgreement'
import {
  collectionApply,
  contractCollInfo,
  otherApply,
  qryPayTotalAmt,
  queryConflictingPay,
  receCancel,
  receDetails,
  receList,
  receSuppleInfo,
  scanPaymentReceived,
  type StdCollectionFilter,
} from '@/api/standardCollection'
import { launchDetail, refundDetail, standardRefund, verifyPassword } from '@/api/standardRefund'
import { preparePassword } from '@/utils/password'
import { dues, leftOf, pay } from './core/paying'
import { freshRecords } from './core/records'
import { signings } from './signings/store'
import { movedFor, openAmountOf } from './standard/agreements'

beforeEach(() => {
  // The tests change shared stores, even a signing's state by hand, so leftovers would decide the
  // outcome of the next test.
  freshRecords()
  // Some tests end as another user, so the caller has to be set again.
  callAs('U3')
})

/** A signed sale of which nothing is being collected. */
async function agreement(sts = 'S') {
  // Takes the first sample sale in this state. If there is none, the next line throws and the test
  // fails at once.
  const signing = signings.find((one) => one.typ === '04' && one.sts === sts)!
  const { carOrderNo, carBrand, bizNo } = signing
  // An open collection would make each new one fail with STD_REC002. Cancelling it with the flag
  // "N" leaves the agreement itself in place.
  const open = await queryConflictingPay({ carOrderNo, relatedContractNo: bizNo })
  await receCancel({ id: open.id, cancelContractFlg: 'N' })
  // The defaults describe 30,000 taken by scanned code; tests override single fields.
  const form = {
    carOrderNo,
    carBrand,
    bizNo,
    relatedContractNo: bizNo,
    contractName: '',
    contractAmt: '',
    receivedAmount: '',
    payAmount: '30000',
    payMode: '08',
    posMercNo: 'PC100201',
    payeeId: 'T201',
    payRemarks: '',
  }
  return { signing, key: { carOrderNo, bizNo }, form }
}

test('money is taken for an agreement by scan, once at a time and never too much', async () => {
  const { signing, key, form } = await agreement()
  // The sale may already have received money, so later sums are compared with this starting
  // amount.
  const before = movedFor(signing)
  // One cent above the limit, the smallest amount that must fail.
  const tooMuch = { ...form, payAmount: openAmountOf(signing) + 0.01 }
  await expect(collectionApply(tooMuch)).rejects.toMatchObject({ code: 'PAYDT1046' })
  await expect(collectionApply({ ...form, payeeId: 'T202' })).rejects.toMatchObject({ code: 'STD_REC001' })
  const { id } = await collectionApply(form)
  // The very same form is refused now, because the first collection is still waiting.
  await expect(collectionApply(form)).rejects.toMatchObject({ code: 'STD_REC002' })
  expect(await queryConflictingPay({ carOrderNo: key.carOrderNo, relatedContractNo: key.bizNo })).toEqual({ id })

  // A refused code must leave the collection open, which the successful scan after it proves.
  await expect(scanPaymentReceived({ id, authCode: 'https://example.com' })).rejects.toThrow('付款码无效')
  await scanPaymentReceived({ id, authCode: '134567890123456789' })
  expect(await receDetails(id)).toMatchObject({ sts: 'OS', refundSts: 'Y', receAmount: 30_000 })
  // The state is "P" as the 30,000 cover only a part of the agreed amount.
  expect(await contractCollInfo(key)).toMatchObject({ sts: 'P', receivedAmount: before + 30_000, payeeId: 'T201' })

  // For this user the records look as if they didn't exist, so the answer doesn't give away that
  // they do.
  callAs('U1')
  await expect(receDetails(id)).rejects.toThrow('收款单不存在')
  await expect(contractCollInfo(key)).rejects.toThrow('协议不存在')
})

test('money that was counted for an agreement meanwhile is not taken again', async () => {
  const { signing, form } = await agreement()
  // Asks for all that is open, so any other money counted for the agreement makes this amount too
  // large.
  const { id } = await collectionApply({ ...form, payAmount: openAmountOf(signing) })
  // Uses constants declared further down. That works because the test body runs only after the
  // whole module has been evaluated.
  const { content } = await receList({ ...noFilter, modTypList: ['03'], stsList: ['OS'] })
  // Links money that was already received to the agreement, which lowers its open amount while the
  // collection above keeps waiting.
  await receSuppleInfo({ ...form, ...supplement, id: content[0]!.id, salesFlg: 'Y' })
  await expect(scanPaymentReceived({ id, authCode: '134567890123456789' })).rejects.toThrow('大于协议未收金额')
})

test('a transfer is paid as a whole, and not before the agreement is signed', async () => {
  const { signing, form } = await agreement('P')
  // The payee can stay empty: for "06" the receiver is taken from the agreement.
  const { id } = await collectionApply({ ...form, payMode: '06', payeeId: '' })
  const { contractFlg, largeDetail } = await receDetails(id)
  const due = dues.get(largeDetail!.largePaymentNo!)!
  // The full amount is offered, so it can only be the unfinished signing that closes the due.
  expect([contractFlg, pay(due, 30_000)]).toEqual(['N', false])
  expect(await querySigningDetails({ id: signing.id })).toMatchObject({ coFlg: 'Y' })

  // Set directly on the stored signing to stand for everybody having signed. The due isn't
  // renewed, which shows that it reads the state when it is paid.
  signing.sts = 'S'
  // The entries run from left to right: 10,000 is turned down as a part of 30,000, then the whole
  // is accepted and nothing is left.
  expect([pay(due, 10_000), pay(due, 30_000), leftOf(due)]).toEqual([false, true, 0])
  expect(await receDetails(id)).toMatchObject({ sts: 'OS', contractFlg: 'Y' })
})

test('an agreement that is given up takes along what nobody has paid yet', async () => {
  const { signing, form } = await agreement()
  const { id } = await collectionApply(form)
  const { carOrderNo } = form
  await giveUpSigning({ id: signing.id, carOrderNo, typ: '04' })
  const { content } = await receList({ carOrderNo, relatedContractNo: signing.bizNo })
  expect(content.find((row) => row.id === id)!.sts).toBe('PR')
  // Money already received stays as it is; only open collections are cancelled with the agreement.
  expect(content.filter(({ sts }) => sts === 'OS')).not.toHaveLength(0)
  // A cancelled agreement can't be chosen any more, so the list for this car's sale is empty.
  const choice = await selectRelatAvailConList({ carOrderNo, typ: '04', payType: '07' })
  expect(choice.content).toEqual([])
})

test('only after the password was checked does money go back, once, and the agreement has it open again', async () => {
  const { signing, form } = await agreement()
  const { id } = await collectionApply(form)
  await scanPaymentReceived({ id, authCode: '134567890123456789' })
  // Read after the money came in, so that the refund is the only change up to the last check.
  const open = openAmountOf(signing)
  const refund = { refundAmt: '12000', refundTime: '2026-12-24 10:00:00', refundRemark: '', kvrsFileDtoList: [] }
  // Fetches the launch details anew for each attempt and lets the given changes win over the
  // defaults.
  const launch = async (change = {}) => standardRefund({ ...(await launchDetail({ id })), ...refund, ...change })

  await expect(launch()).rejects.toThrow('请先验证登录密码')
  await expect(verifyPassword({ password: await preparePassword('wrong') })).rejects.toThrow('密码错误')
  const password = await preparePassword('Trelvo123')
  await verifyPassword({ password })
  // One cent more than the 30,000 collected.
  await expect(launch({ refundAmt: '30000.01' })).rejects.toThrow('退款金额不能大于可退款金额')
  // Verified once more, so the next attempt doesn't depend on whether the refused one used up the
  // check.
  await verifyPassword({ password })
  await launch()
  // One check of the password is good for one refund.
  await expect(launch()).rejects.toThrow('请先验证登录密码')

  const states = async () => (await refundDetail({ id })).refundDetails!.map((row) => [row.refundStatus, row.refundAmt])
  // The first look raises the reading count to 1 and the refund stays on its way. The rest of
  // 30,000 - 12,000 = 18,000 can still be refunded.
  expect(await states()).toEqual([
    ['RP', 12_000],
    ['Y', 18_000],
  ])
  // The second look raises the count to 2, which completes the refund. Another look in between
  // would break the check above.
  expect(await states()).toEqual([
    ['RS', 12_000],
    ['Y', 18_000],
  ])
  // Refunded money no longer counts as collected, so the agreement has 12,000 more open than
  // before.
  expect(openAmountOf(signing)).toBe(open + 12_000)
})

/**
 * Empty values stand for no restriction; tests spread this and set only the fields they filter by.
 */
const noFilter: StdCollectionFilter & { carInfo: string; pageNum: number; pageSize: number } = {
  pageNum: 1,
  pageSize: 50,
  carInfo: '',
  modTypList: [],
  stsList: [],
  supplyStatusList: [],
  relatedContractFlgList: [],
  startTotalAmount: '',
  endTotalAmount: '',
  carBrand: '',
  vinNo: '',
  startCrateTime: '',
  endCreateTime: '',
  startFinTime: '',
  endFinTime: '',
  startMileage: '',
  endMileage: '',
}

const supplement = { receAmount: '', feeTyp: '', feeId: '', feeNm: '' }

test('money without agreement is found by its car until it is told what it was for', async () => {
  const { content } = await receList({ ...noFilter, relatedContractFlgList: ['03'], stsList: ['OS'] })
  // Needs a collection that belongs to a car, as the counts below are taken per car.
  const { id, carOrderNo = '', vinNo = '', payeeId = '' } = content.find((row) => row.carOrderNo)!
  // The same money is counted in two ways, by the list filtered by car and by the total for the
  // car's order, and the two must agree.
  const ofCar = async () => (await receList({ ...noFilter, vinNo, relatedContractFlgList: ['03'] })).totalElements
  const counted = async () => Number((await qryPayTotalAmt({ carOrderNo, typ: '02' })).unassociatedNum)
  const before = await counted()
  expect([before, await ofCar()]).toEqual([expect.any(Number), before])

  const [item] = await feeDownList({ catalogTyp: 'CAR_FEE', feeTyp: 'INCOME' })
  const { form } = await agreement()
  // Only the form is borrowed from the agreement. Its numbers are emptied so that the money is
  // told to be for a fee and doesn't get linked to a sale.
  const told = { ...form, ...supplement, id, carOrderNo, payeeId, bizNo: '', relatedContractNo: '' }
  await receSuppleInfo({ ...told, salesFlg: 'N', feeTyp: 'CAR_FEE', feeId: String(item!.id) })
  expect(await receDetails(id)).toMatchObject({ modTyp: '02', supplyStatus: '03', feeName: item!.feeNm })
  // As a fee, with modTyp "02", it no longer counts as money of the car's price without agreement,
  // so both counts drop by one.
  expect([await counted(), await ofCar()]).toEqual([before - 1, before - 1])
})

test('a fee item that was added can be collected for at once, by its company alone', async () => {
  await accountSetInsert({ feeNm: '洗车费', feeTyp: 'INCOME', catalogTyp: 'MULTI_CAR_FEE' })
  // Searches again on each call, because it is asked first as the company that added the item and
  // later as another user.
  const find = async () =>
    (await feeDownList({ catalogTyp: 'CAR_FEE', feeTyp: 'INCOME' })).find(({ feeNm }) => feeNm === '洗车费')
  const feeId = String((await find())!.id)
  const own = await compFeeList({ pageNum: 1, pageSize: 100, feeTyp: 'INCOME' })
  expect(own.content.map(({ id }) => id)).toContain(feeId)
  // The name is left empty and there is no car, so the fee name expected below has to come from
  // the item's id.
  const form = { ...(await agreement()).form, feeTyp: 'DAILY_FEE', feeId, feeNm: '', carOrderNo: '', payMode: '07' }
  const { id } = await otherApply(form)
  expect(await receDetails(id)).toMatchObject({ typ: '002', feeName: '洗车费', sts: 'OU' })

  callAs('U1')
  expect(await find()).toBeUndefined()
})
