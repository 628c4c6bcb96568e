import { showModal } from '@/platform/dialog'

interface Car {
  vinNo?: string
}

interface LicenceVin {
  vinNo: string
  /** the user has preferred the VIN from the car itself */
  isOverruled?: boolean
}

/** VINs that driving licences told, by the record of the form that read them. */
const vins = new WeakMap<object, LicenceVin>()

export function keepLicenceVin({ vinNo }: Car, record: object) {
  if (vinNo) vins.set(record, { vinNo })
  return true
}

/** Whether the licence in the form is that of another car. */
export const isOtherLicence = (record: object, vinNo: string) => (vins.get(record)?.vinNo ?? vinNo) !== vinNo

/** The record is to hold another car. */
export const forgetLicenceVin = (record: object) => vins.delete(record)

/** Whether a VIN from the car itself may take the place of the one from its licence. */
export async function mayReplaceVin({ vinNo }: Car, record: Car) {
  const known = vins.get(record)
  if (!vinNo || !record.vinNo || !known || known.isOverruled || vinNo === known.vinNo) return true
  const { confirm } = await showModal({ title: '提示', content: '是否覆盖行驶证识别的VIN码' })
  known.isOverruled = confirm
  return confirm
}
