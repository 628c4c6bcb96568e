/*
 * These tests follow contracts from drawing up to the last signature, through the API and the
 * signing links, and check how the order moves on. They cover purchases, sales, consignment
 * settlements and the repeated signing of a purchase, by link as well as on paper. Orders are
 * picked from the sample records by status and are the stored objects themselves, so a test can
 * prepare them directly and see their status change after a call. Where an approval is needed,
 * decideAll gives its result: 'S' to approve, 'F' to refuse.
 */
import { beforeEach, expect, test } from 'vitest'
import type { ContractType } from '@/dict/contractTypes'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { cancelSign } from '@/api/agreement'
import { deleContractSignApply } from '@/api/consignment'
import {
  buyContractPaperAgain,
  delegateContractReplSign,
  queryDelegateContractInfo,
  signContractAndSendSms,
} from '@/api/orderContract'
import { detailQuery, type SignerLink } from '@/api/orderRecord'
import { type CarPayee, insertPayee } from '@/api/payee'
import { buyContractPaper, carDetailQuery } from '@/api/purchase'
import { sellContractPaper } from '@/api/sale'
import { approvals } from '@/dict/approval'
import { backend } from '.'
import { formOf, keepApplication } from './cars/applications'
import { endContract } from './cars/contracts'
import type { Order } from './cars/record'
import { orders } from './cars/store'
import { files, storedGroups } from './core/files'
import { freshRecords } from './core/records'

// The tests write to shared stores, so the records are renewed before each one; otherwise an order
// moved on by one test would be missing from its status in the next.
beforeEach(() => {
  freshRecords()
  callAs('U1')
})

/**
 * Takes the first order of company C1001 in this status. The sample has to contain one, as the
 * result is used without a check.
 */
const orderAt = (status: string) => orders.find(({ ordSts, compId }) => ordSts === status && compId === 'C1001')!

/** Has a contract drawn up and answers its signers. */
async function send({ carOrderNo }: Order, contractTyp: ContractType) {
  await signContractAndSendSms({ carOrderNo, contractTyp })
  const { contractInfoList = [] } = await detailQuery({ carOrderNo })
  // An order can hold several contracts of one kind, such as a cancelled one and its successor, so
  // the last is taken.
  return contractInfoList.findLast(({ contractBusiType }) => contractBusiType === contractTyp)!.signerUrlList!
}
/**
 * A POST to the signer's link signs; fetching the same link with GET shows the page to be signed.
 */
const sign = ({ signSealUrl }: SignerLink) => backend.request(signSealUrl!, { method: 'POST' })

test('a purchase goes on once the last signer has signed', async () => {
  const order = orderAt('061')
  // Starts without contracts, so that the first sending succeeds and the second is refused because
  // of the first.
  order.contractInfoList = []
  const [seller, dealer] = await send(order, '03')
  await expect(send(order, '03')).rejects.toThrow('合同已生成')

  const page = await (await backend.request(seller!.signSealUrl!)).text()
  expect(page).toContain(order.carSellerName)
  // A function, since the hint has to be asked for again after each signature.
  const hint = async () => (await detailQuery(order)).flowHintMsg
  expect(await hint()).toContain('联系售车人')
  await sign(seller!)
  // Signing twice must not count as two signatures: with two signers the order still waits in 061
  // until the dealer has signed, and then moves to 07.
  await sign(seller!)
  expect(order.ordSts).toBe('061')
  expect(await hint()).toBe('请完成采购合同的签署。')
  await sign(dealer!)
  expect(order.ordSts).toBe('07')
  await expect(send(order, '03')).rejects.toThrow('订单当前状态不支持该操作')
})

test('whoever else was named in the purchase signs as well', async () => {
  const order = orderAt('061')
  order.contractInfoList = []
  const owner = { signKey: 'owner', signName: '车辆共有人', signatoryType: 'P', name: '周怀瑾', idCard: '1' } as const
  // Further signers are taken from the signerList of the kept application. They come after the
  // seller and before the dealer, as the expected order of the names shows.
  keepApplication(order, { ...formOf(order), signerList: [owner] })
  const signers = await send(order, '03')
  expect(signers.map(({ signerTypeName }) => signerTypeName)).toEqual(['售车人', '车辆共有人', '经销商'])
})

const paper = (fileType: string) => storedGroups({ [fileType]: 'upload/contract.jpg' })

test('photos of the paper do as well, but only with a photo', async () => {
  // The stored file lists its pictures in picPaths, which come back as ossFilePathList in the last
  // check of this test.
  files.add({ path: 'upload/contract.jpg', type: 'image/jpeg', bytes: new ArrayBuffer(), picPaths: ['a', 'b'] })
  const [bought, sold] = [orderAt('061'), orderAt('10')]
  const { carOrderNo } = bought
  await expect(buyContractPaper({ carOrderNo, kvrsFileDtoList: [] })).rejects.toThrow('请上传合同文件')
  await buyContractPaper({ carOrderNo, kvrsFileDtoList: paper('113') })
  expect(bought.ordSts).toBe('07')

  // The two amounts are made equal before the paper is sent. The signed sale then goes straight on
  // to 101 for a car on consignment and to 14 for any other.
  sold.sale!.totalCarAmt = sold.sale!.sellRecTotalAmt
  const sale = { carOrderNo: sold.carOrderNo, contractTyp: '04' as const, kvrsFileDtoList: paper('115') }
  await sellContractPaper(sale)
  expect(sold.ordSts).toBe(sold.ownerAccProperty === 'DELETGATE_SELL' ? '101' : '14')
  expect((await detailQuery(sale)).contractOfflineFiles).toContainEqual({
    fileType: '115',
    filePathVoList: [{ filePath: 'upload/contract.jpg', ossFilePathList: ['a', 'b'] }],
  })
})

