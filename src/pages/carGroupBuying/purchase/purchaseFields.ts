import { type GroupPurchaseCar, type GroupPurchaseSeller, selectOwnerAccPropertyList } from '@/api/groupPurchase'
import { compTradingBody, contractTmpl, type TradeParty } from '@/api/orderOptions'
import type { FieldSettings, FormTemplateField, ParamBinding } from '@/components/forms/template/formTemplate'
import {
  asks,
  designed,
  designedContract,
  opens,
  papers,
  select,
  text,
  title,
} from '@/components/forms/template/templateFields'
import { carSource, purchaser, tradeParty } from '@/components/forms/template/tradeFields'
import { fileTypes } from '@/dict/fileTypes'
import { yesNo } from '@/dict/general'
import { signModes } from '@/dict/groupPurchase'
import { chosenPayee } from '../payments/application'

const online: FieldSettings = { showBy: 'signMod', showAtValue: '02' }

/** Of a record that is entered on a page of its own, and can be read there too. */
const entered = { placeholder: '未完善', disabledIsTo: true, showValueKey: '' }

const handOver = (name: string, valueKey: string): ParamBinding => ({ name, valueKey, toJSON: true })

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
export function purchaseFields({ assigns, asksForRemark, hasFields, isSigning: disabled, keepCars }: Circumstances) {
  const template: FormTemplateField[] = [
    title('基础信息'),
    { ...purchaser, required: true, showWhen: () => Boolean(assigns) },
    select('ownerAccProperty', '交易模式', {
      ...asks(selectOwnerAccPropertyList, ['desc', 'code']),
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
      takes: ({ id, name, traderTyp }: TradeParty) => ({
        serviceTraderId: id,
        serviceTraderName: name,
        serviceTraderTyp: traderTyp,
      }),
      required: false,
      defaultShow: false,
    },
    select('brokerId', '经纪方', {
      ...asks(compTradingBody, ['compName', 'tradeBodyId'], {}, [
        { name: 'eliminateTradeBodyId', valueKey: 'traderId', defaultValue: '' },
      ]),
      // Stands for no real body.
      mayNotSelect: ['-1'],
      showBy: 'ownerAccProperty',
      showAtValue: 'PRIVATE',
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
      showList: [
        { key: 'signMod', value: '02' },
        { key: 'ctrlPurcContractSuccSignFlg', value: 'Y' },
        { key: 'pageType', value: 'purcEdit' },
      ],
    }),
    {
      ...designed('carCtrlPurcRemarkFormParms', '采购备注', 'PURC_REMARK_PARM'),
      disabledIsTo: true,
      required: asksForRemark,
    },
    carSource,
    text('purcCarSourceRemark', '车辆来源备注', { regExp: '^[^]{0,120}$', errorMsg: '车辆来源备注超长' }),

    title('交易信息'),
    opens('sellerInfo', '售车人信息', '/pages/carGroupBuying/sellPerson/index', {
      ...entered,
      params: [{ name: 'signMod', valueKey: 'signMod' }, handOver('seller', 'sellerInfo')],
      // Another seller names payees of his own.
      takes: (sellerInfo: GroupPurchaseSeller) => ({ sellerInfo, recInfoList: null }),
      requiredBy: 'signMod',
      requiredAtValue: '02',
      disabled,
    }),
    opens('recInfoIdList', '收款人信息', '/pages/carGroupBuying/payApply/selectCollPer', {
      ...entered,
      query: { type: 'CTRL_PURC' },
      params: [{ name: 'bizNo', valueKey: 'bizNo' }],
      takes: chosenPayee,
      required: true,
    }),
    opens('carInfoList', '车辆信息', '/pages/carGroupBuying/carInfo/carList', {
      ...entered,
      params: [
        handOver('cars', 'carInfoList'),
        handOver('remark', 'carCtrlPurcRemarkFormParms'),
        { ...handOver('keep', ''), defaultValue: keepCars },
      ],
      required: true,
      showValueKey: 'carInfoMoney',
    }),
    opens('carOrderList', '车辆订单列表', '/pages/carGroupBuying/carOrderList', {
      ...entered,
      params: [{ name: 'carCtrlOrdNo', valueKey: 'carCtrlOrdNo' }],
      showValueKey: 'carOrderList',
      placeholder: '集采签约完成后自动生成',
      color: '#0271fd',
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
      defaultShow: false,
      errorMsg: '请输入服务费总价',
    }),

    title('签约信息'),
    select('templateCode', '电子合同', {
      ...asks(contractTmpl, ['templatename', 'templateCode'], { contractBusiType: '19', purcTyp: '03' }, [
        { name: 'ownerAccProperty', valueKey: 'ownerAccProperty', defaultValue: '' },
      ]),
      ...online,
      required: true,
      disabled,
      clearValueKey: ['contractFormParms'],
    }),
    {
      ...designedContract('contractFormParms', 'LOAN_CONTRACT_PARM', 'templateCode'),
      showWhen: ({ signMod }) => signMod === '02' && Boolean(hasFields),
      disabledIsTo: true,
      required: true,
    },
    papers(fileTypes.groupPurchaseContract, '线下合同', {
      name: 'offLineFile',
      showBy: 'signMod',
      showAtValue: '01',
      required: true,
    }),
  ]
  return template
}
