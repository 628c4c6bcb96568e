import { contractTmpl } from '@/api/orderOptions'
import { required, unchecked } from '@/components/forms/rules/rules'
import { asks, opens, papers, select, text, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { contractRows, ownFields } from '@/components/signing/contract-template/electronicContract'
import { fileTypes } from '@/dict/fileTypes'
import { purcSignMethodClass, yesNo } from '@/dict/general'
import type { PurchaseType } from '@/dict/purchaseType'
import type { Codes } from '@/dict/types'
import { type Agreement, changesPrice, endsContract, isOnlineOnly } from './agreement'

interface Known {
  /** what can be agreed */
  types: Codes
  /** there is nothing else to agree */
  isFixed: boolean
  purcTyp?: PurchaseType | ''
  /** the template has fields of its own */
  hasFields?: boolean
  /** the template by which the contract is ended, with its name */
  endingTemplate?: Codes
}

/** Marked as required, though the back end is the one to judge it. */
const marked = { required: true, rule: unchecked }
const choice = { clear: false }
const reason = { inputType: 'textarea', placeholder: '请输入' } as const

const paper: Field<Agreement> = papers(fileTypes.agreement, '线下合同', { name: 'contractSignFileDtoList' })

/** The template follows from the contract that is ended, and so does what it says. */
const endingFields = (known: Known): Field<Agreement>[] => [
  opens('toTerminateContractId', '需要解除的合同', '/pages/orderDetail/supplementAgreement/selectContract', {
    query: ({ carOrderNo }) => ({ carOrderNo }),
    takes: ({ contractId: toTerminateContractId, contractName }) => ({ toTerminateContractId, contractName }),
    showValueKey: 'contractName',
    rule: required('请选择需要解除的合同'),
  }),
  text('terminateReason', '解除原因', { ...reason, rule: required('请输入合同解除原因') }),
  select('templateCode', '电子合同', { ...marked, options: known.endingTemplate, disabled: true, placeholder: '' }),
  { ...ownFields(known), disabled: true, disabledIsTo: true, filledText: '查看', placeholder: '查看' },
]

const priceFields: Field<Agreement>[] = [
  title('采购信息'),
  { type: 'own', name: 'purchase' },
  text('uptPurcPrice', '修改后采购价(元)', { inputType: 'money', rule: required('请输入修改后采购价') }),
  select('uptPurcPayPriceFlg', '同步修改采购付款金额', { ...choice, ...marked, options: yesNo }),
  text('uptPurcPriceReason', '采购价修改原因', reason),
  title('卖方信息'),
  { type: 'own', name: 'seller' },
]

export function agreementFields(agreement: Agreement, known: Known): Field<Agreement>[] {
  const { types, isFixed, purcTyp } = known
  const { carOrderNo, signMethod } = agreement
  const templates = asks(contractTmpl, ['templatename', 'templateCode'], ({ contractBusiType }: Agreement) =>
    contractBusiType ? { purcTyp, carOrderNo, contractBusiType } : '请先选择合同类型',
  )
  const bySignMethod = {
    OFFLINE: [paper],
    ONLINE: endsContract(agreement) ? endingFields(known) : contractRows(templates, known),
  }
  return [
    title('签约方案'),
    select('contractBusiType', '合同类型', {
      ...choice,
      options: types,
      disabled: isFixed,
      rule: required('请选择合同类型'),
    }),
    select('signMethod', '签约方式', {
      ...choice,
      // Nobody chooses how the deposit of a pre-purchase is signed.
      ...(isFixed ? { rule: unchecked, placeholder: '' } : marked),
      options: purcSignMethodClass,
      disabled: isFixed || isOnlineOnly(agreement),
    }),
    ...(signMethod ? bySignMethod[signMethod] : []),
    ...(changesPrice(agreement) ? priceFields : []),
  ]
}
