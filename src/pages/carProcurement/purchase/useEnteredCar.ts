import { type FileRecord, filesOf } from '@/api/files'
import type { PurchaseApplication } from '@/api/purchase'
import { quickEnterDetail } from '@/api/quickEnter'
import { orNothing } from '@/api/refusal'
import { photoTypes } from '@/components/cars/stock-car/photoSections'
import { carTiles } from '@/components/forms/cars/carRows'
import { forgetLicenceVin, isOtherLicence } from '@/components/forms/cars/licenceVin'
import { ownValues, toldBy } from '@/components/forms/ownValues'
import { modelNames } from '@/components/forms/template/car'
import { fileTypes } from '@/dict/fileTypes'
import { boughtAs } from '@/dict/purchaseType'
import { groupOf } from '@/utils/files/fileGroups'
import { ruling } from './choices'
import { emptyCar, layOver } from './record'

type Name = keyof PurchaseApplication

interface Entry {
  values: Partial<PurchaseApplication>
  files: FileRecord[]
}

interface Page {
  record: PurchaseApplication
  /** the purchase as the page opens it */
  fresh: () => PurchaseApplication
  /** changes what hangs on a value */
  follow: (name: Name, value: unknown) => void
}

const albums: string[] = [fileTypes.photosForCustomers, fileTypes.photosForStaff]
const carPhotos = [...albums, fileTypes.carVideo, ...carTiles.map(({ fileType }) => fileType)]
/** An entry also brings papers of the owner. */
const entryPhotos = [...carPhotos, ...photoTypes]
const carNames = Object.keys(emptyCar()) as Name[]

/** What a driving licence tells, but for the VIN. */
const licence: Name[] = [
  'carBrandModel',
  'carNo',
  'carVehicleType',
  'engineNo',
  'carProp',
  'firstLicDt',
  'owner',
  'vehicleLicenseOwner',
  'vehicleLicAddr',
]

/** The car that the seller buys, and what is taken off for it. */
const replacedCar: Name[] = [
  'carReplaceFlg',
  'replaceCarOrderNo',
  'replaceVinNo',
  'replaceCarNo',
  'replaceCarBrand',
  'replaceCarSellAmt',
  'replaceCarPurcDdtAmt',
]

/** Who buys the car from whom, and on which terms: no entered car tells that. */
const deal: Name[] = [
  'purcPerson',
  'purchaser',
  'deptId',
  'signSaleVo',
  'postPurcPayFlag',
  'actualPurcPrice',
  'otherPurcFee',
  'purcSignMethod',
  'templateCode',
  'contractFormParms',
  'signerList',
  'partnershipCarFlg',
  'copartnerPayType',
  'carPartnerVoList',
  'saleInvoicePrice',
  ...replacedCar,
]

// Groups of which the user may have entered a part: nothing of them comes by itself then.

/** Another mode has other parties and contracts. */
const trade: Name[] = ['ownerAccProperty', 'traderId', 'traderName', 'traderTyp', 'brokerId', 'templateCode']
/** A car that is given in exchange has no partners. */
const exchange: Name[] = [...replacedCar, 'replaceDisabled', 'partnershipCarFlg']

const pathsOf = (groups: FileRecord[], types: string[]) =>
  groups
    .filter(({ fileType }) => types.includes(fileType))
    .flatMap(filesOf)
    .map(({ filePath }) => filePath)

/** Brings what was entered of a car into its purchase, around what the user has entered there himself. */
export function useEnteredCar({ record, fresh, follow }: Page) {
  const own = ownValues(() => record, { fresh, together: [trade, exchange] })
  let asked = ''
  let foundFiles: string[] = []

  async function read(vinNo: string): Promise<Entry | undefined> {
    asked = vinNo
    if (!vinNo) return undefined
    const { kvrsFileDtoList, ...entry } = (await orNothing(quickEnterDetail({ vinNo }))) ?? {}
    if (!entry.vinNo || asked !== vinNo || record.vinNo.toUpperCase() !== vinNo.toUpperCase()) return undefined
    // Nobody has estimated the price.
    const purcPrice = Number(entry.purcPrice) ? entry.purcPrice : ''
    return { values: { ...entry, purcPrice }, files: kvrsFileDtoList ?? [] }
  }

  /** The form has come with a car, of which more may have been entered: what it tells of that goes with it. */
  async function adopt() {
    const entry = await read(record.vinNo)
    if (entry) fill(entry)
    const names = Object.keys(record) as Name[]
    own.adopt(names.filter((name) => name !== 'kvrsFileDtoList' && !deal.includes(name)))
    foundFiles = [...foundFiles, ...pathsOf(record.kvrsFileDtoList, carPhotos)]
  }

  /** Takes over what was entered of the car with a VIN that the user has given. */
  async function take(vinNo: string) {
    const entry = await read(vinNo)
    if (!entry) return
    const { values } = entry
    // A VIN leads to its model, whatever was chosen before.
    if (values.carModelId) own.adopt(modelNames)
    // What the licence of another car has told gives way.
    if (isOtherLicence(record, record.vinNo.toUpperCase())) own.adopt(licence.filter((name) => values[name]))
    fill(entry)
  }

  /** Lays an entry around what the form knows better. */
  function fill({ values, files }: Entry) {
    // The plan stands, and with it the mode of all purchases but the company's own.
    own.chose('purcTyp')
    if (record.purcTyp !== boughtAs.own) own.chose('ownerAccProperty')
    const before = { ...record }
    const admitted = own.admit({ ...values, replaceDisabled: values.carReplaceFlg === 'Y' })
    layOver(record, admitted)
    for (const name of ruling) if (record[name] !== before[name]) follow(name, record[name])
    // The car knows what such a choice empties.
    layOver(record, toldBy(admitted))
    takeFiles(files)
  }

  /** Photos that the user has taken himself stay; his photos of the car itself follow those that were entered. */
  function takeFiles(groups: FileRecord[]) {
    const entered = pathsOf(groups, entryPhotos)
    const known = [...foundFiles, ...entered]
    record.kvrsFileDtoList = record.kvrsFileDtoList.map(({ fileType, filePathVoList }) => {
      const taken = filePathVoList.filter(({ filePath }) => !known.includes(filePath))
      const brought = taken.length && !albums.includes(fileType) ? [] : groupOf(groups, fileType).filePathVoList
      return { fileType, filePathVoList: [...brought, ...taken] }
    })
    foundFiles = entered
  }

  /** Nothing of the car stays, whoever has entered it. */
  function drop() {
    const start = fresh()
    Object.assign(record, Object.fromEntries(carNames.map((name) => [name, start[name]])))
    own.adopt(carNames)
    forgetLicenceVin(record)
    record.kvrsFileDtoList = record.kvrsFileDtoList.map(({ fileType, filePathVoList }) => ({
      fileType,
      filePathVoList: filePathVoList.filter(
        ({ filePath }) => !carPhotos.includes(fileType) && !foundFiles.includes(filePath),
      ),
    }))
  }

  /** The form holds another purchase, into which its car may have brought something already. */
  async function startAnew() {
    own.startAnew()
    foundFiles = []
    const entry = await read(record.vinNo)
    if (!entry) return
    own.startAnew(entry.values)
    foundFiles = pathsOf(entry.files, entryPhotos)
  }

  return { take, drop, startAnew, chose: own.chose, adopt }
}
