import {
  deletePayee,
  detailPayee,
  editPayee,
  insertPayee,
  multipleAcctConfig,
  payApplyEdit,
  payApplyInsert,
  type PayeeRecord,
  receListPayee,
  recipientCopy,
} from '@/api/payee'
import type { FileRecord } from '@/utils/files/fileGroups'
import { reached } from './cars/status'
import { orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { hasValues, newNumber, pageOf, Records, without } from './core/records'
import type { Caller } from './core/sessions'
import { paper } from './sample/photos'

/** Somebody who is paid for a car. Before there is an order, `orderNo` is a key that the app has made up. */
interface Payee extends Omit<PayeeRecord, 'kvrsFileDtoList'> {
  compId: string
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

/** Most cars are paid for to who has sold them. */
const samplePayees = () =>
  orders
    .filter((order) => reached(order, '01') && Boolean(order.carSellerName))
    .map(({ carOrderNo, compId, carSellerName = '' }, index) => {
      const { sellerRecAcct, sellerRecBank } = accounts[index % accounts.length]!
      return {
        id: `SK${carOrderNo.slice(2)}`,
        compId,
        orderNo: carOrderNo,
        ...(carSellerName.endsWith('公司') ? companyAt(sellerRecBank) : kinds[index % kinds.length]),
        sellerRecName: carSellerName,
        sellerRecAcct: `${sellerRecAcct}${100 + index}`,
        sellerRecBank,
      } as Payee
    })

const payees = new Records<Payee>('id', samplePayees)

/** The payees under a key, or of one of the company's orders. */
export function payeesOf(orderNo: string, caller: Pick<Caller, 'company'>) {
  if (orders.has(orderNo)) orderOf(orderNo, caller)
  return payees.filter((payee) => payee.orderNo === orderNo && payee.compId === caller.company.id)
}

function payeeOf(id: string, { company }: Caller) {
  const payee = payees.get(id)
  return payee?.compId === company.id ? payee : refuse('收款人不存在')
}

/** Gives the payees that a purchase was sent with to its order, in place of those that it had. */
export function movePayees([key]: string[] = [], carOrderNo: string, caller: Caller) {
  if (!key || key === carOrderNo) return
  for (const { id } of payeesOf(carOrderNo, caller)) payees.delete(id)
  for (const payee of payeesOf(key, caller)) payee.orderNo = carOrderNo
}

/** Gives the payees that were entered for a signing to its order. */
export function movePayeesOfSigning(ids: string[], signing: { carOrderNo: string; bizNo: string }, caller: Caller) {
  for (const payee of ids.map((id) => payeeOf(id, caller)))
    Object.assign(payee, { orderNo: signing.carOrderNo, bizNo: signing.bizNo })
}

const kept = (record: Omit<PayeeRecord, 'id'>) => ({
  ...record,
  kvrsFileDtoList: readGroups(record.kvrsFileDtoList),
})

/** A payee as lists carry it. */
export const payeeRow = ({ id, sellerRecName, sellerRecBank, sellerRecAcct }: Payee) => ({
  id,
  recName: sellerRecName,
  acctBnk: sellerRecBank,
  acctNo: sellerRecAcct,
})

answer(receListPayee, ({ orderNo, bizNo, ...page }, context) =>
  pageOf(payeesOf(orderNo, context).filter(hasValues({ bizNo })).map(payeeRow), { pageSize: 100, ...page }),
)

/** Photos that a field of their own names are viewed like the others. */
const papersOf = ({ businessLicense = '', legalIdCardFront = '', legalIdCardBack = '' }: Payee) =>
  readGroups(
    Object.entries({ businessLic: businessLicense, legalPos: legalIdCardFront, legalOpp: legalIdCardBack }).map(
      ([fileType, path]) => ({ fileType, filePathList: path ? [path] : [] }),
    ),
  )

answer(detailPayee, (id, context) => {
  const payee = payeeOf(id, context)
  return { ...without(payee, 'compId'), kvrsFileDtoList: [...(payee.kvrsFileDtoList ?? []), ...papersOf(payee)] }
})

const add = (record: Omit<PayeeRecord, 'id'>, { company }: Caller) =>
  void payees.add({ ...kept(record), id: newNumber('SK'), compId: company.id })

answer(insertPayee, (record, context) => {
  if (!record.orderNo) refuse('请选择订单')
  if (payeesOf(record.orderNo, context).length >= 3) refuse('最多添加3个收款人')
  add(record, context)
})

answer(payApplyInsert, (record, context) => {
  orderOf(record.orderNo, context)
  add(record, context)
})

function edit(record: PayeeRecord, context: Caller) {
  const payee = payeeOf(record.id, context)
  Object.assign(payee, kept(record), { orderNo: payee.orderNo })
}
answer(editPayee, edit)
answer(payApplyEdit, edit)

answer(deletePayee, (id, context) => void payees.delete(payeeOf(id, context).id))

answer(recipientCopy, ({ carOrderNo }, context) => {
  const orderNo = newNumber('FZ')
  for (const payee of payeesOf(carOrderNo, context)) payees.add({ ...payee, id: newNumber('SK'), orderNo })
  return { orderNo }
})

answer(multipleAcctConfig, () => ({ configFlag: 'Y' as const }))
