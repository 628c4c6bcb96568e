/*
 * Defines the forms for the two queries into a car's past, keyed by product code. Each entry joins
 * the fields to fill in, the page with a sample and the call that applies for the report. Both
 * forms share the VIN field; the second puts two photos before it, one of which can fill it in.
 */
import { carInsApply, type ClaimsQuery, reprApply } from '@/api/historyReport'
import { required, vinLength } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { text } from '@/components/forms/template/fields'
import { mistakesIn } from '@/composables/useDemands'
import { fileTypes } from '@/dict/fileTypes'
import type { Address } from '@/routes'

/**
 * Used by both products, so a change to its rule affects both forms.
 */
const vin: Field<ClaimsQuery> = text('vinNo', 'VIN码', {
  inputType: 'vinNo',
  placeholder: '请识别授权码',
  rule: required('请输入VIN码', vinLength),
})

/**
 * The tiles show the photos, while the two entries of type own carry the rules for their paths.
 * With a licence but no photo of the car, vehiclePath is empty and its rule gives the message.
 */
const photos: Field<ClaimsQuery>[] = [
  {
    type: 'tiles',
    tiles: [
      {
        fileType: fileTypes.drivingLicence,
        label: '行驶证照片',
        pathKey: 'licensePath',
        describes: ['engineNo'],
        required: true,
        reads: { document: 'vehicleLicenseVEH', fills: { vinNo: 'vinNo', engineNo: 'engineNo' } },
      },
      { fileType: fileTypes.frontLeftPhoto, label: '车辆左前照片', pathKey: 'vehiclePath', required: true },
    ],
    labelTip: '请上传正确的、完整的行驶证行驶证照片（含VIN部分）与左前方照片 进行授权查询',
  },
  ...['licensePath', 'vehiclePath'].map((name) => ({ type: 'own', name, rule: required('请完善图片信息') }) as const),
]

/** The form checks the paths; the photos are what the user sees. */
export const photoMistakes = ({ licensePath, vehiclePath }: ClaimsQuery) =>
  mistakesIn([
    [fileTypes.drivingLicence, licensePath, '请完善图片信息'],
    [fileTypes.frontLeftPhoto, vehiclePath, '请完善图片信息'],
  ])

/** What can be learnt of a car's past by its VIN, by product. */
export const histories = {
  '03': { fields: [vin], sample: '/pages/mainSample/index', apply: reprApply },
  '04': { fields: [...photos, vin], sample: '/pages/accidentSample/index', apply: carInsApply },
} satisfies Record<string, { fields: Field<ClaimsQuery>[]; sample: Address; apply: unknown }>
