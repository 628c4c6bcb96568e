import type { FieldConfig } from '@/api/appForm'
import type { OrderKey } from '@/api/order'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { presentSlot } from '@/components/forms/template/former'
import { required, type RuleTable } from '@/components/forms/rules/rules'
import { configuredRules, ruledTemplate } from '@/components/forms/template/formConfig'
import type { FormerPhotoSlot, FormTemplateField } from '@/components/forms/template/formTemplate'
import { fills, text, title } from '@/components/forms/template/templateFields'
import type { FileRecord } from '@/api/files'

interface TransferSlot extends FormerPhotoSlot {
  /** said when it is empty though required */
  missing?: string
}

/** One way in which the title of a car passes: what its form asks for, and where that is read and sent. */
export interface Transfer {
  /** kind of its approval */
  ordTaskType: string
  /** its form in the company's configuration */
  formTyp: string
  detail: (order: OrderKey) => Promise<{ ordTaskId?: string; kvrsFileDtoList?: FileRecord[] | null } | null>
  apply: (record: never) => Promise<unknown>
  /** every type of photo that the record keeps, also those that the company doesn't show */
  fileTypes: string[]
  rows: FormTemplateField[]
  rules: RuleTable
  /** why it was returned */
  opinion: FormTemplateField
  /** a new submission stands in the bar before the record of the approval, not after it */
  againFirst?: boolean
}

const read = { placeholder: '上传证件后自动识别' }
const shown = { disabled: true, required: true, defaultShow: true, ...read }

/** The rows that every transfer has, with what this one asks for first and last. */
export const transferRows = (
  description: FormTemplateField,
  tiles: TransferSlot[],
  more: FormTemplateField[],
): FormTemplateField[] => [
  description,
  title('车辆信息'),
  text('vinNo', 'VIN码', shown),
  text('carBrand', '品牌车型', shown),
  title('图片信息'),
  { type: 'own', name: 'photos', tiles },
  text('carNo', '车牌号码', read),
  text('carVehicleType', '行驶证车辆类型', read),
  text('vehicleLicenseOwner', '行驶证所有人', read),
  ...more,
]

export const licenceRules = {
  carNo: required('请输入车牌号码'),
  carVehicleType: required('请输入行驶证车辆类型'),
  vehicleLicenseOwner: required('请输入行驶证所有人'),
}

/** The new driving licence, which is read into the form. */
export const licenceSlot = (fileType: string, label: string, keys: Record<string, string> = {}): TransferSlot => ({
  fileType,
  label,
  required: true,
  ocrType: 'vehicleLicenseVEH',
  orcMap: fills({ carNo: 'carNo', vehicleType: 'carVehicleType', owner: 'vehicleLicenseOwner', ...keys }),
})

/** The rows as the company wants them, below the opinion with which the transfer was returned. */
export const rowsOf = ({ opinion, rows, rules }: Transfer, isReturned: boolean, configs?: FieldConfig[]) =>
  ruledTemplate(isReturned ? [opinion, ...rows] : rows, configuredRules(rules, configs), configs)

export const slotsOf = (rows: FormTemplateField[]) =>
  rows.flatMap(({ tiles = [] }) => tiles.map((slot) => presentSlot(slot) as PhotoSlot & { missing?: string }))

/** Which photos must be there, with what is said otherwise. */
export const photoConditions = (rows: FormTemplateField[], hasFiles: (fileType: string) => boolean) =>
  slotsOf(rows)
    .filter((slot) => slot.required)
    .map(({ fileType, missing = '请完善图片信息' }): [boolean, string] => [hasFiles(fileType), missing])
