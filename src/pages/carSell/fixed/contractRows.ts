/*
 * Builds the rows for choosing, filling in, signing and previewing electronic contracts. There are
 * two groups, one for the sale and one for its deposit, and shownWhen puts one condition on every
 * row of a group, so both vanish when signsOnline turns false. Either select gets its templates
 * through question, which turns the sale into a query or into a message saying what is missing.
 * The caller says with two flags whether the chosen templates have fields of their own.
 */
import { contractTmpl } from '@/api/orderOptions'
import { unchecked } from '@/components/forms/rules/rules'
import type { SaleForm } from '@/components/forms/sale/record'
import { asks, designedContract, select, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { contractFor, type ContractType } from '@/dict/contractTypes'
import { signsOnline } from './application'

/**
 * Gives the query as an object, or a text when it can't be asked yet. The deposit passes no
 * ownerAccProperty, so that its query leaves the mode undefined.
 */
function question(
  { sellType, sellAmt, carOrderNo }: SaleForm,
  contractBusiType: ContractType,
  ownerAccProperty?: string,
) {
  // The price is told before the buyer's type when both are missing. An empty text or the number 0
  // counts as missing.
  if (!sellAmt) return '请输入售价'
  return sellType ? { contractBusiType, sellType, sellAmt, carOrderNo, ownerAccProperty } : '请选择买方类型'
}

/**
 * showWhen comes after the spread and so replaces a condition that a row already has.
 */
const shownWhen = (showWhen: (sale: SaleForm) => boolean, rows: Field<SaleForm>[]) =>
  rows.map((row): Field<SaleForm> => ({ ...row, showWhen }))

interface Templates {
  /** the chosen template has fields of its own */
  hasFields?: boolean
  /**
   * While it is absent or false, the deposit has no row for sellDepositContractFormParams.
   */
  depositHasFields?: boolean
}

/** The electronic contracts that the buyer signs: on the sale, and on its deposit if the company wants one. */
export const contractRows = ({ hasFields, depositHasFields }: Templates): Field<SaleForm>[] => [
  ...shownWhen(signsOnline, [
    title('全款电子合同'),
    select('templateCode', '电子合同', {
      options: asks(contractTmpl, ['templatename', 'templateCode'], (sale: SaleForm) =>
        question(sale, contractFor.sale, sale.ownerAccProperty),
      ),
      required: true,
      // It is asked for once all else is there.
      rule: unchecked,
      clearValueKey: ['contractFormParms'],
    }),
    ...(hasFields ? [designedContract<SaleForm>('contractFormParms', 'SELL_CONTRACT_PARM', 'templateCode')] : []),
    { type: 'customSign', name: 'sellSignerList', templateCode: 'templateCode' },
    { type: 'own', name: 'preview' },
  ]),
  ...shownWhen(
    (sale) => signsOnline(sale) && Boolean(sale.signSellDepositFlg),
    [
      title('定金电子合同'),
      select('sellDepositTemplateCode', '电子合同', {
        options: asks(contractTmpl, ['templatename', 'templateCode'], (sale: SaleForm) =>
          question(sale, contractFor.saleDeposit),
        ),
        clear: true,
        clearValueKey: ['sellDepositContractFormParams'],
      }),
      ...(depositHasFields
        ? [designedContract<SaleForm>('sellDepositContractFormParams', 'earnest', 'sellDepositTemplateCode')]
        : []),
      { type: 'customSign', name: 'sellDepositSignerList', templateCode: 'sellDepositTemplateCode' },
      { type: 'own', name: 'depositPreview' },
    ],
  ),
]
