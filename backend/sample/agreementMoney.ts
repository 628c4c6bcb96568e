/*
 * Fills the sample of company C1002 with payees, payments, collections and refunds that belong to
 * the agreements on its cars. The plans are short tuples, and the add functions turn each into a
 * full record, deriving numbers and times from its position. Cars are named by their place among
 * the company's orders, so orders and their agreements must exist before moveAgreedMoney runs.
 * Refunds refer to collections by number, which ties them to the order of collectionPlans.
 */
import type { PayeeRecord } from '@/api/payee'
import { paidBy, type PayMode } from '@/dict/payment'
import { orders } from '../cars/store'
import { stamp } from '../core/time'
import { payees } from '../payments/payees'
import { agreementsOf } from '../standard/agreements'
import { type Collection, collections } from '../standard/collections'
import { askDealer } from '../standard/paying'
import { type Payment, payments } from '../standard/payments'
import { type Refund, refunds } from '../standard/refunds'
import { askPayer } from '../standard/taking'
import { tradeParties } from '../tradeParties/store'
import { paper } from './photos'

const compId = 'C1002'
const hour = 3_600_000
const ago = (hours: number) => stamp(Date.now() - hours * hour)

/** A car by its place among the company's, with its agreement. */
function agreementAt(place: number, typ: '03' | '04') {
  const { carOrderNo, carSellerName = '' } = orders.filter((order) => order.compId === compId)[place]!
  return { carOrderNo, carSellerName, agreement: agreementsOf(carOrderNo, typ)[0]! }
}

const identityCard = [
  { ...paper('143'), fileType: 'pos' },
  { ...paper('144'), fileType: 'opp' },
]
const licence = [{ ...paper('152'), fileType: 'pos' }]

/** Who is paid for a car: complete, without photos, and a company, which the electronic account doesn't pay. */
const people: Pick<PayeeRecord, 'sellerRecAcctType' | 'sellerRecName' | 'sellerRecAcct' | 'sellerRecBank'>[] = [
  { sellerRecAcctType: '02', sellerRecName: '', sellerRecAcct: '6222021102003344501', sellerRecBank: '中国工商银行' },
  { sellerRecAcctType: '02', sellerRecName: '马兰', sellerRecAcct: '6225881200556677', sellerRecBank: '招商银行' },
  {
    sellerRecAcctType: '05',
    sellerRecName: '苏州迅达汽车贸易有限公司',
    sellerRecAcct: '1102020409000234567',
    sellerRecBank: '中国工商银行',
  },
]

/**
 * Built from the order's last four digits and the index: an order ending in 1043 gets SK10430 for
 * its first payee. Payments use the same function to point to that first payee.
 */
const payeeNumber = (carOrderNo: string, index = 0) => `SK${carOrderNo.slice(-4)}${index}`

/** Purchases that are signed with all data have payees, one of them of every kind. */
function addPayees(place: number, count = 1) {
  const { carOrderNo, carSellerName, agreement } = agreementAt(place, '03')
  // The empty name of the first entry is filled with the car's seller. The index also picks the
  // photos: identity card for the first, none for the second, licence for the third.
  people.slice(0, count).forEach((payee, index) =>
    payees.add({
      ...payee,
      id: payeeNumber(carOrderNo, index),
      compId,
      orderNo: carOrderNo,
      bizNo: agreement.bizNo,
      recAcctInfoType: '',
      sellerRecName: payee.sellerRecName || carSellerName,
      sellerRecIdCardNo: '310104198203160027',
      sellerRecIdCardStDate: '2016-05-12',
      sellerRecIdCardEdDate: index ? '长期' : '2036-05-12',
      sellerRecPhone: '13916620418',
      kvrsFileDtoList: [identityCard, [], licence][index],
    }),
  )
}

type PaymentPlan = [place: number, paySts: Payment['paySts'], amount: number, payMode?: PayMode]

const paymentPlans: PaymentPlan[] = [
  [5, 'OS', 120_000],
  [4, 'OS', 100_000],
  [3, 'N', 30_000],
  [6, 'OS', 50_000, '05'],
  [4, 'OC', 50_000],
  [0, 'OC', 20_000],
]

function addPayment([place, paySts, amount, payMode = paidBy.electronicAccount]: PaymentPlan, index: number) {
  const { carOrderNo, carSellerName, agreement } = agreementAt(place, '03')
  // Earlier plans are older: with six plans the first lies 42 hours back and the last 7. A paid
  // one ('OS') was paid an hour after its creation.
  const hours = (paymentPlans.length - index) * 7
  const payment = payments.add({
    ordNo: `FK${2001 + index}`,
    compId,
    carOrderNo,
    agreementNo: agreement.bizNo,
    jrnType: '002',
    payMode,
    paySts,
    amount,
    payNm: tradeParties.get(agreement.signInitiatorId)!.name,
    recId: payeeNumber(carOrderNo),
    receNm: carSellerName,
    payApplyRemarks: payMode === paidBy.hand ? '柜台转账' : '',
    createDate: ago(hours),
    paymentTime: paySts === 'OS' ? ago(hours - 1) : undefined,
  })
  // Called for every payment, whatever its state.
  askDealer(payment)
}

