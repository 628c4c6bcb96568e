/*
 * Tests the sale of several cars at once through the same calls that the pages make. The helpers
 * play the other parts: decideAll gives the decisions on an approval, receive brings in money, and
 * the uploaded paper stands for the signatures. After these steps the tests mostly compare the
 * states of the cars' orders, read straight from the store.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import {
  type BatchSaleApplication,
  type BatchSaleCar,
  batchSellCarApply,
  batchSellCarApplyAgain,
  batchSellCarCancel,
  batchSellContractPaper,
  chooseBatchSellCarCheck,
  qryBatchSellCarDetail,
} from '@/api/batchSale'
import { batchQueryCarInfo } from '@/api/carOrder'
import { quickReceDetails } from '@/api/collection'
import { detailQuery } from '@/api/orderRecord'
import { queryCanTerminateContracrtList } from '@/api/agreement'
import { resubmitSell, sellContractPaper } from '@/api/sale'
import { approvals } from '@/dict/approval'
import { batchSales } from './batchSales/store'
import { orders } from './cars/store'
import { claimOf } from './collections/claims'
import { take } from './collections/taking'
import { storedGroups } from './core/files'
import { freshRecords } from './core/records'
import { callerOf } from './core/sessions'

// The tests change shared records, so each starts from fresh ones. The caller is set again too,
// because one test switches to another user.
beforeEach(() => {
  freshRecords()
  callAs('U1')
})

/**
 * Cars of one company that are in state '09' and whose purchase isn't being cancelled. The list is
 * read anew at each call, so cars that have entered a sale are no longer in it.
 */
const free = () =>
  orders
    .filter(
      ({ ordSts, compId, ownerAccProperty }) => ordSts === '09' && compId === 'C1001' && ownerAccProperty === 'PUBLIC',
    )
    .filter(({ purcCancelStatus, purcTyp }) => !purcCancelStatus && purcTyp === '03')
/**
 * Each car costs 100,000, so two make 200,000. The sums received in the tests are chosen to fit
 * this.
 */
const carOf = ({ carOrderNo, vinNo, carBrand }: Omit<BatchSaleCar, 'sellAmt'>): BatchSaleCar => ({
  carOrderNo,
  vinNo,
  carBrand,
  sellAmt: '100000',
})

/**
 * What is passed in `more` wins over the defaults, and a carBatchSellNo given there sends an
 * existing sale again.
 */
function formWith(batchSellCarVoList: BatchSaleCar[], more: object = {}): BatchSaleApplication {
  const form = {
    sellSignMethod: 'ONLINE',
    salePerson: '陈立',
    salesperson: 'U1',
    sellType: 'C',
    compName: '恒达商贸',
    batchSellCarVoList,
    templateCode: 'M3301',
    sellTotalAmt: '',
    carBookOrdNo: '',
    toDeductRecOrdList: [],
    ownerAccProperty: 'DELETGATE_SELL',
    ...more,
  }
  // The buyer deliberately gets all fields of the form, so that a test can check that foreign ones
  // such as salePerson are left out.
  return { ...form, sellOfflineContractFileDtoList: [], batchSellBuyerVo: { ...form, kvrsFileDtoList: [] } }
}

const statesOf = (cars: BatchSaleCar[]) => cars.map(({ carOrderNo }) => orders.get(carOrderNo)!.ordSts)

/**
 * Money taken with 'S' counts at once, unlike the 'W' used further down.
 */
const receive = (number: string, receAmount: number) =>
  take(claimOf(number, callerOf('U1')), { receMode: '07', receAmount, paySts: 'S' })

const paper = storedGroups({ 171: 'sample/04.jpg' })

test('a sale goes along with the orders of its cars until it is signed and paid', async () => {
  const cars = free().slice(0, 2).map(carOf)
  const { carBatchSellNo } = await batchSellCarApply(formWith(cars))
  // Applying alone already moves both orders from '09' to '091'.
  expect(statesOf(cars)).toEqual(['091', '091'])
  const [taken] = cars
  // A car that is in one sale can't be chosen for another.
  await expect(
    chooseBatchSellCarCheck({ batchSellCarOrderNoList: [taken!.carOrderNo], carBatchSellNo: '' }),
  ).rejects.toThrow('不能批量出售')

  decideAll(approvals.batchSale, carBatchSellNo, 'S')
  // The VIN changes on the order after the sale was sent. The sale has to show the new one, not
  // the copy from its form.
  orders.get(taken!.carOrderNo)!.vinNo = 'LSVJC000000000002'
  const { recieveOrdNo, contractInfoList, batchSellBuyerVo, batchSellCarVoList } = await qryBatchSellCarDetail({
    carBatchSellNo,
  })
  expect(batchSellCarVoList![0]!.vinNo).toBe('LSVJC000000000002')
  expect(contractInfoList![0]!.smsSignUrl).toContain('/documents/sign/')
  expect(batchSellBuyerVo).not.toHaveProperty('salePerson')
  // As long as a car belongs to a batch, the calls for a single sale are refused for it.
  const single = { carOrderNo: taken!.carOrderNo, contractTyp: '04' as const, kvrsFileDtoList: paper }
  await expect(sellContractPaper(single)).rejects.toThrow('请在批量出售单中签约')
  await expect(resubmitSell(single as never)).rejects.toThrow('请在批量出售单中修改')

  // The money comes in before the signature. Once signed, 150,000 cover the first car in full,
  // which goes to '14', and leave 50,000 for the second, which waits in '10'.
  receive(recieveOrdNo!, 150_000)
  await batchSellContractPaper({ carBatchSellNo, kvrsFileDtoList: paper })
  expect(statesOf(cars)).toEqual(['14', '10'])
  const { contractInfoList: contracts, contractOfflineFiles } = await detailQuery(taken!)
  // The paper of the batch also appears among the files of the car's own order, under type '115'.
  // The contract listed there has no document of its own.
  expect(contractOfflineFiles).toContainEqual({ fileType: '115', filePathVoList: paper[0]!.filePathVoList })
  expect(contracts!.find(({ contractBusiType }) => contractBusiType === '04')!.contractOssUrl).toBeUndefined()
  // It could never be signed again.
  const ends = await queryCanTerminateContracrtList(taken!)
  expect(ends.map(({ contractName }) => contractName)).not.toContain('批量销售合同')
  // The missing 50,000 complete the second car, and with both paid the sale itself is finished.
  receive(recieveOrdNo!, 50_000)
  expect(statesOf(cars)).toEqual(['14', '14'])
  expect(batchSales.get(carBatchSellNo)!.batchSts).toBe('ORD_FIN')
})

