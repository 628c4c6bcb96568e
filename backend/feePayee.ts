import { addRecInfo, type FeePayeeRecord, feeRecDetailQuery, recListQuery } from '@/api/feePayee'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { newNumber, pageOf, Records } from './core/records'
import type { Owned } from './sample/dictionaries'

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
  },
])

answer(recListQuery, ({ recName = '', ...page }, { company }) =>
  pageOf(
    payees.filter((payee) => payee.compId === company.id && payee.recName.includes(recName)),
    page,
  ),
)

answer(feeRecDetailQuery, ({ id }, { company }) => {
  const payee = payees.get(id)
  return payee?.compId === company.id ? payee : refuse('收款人不存在')
})

answer(addRecInfo, ({ kvrsFileDtoList, ...record }, { company }) => {
  payees.add({ ...record, id: newNumber('CY'), compId: company.id, kvrsFileRespVos: readGroups(kvrsFileDtoList) })
})

/** Whom the sample applications pay. */
export const payeeForSamples = () => payees.get('CY1002')!
