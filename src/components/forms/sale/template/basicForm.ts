/*
 * Describes the first section of the sale form as a list of rows: who sells the car, how the
 * contract is signed, the trade mode with its broker, and the customer's source. Rows decide by
 * the sale's current values whether they show, so choosing paper brings up the photos and a
 * private trade mode the broker. Several rows are exported on their own and typed by the few
 * fields they need, so that a form with a smaller record can take them too.
 */
import { compTradingBody } from '@/api/orderOptions'
import type { SaleApplication } from '@/api/sale'
import type { SaleForm } from '@/components/forms/sale/record'
import { asks, colleague, papers, select, text, title } from '@/components/forms/template/fields'
import type { Field, FileField, PageField, SelectField } from '@/components/forms/template/fieldTypes'
import { carTags, customerSources, tradeMode } from '@/components/forms/template/trade'
import { fileTypes } from '@/dict/fileTypes'
import { purcSignMethodClass } from '@/dict/general'
import { hasPermi } from '@/store/permission'

type Selling = Partial<Pick<SaleApplication, 'salesperson' | 'salePerson'>>
type Signing = Partial<Pick<SaleApplication, 'sellSignMethod'>>
type Source = Partial<Pick<SaleApplication, 'sellCustomerSourceId' | 'sellCustomerSourceRemark'>>

/** Who sells the car. */
export const salesperson: PageField<Selling> = colleague('salePerson', '销售员', ['salePerson', 'salesperson'], {
  required: true,
  // Asks for the permission itself, for a form without `showSalePerson`. `basicForm` replaces this
  // condition by that flag, which `ownFields` sets from the same permission.
  showWhen: () => hasPermi('allocation:sellPerson'),
})

export const signMethod: SelectField<Signing> = select('sellSignMethod', '签约方式', {
  required: true,
  options: purcSignMethodClass,
})

/**
 * The file type is the one by which `papersIn` picks the contract's photos out of all files of a
 * sale. With another type here they would be missing from what is sent.
 */
export const paperContract: FileField<Signing> = papers(fileTypes.saleContract, '销售全款合同(购车人)', {
  name: 'idCardFace',
  max: 9,
  showWhen: ({ sellSignMethod }) => sellSignMethod === 'OFFLINE',
})

/** Where the buyer comes from. */
export const customerSource: Field<Source>[] = [
  select('sellCustomerSourceId', '客户来源', { options: customerSources }),
  text('sellCustomerSourceRemark', '客户来源备注', { inputType: 'textarea', maxLength: 120 }),
]

/** Who sells the car, in whose name, and how the contract is signed. */
export const basicForm: Field<Partial<SaleForm>>[] = [
  title('基础信息'),
  { ...salesperson, name: 'salesperson', showWhen: ({ showSalePerson }) => Boolean(showSalePerson) },
  colleague('bookSellerNm', '预售人', ['bookSellerNm', 'bookSellerUserId'], { defaultShow: false }),
  signMethod,
  paperContract,
  text('mileage', '表显里程(万公里)', { placeholder: '请输入表显里程' }),
  {
    ...tradeMode,
    maySelect: ['PUBLIC', 'PRIVATE'],
    clear: false,
    clearValueKey: ['templateCode', 'contractFormParms', 'sellDepositTemplateCode', 'sellDepositContractFormParams'],
  },
  text('traderName', '交易方', { disabled: true }),
  select('brokerId', '经纪方', {
    options: asks(compTradingBody, ['compName', 'tradeBodyId']),
    mayNotSelect: ['-1'],
    // A broker chosen before the mode changed may remain in the form while this row is hidden.
    // `applicationOf` sends what `brokerOf` makes of it, which is an empty text for a public
    // trade.
    showWhen: ({ ownerAccProperty }) => ownerAccProperty === 'PRIVATE',
  }),
  ...customerSource,
  { ...carTags, errorMsg: '请选择车辆标签' },
]
