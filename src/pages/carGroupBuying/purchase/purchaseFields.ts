/*
 * Describes the form of a group purchase as a list of fields, which is data for the form template
 * rather than markup. Functions in a field, such as `showWhen` or `query`, get the record as it
 * stands, so the form follows what is entered; what the record can't tell comes in through
 * `Circumstances`. Larger parts are entered on pages of their own, which get their input by
 * `query` or `handOver` and whose result `takes` turns into values of the record.
 * `comparedPurchase` uses the same list to compare a purchase with its stored state.
 */
import { type GroupPurchaseCar, type GroupPurchaseForm, selectOwnerAccPropertyList } from '@/api/groupPurchase'
import { compTradingBody, contractTmpl, type TradeParty } from '@/api/orderOptions'
import {
  asks,
  designed,
  designedContract,
  opens,
  papers,
  select,
  text,
  title,
} from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { carSource, purchaser, tradeParty } from '@/components/forms/template/trade'
import { contractFor } from '@/dict/contractTypes'
import { fileTypes } from '@/dict/fileTypes'
import { yesNo } from '@/dict/general'
import { signModes } from '@/dict/groupPurchase'
import { boughtAs } from '@/dict/purchaseType'
import { chosenPayee } from '../payments/application'

/** The purchase with what only its form shows. */
export interface ShownPurchase extends GroupPurchaseForm {
  /**
   * The text beside 车辆信息, made from the cars: one car at 98000.5 gives 共1辆·¥98,000.50.
   */
  carInfoMoney?: string
  carOrderList?: string
  /** an earlier seller may have left them: whoever fills in the form must see whom it pays */
  payeeNames?: string
  /** it is only read */
  disabled?: boolean
}

/**
 * Decides between the two kinds of contract: '02' shows the electronic one, '01' asks for the
 * paper one, and without a value neither appears.
 */
const isOnline = ({ signMod }: ShownPurchase) => signMod === '02'

/** Of a record that is entered on a page of its own, and can be read there too. */
const entered = { placeholder: '未完善', disabledIsTo: true, showValueKey: undefined }

/**
 * All but `keepCars` may be left out and then count as false: the purchaser stays hidden, the
 * remark is optional and the contract shows no fields of its own. `isSigning` is renamed
 * `disabled` below, so that fields can take it by shorthand.
 */
interface Circumstances {
  /** the user may name another purchaser */
  assigns?: boolean
  /** something of the company's own remark must be filled in */
  asksForRemark?: boolean
  /** the chosen contract has fields of its own */
  hasFields?: boolean
  /** it is being signed: what the contract says of the parties stays */
  isSigning?: boolean
  /** gets the cars whenever they change */
  keepCars: (cars: GroupPurchaseCar[]) => void
}

