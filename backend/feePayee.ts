import {
  addRecInfo,
  deleteRecInfo,
  type FeePayeeRecord,
  feeRecDetailQuery,
  modifyDefaultFlg,
  modifyRecInfo,
  queryDefaultRec,
  recListQuery,
} from '@/api/feePayee'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { newNumber, pageOf, Records, without } from './core/records'
import type { Caller } from './core/sessions'
import type { Owned } from './sample/dictionaries'
import { paper } from './sample/photos'

/** Whom a company pays again and again. */
const payees = new Records<FeePayeeRecord & Owned>('id', () => [
  {
    id: 'CY1001',
    compId: 'C1001',
    recAcctInfoType: 'COMP',
    recName: '上海申捷汽车维修厂',
    recCardNo: '31050161360000001827',
    recBnkNm: '中国建设银行',
    acctBrBnk: '中国建设银行上海嘉定区支行',
    acctBrBnkNo: '105290071027',
    accountProvince: '上海市',
    accountCity: '上海市',
    isOpenElecAccount: 'N',
  },
  {
    id: 'CY1002',
    compId: 'C1001',
    recAcctInfoType: 'SIMPLE',
    recName: '顾晓雯',
    recCardNo: '6222021001123456789',
    recBnkNm: '中国工商银行',
    defaultFlg: 'Y',
  },
  {
    id: 'CY1003',
    compId: 'C1001',
    recAcctInfoType: 'COMPLETE',
    recName: '沈国强',
    recIdCardNo: '310115198011230031',
    recIdCardStDate: '2018-04-02',
    recIdCardEdDate: '长期',
    recCardNo: '6225880212345678',
    recBnkNm: '招商银行',
    recPhone: '13701880264',
    isOpenElecAccount: 'Y',
    kvrsFileRespVos: [
      { ...paper('143'), fileType: 'pos' },
      { ...paper('144'), fileType: 'opp' },
    ],
  },
])

/** Those of a partner or of a group purchase stay with it. */
const isFrequent = ({ type }: FeePayeeRecord) => !type

answer(recListQuery, ({ recName = '', ...page }, { company }) =>
  pageOf(
    payees.filter((payee) => payee.compId === company.id && isFrequent(payee) && payee.recName.includes(recName)),
    page,
  ),
)

export function feePayeeOf(id: string | null | undefined, { company }: Pick<Caller, 'company'>) {
  const payee = payees.get(id ?? '')
  return payee?.compId === company.id ? payee : refuse('收款人不存在')
}

answer(feeRecDetailQuery, ({ id }, context) => without(feePayeeOf(id, context), 'compId'))

answer(addRecInfo, ({ kvrsFileDtoList, ...record }, { company }) => {
  payees.add({ ...record, id: newNumber('CY'), compId: company.id, kvrsFileRespVos: readGroups(kvrsFileDtoList) })
})

answer(modifyRecInfo, ({ kvrsFileDtoList, ...record }, context) => {
  Object.assign(feePayeeOf(record.id, context), record, { kvrsFileRespVos: readGroups(kvrsFileDtoList) })
})

answer(deleteRecInfo, ({ id }, context) => void payees.delete(feePayeeOf(id, context).id))

const defaultOf = ({ company }: Caller) =>
  payees.find((payee) => payee.compId === company.id && payee.defaultFlg === 'Y')

answer(modifyDefaultFlg, ({ id }, context) => {
  const chosen = feePayeeOf(id, context)
  const before = defaultOf(context)
  if (before) before.defaultFlg = 'N'
  chosen.defaultFlg = 'Y'
})

answer(queryDefaultRec, (_, context) => defaultOf(context) ?? null)

/** Whom the sample applications pay. */
export const payeeForSamples = () => payees.get('CY1002')!
