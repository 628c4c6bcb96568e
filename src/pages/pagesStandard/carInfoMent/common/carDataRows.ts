import type { FormerPhotoSlot as PhotoSlot } from '@/components/forms/template/formTemplate'
import { carRows } from '@/components/forms/cars/carRows'
import { certificateRows } from '@/components/forms/cars/certificateRows'
import { readsDrivingLicence } from '@/components/forms/template/carFields'
import { placeOf } from '@/components/forms/template/chosen'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { changed, fills, opens, picked, select, text, title } from '@/components/forms/template/templateFields'
import { yesNo } from '@/dict/general'
import { fileTypes } from '@/dict/fileTypes'
import { microStoreStsClass, trimColorClass } from '@/dict/standardCar'
import { standardStatuses, stockStatuses } from '@/dict/stock'
import { optionsOfCodes } from '@/utils/options'

const insurance = { options: optionsOfCodes(yesNo) }

/** A field of a purchase as it is here, where no company hides it. */
const here = (field: FormTemplateField): FormTemplateField => ({
  ...field,
  defaultShow: undefined,
  clear: field.type === 'date-picker' ? false : field.clear,
})
const fields = changed([...carRows, select('trimColor', '内饰颜色', { options: trimColorClass })], {
  VIN码: { vinToCarBrand: 'best', ...readsDrivingLicence({}), keptAs: fileTypes.drivingLicence },
  '表显里程(万公里)': { label: '表显里程' },
  发动机号: { inputType: 'capitals' },
}).map(here)
const certificates = changed(certificateRows, { 交强险: insurance, 商业险: insurance }).map(here)

const named = (names: string) => names.split(' ').map((name) => fields.find((field) => field.name === name)!)

const photos: FormTemplateField = { type: 'own', name: 'photos' }
const papers: PhotoSlot[] = [
  { fileType: fileTypes.drivingLicence, label: '行驶证照片', ...readsDrivingLicence({ owner: 'vehicleLicenseOwner' }) },
  { fileType: fileTypes.vinPhoto, label: 'VIN码照片', ocrType: 'vehicleLicenseVIN', orcMap: fills({ vinNo: 'vinNo' }) },
]

const inventorySts = select('inventorySts', '库存状态', {
  options: { ...standardStatuses, ...stockStatuses('ABOLISH') },
  // A car is discarded on its own page.
  mayNotSelect: ['ABOLISH'],
  clear: false,
})
const stock: FormTemplateField[] = [
  title('库存信息'),
  inventorySts,
  select('microStoreSts', '微店上架', { options: microStoreStsClass, clear: false }),
]

const price = (name: string, label: string) => text(name, label, { inputType: 'figure', decimalPlaces: 4 })
const prices: FormTemplateField[] = [
  title('标价信息'),
  price('networkPrice', '销售标价'),
  price('exhibitionPrice', '展厅标价'),
  price('salesBasePrice', '销售底价'),
  price('wholesalePrice', '批发价'),
]

/** The kinds of photos and papers for which a car has a place. */
export const photoTypes = [
  fileTypes.registration,
  fileTypes.drivingLicence,
  fileTypes.newCarCertificate,
  fileTypes.ownerIdFront,
  fileTypes.ownerIdBack,
  fileTypes.ownerConsentVideo,
  fileTypes.transferMandate,
  fileTypes.drivingLicenceBack,
  fileTypes.trafficScreenshots,
  fileTypes.carVideo,
  fileTypes.photosForStaff,
  fileTypes.photosForCustomers,
  fileTypes.courtScreenshots,
  fileTypes.insurancePolicies,
  fileTypes.vinPhoto,
]

/** What stands behind the value of a field. */
export const units = {
  mileage: '万公里',
  networkPrice: '万元',
  exhibitionPrice: '万元',
  salesBasePrice: '万元',
  wholesalePrice: '万元',
}

/** The full edition owes the seller what was agreed with him. A car that was merely entered has none. */
const isAgreed = ({ hasOrdFlag }: Record<string, unknown>) => hasOrdFlag !== 'N'

/** All that is known of a car. Its place in stock and its prices are asked of a new one only. */
export const carDataRows = (isNew: boolean, isStandard: boolean): FormTemplateField[] => [
  title('基础信息'),
  photos,
  text('carCustomCode', '车辆编码', { maxLength: 30 }),
  text('purcPrice', '采购价', { inputType: 'money', lockedWhen: isNew || isStandard ? undefined : isAgreed }),
  { type: 'tiles', tiles: papers },
  ...named('vinNo carBrand carGuidePrice carNo mileage firstLicDt appeColor'),

  title('更多车辆信息'),
  ...named('fuelTyp trimColor engineNo carBrandModel carVehicleType vehicleLicenseOwner carProp registrationNo'),
  ...named('carDescription carDescriptionOut carOpention'),
  { ...inventorySts, defaultShow: false },
  opens('inventoryLocation', '库位', '/pages/carMent/storeLocation', { takes: placeOf, defaultShow: false }),

  ...(isNew ? stock : []),
  ...certificates,
  ...(isNew ? prices : []),
]

/** What the agreements of a car need to know of it. */
export const completionRows: FormTemplateField[] = [
  title('基础信息'),
  photos,
  ...picked(fields, { vinNo: { disabled: true } }),
  ...named('carNo carBrand mileage firstLicDt appeColor'),
  title('更多车辆信息'),
  ...named('fuelTyp trimColor engineNo carBrandModel carVehicleType carProp registrationNo carDescription'),
]