test('a sale and its collection tell the same of money that somebody entered', async () => {
  const { carBatchSellNo, recieveOrdNo: bizNo = '' } = batchSales.get('BS1032')!
  const claim = claimOf(bizNo, callerOf('U1'))
  // The entry is exactly the sum still missing, so the claim is full once it counts. With 'W' it
  // has to wait first.
  take(claim, { receMode: '01', receAmount: claim.totalAmount - claim.received, paySts: 'W' })
  // Asks the sale and then its collection, so that each pair shows whether the two agree.
  const read = async () => [
    (await qryBatchSellCarDetail({ carBatchSellNo })).recvDoneAmt,
    (await quickReceDetails({ bizNo })).recvDoneAmt,
  ]
  // The hint stops asking for the money as soon as it has been entered, even before it counts.
  expect((await qryBatchSellCarDetail({ carBatchSellNo })).flowHintMsg).not.toContain('收取车款')
  // The same calls give the old sum first and the full one next, and sale and collection must
  // change together.
  expect(await read()).toEqual([claim.received, claim.received])
  expect(await read()).toEqual([claim.totalAmount, claim.totalAmount])
})

test('a consigned car waits for the whole price, until which the sale can be changed', async () => {
  const cars = free().slice(0, 2).map(carOf)
  // The first car is made a consigned one before the sale is sent, while the second stays public.
  orders.get(cars[0]!.carOrderNo)!.ownerAccProperty = 'DELETGATE_SELL'
  const { carBatchSellNo } = await batchSellCarApply(formWith(cars))
  // Needed twice, because a sale that is sent again must be approved and signed again.
  const approveAndSign = async () => {
    decideAll(approvals.batchSale, carBatchSellNo, 'S')
    await batchSellContractPaper({ carBatchSellNo, kvrsFileDtoList: paper })
  }
  await approveAndSign()
  const { recieveOrdNo } = batchSales.get(carBatchSellNo)!
  receive(recieveOrdNo!, 150_000)
  // 150,000 would pay for the first car, but a consigned one isn't settled from a part of the
  // price. The second has only 50,000 to its name, so both wait in '10'.
  expect(statesOf(cars)).toEqual(['10', '10'])
  // The sale can be changed although it is signed and partly paid.
  await batchSellCarApplyAgain(formWith(cars, { carBatchSellNo }))
  await approveAndSign()
  // The earlier 150,000 still count after the change, so 50,000 are enough for the whole price.
  // The consigned car then goes to '101' and the other to '14'.
  receive(recieveOrdNo!, 50_000)
  expect(statesOf(cars)).toEqual(['101', '14'])
})

test('a returned sale is sent again with other cars, and gives them back when it is cancelled', async () => {
  // The cars are picked once at the start, since free would leave out those already in the sale.
  const [first, second, third] = free().map(carOf)
  const { carBatchSellNo } = await batchSellCarApply(formWith([first!, second!]))
  decideAll(approvals.batchSale, carBatchSellNo, 'BACK')
  await batchSellCarApplyAgain(formWith([second!, third!], { carBatchSellNo }))
  // The first car was left out of the second form and is free again, the second stays in the sale
  // and the third joins it.
  expect(statesOf([first!, second!, third!])).toEqual(['09', '091', '091'])
  decideAll(approvals.batchSale, carBatchSellNo, 'BACK')
  // The sale is cancelled while it is returned. Both of its cars go back to '09', and the sale can
  // still be read afterwards.
  await batchSellCarCancel({ carBatchSellNo })
  expect(statesOf([second!, third!])).toEqual(['09', '09'])
  expect((await qryBatchSellCarDetail({ carBatchSellNo })).batchSts).toBe('SELL_CANCEL')
})

test('cars are found by their VINs, and without one there are none', async () => {
  const page = { pageNum: 1, pageSize: 1000 }
  // The page is large enough for the filter alone to decide the count.
  const vinNoList = free()
    .slice(0, 2)
    .map(({ vinNo }) => vinNo)
  expect((await batchQueryCarInfo({ ...page, vinNoList })).totalElements).toBe(2)
  // An empty list of VINs must find nothing and not be taken for a missing filter.
  expect((await batchQueryCarInfo({ ...page, vinNoList: [] })).totalElements).toBe(0)
})

test('another company sells nothing of it', async () => {
  callAs('U3')
  // A sale of another company is reported as not existing. The same holds for its cars, which free
  // can still name because it reads the store directly.
  await expect(qryBatchSellCarDetail({ carBatchSellNo: 'BS1032' })).rejects.toThrow('批量出售单不存在')
  await expect(batchSellCarApply(formWith(free().slice(0, 1).map(carOf)))).rejects.toThrow('订单不存在')
})
