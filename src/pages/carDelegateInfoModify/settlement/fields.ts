/*
 * Builds the rows of the settlement form from an `Occasion`. Its flags decide while the list is
 * built which rows exist at all, whereas `showWhen`, `query` and the like are worked out later
 * from the values of the form. `purcSignMethod` steers most of it: ONLINE brings in the contract
 * template and its extra fields, OFFLINE the upload of the purchase contract. The rows for seller
 * and payee open pages of their own, and both hand over `signSaleVo`, so the two pages start from
 * the same seller.
 */
import { contractTmpl } from '@/api/orderOptions'
import { certificateRows } from '@/components/forms/cars/certificateRows'
import type { Field } from '@/components/forms/template/fieldTypes'
import { asks, changed, designed, opens, papers, select, text, title } from '@/components/forms/template/fields'
import { purchaser, tradeMode, tradeParty } from '@/components/forms/template/trade'
import { contractFor } from '@/dict/contractTypes'
import { fileTypes } from '@/dict/fileTypes'
import { purcSignMethodClass, yesNo } from '@/dict/general'
import { boughtAs } from '@/dict/purchaseType'
import { optionsOf } from '@/utils/options'
import type { SettlementForm } from './record'
import { whenOnline } from './signing'

/**
 * Spread into the heading, the template and its extra fields, so that they come and go together;
 * while no way of signing is chosen, none of them shows.
 */
const online = { showWhen: ({ purcSignMethod }: SettlementForm) => purcSignMethod === 'ONLINE' }

const yesOrNo = { options: optionsOf(yesNo) }
/**
 * Appended to the form only when `isResigning` is set.
 */
const certificates: Field<SettlementForm>[] = changed(certificateRows, {
  carTransNum: { label: '过户次数' },
  carCompulsoryInsureFlg: yesOrNo,
  carCompulsoryInsureDueDt: { label: '交强险到期日' },
  carBusinessInsureFlg: yesOrNo,
  carBusinessInsureDueDt: { label: '商业险到期日' },
  carBusinessInsureAmt: { errorMsg: '请输入商业险金额' },
})

/** The template's own fields. */
const contractFields: Field<SettlementForm> = {
  ...designed('contractFormParms', '电子合同补充字段', 'LOAN_CONTRACT_PARM', ({ templateCode }) =>
    templateCode ? { templateCode } : '[电子合同] 不能为空',
  ),
  required: true,
  ...online,
}

/**
 * These facts don't come from the form's values, so a change in them needs a new list. Only
 * `hasFields: false` removes the row for the template's fields; undefined keeps it.
 */
interface Occasion {
  /** the purchase contract is signed once more, electronically */
  isResigning: boolean
  /** somebody else may be named as the purchaser */
  assignsPurchaser: boolean
  /** the template of the contract has fields of its own; undefined until that is known */
  hasFields?: boolean
  /**
   * Text displayed in the payee row, whose own value is `payeeNum`.
   */
  payeeNames: string
}

/** What a consigned car is settled for, with whom, and how he signs. */
export const settlementFields = ({
  isResigning,
  assignsPurchaser,
  hasFields,
  payeeNames,
}: Occasion): Field<SettlementForm>[] => [
  title('基础信息'),
  ...(assignsPurchaser ? [{ ...purchaser, required: true }] : []),
  { ...tradeMode, required: true, disabled: true },
  { ...tradeParty, disabled: true },
  text('purcPrice', '采购合同价(元)', { inputType: 'money', errorMsg: '请输入采购合同价', required: true }),
  text('otherPurcFee', '其他采购费用(元)', { inputType: 'money', errorMsg: '请输入其他采购费用' }),
  select('purcSignMethod', '签约方式', { options: purcSignMethodClass, required: true, disabled: isResigning }),
  papers(fileTypes.purchaseContract, '车辆采购合同(售车人)', {
    showWhen: ({ purcSignMethod }) => purcSignMethod === 'OFFLINE',
  }),
  designed('purcRemarkFormParms', '采购备注', 'PURC_REMARK_PARM'),

  title('交易信息'),
  {
    ...opens('signSaleVo', '售车人信息', '/pages/carDelegateInfoModify/sellPerson/index', {
      // Yields a message instead of parameters until a way of signing is chosen, because the
      // seller's rows are required or not depending on it.
      query: ({ purcSignMethod }) => (purcSignMethod ? { purcSignMethod } : '[签约方式] 不能为空'),
      handOver: ({ signSaleVo: formData }) => ({ formData }),
      // The kind of seller is also copied to the top level, where the payee row's `query` reads
      // it.
      takes: (signSaleVo) => ({ signSaleVo, sellerTyp: signSaleVo.sellerTyp }),
      placeholder: '请输入',
      showValueKey: undefined,
    }),
    ...whenOnline,
  },
  {
    type: 'to-page',
    name: 'payeeNum',
    label: '收款人信息',
    filledText: payeeNames,
    url: '/pages/carProcurement/payeeList',
    // An undefined or empty kind of seller falls back to '01', the same default that the seller's
    // form has.
    query: ({ uuid, purcTyp, sellerTyp }) => ({ uuid, purcTyp, type: sellerTyp || '01' }),
    handOver: ({ signSaleVo: formData }) => ({ formData }),
    required: true,
  },

  title('签约信息', online),
  select('templateCode', '电子合同', {
    options: asks(contractTmpl, ['templatename', 'templateCode'], ({ ownerAccProperty }) => ({
      contractBusiType: contractFor.purchase,
      purcTyp: boughtAs.own,
      ownerAccProperty,
    })),
    required: true,
    // Those of another template say nothing in this one.
    clearValueKey: ['contractFormParms'],
    ...online,
  }),
  ...(hasFields === false ? [] : [contractFields]),
  papers(fileTypes.groupPurchaseContract, '合同文件上传', {
    required: true,
    // Looks at `signMod`, not at `purcSignMethod` as the rows above do, so the two uploads can
    // show independently.
    showWhen: ({ signMod }) => signMod === 'OFFLINE',
  }),
  ...(isResigning ? certificates : []),
]
