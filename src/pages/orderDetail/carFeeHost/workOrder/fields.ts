/*
 * Describes the fields of a work order and of its lines, in one list each for entering and one
 * each for reading. The lists for reading are derived from the others, so that a change to a date,
 * a photo or a remark reaches both. Replaced are the fields whose value was chosen from a list:
 * the company, the status and a line's item. Conditions such as `showWhen` get the record itself,
 * so what is shown follows what was entered.
 */
import { getMaintainCompList } from '@/api/fee'
import { mtItemList } from '@/api/recondition'
import type { Field } from '@/components/forms/template/fieldTypes'
import { asks, colleague, date, photo, select, text, title } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'
import { maintainStatuses } from '@/dict/reconditioning'
import { labelsOf } from '@/dict/statuses'
import type { Line, WorkOrder } from './record'

const files = { sourceType: 'camera,album' }
const remark = { inputType: 'textarea' } as const

/**
 * A new work order has no `type`, so its number stays hidden until it is a stored one.
 */
export const workOrderFields: Field<WorkOrder>[] = [
  title('整备信息'),
  text('mtNo', '整备单编号', { disabled: true, showCopy: true, showWhen: ({ type }) => type === 'update' }),
  colleague('mtPersonId', '整备专员', ['mtPersonNm', 'mtPersonId'], {
    required: true,
    placeholder: '请选择整备专员',
  }),
  select('mtCompId', '整备单位', {
    options: asks(getMaintainCompList, ['text', 'id']),
    required: true,
    placeholder: '请选择整备单位',
    clearValueKey: ['mtCompNm'],
  }),
  select('status', '整备状态', {
    options: ['TO_MT', 'MT_PROCESSING', 'MT_END'].map((value) => ({ value, label: maintainStatuses[value]![0] })),
    required: true,
    placeholder: '请选择整备状态',
  }),
  date('mtStartTime', '整备开始时间', { required: true }),
  date('exceptEndTime', '预计结束时间', { showWhen: ({ status = '' }) => ['TO_MT', 'MT_PROCESSING'].includes(status) }),
  date('actualEndTime', '实际结束时间', {
    required: true,
    past: true,
    // The expected end shows for the two earlier states, the actual end for this one, so the two
    // are never shown together. While no status is chosen, neither appears.
    showWhen: ({ status }) => status === 'MT_END',
    isClear: true,
  }),
  photo('idCardBack', '整备照片', fileTypes.reconditioning, { ...files, max: 50 }),
  text('remark', '整备备注', remark),
]

const isNamed = ({ mtCompNm }: WorkOrder) => Boolean(mtCompNm)

/** What was chosen is read as it was stored, also when it isn't offered (any more). */
export const shownFields = workOrderFields.flatMap((field): Field<WorkOrder> | Field<WorkOrder>[] => {
  // Entries without a name are passed on as they are; the check also lets TypeScript read
  // `field.name` below.
  if (!('name' in field)) return field
  if (field.name === 'mtCompId')
    // The company's name may not have come with its number: only then the companies are asked for.
    return [
      text('mtCompNm', '整备单位', { showWhen: isNamed }),
      select('mtCompId', '整备单位', {
        options: asks(getMaintainCompList, ['text', 'id'], (work) => (isNamed(work) ? '' : {})),
        // The exact opposite of the condition above, so the company takes up one row, never two.
        showWhen: (work) => !isNamed(work),
      }),
    ]
  // The form offers three states, but the options here come from the whole dictionary.
  return field.name === 'status' ? select('status', '整备状态', { options: labelsOf(maintainStatuses) }) : field
})

export const lineFields: Field<Line>[] = [
  select('itemId', '整备项', {
    options: asks(mtItemList, ['itemNm', 'id']),
    required: true,
    placeholder: '请选择整备项',
    clearValueKey: ['itemNm'],
  }),
  text('itemAmt', '金额', { inputType: 'money', required: true }),
  photo('idCardBack', '明细照片', fileTypes.reconditioningItem, { ...files, max: 10 }),
  text('itemRemark', '明细备注', remark),
]

/**
 * The item has to stay first in `lineFields`: its name stands in for it here, and `slice(1)` would
 * drop whatever else came first.
 */
export const shownLineFields: Field<Line>[] = [text('itemNm', '整备项'), ...lineFields.slice(1)]
