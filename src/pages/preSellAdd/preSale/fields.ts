/*
 * Describes the form of a pre-sale as a list of fields, built anew for whether the car is already
 * settled. The car's three fields are kept apart, since they alone depend on that, and stand in
 * front of the fixed rest. A company's template may ask for more fields, which is why the car's
 * fields also say when they may be required.
 */
import type { PreSaleOrder } from '@/api/preSale'
import { readsDrivingLicence } from '@/components/forms/template/car'
import type { Field } from '@/components/forms/template/fieldTypes'
import { documentNo, photo, select, text, title } from '@/components/forms/template/fields'
import { customerSources } from '@/components/forms/template/trade'
import { fileTypes } from '@/dict/fileTypes'
import { idTypeOptions } from '@/dict/general'
import { preSellStatus } from '@/dict/preSale'
import { labelsOf } from '@/dict/statuses'

/** A pre-sale as its form holds it; `editMode` is "N" while it is only shown. */
export type PreSaleForm = Partial<PreSaleOrder> & { editMode?: string }

/**
 * Spread into a field, this makes it read-only and shows it only while editMode is exactly 'N'; a
 * form without an editMode hides it as well.
 */
const shown = { disabled: true, showWhen: ({ editMode }: PreSaleForm) => editMode === 'N' }
/**
 * Shared by the licence photo and the VIN field, so that both fill the form by the same mapping.
 */
const licence = readsDrivingLicence<PreSaleForm>({ address: 'sellerAddress' })

/**
 * Holds neither disabled nor mayRequire: preSaleFields adds them to copies, so a call for a bound
 * car leaves this list as it was for the next call.
 */
const car: Field<PreSaleForm>[] = [
  photo('vinPic', 'VIN码图片', fileTypes.vinPhoto, {
    reads: { document: 'vehicleLicenseVIN', fills: { vinNo: 'vinNo' } },
  }),
  photo('vehiclePic', '行驶证', fileTypes.drivingLicence, { reads: licence }),
  text('vinNo', 'VIN', { inputType: 'vinNo', placeholder: '请输入完整vin码或后6位', reads: licence }),
]

/** @param isBound the pre-sale has its car, which only goes with a change of the car */
export const preSaleFields = (isBound: boolean): Field<PreSaleForm>[] => [
  ...car.map((field) => ({ ...field, disabled: isBound, mayRequire: () => !isBound })),
  text('carBrandModel', '车型信息', { regExp: '^.{0,100}$', errorMsg: '车型信息不能超过100字' }),
  text('carEstSellAmt', '预估售价', { inputType: 'money' }),
  text('bookSellerNm', '预售人', shown),
  text('sellerName', '销售员', shown),
  select('status', '状态', { ...shown, options: labelsOf(preSellStatus) }),
  text('remark', '备注', { inputType: 'textarea' }),
  title('购车人信息'),
  text('name', '购车人姓名', { regExp: '^.{0,30}$', errorMsg: '购车人姓名不能超过30字' }),
  text('phone', '购车人手机号', { inputType: 'phone', required: true, errorMsg: '请输入正确的购车人手机号' }),
  select('perCerType', '证件类型', { options: idTypeOptions, defaultValue: 'IDCARD' }),
  documentNo('idCardNo', '购车人身份证号'),
  select('sellCustomerSourceId', '客户来源', { options: customerSources }),
  text('cusSource', '客户来源备注', { regExp: '^.{0,10}$', errorMsg: '来源不能超过10字' }),
]
