/*
 * Runs a table of cases through `formOf` and `conditionsOf` and compares the message of the first
 * condition that isn't met. Undefined stands for a record that can be sent.
 */
import { expect, test } from 'vitest'
import type { FieldConfig } from '@/api/appForm'
import { conditionsOf, formOf } from './endorsement'

const record = { endorseCdtDesc: '已过户', carNo: '沪A1', carVehicleType: '小型轿车', vehicleLicenseOwner: '陈立' }
/**
 * Leaving out `isRequired` gives a field that is visible but may stay empty.
 */
const shown = (name: string, isRequired?: boolean): FieldConfig => ({ name, isShow: true, isRequired })

// The columns are the case, the company's configuration, the types of photo present, changes to
// the record and the expected message.
test.each<[string, FieldConfig[], string[], object, string | undefined]>([
  ['all there', [], ['114', '122'], {}, undefined],
  ['no certificate, though nothing else is there either', [], ['114'], { carNo: '' }, '请完善图片信息'],
  ['a missing plate', [], ['114', '122'], { carNo: '' }, '请输入车牌号码'],
  ['a date that the company wants', [shown('endorseTime', true)], ['114', '122'], {}, '请选择买入过户时间'],
  ['a date that nobody sees', [{ name: 'endorseTime', isRequired: true }], ['114', '122'], {}, undefined],
  ['a number that the company wants', [shown('registrationNo', true)], ['114', '122'], {}, '请输入机动车登记证编号'],
  ['consent that may be shown', [shown('sale_trans_pic')], ['114', '122'], {}, undefined],
  ['consent that must be shown', [shown('sale_trans_pic', true)], ['114', '122'], {}, '请上传过户意愿图片'],
  ['a consent video', [shown('sale_trans_video', true)], ['114', '122', '177'], {}, '请上传过户意愿视频'],
  ['hidden consent', [{ name: 'sale_trans_pic', isRequired: true }], ['114', '122'], {}, undefined],
])('what is said to %s', (_, configs, types, changes, message) => {
  const conditions = conditionsOf(formOf(configs), { ...record, ...changes }, (type) => types.includes(type))
  // Order matters here: with 122 missing and the plate empty, the second case expects the message
  // about photos, not the one about the plate.
  expect(conditions.find(([met]) => !met)?.[1]).toBe(message)
})
