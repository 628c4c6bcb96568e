import { onScopeDispose } from 'vue'
import { type FileRecord, filesOf } from '@/api/files'
import {
  bankCard,
  type BusinessLicense,
  businessLicense,
  type FeeInvoice,
  type IdentityCard,
  identityCard,
  invoiceFeeOcr,
  type VehicleCertificate,
  vehicleCertificate,
  type VehicleLicense,
  vehicleLicense,
  vehicleRegistration,
} from '@/api/recognition'
import { Refusal, reportFault } from '@/api/refusal'
import { asRead } from '@/api/asRead'
import { withLoading } from '@/platform/toast'
import type { AnyRecord, KeyOf } from '@/utils/keys'
import { recognisedValues } from './recognisedValues'

export type Values = Record<string, unknown>

/** What pictures tell, by the kind of document that they show. */
interface Documents {
  idCardFace: Pick<IdentityCard, 'name' | 'idCardNo' | 'address'>
  idCardBack: Pick<IdentityCard, 'issueDate' | 'expirationDate'>
  businessLicense: BusinessLicense
  bankCard: { bankCardNumber: string }
  /** a driving licence */
  vehicleLicenseVEH: VehicleLicense
  /** a VIN plate */
  vehicleLicenseVIN: Pick<VehicleLicense, 'vinNo'>
  vehicleRegistration: { registrationNo: string }
  vehicleCertificate: Pick<VehicleCertificate, 'vinNo' | 'engineNo'> & { carBrandModel: string }
  invoiceOcr: FeeInvoice
}

type Kind = keyof Documents
/** Under which keys of the record what was read is kept. */
type Places<R, Read> = { [K in keyof Read]?: KeyOf<R> | KeyOf<R>[] }

interface ReadingOf<R, D extends Kind> {
  document: D
  /** key of the value that tells the kind of identity document */
  kindKey?: KeyOf<R>
  fills?: Places<R, Documents[D]>
  /** the same, but not over what is there */
  fillsEmpty?: Places<R, Documents[D]>
  /** asked before the record takes what was read */
  mayRead?: (read: Partial<Documents[D]>, record: R) => boolean | Promise<boolean>
}

/** Which document a picture shows, and what of it goes where. */
export type Reading<R = AnyRecord> = { [D in Kind]: ReadingOf<R, D> }[Kind]

/** A place for pictures that may be read. */
export interface DocumentSlot<R = AnyRecord> {
  reads?: Reading<R>
  /** most pictures; one when absent */
  max?: number
  /** type of the files that lie there */
  fileType?: string
}

/** Documents of a person that are read in a way of their own. */
const travelPermits = ['TWCARD', 'KMCARD']

const calls: Record<Kind, (filePath: string, cerType: string) => Promise<object | null>> = {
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

type Envelope = { code?: string; msg?: string; errorMsg?: string }

/** Why an invoice can't be used; the page tells it in its own words. */
const unusable = ['FEE_ERR_10001', 'FEE_ERR_10002']

function invoiceError(error?: unknown) {
  const reply = (error instanceof Refusal && error.reason.data) || {}
  const { code = '', msg = '', errorMsg = msg } = asRead(reply as Envelope)
  return unusable.includes(code) ? { errCode: code, errMsg: errorMsg } : { errCode: '', errMsg: '' }
}

/**
 * Reads documents from pictures into a record, as long as its form stands. Neither what a picture doesn't show nor what
 * it shows too late overwrites what was typed, but a picture of another document takes the place of the one before.
 * @param isDate tells the keys that hold a date as YYYY-MM-DD
 * @param files those of the form; a picture that is taken out of them says nothing any more
 * @param taking gets what a picture has told, under the keys of the record, just before that takes it
 */
export function useRecognition(
  record: Values,
  isDate: (key: string) => boolean = () => false,
  files: () => FileRecord[] = () => [],
  taking: (values: Values) => void = () => {},
) {
  const valuesOf = recognisedValues(record, isDate)
  /** the picture that each place for a single one holds now */
  const newest = new Map<string, string>()
  let pictures = 0
  let isGone = false
  onScopeDispose(() => (isGone = true))

  /** Reads a stored picture and answers what it shows, if anything. */
  return async function useOCR({ filePath }: { filePath: string }, { reads, max = 1, fileType }: DocumentSlot) {
    if (!reads) return
    const isInvoice = reads.document === 'invoiceOcr'
    const place = fileType ?? JSON.stringify(reads)
    if (max === 1) newest.set(place, filePath)
    const isFiled = () =>
      files()
        .flatMap(filesOf)
        .some((file) => file.filePath === filePath)
    const wasFiled = isFiled()
    const isOver = () => isGone || (max === 1 && newest.get(place) !== filePath) || (wasFiled && !isFiled())
    const before = { ...record }
    const picture = ++pictures
    try {
      const answer = await calls[reads.document](filePath, String(record[reads.kindKey ?? ''] ?? ''))
      if (isOver()) return
      const read = { ...answer } as Values
      if (reads.mayRead && !(await reads.mayRead(read as never, record as AnyRecord))) return
      const values = valuesOf(reads, place, read, before, picture)
      taking(values)
      Object.assign(record, isInvoice && invoiceError(), values)
      return read
    } catch (error) {
      reportFault(error)
      if (isInvoice && !isOver()) Object.assign(record, invoiceError(error))
    }
  }
}
