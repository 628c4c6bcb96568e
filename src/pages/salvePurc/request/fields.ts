/*
 * Describes the inputs of a purchase request as data: the deposit, a wanted car, and the customer
 * with photos. Names in the fields are keys of the entered records, so a key renamed there has to
 * be renamed here. The photo slots serve twice: as tiles of the customer's form, and as the source
 * of the file types by which record.ts groups stored photos.
 */
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { required } from '@/components/forms/rules/rules'
import { documentNo, select, text, tiles, title } from '@/components/forms/template/fields'
import type { Field, RangeField } from '@/components/forms/template/fieldTypes'
import { fileTypes } from '@/dict/fileTypes'
import { fuelTypClass, personOrCompany } from '@/dict/general'
import type { EnteredCar, EnteredRequest } from './record'

/** What the customer has paid for the search, and what the purchaser should know. */
export const depositFields: Field<EnteredRequest>[] = [
  text('purcPrice', '采购定金(元)', { inputType: 'money', rule: required('请输入采购定金') }),
  text('purcRemark', '采购备注', { inputType: 'textarea' }),
]

/** Two values whose keys end alike. */
const range = (frontName: 'mileage' | 'firstLicDt' | 'price', label: string): RangeField<EnteredCar> => ({
  type: 'section',
  label,
  frontName,
  queenName: `${frontName}End`,
})

/**
 * A range takes up two keys: 'price' gives the front key price and the rear key priceEnd.
 */
export const wantedCarFields: Field<EnteredCar>[] = [
  text('carBrand', '意向车型', { rule: required('请输入意向车型') }),
  { type: 'car-color', name: 'carColor', label: '车辆颜色' },
  range('mileage', '表显里程(万公里)'),
  { ...range('firstLicDt', '首次上牌日期'), inputType: 'date' },
  range('price', '意向价格(万元)'),
  select('fuelTyp', '燃料类型', { options: fuelTypClass }),
  text('remarks', '备注', { inputType: 'textarea' }),
]

/**
 * What is read from the front photo fills the request: name goes to name, idCardNo to idCard. The
 * back is not read.
 */
const identityCard: PhotoSlot<EnteredRequest>[] = [
  {
    fileType: fileTypes.requesterIdFront,
    label: '身份证人像面',
    reads: { document: 'idCardFace', fills: { name: 'name', idCardNo: 'idCard' } },
  },
  { fileType: fileTypes.requesterIdBack, label: '身份证国徽面' },
]
const intention: PhotoSlot<EnteredRequest>[] = [{ fileType: '1012', label: '', type: 'list' }]

export const customerFields: Field<EnteredRequest>[] = [
  title('买方信息'),
  select('type', '类型', { options: personOrCompany, clear: false, rule: required('请选择类型') }),
  tiles(identityCard),
  text('name', '姓名', { rule: required('请输入姓名') }),
  documentNo('idCard', '身份证号'),
  text('phone', '联系电话', { inputType: 'phone', rule: required('请输入联系电话') }),
  title('上传买方意愿图片'),
  tiles(intention),
]

/**
 * Derived from the slots, so a slot added above is also grouped on loading. record.ts needs this
 * value at run time; importing more than types from there would close a circle.
 */
export const photoTypes = [...identityCard, ...intention].map(({ fileType }) => fileType)
