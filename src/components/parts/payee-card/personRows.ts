import type { Payee } from '@/api/payee'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { fileTypes } from '@/dict/fileTypes'

/** A person of whom all is known, to be read. */
export const personRows = (cardNo: string): RecordRow<Payee>[] => [
  { label: '收款人身份证人像面', value: 'kvrsFileDtoList', files: fileTypes.payeeIdFront },
  { label: '收款人身份证国徽面', value: 'kvrsFileDtoList', files: fileTypes.payeeIdBack },
  { label: '收款人姓名', value: 'name' },
  { label: '收款人身份证号', value: 'idCardNo' },
  { label: '身份证有效期起始日', value: 'issued' },
  { label: '身份证有效期到期日', value: 'expires' },
  { label: cardNo, value: 'accountNo' },
  { label: '银行卡开户行', value: 'bank' },
  { label: '银行卡绑定手机号', value: 'phone' },
]
