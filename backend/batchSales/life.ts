/*
 * Takes a batch sale through its states and keeps the orders of its cars in step. submit checks
 * the form, sells each car and starts an approval flow, whose outcome leads to approve or
 * returnSale. After approval the signature and the money may come in either order, and shareOut
 * completes the sale once both are there. The sale lists its cars and each order names its sale in
 * order.sale.carBatchSellNo; ordersOf needs both to agree. submit and cancel try the moves with
 * nextOf before they change an order.
 */
import type { BatchSaleApplication, BatchSaleCar, BatchSaleForm } from '@/api/batchSale'
import type { FileRecord } from '@/api/files'
import type { Buyer } from '@/api/sale'
import { approvals } from '@/dict/approval'
import { contractFor } from '@/dict/contractTypes'
import { at, isAt } from '@/dict/orderStatus'
import { money } from '@/utils/format'
import { carryOut } from '../cars/cancel'
import { paperContract, signed as signedContract } from '../cars/contractRecords'
import { removeContract, replaceContract } from '../cars/contracts'
import { reckon, takenFor } from '../cars/exchanges'
import { goOn, move, nextOf } from '../cars/moves'
import { canBeSold } from '../cars/onSale'
import type { Contract, Order } from '../cars/record'
import { keepSale } from '../cars/sales'
import { cardOfSeveral } from '../cars/shown'
import { isConsigned } from '../cars/status'
import { orderOf, orders } from '../cars/store'
import { unconfirmedAmount } from '../collections/receipts'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { newNumber, only } from '../core/records'
import type { Caller } from '../core/sessions'
import { newSigner } from '../core/signing'
import { summary } from '../core/summary'
import { now } from '../core/time'
import { dropFlows, startFlow } from '../core/workflow'
import { isKeptByOthers } from '../preSales/cars'
import { type BatchSale, batchSales, buyerName, ordersOf, termFields, totalOf } from './store'

export const termsOf = (form: BatchSaleForm) => only(form, ...termFields)

/**
 * Used for the buyer kept in the sale and for the one kept with each car. Because of the cast the
 * compiler doesn't check the names, so a misspelt one would go unnoticed.
 */
const buyerFields = [
  'sellType perCerType perName perIdCard perPhone address compName buyerCompCode compPhone',
  'legalSignFlg legalNm legalIdCard legalPhone ownerFlg ownerCerType ownerNm ownerIdCard ownerAddr',
  'accountNo acctBnk accountProvince accountCity selectBankProCity acctBrBnk acctBrBnkNo',
].flatMap((names) => names.split(' ') as (keyof Buyer)[])

/** Whether the caller can sell a car in a batch: one that stands for sale, or that the batch holds already. */
export function isSellable(order: Order, carBatchSellNo: string, caller: Caller) {
  // A car held by a batch is open to that batch alone, whatever its status: held by BS1, it passes
  // for BS1 and fails for BS2. A car without a holder must stand for sale.
  const holder = order.sale?.carBatchSellNo
  return holder
    ? holder === carBatchSellNo
    : order.ordSts === at.toSell && canBeSold(order) && !isKeptByOthers(order, caller)
}

/**
 * Shared by the trial run and the real move, so that nextOf tests the very step that sell takes
 * afterwards.
 */
const moveFor = ({ ordSts }: Order) => (isAt({ ordSts }, at.selling, at.done) ? 'changeSale' : 'applySale')

export function checkCars(numbers: string[], carBatchSellNo: string, caller: Caller) {
  for (const order of numbers.map((number) => orderOf(number, caller)))
    if (!isSellable(order, carBatchSellNo, caller))
      refuse(`${order.carBrand}（${order.vinNo.slice(-6)}）当前不能批量出售`)
}

/**
 * A draft that submit fills and adds to the records. The empty batchSts is one of the states
 * submit accepts.
 */
export const newBatchSale = ({ company }: Caller): BatchSale => ({
  carBatchSellNo: newNumber('BS'),
  batchSts: '',
  compId: company.id,
  createTime: now(),
  terms: {} as BatchSale['terms'],
  buyer: {},
  cars: [],
  papers: [],
  received: 0,
})

