/*
 * Checks what is said first about an incomplete transfer, for bought and sold cars alike, without
 * a browser. Each case combines a kind of transfer with a configuration, a record and the types of
 * photo present; no message means that it can be sent.
 */
import { expect, test } from 'vitest'
import type { FieldConfig } from '@/api/appForm'
import { firstMistake } from '@/components/forms/car-form-dynamic/submission'
import { saleTransfer } from '@/pages/carSale/saleTransfer'
import { endorsement } from '../endorsement'
import { photoDemands, rowsOf, slotsOf, type Transfer } from './transfer'

const car = { carNo: '沪A1', carVehicleType: '小型轿车', vehicleLicenseOwner: '陈立' }
const bought = { ...car, endorseCdtDesc: '已过户' }
const sold = { ...car, transferOwnerDesc: '已过户' }
/**
 * Holds the licence and certificate of both kinds, 114 and 122 for a bought car, 116 and 117 for a
 * sold one, so one list completes either.
 */
const papers = ['114', '122', '116', '117']
const shown = (name: string, isRequired?: boolean): FieldConfig => ({ name, isShow: true, isRequired })

// A field that is required but not shown demands nothing, since nobody could fill it in. A fee of
// 0 counts as entered.
test.each<[string, Transfer, FieldConfig[], object, string[], string?]>([
  ['all there', endorsement, [], bought, papers],
  ['no certificate and no plate', endorsement, [], { ...bought, carNo: '' }, ['114'], '请完善图片信息'],
  ['a missing plate', endorsement, [], { ...bought, carNo: '' }, papers, '请输入车牌号码'],
  ['a date that the company wants', endorsement, [shown('endorseTime', true)], bought, papers, '请选择买入过户时间'],
  ['a date that nobody sees', endorsement, [{ name: 'endorseTime', isRequired: true }], bought, papers],
  ['consent that may be shown', endorsement, [shown('sale_trans_pic')], bought, papers],
  ['consent that must be', endorsement, [shown('sale_trans_pic', true)], bought, papers, '请上传过户意愿图片'],
  ['a video', endorsement, [shown('sale_trans_video', true)], bought, [...papers, '177'], '请上传过户意愿视频'],
  ['hidden consent', endorsement, [{ name: 'sale_trans_pic', isRequired: true }], bought, papers],
  ['a sold car with all', saleTransfer, [], sold, papers],
  ['a sold car without its licence', saleTransfer, [], sold, ['117'], '请完善图片信息'],
  ['no word about the buyer', saleTransfer, [], car, papers, '请输入卖出过户相关的信息，例如客户手机号'],
  ['a fee that the company wants', saleTransfer, [shown('transOwnerFee', true)], sold, papers, '请输入过户费用'],
  ['a transfer for nothing', saleTransfer, [shown('transOwnerFee', true)], { ...sold, transOwnerFee: 0 }, papers],
])('what is said to %s', (_, transfer, configs, record, types, message) => {
  // Takes the message of the first photo demand that isn't met, or undefined if all are met.
  const missing = photoDemands(slotsOf(transfer, configs), (type) => types.includes(type)).find(([, met]) => !met)?.[2]
  // The rows are checked only when no photo is missing, so photos win where both lack something,
  // as in the second case. The transfer counts as not returned, which leaves out the row for the
  // opinion.
  expect(missing ?? firstMistake(rowsOf(transfer, false, configs), record)?.message).toBe(message)
})
