import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { papers, select, text } from '@/components/forms/template/templateFields'
import { carTags } from '@/components/forms/template/tradeFields'
import { fileTypes } from '@/dict/fileTypes'
import { recheckStsClass } from '@/dict/general'

export const recheckTemplate: FormTemplateField[] = [
  select('recheckSts', '复检状态', {
    options: recheckStsClass,
    mayNotSelect: ['NOT_INIT'],
    required: true,
    errorMsg: '请选择复检状态',
  }),
  text('recheckContent', '复检内容', { inputType: 'textarea', maxLength: 300, errorMsg: '请输入车况说明' }),
  { ...carTags, errorMsg: '请选择车辆标签' },
  { type: 'time-picker', name: 'recheckCompleteTime', label: '复检完成时间', errorMsg: '请输入复检完成时间' },
  papers(fileTypes.recheck, '附件', { name: 'recheckfile', max: 20 }),
]