function check({ batchSellCarVoList: cars, ...form }: BatchSaleApplication, sale: BatchSale, caller: Caller) {
  if (!cars?.length) refuse('请选择车辆')
  // Written as "not greater than 0" so that text which is no number is refused too: Number('abc')
  // is NaN, and NaN <= 0 would be false.
  if (cars.some(({ sellAmt }) => !(Number(sellAmt) > 0))) refuse('请输入金额')
  // Cars A, B, A give a set of 2 against a list of 3. Let through, A would count twice in totalOf.
  if (new Set(cars.map(({ carOrderNo }) => carOrderNo)).size < cars.length) refuse('车辆重复')
  checkCars(
    cars.map(({ carOrderNo }) => carOrderNo),
    sale.carBatchSellNo,
    caller,
  )
  if (form.sellSignMethod === 'ONLINE' && !(form.sellType === 'C' ? form.compName : form.perName))
    refuse('请完善买方信息')
  if (form.sellSignMethod === 'ONLINE' && !form.templateCode) refuse('请选择电子合同')
  // Money that awaits confirmation counts as taken. With 50000 received and 20000 waiting, a total
  // of 70000 passes and 69999 is refused.
  const taken = sumOf([sale.received, unconfirmedAmount(sale.recieveOrdNo ?? '')])
  if (sumOf(cars.map(({ sellAmt }) => Number(sellAmt))) < taken) refuse('销售总价不能低于已收金额')
}

/** Sells one of the cars, or changes that. */
function sell(order: Order, { sellAmt }: BatchSaleCar, sale: BatchSale) {
  const { terms, buyer, carBatchSellNo } = sale
  const price = Number(sellAmt)
  // The place of ...order.sale matters. The number, time and amount above it are defaults that an
  // earlier sale of the car overrides, while the price, seller and buyer below it replace the
  // earlier ones.
  move(order, moveFor(order), {
    sale: {
      ordCnlMainNo: newNumber('SK'),
      appliedAt: now(),
      totalCarAmt: 0,
      ...order.sale,
      buyerPrice: price,
      sellRecTotalAmt: price,
      sellPersonId: terms.salesperson,
      sellerNickNm: terms.salePerson,
      carBuyerName: buyerName(sale),
      sellCustomerSourceId: terms.sellCustomerSourceId,
      sellSignMethod: terms.sellSignMethod === 'OFFLINE' ? 'OFFLINE' : 'ONLINE',
      sellTyp: 'BATCH',
      carBatchSellNo,
    },
  })
  reckon(takenFor(order))
  // A contract from an earlier round no longer fits the changed terms. signed gives the car its
  // new one.
  removeContract(order, contractFor.sale)
  keepSale(order, { ...only(buyer, ...buyerFields), sellAmt: price, kvrsFileDtoList: buyer.kvrsFileRespVoList })
}

/** What whoever approves the sale is told. */
function submission(sale: BatchSale) {
  // The number of the batch sale goes into the flow as carOrderNo, by which saleOfFlow and cancel
  // find it again.
  const { carBatchSellNo, cars } = sale
  const buyer = buyerName(sale)
  return {
    carOrderNo: carBatchSellNo,
    ...cardOfSeveral(orders.get(cars[0]!.carOrderNo)!, cars.length),
    taskSummarize: summary(`总价${money(totalOf(sale))}元`, buyer && `买方${buyer}`),
  }
}

/** Puts what was sent into the sale and has it approved. Cars that it sells no more stand for sale again. */
export function submit(sale: BatchSale, form: BatchSaleApplication, caller: Caller) {
  // A sale in SELLING may be changed, but then needs approval anew. One in SELL_AUDITING is
  // refused, as its flow is still to be decided.
  if (!['', 'SELL_AUDIT_BACK', 'SELLING'].includes(sale.batchSts)) refuse('订单当前状态不支持该操作')
  check(form, sale, caller)
  const sold = form.batchSellCarVoList.map(({ carOrderNo }) => orderOf(carOrderNo, caller))
  // Read before sale.cars is replaced below. If the sale held A, B and C and the form names A and
  // C, B is left. The comparison is by identity, so both lookups must hand out the same order
  // objects.
  const left = ordersOf(sale).filter((order) => !sold.includes(order))
  // One that can't go along stops all.
  for (const order of sold) nextOf(order, moveFor(order))
  for (const order of left) nextOf(order, 'cancelSale')
  left.forEach(release)
  const { kvrsFileDtoList, ...buyer } = form.batchSellBuyerVo
  // received, recieveOrdNo and payeeId are not touched, so money already taken stays with a sale
  // that is changed. The old contract goes, since approve draws up another.
  Object.assign(sale, {
    batchSts: 'SELL_AUDITING',
    terms: termsOf(form),
    buyer: { ...only(buyer, ...buyerFields), kvrsFileRespVoList: readGroups(kvrsFileDtoList) },
    cars: form.batchSellCarVoList,
    papers: form.sellSignMethod === 'OFFLINE' ? readGroups(form.sellOfflineContractFileDtoList) : [],
    contract: undefined,
  })
  // Has to follow the assignment, because sell reads the terms and the buyer from the sale.
  for (const car of sale.cars) sell(orders.get(car.carOrderNo)!, car, sale)
  batchSales.add(sale)
  startFlow(approvals.batchSale, caller, submission(sale))
  return { carBatchSellNo: sale.carBatchSellNo }
}