/** The form of a group purchase. */
export const purchaseFields = ({
  assigns,
  asksForRemark,
  hasFields,
  isSigning: disabled,
  keepCars: keep,
}: Circumstances): Field<ShownPurchase>[] => [
  title('基础信息'),
  { ...purchaser, required: true, showWhen: () => Boolean(assigns) },
  select('ownerAccProperty', '交易模式', {
    options: asks(selectOwnerAccPropertyList, ['desc', 'code']),
    required: true,
    disabled,
    clearValueKey: ['brokerId', 'traderId', 'traderName', 'traderTyp'],
  }),
  { ...tradeParty, disabled },
  {
    ...tradeParty,
    name: 'serviceTraderId',
    label: '服务费付款方',
    showValueKey: 'serviceTraderName',
    // The chosen party goes under names of its own, so that whoever pays the service fee can
    // differ from the trading party.
    takes: ({ id, name, traderTyp }: TradeParty) => ({
      serviceTraderId: id,
      serviceTraderName: name,
      serviceTraderTyp: traderTyp,
    }),
    together: ['serviceTraderId', 'serviceTraderName', 'serviceTraderTyp'],
    required: false,
    defaultShow: false,
  },
  select('brokerId', '经纪方', {
    options: asks(compTradingBody, ['compName', 'tradeBodyId'], ({ traderId }) => ({
      eliminateTradeBodyId: traderId,
    })),
    // Stands for no real body.
    mayNotSelect: ['-1'],
    // The trading mode lists `brokerId` among the values it clears, so a broker chosen for PRIVATE
    // doesn't stay behind when this field disappears.
    showWhen: ({ ownerAccProperty }) => ownerAccProperty === 'PRIVATE',
    required: true,
    disabled,
  }),
  select('signMod', '签约方式', {
    options: signModes,
    defaultValue: '02',
    required: true,
    disabled,
    clearValueKey: ['templateCode', 'contractFormParms'],
  }),
  select('reSignContractFlg', '是否重签合同', {
    options: yesNo,
    required: true,
    labelIcon: 'help-filled',
    labelExplain: '选择“否”后会导致集采修改后继续使用签署过的集采合同，不重新签署新合同',
    isClear: true,
    // Asked only when there is a signed online contract to keep or replace. A form that is just
    // read shows the question if it was answered: 'N' is a text and counts, undefined hides the
    // field.
    showWhen: (purchase) =>
      isOnline(purchase) &&
      purchase.ctrlPurcContractSuccSignFlg === 'Y' &&
      Boolean(!purchase.disabled || purchase.reSignContractFlg),
  }),
  {
    ...designed<ShownPurchase>('carCtrlPurcRemarkFormParms', '采购备注', 'PURC_REMARK_PARM'),
    disabledIsTo: true,
    required: asksForRemark,
  },
  carSource,
  text('purcCarSourceRemark', '车辆来源备注', { regExp: '^[^]{0,120}$', errorMsg: '车辆来源备注超长' }),

  title('交易信息'),
  opens('sellerInfo', '售车人信息', '/pages/carGroupBuying/sellPerson/index', {
    ...entered,
    // What a seller must fill in depends on the way of signing: for '02' an identity document type
    // is demanded that '01' does without.
    query: ({ signMod }) => ({ signMod }),
    handOver: ({ sellerInfo: seller }) => ({ seller }),
    // Another seller names payees of his own.
    takes: (sellerInfo) => ({ sellerInfo, recInfoList: null }),
    required: isOnline,
    disabled,
  }),
  opens('recInfoIdList', '收款人信息', '/pages/carGroupBuying/payApply/selectCollPer', {
    ...entered,
    // Payees aren't handed over, since the back end keeps them by themselves. The page finds them
    // by `bizNo`, which `readPurchase` therefore fills in when the purchase doesn't name one.
    query: ({ bizNo }) => ({ type: 'CTRL_PURC' as const, bizNo }),
    takes: chosenPayee,
    required: true,
    showValueKey: 'payeeNames',
  }),
  opens('carInfoList', '车辆信息', '/pages/carGroupBuying/carInfo/carList', {
    ...entered,
    // There is no `takes` here: the page passes each change of the cars to `keep`. It gets an
    // empty list when there are no cars yet.
    handOver: ({ carInfoList, carCtrlPurcRemarkFormParms: remark }) => ({ cars: carInfoList ?? [], remark, keep }),
    required: true,
    showValueKey: 'carInfoMoney',
  }),
  opens('carOrderList', '车辆订单列表', '/pages/carGroupBuying/carOrderList', {
    ...entered,
    query: ({ carCtrlOrdNo }) => ({ carCtrlOrdNo }),
    showValueKey: 'carOrderList',
    placeholder: '车辆订单将在审核通过后生成',
    color: '#0271fd',
    // Orders belong to a stored purchase, so the row appears where the form is read and not where
    // it is filled in.
    showWhen: (purchase) => Boolean(purchase.disabled),
  }),
  text('sumPurcPrice', '集采总价', {
    inputType: 'money',
    required: true,
    disabled: true,
    errorMsg: '请输入集采总价',
  }),
  text('batchPurcServicePrice', '集采服务费', {
    inputType: 'money',
    required: true,
    disabled: true,
    showsZero: true,
    defaultShow: false,
    errorMsg: '请输入服务费总价',
  }),

  title('签约信息'),
  select('templateCode', '电子合同', {
    options: asks(contractTmpl, ['templatename', 'templateCode'], ({ ownerAccProperty }) => ({
      contractBusiType: contractFor.groupPurchase,
      purcTyp: boughtAs.own,
      ownerAccProperty,
    })),
    showWhen: isOnline,
    required: true,
    disabled,
    clearValueKey: ['contractFormParms'],
  }),
  {
    ...designedContract<ShownPurchase>('contractFormParms', 'LOAN_CONTRACT_PARM', 'templateCode'),
    // `hasFields` may be undefined while nothing is known of the chosen contract, and counts as
    // false then: a required field without contents could not be filled in.
    showWhen: (purchase) => isOnline(purchase) && Boolean(hasFields),
    disabledIsTo: true,
    required: true,
  },
  papers(fileTypes.groupPurchaseContract, '线下合同', {
    name: 'offLineFile',
    showWhen: ({ signMod }) => signMod === '01',
    required: true,
  }),
]
