/*
 * Makes the sample batch sales: one finished long ago, and five that go through submit and then,
 * for most of them, a further step of their life. The finished one is put together from orders
 * that already carry its batch number, so the sample orders must be in the store first. The others
 * get their cars from formFor, which looks for them at the moment of each call. That makes the
 * order of the samples matter.
 */
import type { BatchSaleApplication, BatchSaleForm } from '@/api/batchSale'
import { approvals } from '@/dict/approval'
import { contractFor } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import { approve, cancel, newBatchSale, receive, returnSale, submit, termsOf } from '../batchSales/life'
import { type BatchSale, batchSales } from '../batchSales/store'
import { signed } from '../cars/contractRecords'
import { orders } from '../cars/store'
import { sumOf } from '../core/amounts'
import { callerOf } from '../core/sessions'
import { hoursAgo } from '../core/time'
import { newestFlow } from '../core/workflow'
import { endApproval } from './agreements'
import { paper } from './photos'

const company = {
  sellType: 'C',
  compName: '苏州工业园区恒达商贸有限公司',
  buyerCompCode: '91320594MA1P400332',
  compPhone: '051262880016',
  address: '苏州工业园区星湖街328号',
  legalNm: '沈国栋',
  legalIdCard: '320502197603110038',
  legalPhone: '13862100456',
  legalSignFlg: 'Y',
  ownerFlg: 'Y',
}
const person = {
  sellType: 'P',
  perCerType: 'IDCARD',
  perName: '郭子豪',
  perIdCard: '310110199005140023',
  perPhone: '13917820034',
  address: '上海市杨浦区控江路1688弄12号301室',
  ownerFlg: 'Y',
}

/**
 * Only sellType is required, as it decides which papers formFor adds.
 */
type Buyer = Partial<BatchSaleForm> & Pick<BatchSaleForm, 'sellType'>

/** A sale of two of the cars that were bought together. */
function formFor(place: number, buyer: Buyer, sellSignMethod: string): BatchSaleApplication {
  // Looked up anew for each sample, so that it gets cars of this joint purchase that are still to
  // be sold when its turn comes.
  const cars = orders.filter(({ carCtrlOrdNo, ordSts }) => carCtrlOrdNo === 'JC1002' && ordSts === at.toSell)
  // Each car is offered at 12,000 above its purchase price, as text: one bought for 200,000 gets
  // '212000'. The buyer is spread last, so its fields win over the defaults.
  const form: BatchSaleForm = {
    sellSignMethod,
    salePerson: place % 2 ? '王一帆' : '陈立',
    salesperson: place % 2 ? 'U2' : 'U1',
    sellCustomerSourceId: '112',
    sellCustomerSourceRemark: '老客户批量采购',
    sellRemarkFormParms: { handoverPlace: '嘉定展厅', remark: '分两批交车' },
    templateCode: sellSignMethod === 'ONLINE' ? 'M3301' : '',
    carBookOrdNo: '',
    toDeductRecOrdList: [],
    ownerAccProperty: 'DELETGATE_SELL',
    sellTotalAmt: '',
    batchSellCarVoList: cars.slice(0, 2).map(({ carOrderNo, vinNo, carBrand, purcPrice }) => ({
      carOrderNo,
      vinNo,
      carBrand,
      sellAmt: String(purcPrice + 12_000),
    })),
    ...buyer,
  }
  const kvrsFileDtoList = (form.sellType === 'C' ? ['153', '224', '225'] : ['147', '148']).map(paper)
  return { ...form, sellOfflineContractFileDtoList: [], batchSellBuyerVo: { ...form, kvrsFileDtoList } }
}

type Past = (sale: BatchSale) => void

/**
 * The flow of a batch sale is found by the batch number, which stands in the field carOrderNo. The
 * sale must have been submitted, or there is no flow to end.
 */
const endAudit = ({ carBatchSellNo }: BatchSale, result: 'S' | 'BACK') =>
  endApproval(newestFlow(approvals.batchSale, { carOrderNo: carBatchSellNo })!, result)

const isReturned: Past = (sale) => {
  endAudit(sale, 'BACK')
  returnSale(sale)
}
const isApproved: Past = (sale) => {
  endAudit(sale, 'S')
  approve(sale)
}
/**
 * Builds on isApproved, so that the money comes in after the approval.
 */
const isPaidInPart: Past = (sale) => {
  isApproved(sale)
  receive(sale, 50_000)
}

/** One that has been cancelled holds no cars, which another one may sell. */
const samples: [hours: number, buyer: Buyer, signMethod: string, past?: Past][] = [
  [300, company, 'ONLINE', cancel],
  [90, company, 'ONLINE', isPaidInPart],
  [60, person, 'OFFLINE', isApproved],
  [30, person, 'ONLINE', isReturned],
  [4, company, 'ONLINE'],
]

/** The sale of cars that were sold together long ago. */
function addOld(carBatchSellNo: string) {
  const sold = orders.filter(({ sale }) => sale?.carBatchSellNo === carBatchSellNo)
  // The first car speaks for all of them: company, payee and receipt number are taken from it. At
  // least one order must carry the batch number.
  const { sale, compId, traderId } = sold[0]!
  const old: BatchSale = {
    ...newBatchSale(callerOf('U1')),
    carBatchSellNo,
    compId,
    buyer: { ...person, kvrsFileRespVoList: [paper('147'), paper('148')] },
    cars: sold.map((car) => ({
      carOrderNo: car.carOrderNo,
      vinNo: car.vinNo,
      carBrand: car.carBrand,
      sellAmt: car.sale!.buyerPrice,
    })),
    batchSts: 'ORD_FIN',
    recieveOrdNo: sale!.ordCnlMainNo,
    payeeId: traderId,
    received: sumOf(sold.map((car) => car.sale!.totalCarAmt)),
  }
  old.terms = termsOf(formFor(1, person, 'ONLINE'))
  old.contract = signed({ contractBusiType: contractFor.batchSale, contractName: '批量销售合同' })
  batchSales.add(old)
}

export function sellTogether() {
  hoursAgo(2600, () => addOld('BS1024'))
  // Places count from 0, so the numbers run from BS1031 to BS1035, oldest sale first.
  samples.forEach(([hours, buyer, signMethod, past], place) =>
    hoursAgo(hours, () => {
      const caller = callerOf(place % 2 ? 'U2' : 'U1')
      const sale = { ...newBatchSale(caller), carBatchSellNo: `BS${1031 + place}` }
      submit(sale, formFor(place, buyer, signMethod), caller)
      // The last sample has no past and stays as submit leaves it, with its approval still open.
      past?.(sale)
    }),
  )
}
