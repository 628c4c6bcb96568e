/*
 * Describes the rows of the forms for a car's partner and for a frequent partner. Both start with
 * the same rows for type and name and share the row for payees, which a frequent partner opens
 * under another address. Picking on another page gives an answer that `takes` turns into values of
 * the partner.
 */
import type { CarPartner } from '@/api/orderPartner'
import type { FrequentPartner } from '@/api/partner'
import type { Field } from '@/components/forms/template/fieldTypes'
import { opens, select, text } from '@/components/forms/template/fields'
import { copartnerTypClass } from '@/dict/general'
import type { QueryOf } from '@/routes'

/** What is known of a partner, whatever the car. */
type Partner = Partial<Omit<FrequentPartner, 'id' | 'recInfoList'>>

const marked = { required: true }
/**
 * Ties a row to one type of partner. The two rows labelled 合伙方 use it with opposite types, so at
 * most one of them shows.
 */
const ofType = (type: 'INNER' | 'OUTER') => ({ showWhen: ({ copartnerTyp }: Partner) => copartnerTyp === type })

type Choice = Pick<QueryOf<'pages/carProcurement/selectDeal'>, 'traderName' | 'qryAllFlag'>

/**
 * An outside partner's name is typed, while one of our own is picked from the trade parties, which
 * fills name, id and type together.
 */
const nameFields = (choice: Choice = {}): Field<Partner>[] => [
  select('copartnerTyp', '合伙人类型', {
    ...marked,
    options: copartnerTypClass,
    clear: false,
    // Only a partner of our own is a trade party, and goes by its name.
    clearValueKey: ['name', 'copartnerTraderId', 'copartnerTraderTyp'],
  }),
  text<Partner>('name', '合伙方', { ...marked, ...ofType('OUTER'), placeholder: '请填写', clear: true }),
  {
    ...opens('copartnerTraderId', '合伙方', '/pages/carProcurement/selectDeal', {
      query: { type: 'PRIVATE', ...choice },
      ...marked,
      showValueKey: 'name',
      // For type P the party's own phone is taken, for any other type `behalfPhone`; the phone in
      // the partner is replaced either way.
      takes: ({ id, name, traderTyp, phone, behalfPhone }) => ({
        name,
        copartnerTraderTyp: traderTyp,
        copartnerTraderId: id,
        phone: traderTyp === 'P' ? phone : behalfPhone,
      }),
      together: ['name', 'copartnerTraderTyp', 'copartnerTraderId'],
    }),
    ...ofType('INNER'),
  },
]

const payees: Field<Partner> = opens('recInfoIdList', '收款人信息', '/pages/carProcurement/partInfo/payeeList', {
  ...marked,
  placeholder: '请完善',
  showValueKey: undefined,
  takes: (recInfoIdList) => ({ recInfoIdList }),
  // Gives the payee page the ids held so far; its answer replaces the whole list.
  handOver: ({ recInfoIdList }) => ({ recInfoIdList }),
})

/** @param choice narrows which of the company's trade parties can be a partner */
export const partnerFields = (choice?: Choice): Field<CarPartner>[] => [
  ...nameFields(choice),
  text('phone', '手机号', { inputType: 'phone', clear: true }),
  text('stockPropotion', '合伙人股份占比(%)', {
    ...marked,
    inputType: 'figure',
    sheetTitle: '合伙人股份占比0.01~100',
    maxValue: 100,
  }),
  text('amt', '出资金额(元)', { ...marked, inputType: 'money', sheetTitle: '请输入金额' }),
  payees,
  text('remarks', '备注', { inputType: 'textarea', placeholder: '请输入备注', clear: true }),
]

/** What is kept of a partner for the next cars. */
export const frequentFields: Field<FrequentPartner>[] = [
  ...nameFields(),
  text('phone', '联系电话', { inputType: 'phone' }),
  { ...payees, url: '/pages/carProcurement/partInfo/payeeList?type=edit' },
]
