import { contractTmpl } from '@/api/orderOptions'
import buyerInfo from '@/components/forms/template/buyerInfo'
import { chosenCars } from '@/components/forms/template/chosen'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import {
  asks,
  changed,
  designed,
  opens,
  photo,
  picked,
  select,
  text,
  title,
} from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'
import { basicForm } from '@/pages/carSell/template/basicForm'
import { hasPermi } from '@/store/permission'

const online = { showBy: 'sellSignMethod', showAtValue: 'ONLINE' }

/** Several cars that are sold to one buyer under one contract. */
export const saleFields: FormTemplateField[] = [
  ...picked(basicForm, {
    sellSignMethod: { defaultValue: 'ONLINE' },
    salesperson: { name: 'salePerson', showWhen: () => hasPermi('allocation:sellPerson') },
  }),
  photo('sellOfflineContractFileDtoList', '批量销售合同(购车人)', fileTypes.batchSaleContract, {
    max: 9,
    sourceType: 'camera,album,wx-file',
    showBy: 'sellSignMethod',
    showAtValue: 'OFFLINE',
  }),
  ...picked(basicForm, {
    sellCustomerSourceId: { clearValueKey: ['brokerId', 'traderId', 'traderName', 'traderTyp'] },
    sellCustomerSourceRemark: { maxLength: undefined },
  }),

  ...changed(buyerInfo, { 联系电话: { inputType: undefined } }),

  title('车辆信息'),
  opens('batchSellCarVoList', '车辆信息', '/pages/carBatchSale/carInfoList', {
    required: true,
    placeholder: '未完善',
    showValueKey: 'showValue',
    takes: chosenCars,
    params: [
      { name: 'cars', valueKey: 'batchSellCarVoList', toJSON: true },
      { name: 'carBatchSellNo', valueKey: 'carBatchSellNo' },
    ],
  }),
  title('交易信息'),
  text('sellTotalAmt', '销售总价（元）', { inputType: 'money', required: true, disabled: true }),

  title('出售信息'),
  designed('sellRemarkFormParms', '出售备注', 'BATCH_SELL_REMARK_PARM'),

  { ...title('全款电子合同'), ...online },
  select('templateCode', '电子合同', {
    ...asks(contractTmpl, ['templatename', 'templateCode'], { contractBusiType: '33', purcTyp: '03' }),
    ...online,
    required: true,
    clearValueKey: ['contractFormParms'],
  }),
  {
    ...designed('contractFormParms', '电子合同补充字段', 'SELL_CONTRACT_PARM', [
      { name: 'templateCode', valueKey: 'templateCode', required: true },
    ]),
    ...online,
  },
]
