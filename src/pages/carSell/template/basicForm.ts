import { compTradingBody } from '@/api/orderOptions'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { asks, colleague, papers, select, text, title } from '@/components/forms/template/templateFields'
import { carTags, customerSources, tradeMode } from '@/components/forms/template/tradeFields'
import { fileTypes } from '@/dict/fileTypes'
import { purcSignMethodClass } from '@/dict/general'

/** Who sells the car, in whose name, and how the contract is signed. */
export const basicForm: FormTemplateField[] = [
  title('基础信息'),
  colleague('salesperson', '销售员', ['salePerson', 'salesperson'], {
    required: true,
    showBy: 'showSalePerson',
    showAtValue: true,
  }),
  colleague('bookSellerNm', '预售人', ['bookSellerNm', 'bookSellerUserId'], { defaultShow: false }),
  select('sellSignMethod', '签约方式', { required: true, options: purcSignMethodClass }),
  papers(fileTypes.saleContract, '销售全款合同(购车人)', {
    name: 'idCardFace',
    max: 9,
    showBy: 'sellSignMethod',
    showAtValue: 'OFFLINE',
  }),
  text('mileage', '表显里程(万公里)', { placeholder: '请输入表显里程' }),
  {
    ...tradeMode,
    maySelect: ['PUBLIC', 'PRIVATE'],
    clear: false,
    clearValueKey: ['templateCode', 'contractFormParms', 'sellDepositTemplateCode', 'sellDepositContractFormParams'],
  },
  text('traderName', '交易方', { disabled: true }),
  select('brokerId', '经纪方', {
    ...asks(compTradingBody, ['compName', 'tradeBodyId'], undefined, [{ name: 'qryPerson', valueKey: 'salesPerson' }]),
    mayNotSelect: ['-1'],
    showBy: 'ownerAccProperty',
    showAtValue: 'PRIVATE',
  }),
  select('sellCustomerSourceId', '客户来源', customerSources),
  text('sellCustomerSourceRemark', '客户来源备注', { inputType: 'textarea', maxLength: 120 }),
  { ...carTags, errorMsg: '请选择车辆标签' },
]