const release = (order: Order) => carryOut(order, 'sellCancelStatus', {})

const contractOf = (sale: BatchSale): Contract => {
  // The link to sign goes into the contract only for ONLINE. Without signerUrlList a contract on
  // paper is not offered for signing by link.
  const buyer = newSigner({
    signerType: 'BUYER_SIGN',
    signerTypeName: '购车人',
    authName: buyerName(sale),
    smsFlag: true,
  })
  return {
    contractBusiType: contractFor.batchSale,
    contractName: '批量销售合同',
    contractStatus: 'P',
    ...(sale.terms.sellSignMethod === 'ONLINE' && { smsSignUrl: buyer.signSealUrl, signerUrlList: [buyer] }),
  }
}

/** What is to be signed is drawn up, and the money can come in. */
export function approve(sale: BatchSale) {
  const cars = ordersOf(sale)
  // Kept from the first approval on, so a changed sale goes on with the same collection. Each
  // order takes this number in place of the one sell gave it.
  const ordCnlMainNo = (sale.recieveOrdNo ??= newNumber('SK'))
  for (const order of cars) {
    move(order, 'approveSale')
    order.sale!.ordCnlMainNo = ordCnlMainNo
  }
  sale.batchSts = 'SELLING'
  sale.payeeId ??= cars[0]?.traderId
  sale.contract = contractOf(sale)
  // signed ends with shareOut itself, so the money is shared out once on either path.
  if (sale.papers.length) signed(sale)
  else shareOut(sale)
}

/**
 * The list of cars is kept, and from SELL_AUDIT_BACK the sale can be submitted again or cancelled.
 */
export function returnSale(sale: BatchSale) {
  for (const order of ordersOf(sale)) move(order, 'returnSale')
  sale.batchSts = 'SELL_AUDIT_BACK'
}

/** The contract of the sale is that of each of its cars. */
export function signed(sale: BatchSale) {
  sale.contract = signedContract(sale.contract!)
  const photos = sale.papers.flatMap(({ filePathVoList }) => filePathVoList)
  // With photos each car gets a paper contract and the photos; without them it gets a copy of the
  // sale's contract, marked as that of a single sale.
  const itsOwn = photos.length ? paperContract(contractFor.sale) : sale.contract
  for (const order of ordersOf(sale)) replaceContract(order, { ...itsOwn, contractBusiType: contractFor.sale }, photos)
  shareOut(sale)
}

export function signOnPaper(sale: BatchSale, sent: FileRecord[]) {
  // Open from approval until the contract is signed. The signing method isn't asked for, so a sale
  // meant for ONLINE can be signed on paper as well.
  if (sale.batchSts !== 'SELLING' || sale.contract?.contractStatus === 'S') refuse('订单当前状态不支持该操作')
  const papers = readGroups(sent, '171')
  if (!papers.length) refuse('请上传合同文件')
  sale.papers = papers
  signed(sale)
}

/** What has come in pays for one car after the other. With the last signature and payment the sale is complete. */
function shareOut(sale: BatchSale) {
  // Shares are worked out from the whole sum each time, not added up. With 100000 received and
  // three cars at 60000, they are 60000, 40000 and 0.
  const isPaid = sale.received >= totalOf(sale)
  let left = sale.received
  for (const order of ordersOf(sale)) {
    const share = Math.min(left, order.sale!.sellRecTotalAmt)
    left = sumOf([left, -share])
    order.sale!.totalCarAmt = share
    // What a consigned car has brought is settled at once, after which its sale can't be changed.
    if (isPaid || !isConsigned(order)) goOn(order)
  }
  // SELLING is required because receive doesn't look at the state: money that arrives during a new
  // approval must not finish the sale.
  if (sale.batchSts === 'SELLING' && sale.contract?.contractStatus === 'S' && isPaid) sale.batchSts = 'ORD_FIN'
}

export function receive(sale: BatchSale, amount: number) {
  sale.received = sumOf([sale.received, amount])
  shareOut(sale)
}

/** Its cars stand for sale again. */
export function cancel(sale: BatchSale) {
  if (!['SELL_AUDITING', 'SELL_AUDIT_BACK', 'SELLING'].includes(sale.batchSts)) refuse('订单当前状态不支持该操作')
  // Collected once, before release, since ordersOf finds only orders that still name this sale.
  const cars = ordersOf(sale)
  for (const order of cars) nextOf(order, 'cancelSale')
  cars.forEach(release)
  sale.batchSts = 'SELL_CANCEL'
  // Otherwise a later decision on the flow could still approve or return the cancelled sale.
  dropFlows(({ record }) => record.carOrderNo === sale.carBatchSellNo)
}
