import { qryTagList } from '@/api/carInfo'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { asks, select, text } from '@/components/forms/template/templateFields'
import { recheckStsClass } from '@/dict/general'
import { optionsOfCodes } from '@/utils/options'

export const recheckTemplate: FormTemplateField[] = [
  select('recheckSts', '复检状态', {
    options: optionsOfCodes(recheckStsClass),
    mayNotSelect: ['NOT_INIT'],
    required: true,
    errorMsg: '请选择复检状态',
  }),
  text('recheckContent', '复检内容', { inputType: 'textarea', maxLength: 300, errorMsg: '请输入车况说明' }),
  {
    type: 'select-multiple',
    name: 'tagIdList',
    label: '车辆标签',
    maxCount: 5,
    errorMsg: '请选择车辆标签',
    ...asks(qryTagList, ['tagName', 'id'], { tagType: 'CAR' }),
  },
  { type: 'time-picker', name: 'recheckCompleteTime', label: '复检完成时间', errorMsg: '请输入复检完成时间' },
  {
    type: 'file',
    name: 'recheckfile',
    label: '附件',
    fileType: '300',
    max: 20,
    sourceType: 'camera,album,wx-file',
  },
]
