import type { FieldConfig } from '@/api/appForm'
import type { FileRecord } from '@/api/files'
import type { OrderKey } from '@/api/order'
import type { Endorsement, SaleTransfer } from '@/api/titleTransfer'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { required, unchecked } from '@/components/forms/rules/rules'
import { configuredTiles, ruledTemplate } from '@/components/forms/template/configured'
import type { Field } from '@/components/forms/template/fieldTypes'
import { text, title } from '@/components/forms/template/fields'
import type { Demand } from '@/composables/useDemands'

export interface TransferredCar {
  carOrderNo?: string
  vinNo?: string
  carBrand?: string
}

/** A transfer of either kind as its form holds it, with the opinion with which it was returned. */
export type TransferValues = TransferredCar &
  Partial<Endorsement & SaleTransfer> & { auditOpinion?: string; transferAuditDesc?: string }

interface TransferSlot extends PhotoSlot<TransferValues> {
  /** said when it is empty though required */
  missing?: string
}

/** One way in which the title of a car passes: what its form asks for, and where that is read and sent. */
export interface Transfer {
  /** kind of its approval */
  ordTaskType: string
  /** its form in the company's configuration */
  formTyp: string
  detail: (
    order: OrderKey,
  ) => Promise<(TransferValues & { ordTaskId?: string; kvrsFileDtoList?: FileRecord[] | null }) | null>
  apply: (record: never) => Promise<unknown>
  /** every type of photo that the record keeps, also those that the company doesn't show */
  fileTypes: string[]
  rows: Field<TransferValues>[]
  slots: TransferSlot[]
  /** why it was returned */
  opinion: Field<TransferValues>
  /** a new submission stands in the bar before the record of the approval, not after it */
  againFirst?: boolean
}

const read = { placeholder: '上传证件后自动识别' }
const shown = { disabled: true, required: true, defaultShow: true, rule: unchecked, ...read }

/** The rows that every transfer has, with what this one asks for first and last. */
export const transferRows = (
  description: Field<TransferValues>,
  more: Field<TransferValues>[],
): Field<TransferValues>[] => [
  description,
  title('车辆信息'),
  text('vinNo', 'VIN码', shown),
  text('carBrand', '品牌车型', shown),
  title('图片信息'),
  { type: 'own', name: 'photos' },
  text('carNo', '车牌号码', { ...read, rule: required('请输入车牌号码') }),
  text('carVehicleType', '行驶证车辆类型', { ...read, rule: required('请输入行驶证车辆类型') }),
  text('vehicleLicenseOwner', '行驶证所有人', { ...read, rule: required('请输入行驶证所有人') }),
  ...more,
]

/** The new driving licence, which is read into the form. */
export const licenceSlot = (fileType: string, label: string): TransferSlot => ({
  fileType,
  label,
  required: true,
  reads: {
    document: 'vehicleLicenseVEH',
    fills: { carNo: 'carNo', vehicleType: 'carVehicleType', owner: 'vehicleLicenseOwner' },
  },
})

/** The rows as the company wants them, below the opinion with which the transfer was returned. */
export const rowsOf = ({ opinion, rows }: Transfer, isReturned: boolean, configs?: FieldConfig[]) =>
  ruledTemplate(isReturned ? [opinion, ...rows] : rows, configs)

export const slotsOf = ({ slots }: Transfer, configs?: FieldConfig[]) => configuredTiles(slots, configs)

/** Which photos must be there, with what is said otherwise. */
export const photoDemands = (slots: TransferSlot[], hasFiles: (fileType: string) => boolean) =>
  slots
    .filter((slot) => slot.required)
    .map(({ fileType, missing = '请完善图片信息' }): Demand => [fileType, hasFiles(fileType), missing])
