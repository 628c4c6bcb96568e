/*
 * Checks which fields of a purchase and of its seller must be filled in once the company's
 * settings are laid over the real rows of the forms. Each test builds a template and compares the
 * messages that empty fields would give, so a missing message means that the field may stay empty.
 * Names and messages keep the same order.
 */
import { expect, test } from 'vitest'
import type { FieldConfig } from '@/api/appForm'
import type { PurchaseApplication, Seller } from '@/api/purchase'
import { carRows } from '@/components/forms/cars/carRows'
import { certificateRows } from '@/components/forms/cars/certificateRows'
import type { Field, TextField } from '@/components/forms/template/fieldTypes'
import { sellerRows } from '@/pages/carProcurement/purchase/sellerRows'
import { tradeRows } from '@/pages/carProcurement/purchase/tradeRows'
import { purchaseTemplate, sellerTemplate } from './companyPurchaseRules'
import { failureOf } from './rules'

/** What is said of those of the named fields that can't be left empty. */
const told = <R>(rows: Field<R>[], ...names: (keyof R & string)[]) =>
  names
    .map((name) => rows.find((row) => 'name' in row && row.name === name) as TextField<R>)
    .map(({ rule }) => failureOf(rule!, ''))
    .filter(Boolean)

/**
 * Used for the purchase and for the seller. deptId and sellerName are set to not required on
 * purpose: online, the company has no say in these two.
 */
const configs: FieldConfig[] = [
  { name: 'registrationNo', isShow: true, isRequired: true },
  { name: 'mileage', isRequired: false },
  { name: 'brokerId', isRequired: false, defaultValue: 'T102' },
  { name: 'deptId', isShow: true, isRequired: false },
  { name: 'sellerName', isRequired: false },
  { name: 'sellerTel', isRequired: true },
  { name: 'sellerAddress', isRequired: false },
]
const used = { carCatetory: 'SECOND_HAND_CAR' }
const rows: Field<PurchaseApplication>[] = [...tradeRows(), ...carRows, ...certificateRows]

test('the company decides which fields of a purchase are needed, but not all of them', () => {
  // mileage drops out by its setting, while deptId is told in spite of its own. carProp has no
  // setting here and keeps the rule of its row.
  const wanted = purchaseTemplate(rows, { ...used, configs })
  expect(told(wanted, 'registrationNo', 'mileage', 'brokerId', 'deptId', 'carProp', 'purcRemarkFormParms')).toEqual([
    '请输入机动车登记证编号',
    '请选择经纪方',
    '请选择采购部门',
    '请选择车辆性质',
  ])
})

test('a car taken in exchange is chosen whole, with a plate or without', () => {
  const names = ['replaceVinNo', 'replaceCarNo', 'replaceCarBrand'] as const
  const configs = names.map((name) => ({ name, isShow: true, isRequired: true }))
  expect(told(purchaseTemplate(rows, { ...used, configs }), ...names)).toEqual(['请输入销售车架号'])
})

// Two separate ways lead to the same message: the flag is added to what the rule says, while the
// setting purcRemark is first renamed to purcRemarkFormParms, the name of the row.
test.each([
  ['a form for it that must be filled in', { needsRemark: true }],
  ['told so', { configs: [{ name: 'purcRemark', isRequired: true }] }],
])('a company that has %s needs a remark', (_, company) =>
  expect(told(purchaseTemplate(rows, { ...used, ...company }), 'purcRemarkFormParms')).toEqual(['请输入采购备注']),
)

test('a new car needs no registration, whatever the company wants', () => {
  const names = ['carNo', 'engineNo', 'firstLicDt', 'carAnnualInspectDueDt', 'vinNo'] as const
  const configs = names.map((name) => ({ name, isShow: true, isRequired: true }))
  const toldOf = (carCatetory: string) => told(purchaseTemplate(rows, { carCatetory, configs }), ...names)
  // Four of the five names are in the list of what comes with a registration, and a new car is
  // excused from those. vinNo is not in it, so its message remains.
  expect(toldOf('NEW_CAR')).toEqual(['请输入VIN码'])
  expect(toldOf('SECOND_HAND_CAR')).toHaveLength(names.length)
})

test('a contract on paper needs little of the seller', () => {
  const seller: Field<Seller>[] = sellerRows('01', { isOnline: true, isUsed: true })
  const toldIf = (isOnline: boolean) =>
    told(sellerTemplate(seller, isOnline, configs), 'sellerCerType', 'sellerName', 'sellerTel', 'sellerIdCrad')
  expect(toldIf(true)).toEqual(['请选择证件类型', '请输入售车人名称', '请输入售车人联系电话', '请输入售车人证件号'])
  // On paper the rule of the row no longer counts. sellerCerType is needed regardless, sellerTel
  // because its setting says so; sellerName has a setting of false, and sellerIdCrad is not among
  // the names looked up.
  expect(toldIf(false)).toEqual(['请选择证件类型', '请输入售车人联系电话'])
})
