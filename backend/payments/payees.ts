import type { PayeeRecord } from '@/api/payee'
import type { SigningRecord } from '@/api/signing'
import { type FileRecord, filesOf } from '@/api/files'
import { at } from '@/dict/orderStatus'
import { stdPaymentAt } from '@/dict/standardMoney'
import { partnerPayees } from '../cars/partnerPayees'
import { payerOf } from '../cars/partnership'
import type { Order } from '../cars/record'
import { reached } from '../cars/status'
import { orderOf, orders } from '../cars/store'
import { refuse } from '../core/answer'
import { allOwn, findOwn, newNumber, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { paper } from '../sample/photos'
import { payments } from '../standard/payments'

/** Somebody who is paid for a car. Before there is an order, `orderNo` is a key that the app has made up. */
export interface Payee extends Owned, Omit<PayeeRecord, 'kvrsFileDtoList'> {
  /** the signing for which he was entered */
  bizNo?: string
  kvrsFileDtoList?: FileRecord[]
}

const accounts = [
  { sellerRecAcct: '6222021001123450', sellerRecBank: '中国工商银行' },
  { sellerRecAcct: '6225880212345670', sellerRecBank: '招商银行' },
  { sellerRecAcct: '6217001180012340', sellerRecBank: '中国建设银行' },
]

const kinds: Partial<Payee>[] = [
  { sellerRecAcctType: '01', recAcctInfoType: 'SIMPLE' },
  {
    sellerRecAcctType: '01',
    recAcctInfoType: 'COMPLETE',
    isOpenElecAccount: 'Y',
    sellerRecIdCardNo: '310104198203160027',
    sellerRecIdCardStDate: '2016-05-12',
    sellerRecIdCardEdDate: '2036-05-12',
    sellerRecPhone: '13916620418',
    kvrsFileDtoList: [
      { ...paper('143'), fileType: 'pos' },
      { ...paper('144'), fileType: 'opp' },
    ],
  },
]
const companyAt = (bank: string): Partial<Payee> => ({
  sellerRecAcctType: '05',
  recAcctInfoType: '',
  isOpenElecAccount: 'N',
  settleAccountProvince: '上海市',
  settleAccountCity: '上海市',
  sellerRecBrBank: `${bank}股份有限公司上海分行营业部`,
})

/** Most cars are paid for to who has sold them. In the standard edition the agreements name the payees. */
const samplePayees = () =>
  orders
    .filter((order) => reached(order, at.submitted) && Boolean(order.carSellerName) && order.compId !== 'C1002')
    .map(({ carOrderNo, compId, partnership, carSellerName = '' }, index) => {
      const name = payerOf(partnership)?.name ?? carSellerName
      const { sellerRecAcct, sellerRecBank } = accounts[index % accounts.length]!
      return {
        id: `SK${carOrderNo.slice(2)}`,
        compId,
        orderNo: carOrderNo,
        ...(name.endsWith('公司') ? companyAt(sellerRecBank) : kinds[index % kinds.length]),
        sellerRecName: name,
        sellerRecAcct: `${sellerRecAcct}${100 + index}`,
        sellerRecBank,
      } as Payee
    })

export const payees = new Records<Payee>('id', samplePayees)

/** The payees under a key, or of one of the company's orders. */
export function payeesOf(orderNo: string, caller: Caller) {
  if (orders.has(orderNo)) orderOf(orderNo, caller)
  return allOwn(payees, caller).filter((payee) => payee.orderNo === orderNo)
}

/** Those of one agreement of an order, with those of the order that belong to none. */
export const payeesFor = (orderNo: string, agreementNo: string | undefined, caller: Caller) =>
  payeesOf(orderNo, caller).filter(({ bizNo }) => !agreementNo || !bizNo || bizNo === agreementNo)

export const payeeOf = (id: string, caller: Caller) => findOwn(payees, id, caller) ?? refuse('收款人不存在')

/** The bank opens no electronic account for some people. */
export const isBlacklisted = ({ sellerRecName }: Payee) => ['赵文博'].includes(sellerRecName)

/** Nobody pays them for this car any more. What they have got still tells their accounts. */
export function dismissPayees(carOrderNo: string, caller: Caller, agreementNo?: string) {
  for (const payee of payeesFor(carOrderNo, agreementNo, caller)) payee.orderNo = payee.id
}

/** Gives the payees that a purchase was sent with to its order, in place of those that it had. */
export function movePayees([key]: string[] = [], carOrderNo: string, caller: Caller) {
  if (!key || key === carOrderNo) return
  dismissPayees(carOrderNo, caller)
  for (const payee of payeesOf(key, caller)) payee.orderNo = carOrderNo
}

/** Whoever pays the seller for all is paid in his place, to the accounts that he has as a partner. */
export function payPartner({ carOrderNo, compId, partnership }: Order, caller: Caller) {
  const payer = payerOf(partnership)
  if (!payer) return
  dismissPayees(carOrderNo, caller)
  for (const payee of payer.recInfoIdList.flatMap((id) => partnerPayees.get(id) ?? []))
    payees.add({
      id: newNumber('SK'),
      compId,
      orderNo: carOrderNo,
      sellerRecAcctType: payee.recAcctInfoType === 'COMP' ? '05' : '02',
      recAcctInfoType: payee.recAcctInfoType as Payee['recAcctInfoType'],
      sellerRecName: payee.recName ?? payer.name,
      sellerRecAcct: payee.recCardNo ?? '',
      sellerRecBank: payee.recBnkNm ?? '',
      sellerRecBrBank: payee.acctBrBnk,
      sellerRecBrBankNo: payee.acctBrBnkNo,
      sellerRecPhone: payee.recPhone,
      sellerRecIdCardNo: payee.recIdCardNo,
      sellerRecIdCardStDate: payee.recIdCardStDate,
      sellerRecIdCardEdDate: payee.recIdCardEdDate,
      isOpenElecAccount: payee.isOpenElecAccount as Payee['isOpenElecAccount'],
      kvrsFileDtoList: payee.kvrsFileRespVos,
    })
}

/** Gives the payees that were entered for a signing to its order. */
export function movePayeesOfSigning(ids: string[], signing: { carOrderNo: string; bizNo: string }, caller: Caller) {
  for (const payee of ids.map((id) => payeeOf(id, caller)))
    Object.assign(payee, { orderNo: signing.carOrderNo, bizNo: signing.bizNo })
}

/** Those who were paid for a contract are again, in place of those whom a new one has named. */
export function restorePayees({
  carOrderNo,
  bizNo,
  recipientIds,
}: Pick<SigningRecord, 'carOrderNo' | 'bizNo'> & { recipientIds: string[] }) {
  for (const payee of payees.filter((one) => one.orderNo === carOrderNo && one.bizNo === bizNo))
    payee.orderNo = payee.id
  for (const payee of payees.filter(({ id }) => recipientIds.includes(id)))
    Object.assign(payee, { orderNo: carOrderNo, bizNo })
}

/** Whether both sides of a person's identity card are there. */
export const isPerfect = ({ sellerRecAcctType, kvrsFileDtoList = [] }: Payee) =>
  sellerRecAcctType === '05' ||
  ['pos', 'opp'].every((side) => kvrsFileDtoList.some((group) => group.fileType === side && filesOf(group).length))

/** Whoever was added for a payment can be changed until one is made to him, or is under way. */
export const isEditable = ({ id, bizNo, orderNo }: Payee) =>
  !bizNo &&
  orders.has(orderNo) &&
  !payments.find(({ recId, paySts }) => recId === id && paySts !== stdPaymentAt.cancelled)

/** A payee as lists carry it. */
export const payeeRow = (payee: Payee) => ({
  id: payee.id,
  recName: payee.sellerRecName,
  acctBnk: payee.sellerRecBank,
  acctNo: payee.sellerRecAcct,
  recAcctType: payee.sellerRecAcctType,
  perfectFlg: isPerfect(payee) ? ('Y' as const) : ('N' as const),
  editFlg: isEditable(payee) ? ('Y' as const) : ('N' as const),
})
