import { expect, test } from 'vitest'
import type { FieldConfig } from '@/api/appForm'
import { firstMistake } from '@/components/forms/car-form-dynamic/submission'
import { carRows } from '@/components/forms/cars/carRows'
import { sellerRows } from '@/components/forms/parties/purchaseSellerRows'
import type { Field } from '@/components/forms/template/fieldTypes'
import { emptyPurchase } from '@/pages/carProcurement/purchase/record'
import { tradeRows } from '@/pages/carProcurement/purchase/tradeRows'
import { purchaseTemplate, sellerTemplate } from './companyPurchaseRules'

/** The fields among these that are needed, with what is said where they are empty. */
const needed = <R extends object>(rows: Field<R>[], names: (keyof R & string)[]) =>
  names.flatMap((name) => {
    const row = rows.find((one) => 'name' in one && one.name === name)!
    return firstMistake([{ ...row, showWhen: undefined }] as never[], { [name]: '' }, '')?.message ?? []
  })

const configs: FieldConfig[] = [
  { name: 'registrationNo', isRequired: true },
  { name: 'mileage', isRequired: false },
  { name: 'brokerId', isRequired: false, defaultValue: 'T102' },
  { name: 'deptId', isShow: true, isRequired: false },
  { name: 'sellerName', isRequired: false },
  { name: 'sellerTel', isRequired: true },
  { name: 'sellerAddress', isRequired: false },
]
const used = { carCatetory: 'SECOND_HAND_CAR' }

test('the company decides which fields of a purchase are needed, but not all of them', () => {
  const rows = purchaseTemplate([...tradeRows(), ...carRows], { ...used, configs })
  expect(needed(rows, ['registrationNo', 'mileage', 'brokerId', 'deptId', 'carProp', 'purcRemarkFormParms'])).toEqual([
    '请输入机动车登记证编号',
    '请选择经纪方',
    '请选择采购部门',
    '请选择车辆性质',
  ])
})

test.each([
  ['its own form for it', { ...used, needsRemark: true }],
  ['what it says of its fields', { ...used, configs: [{ name: 'purcRemark', isRequired: true }] }],
])('a remark is needed by %s', (_, purchase) =>
  expect(needed(purchaseTemplate(tradeRows(), purchase), ['purcRemarkFormParms'])).toEqual(['请输入采购备注']),
)

test('a new car needs no registration', () => {
  const told = (carCatetory: string) =>
    needed(purchaseTemplate(carRows as ReturnType<typeof tradeRows>, { carCatetory }), ['carNo', 'engineNo', 'vinNo'])
  expect(told('NEW_CAR')).toEqual(['请输入VIN码'])
  expect(told('SECOND_HAND_CAR')).toEqual(['请输入车牌号码', '请输入发动机号', '请输入VIN码'])
})

test('a contract on paper needs little of the seller', () => {
  const rows = sellerRows('01', { isOnline: true, isUsed: true }) as Field<
    ReturnType<typeof emptyPurchase>['signSaleVo']
  >[]
  const told = (isOnline: boolean) =>
    needed(sellerTemplate(rows, isOnline, configs), [
      'sellerCerType',
      'sellerName',
      'sellerTel',
      'sellerIdCrad',
      'sellerAddress',
    ])
  expect(told(true)).toEqual(['请选择证件类型', '请输入售车人名称', '请输入售车人联系电话', '请输入售车人证件号'])
  expect(told(false)).toEqual(['请选择证件类型', '请输入售车人联系电话'])
})
