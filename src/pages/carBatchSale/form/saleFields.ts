/*
 * Lists the fields of the batch sale form in the order they are declared, building on the shared
 * field definitions for signing, customer source and buyer. The signing method decides which
 * contract part is shown: photos of a paper contract, or an electronic template with its
 * supplement. The supplement depends on the template, so choosing another template clears it.
 */
import { contractTmpl } from '@/api/orderOptions'
import { customerSource, salesperson, signMethod } from '@/components/forms/sale/template/basicForm'
import { buyerInfo } from '@/components/forms/template/buyerInfo'
import { chosenCars } from '@/components/forms/template/chosen'
import { asks, changed, designed, opens, papers, select, text, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { contractFor } from '@/dict/contractTypes'
import { fileTypes } from '@/dict/fileTypes'
import { boughtAs } from '@/dict/purchaseType'
import type { BatchSale } from './record'

/**
 * Spread into the title, the template and its supplement, so that the three appear and vanish
 * together. The default 'ONLINE' of the signing method shows them on a new form.
 */
const online = { showWhen: ({ sellSignMethod }: BatchSale) => sellSignMethod === 'ONLINE' }

/** Several cars that are sold to one buyer under one contract. */
export const saleFields: Field<BatchSale>[] = [
  { ...signMethod, defaultValue: 'ONLINE' },
  salesperson,
  papers(fileTypes.batchSaleContract, '批量销售合同(购车人)', {
    name: 'sellOfflineContractFileDtoList',
    max: 9,
    // The opposite case to the electronic part: with 'OFFLINE' the photos are asked for and the
    // template is hidden.
    showWhen: ({ sellSignMethod }) => sellSignMethod === 'OFFLINE',
  }),
  ...changed<BatchSale>(customerSource, {
    sellCustomerSourceId: { clearValueKey: ['brokerId', 'traderId', 'traderName', 'traderTyp'] },
    sellCustomerSourceRemark: { maxLength: undefined },
  }),

  ...changed<BatchSale>(buyerInfo, { perPhone: { inputType: 'anyPhone' } }),

  title('车辆信息'),
  opens('batchSellCarVoList', '车辆信息', '/pages/carBatchSale/carInfoList', {
    required: true,
    placeholder: '未完善',
    showValueKey: 'showValue',
    takes: chosenCars,
    // A new sale has no number yet, so this is undefined until a stored sale is changed.
    query: ({ carBatchSellNo }) => ({ carBatchSellNo }),
    // The cars chosen so far go along as an object, so the list page can start from choices that
    // aren't stored yet.
    handOver: ({ batchSellCarVoList: cars }) => ({ cars }),
  }),
  title('交易信息'),
  text('sellTotalAmt', '销售总价（元）', { inputType: 'money', required: true, disabled: true }),

  title('出售信息'),
  designed('sellRemarkFormParms', '出售备注', 'BATCH_SELL_REMARK_PARM'),

  { ...title('全款电子合同'), ...online },
  select('templateCode', '电子合同', {
    options: asks(contractTmpl, ['templatename', 'templateCode'], {
      contractBusiType: contractFor.batchSale,
      purcTyp: boughtAs.own,
    }),
    ...online,
    required: true,
    clearValueKey: ['contractFormParms'],
  }),
  {
    ...designed<BatchSale>('contractFormParms', '电子合同补充字段', 'SELL_CONTRACT_PARM', ({ templateCode }) =>
      templateCode ? { templateCode } : '[电子合同] 不能为空',
    ),
    ...online,
  },
]
