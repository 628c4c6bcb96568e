import type { PurchaseApplication } from '@/api/purchase'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { carRows, carTiles } from '@/components/forms/cars/carRows'
import { certificateRows } from '@/components/forms/cars/certificateRows'
import { unchecked } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { picked, tiles, title } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'
import { ownerAccPropertyClass } from '@/dict/general'
import { partyQuery, tradeRows } from '@/pages/carProcurement/purchase/tradeRows'
import { optionsOfCodes } from '@/utils/options'

interface Allowed {
  /** who trades the car may still be changed */
  trader: boolean
  /** the purchase has other costs */
  otherFee: boolean
}

const locked = { disabled: true }
/** No company decides here what is shown. */
const always = { defaultShow: undefined }

/** Papers that can be added to at any time. */
const papers = [
  fileTypes.registration,
  fileTypes.drivingLicenceBack,
  fileTypes.trafficScreenshots,
  fileTypes.courtScreenshots,
  fileTypes.insurancePolicies,
].map((fileType): PhotoSlot<PurchaseApplication> => ({
  ...carTiles.find((tile) => tile.fileType === fileType)!,
  defaultShow: undefined,
  showWhen: undefined,
}))

/** What may be changed of a purchase that has been submitted, and what only shows. */
export const editRows = ({ trader, otherFee }: Allowed): Field<PurchaseApplication>[] => [
  title('采购信息'),
  ...picked(tradeRows(), {
    ownerAccProperty: { ...locked, labelIcon: undefined, options: optionsOfCodes(ownerAccPropertyClass) },
    ...(trader && { traderName: { query: partyQuery }, brokerId: {} }),
    purcPrice: {},
    ...(otherFee && { otherPurcFee: always }),
    purcSignMethod: locked,
    resignPurcContractFlg: {},
    purcOfflineContractFileDtoList: { label: '车辆采购合同' },
    purcRemarkFormParms: {},
  }),
  ...picked(carRows, { carBrandModel: {}, carNo: {}, carVehicleType: {}, registrationNo: always }),

  title('车辆信息'),
  ...picked(carRows, {
    // A group purchase knows its cars by the last six characters.
    vinNo: { ...locked, rule: unchecked },
    carBrand: {},
    carGuidePrice: {},
    appeColor: {},
    mileage: {},
    firstLicDt: {},
    carProp: {},
    fuelTyp: {},
    engineNo: { inputType: 'capitals' },
    carDescription: always,
    carDescriptionOut: always,
    carOpention: { ...always, placeholder: '请输入车况说明' },
  }),
  tiles(papers),
  ...picked(tradeRows(), { tagIdList: always }),
  { type: 'own', name: 'photos' },
  ...certificateRows,
]
