/*
 * Sample data for the dynamic form: a template in `everyField` and a record in `filled`, tied
 * together by their keys. A field finds its value under its `name`, except that the range reads
 * `priceFrom` and `priceTo`. Some keys of the record belong to no `name` of their own: `carBrand`
 * is what the `carModelId` row shows, through `showValueKey`. The record has no files, no signers
 * and no `loan`, so those rows start out empty. Values keep the shape that their field works with,
 * such as one day for `firstLicDt` but a list of two for `insurance`.
 */
import { modelValues } from '@/components/forms/template/car'
import { custSourceConfig } from '@/api/orderOptions'
import { asks } from '@/components/forms/template/fields'
import { tradeParty } from '@/components/forms/template/trade'
import type { AnyField } from './formDynamicUtils'

/**
 * The options of `loan`, whose default `N` has to stay one of these values to be shown with a
 * label. As `filled` leaves `loan` out, `defaultValues` adds `loan: 'N'` when it is given this
 * form and that record; with a `loan` of `Y` in the record it would leave the field alone.
 */
const yesNo = [
  { label: '是', value: 'Y' },
  { label: '否', value: 'N' },
]

/** A form with every type of field. */
export const everyField: AnyField[] = [
  { type: 'title', label: '证件照片' },
  {
    type: 'group',
    items: [
      { type: 'file', name: 'license', label: '行驶证', fileType: '114', max: 1, required: true },
      { type: 'file', name: 'register', label: '登记证书', fileType: '108', max: 3 },
      { type: 'file', name: 'vinPhoto', label: 'VIN码', fileType: '115', max: 1 },
    ],
  },
  { type: 'title', label: '车辆信息' },
  {
    type: 'text',
    name: 'vinNo',
    label: 'VIN码',
    inputType: 'vinNo',
    reads: { document: 'vehicleLicenseVIN' },
    required: true,
    vinToCarBrand: true,
  },
  {
    type: 'to-page',
    name: 'carModelId',
    label: '车型',
    url: '/pages/vehicle/index',
    takes: modelValues as never,
    showValueKey: 'carBrand',
    required: true,
    placeholder: '请选择',
    clear: true,
  },
  { type: 'text', name: 'carNo', label: '车牌号', maxLength: 10 },
  { type: 'car-color', name: 'carColor', label: '车身颜色' },
  { type: 'text', name: 'mileage', label: '行驶里程（万公里）', inputType: 'digit', required: true },
  { type: 'date-picker', name: 'firstLicDt', label: '首次上牌' },
  { type: 'date-picker', name: 'insurance', label: '保险期间', isRange: true },
  { type: 'time-picker', name: 'handOver', label: '交车时间' },
  { type: 'section', frontName: 'priceFrom', queenName: 'priceTo', label: '期望价格' },
  { type: 'title', label: '交易信息' },
  {
    type: 'select',
    name: 'loan',
    label: '是否贷款',
    options: yesNo,
    defaultValue: 'N',
    required: true,
    clear: true,
    labelIcon: 'help-filled',
    labelExplain: '贷款未结清的车辆须先解押',
  },
  {
    type: 'select-search',
    name: 'source',
    label: '客户来源',
    options: asks(custSourceConfig, ['sourceName', 'id']),
  },
  {
    type: 'select-multiple',
    name: 'extras',
    label: '随车物品',
    options: ['备用钥匙', '备胎', '说明书'].map((label) => ({ label, value: label })),
  },
  tradeParty as AnyField,
  { type: 'text', name: 'price', label: '采购价', inputType: 'money', required: true },
  { type: 'select-bank', name: 'acctBnk', label: '开户银行' },
  { type: 'select-city', name: 'accountCity', label: '开户行城市' },
  {
    type: 'text',
    name: 'remark',
    label: '备注',
    inputType: 'textarea',
    maxLength: 200,
    labelTip: '合同中会打印此备注',
  },
  { type: 'file', name: 'contract', label: '合同附件', fileType: '113', max: 5 },
  { type: 'title', label: '其他' },
  { type: 'aloneFile', name: 'photos', label: '车辆照片', fileType: '117', max: 9 },
  { type: 'customSign', name: 'signers', templateCode: 'contractTemplate' },
]

/** A record for that form. */
export const filled = {
  vinNo: 'LSVAA4187E2123456',
  carModelId: '1',
  carBrand: '帕萨特 2022款 330TSI',
  carNo: '沪A8K92F',
  carColor: '03',
  mileage: '3.2',
  firstLicDt: '2021-06-18',
  insurance: ['2024-01-01', '2024-12-31'],
  handOver: '2024-03-31 09:05:00',
  priceFrom: '10',
  priceTo: '12',
  source: '101',
  extras: ['备胎', '说明书'],
  traderId: 'T101',
  traderName: '安行名车（上海）有限公司',
  price: '158000',
  acctBnk: '中国工商银行',
  selectBankProCity: '上海市--上海市',
  accountCity: '上海市',
  remark: '左前门补漆，右后视镜有轻微划痕，后备箱底板更换过，其余原版原漆。',
}
