/*
 * Describes the rows of the electronic contract in a purchase. The chosen template is kept in
 * `templateCode`, which the contract's own fields and the list of signers both refer to.
 */
import { contractTmpl } from '@/api/orderOptions'
import type { PurchaseApplication } from '@/api/purchase'
import type { Field, PageField } from '@/components/forms/template/fieldTypes'
import { asks, designedContract, select, title } from '@/components/forms/template/fields'
import { contractFor } from '@/dict/contractTypes'

export const contractFields: PageField<PurchaseApplication> = designedContract(
  'contractFormParms',
  'LOAN_CONTRACT_PARM',
  'templateCode',
)

/** The electronic contract: its template, the fields that only this one has, and who signs beside the parties. */
export const contractRows: Field<PurchaseApplication>[] = [
  title('电子合同'),
  select('templateCode', '电子合同', {
    options: asks(contractTmpl, ['templatename', 'templateCode'], ({ purcTyp, ownerAccProperty, purcPrice }) => {
      // Templates depend on price and trade mode, so both must be known. A returned text tells the
      // user what is lacking, price first; an object holds the parameters of the query.
      if (!purcPrice) return '请输入采购合同价'
      return ownerAccProperty
        ? { contractBusiType: contractFor.purchase, purcTyp, ownerAccProperty, purcPrice }
        : '请选择交易模式'
    }),
    required: true,
    clear: false,
  }),
  contractFields,
  { type: 'customSign', name: 'signerList', templateCode: 'templateCode' },
]
