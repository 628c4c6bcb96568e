/*
 * Describes the rows of the recheck form as data, in the order they are listed. A company's form
 * settings find a row by its name, so renaming one here detaches it from them.
 */
import type { SentRecheck } from '@/api/recheck'
import type { Field } from '@/components/forms/template/fieldTypes'
import { papers, select, text } from '@/components/forms/template/fields'
import { carTags } from '@/components/forms/template/trade'
import { fileTypes } from '@/dict/fileTypes'
import { recheckStsClass } from '@/dict/general'

/**
 * NOT_INIT is what an order has before any recheck, so it can't be chosen as a result. The tags
 * row copies the shared carTags and replaces its message alone.
 */
export const recheckTemplate: Field<SentRecheck>[] = [
  select('recheckSts', '复检状态', {
    options: recheckStsClass,
    mayNotSelect: ['NOT_INIT'],
    required: true,
    errorMsg: '请选择复检状态',
  }),
  text('recheckContent', '复检内容', { inputType: 'textarea', maxLength: 300, errorMsg: '请输入车况说明' }),
  { ...carTags, errorMsg: '请选择车辆标签' },
  {
    type: 'time-picker',
    name: 'recheckCompleteTime',
    label: '复检完成时间',
    past: true,
    errorMsg: '请输入复检完成时间',
  },
  papers(fileTypes.recheck, '附件', { name: 'recheckfile', max: 20 }),
]