test.each(['by link', 'on paper'])('a consignor settles %s', async (way) => {
  const order = orderAt('101')
  // The consignor counts as paid in full before he signs, so the signature is the last thing
  // needed to reach 14.
  order.paidAmt = order.purcPrice
  const { carOrderNo } = order
  if (way === 'on paper') await buyContractPaperAgain({ carOrderNo, kvrsFileDtoList: paper('113') })
  else for (const signer of await send(order, '03')) await sign(signer)
  expect(order.ordSts).toBe('14')
})

test('a refused settlement is opened as it was sent, until one is approved', async () => {
  // The strict comparison with false passes over orders where the flag is missing.
  const order = orders.find(({ ordSts, ordPurcInfoFlg }) => ordSts === '101' && ordPurcInfoFlg === false)!
  const { carId, carOrderNo } = order
  // The payee is entered under the same name as the seller in the settlement, before the
  // settlement is sent.
  await insertPayee({ orderNo: carOrderNo, name: '赵文博' } as CarPayee)
  const sent = {
    purcPrice: '152000',
    purcSignMethod: 'OFFLINE',
    signSaleVo: { sellerTyp: '01', sellerName: '赵文博', kvrsFileDtoList: [] },
    purcRemarkFormParms: '' as const,
  }
  // The changes are spread last and so replace what was sent before: { purcPrice: '151000' }
  // overrides the 152000 and keeps the rest.
  const settle = (changes: object) =>
    deleContractSignApply({
      ...sent,
      carOrderNo,
      uuid: carOrderNo,
      requestSource: 'REPL_CONSIGNMENT_SETTLEMENT',
      ownerAccProperty: 'DELETGATE_SELL',
      purchaser: 'U1',
      purcPerson: '陈立',
      kvrsFileDtoList: [...paper('113'), ...paper('143')],
      purcOfflineContractFileDtoList: paper('113'),
      ...changes,
    })

  await settle({})
  decideAll(approvals.consignment, carOrderNo, 'F')
  expect(order.purcPrice).not.toBe(152_000)
  // After a refusal the detail shows the form as it was sent, with the price still the string
  // '152000'. After the approval below it shows the order's own price, the number 151000. The
  // offline files must match exactly, while carFiles may hold other groups as well.
  expect(await carDetailQuery({ carId })).toMatchObject({
    purcPrice: '152000',
    purcSignMethod: 'OFFLINE',
    signSaleVo: { sellerTyp: '01', sellerName: '赵文博' },
    carFiles: expect.arrayContaining([expect.objectContaining({ fileType: '143' })]),
    purcOfflineContractFileRspVo: [{ fileType: '113' }],
  })
  await settle({ purcPrice: '151000' })
  decideAll(approvals.consignment, carOrderNo, 'S')
  expect(await carDetailQuery({ carId })).toMatchObject({ purcPrice: 151_000 })
})

test('a purchase on paper is signed once more and approved, by link or on paper again', async () => {
  const order = orders.find(({ ordSts, purcSignMethod }) => ordSts === '09' && purcSignMethod === 'OFFLINE')!
  const { carOrderNo } = order
  const form = { carOrderNo, kvrsFileDtoList: [], contractFormParms: '' as const, signerList: [] }
  // The form stays the same and just the template differs: M0301 is accepted with the seller
  // alone, whereas M0302 is refused until its signers are complete.
  const start = (templateCode: string) =>
    delegateContractReplSign({ ...form, templateCode, signSaleVo: { sellerTyp: '01', sellerName: '赵文博' } })
  const state = async () => (await queryDelegateContractInfo({ carOrderNo })).replSignState

  await expect(start('')).rejects.toThrow('请选择电子合同')
  await expect(start('M0302')).rejects.toThrow('请完善签约人信息')
  await start('M0301')
  // A signing under way blocks a second start. Cancelling it sets the state back to UNSUB, from
  // where it can start again.
  await expect(start('M0301')).rejects.toThrow('订单当前状态不支持该操作')
  await cancelSign((await queryDelegateContractInfo({ carOrderNo })).contractInfo!)
  expect(await state()).toBe('UNSUB')

  await start('M0301')
  // A signing that was started by link may be finished on paper. It then waits for approval, and a
  // refusal leaves the purchase signed as before, OFFLINE.
  await buyContractPaperAgain({ carOrderNo, kvrsFileDtoList: paper('113') })
  expect(await state()).toBe('TO_AUDIT')
  decideAll(approvals.consignment, carOrderNo, 'F')
  expect([await state(), order.purcSignMethod]).toEqual(['UNSUB', 'OFFLINE'])

  await start('M0301')
  const { contractInfo } = await queryDelegateContractInfo({ carOrderNo })
  for (const signer of contractInfo!.signerUrlList!) await sign(signer)
  // The first contract of the order is ended between the last signature and the approval; the
  // detail read at the end must still show a contract with status 'S' and the new seller as its
  // first signer.
  endContract(order, order.contractInfoList[0]!)
  decideAll(approvals.consignment, carOrderNo, 'S')
  expect(await state()).toBe('S')
  // Signing again leaves the order in 09. The approval replaces the seller, turns the signing
  // method to ONLINE and empties the paper files.
  expect(order).toMatchObject({
    ordSts: '09',
    purcSignMethod: 'ONLINE',
    carSellerName: '赵文博',
    contractOfflineFiles: [],
  })
  const [contract] = (await detailQuery({ carOrderNo })).contractInfoList!
  // An array in toMatchObject must match in length, so the empty object stands for exactly one
  // further signer with any content.
  expect(contract).toMatchObject({ contractStatus: 'S', signerUrlList: [{ authName: '赵文博' }, {}] })
})