const sale = { typ: '001', modTyp: '01', supplyStatus: '03', jrnType: '004' }
/**
 * addCollection recognises this object by identity, so a plan must name it as it is. A spread copy
 * would be given the agreement of its car.
 */
const unlinked = { ...sale, supplyStatus: '01' }
/** Money from outside, of which nobody knows yet what it is for. */
const unknown = { typ: '001', modTyp: '03', supplyStatus: '01' }
/**
 * Money for fees never gets an agreement number, since its typ isn't '001', but it may still name
 * a car, as the licence plate fee does.
 */
const fee = { typ: '002', modTyp: '02', supplyStatus: '03' }

type CollectionPlan = [
  payType: string,
  sts: Collection['sts'],
  amount: number,
  what: Omit<Partial<Collection>, 'sts'>,
  place?: number,
]

/** Every channel and every state. Money of a sale without mark belongs to the agreement of its car. */
const collectionPlans: CollectionPlan[] = [
  ['01', 'OS', 20_000, { ...sale, jrnType: '003' }, 6],
  ['06', 'OS', 60_000, sale, 6],
  ['08', 'OS', 10_000, sale, 6],
  ['02', 'OS', 50_000, sale, 5],
  ['07', 'PR', 30_000, sale, 5],
  ['02', 'N', 5000, unlinked, 4],
  ['07', 'OS', 5000, unlinked, 4],
  ['07', 'OS', 1200, { ...fee, feeTyp: 'DAILY_FEE', feeName: '展位出租', payRemarks: '周末车展' }],
  ['08', 'OS', 600, { ...fee, feeTyp: 'CAR_FEE', feeName: '代办上牌费' }, 6],
  ['09', 'OS', 26_800, unknown],
  ['09', 'OC', 12_000, unknown],
  ['08', 'OU', 3000, unlinked, 7],
  ['02', 'OU', 8000, unlinked, 8],
  ['06', 'OU', 50_000, sale, 6],
  ['07', 'OU', 30_000, sale, 5],
  ['06', 'OU', 250_000, sale, 2],
]

function addCollection([payType, sts, amount, what, place]: CollectionPlan, index: number) {
  // Place 0 is a real car, so the test is for undefined and not for a falsy value.
  const car = place === undefined ? undefined : agreementAt(place, '04')
  const hours = (collectionPlans.length - index) * 5
  // The number comes from the position, 3001 for the first plan, and sixteen plans spread from 80
  // to 5 hours back. Payment types 02, 07 and 08 get the merchant number PC100201, put together
  // from the company's id, which matches an entry of posMerchants. Just 'OS' has a finishing time,
  // and just 'PR' an update time.
  const collection = collections.add({
    ...(what as typeof sale),
    id: String(3001 + index),
    bizNo: `SK${3001 + index}`,
    compId,
    carOrderNo: car?.carOrderNo,
    agreementNo: what === unlinked || what.typ !== '001' ? undefined : car?.agreement.bizNo,
    payType,
    sts,
    amount,
    payeeId: what === unknown ? undefined : 'T201',
    posMercNo: ['02', '07', '08'].includes(payType) ? `P${compId}01` : undefined,
    createTime: ago(hours),
    finTime: sts === 'OS' ? ago(hours - 1) : undefined,
    updateTime: sts === 'PR' ? ago(hours - 1) : undefined,
  })
  // Needs the stored collection, so it comes after add, and concerns only those in state 'OU'.
  if (sts === 'OU') askPayer(collection)
}

type RefundPlan = [collection: number, state: Refund['refundStatus'], amount: number, refundRemark?: string]

/** Every state; the rest of a collection can be paid back. */
const refundPlans: RefundPlan[] = [
  [3001, 'RS', 2000, '定金部分退还'],
  [3002, 'RS', 5000, '车况差价补偿'],
  [3002, 'RF', 2000, '收款账户异常'],
  [3002, 'N', 1000],
  [3002, 'RP', 3000, '保险费用退还'],
]

/**
 * Created 6 to 2 hours ago, well after collections 3001 and 3002, which are 80 and 75 hours old.
 */
const addRefund = ([collection, refundStatus, amount, refundRemark]: RefundPlan, index: number) =>
  refunds.add({
    id: String(4001 + index),
    refundNo: `TK${4001 + index}`,
    compId,
    collectionId: String(collection),
    refundStatus,
    amount,
    refundRemark,
    createTime: ago(6 - index),
    refundSuccTime: refundStatus === 'RS' ? ago(5 - index) : undefined,
    files: collection === 3001 ? [{ ...paper('113'), fileType: 'REFUND' }] : [],
  })

export function moveAgreedMoney() {
  // Place 4 is left out here because the next line gives it all the payees, including the first;
  // adding it twice would repeat that payee's number.
  for (const place of [0, 3, 5]) addPayees(place)
  addPayees(4, people.length)
  paymentPlans.forEach(addPayment)
  collectionPlans.forEach(addCollection)
  refundPlans.forEach(addRefund)
}
