import { onScopeDispose } from 'vue'
import {
  bankCard,
  businessLicense,
  identityCard,
  invoiceFeeOcr,
  vehicleCertificate,
  vehicleLicense,
  vehicleRegistration,
} from '@/api/recognition'
import type { FieldSettings } from '@/components/forms/template/formTemplate'
import { Refusal, reportFault } from '@/api/refusal'
import { withLoading } from '@/platform/toast'
import { formatTime } from '@/utils/format'

type Values = Record<string, unknown>

/** A place for pictures: which document they show, and what of it goes where. */
export type DocumentSlot = Pick<FieldSettings, 'ocrType' | 'ocrData' | 'orcMap' | 'mayRead' | 'max'>

/** Documents of a person that are read in a way of their own. */
const travelPermits = ['TWCARD', 'KMCARD']

const calls: Record<string, (filePath: string, cerType: string) => Promise<object | null>> = {
  idCardFace: (filePath, cerType) =>
    identityCard({ filePath, picType: '01', cerType: travelPermits.includes(cerType) ? cerType : '' }),
  idCardBack: (filePath) => identityCard({ filePath, picType: '02' }),
  businessLicense: (filePath) => businessLicense({ filePath }),
  bankCard: (filePath) => bankCard({ filePath }),
  vehicleLicenseVEH: (filePath) => vehicleLicense({ filePath, type: 'VEH' }),
  vehicleLicenseVIN: (filePath) => vehicleLicense({ filePath, type: 'VIN' }),
  vehicleRegistration: (filePath) => vehicleRegistration({ filePath }),
  vehicleCertificate: async (filePath) => {
    const { cnlCarBrand, cnlCarModel, ...read } = await vehicleCertificate({ filePath })
    return { ...read, carBrandModel: `${cnlCarBrand ?? ''}${cnlCarModel ?? ''}` }
  },
  invoiceOcr: (filePath) => withLoading('识别中', invoiceFeeOcr({ filePath })),
}

/** Starts reading a stored picture; nothing for a document that can't be read. */
const getOcrFunc = (ocrType = '', filePath: string, documentType = '') => calls[ocrType]?.(filePath, documentType)

type Envelope = { code?: string; msg?: string; errorMsg?: string }

/** Why an invoice can't be used; the page tells it in its own words. */
const unusable = ['FEE_ERR_10001', 'FEE_ERR_10002']

function invoiceError(error?: unknown) {
  const { code = '', msg = '', errorMsg = msg } = ((error instanceof Refusal && error.reason.data) || {}) as Envelope
  return unusable.includes(code) ? { errCode: code, errMsg: errorMsg } : { errCode: '', errMsg: '' }
}

/**
 * Reads documents from pictures into a record, as long as its form stands. Neither what a picture doesn't show nor what
 * it shows too late overwrites what was typed.
 * @param isDate tells the keys that hold a date as YYYY-MM-DD
 */
export function useRecognition(record: Values, isDate: (key: string) => boolean = () => false) {
  /** what the record got from pictures */
  const shown: Values = {}

  /** What was read, under the keys of the record, which held other values `before` the picture was read. */
  function valuesOf({ ocrType, orcMap = [] }: DocumentSlot, read: Values, before: Values): Values {
    const isTyped = (key: string) => record[key] && record[key] !== before[key] && record[key] !== shown[key]
    const values: Values = {}
    for (const { ocrValueKey, valueKey, ifEmpty } of orcMap) {
      const isNoDate = read[ocrValueKey] === '无' && isDate(valueKey)
      const value = isNoDate ? '' : read[ocrValueKey]
      // Of an invoice an empty value counts too: it describes the new one.
      if (!(ocrValueKey in read) || (!value && ocrType !== 'invoiceOcr')) continue
      if ((ifEmpty && record[valueKey]) || isTyped(valueKey)) continue
      const isPlainDate = typeof value === 'string' && value.length === 8 && isDate(valueKey)
      values[valueKey] = shown[valueKey] = isPlainDate ? formatTime(value) : value
    }
    return values
  }

  /** the picture that each place for a single one holds now, by where its values go */
  const newest = new WeakMap<object, string>()
  let isGone = false
  onScopeDispose(() => (isGone = true))

  /** Reads a stored picture and answers what it shows, if anything. */
  return async function useOCR({ filePath }: { filePath: string }, slot: DocumentSlot) {
    const isInvoice = slot.ocrType === 'invoiceOcr'
    const place = (slot.max ?? 1) === 1 && slot.orcMap
    if (place) newest.set(place, filePath)
    const before = { ...record }
    try {
      const answer = await getOcrFunc(slot.ocrType, filePath, String(record[slot.ocrData ?? ''] ?? ''))
      if (answer === undefined || isGone || (place && newest.get(place) !== filePath)) return
      const read = { ...answer } as Values
      if (slot.mayRead && !(await slot.mayRead(read, record))) return
      Object.assign(record, isInvoice && invoiceError(), valuesOf(slot, read, before))
      return read
    } catch (error) {
      reportFault(error)
      if (isInvoice) Object.assign(record, invoiceError(error))
    }
  }
}
