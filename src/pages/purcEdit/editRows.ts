import type { FormerPhotoSlot as PhotoSlot } from '@/components/forms/template/formTemplate'
import { carRows, carTiles } from '@/components/forms/cars/carRows'
import { certificateRows } from '@/components/forms/cars/certificateRows'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { picked, select, title, yesOrNo } from '@/components/forms/template/templateFields'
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
const always: FieldSettings = { defaultShow: undefined }

/** Papers that can be added to at any time. */
const tiles = [
  fileTypes.registration,
  fileTypes.drivingLicenceBack,
  fileTypes.trafficScreenshots,
  fileTypes.courtScreenshots,
  fileTypes.insurancePolicies,
].map((fileType): PhotoSlot => ({
  ...carTiles.find((tile) => tile.fileType === fileType)!,
  defaultShow: undefined,
  showWhen: undefined,
}))

/** What may be changed of a purchase that has been submitted, and what only shows. */
export const editRows = ({ trader, otherFee }: Allowed): FormTemplateField[] => [
  title('采购信息'),
  ...picked(tradeRows(), {
    ownerAccProperty: {
      ...locked,
      labelIcon: undefined,
      isRequestData: false,
      options: optionsOfCodes(ownerAccPropertyClass),
    },
    ...(trader && { traderName: { params: partyQuery }, brokerId: {} }),
    purcPrice: {},
    ...(otherFee && { otherPurcFee: always }),
    purcSignMethod: locked,
  }),
  select('resignPurcContractFlg', '是否重新签订电子合同', {
    ...yesOrNo,
    showWhen: ({ purcContractSignFlg }) => purcContractSignFlg === 'Y',
  }),
  ...picked(tradeRows(), {
    purcOfflineContractFileDtoList: { label: '车辆采购合同' },
    purcRemarkFormParms: {},
  }),
  ...picked(carRows, { carBrandModel: {}, carNo: {}, carVehicleType: {}, registrationNo: always }),

  title('车辆信息'),
  ...picked(carRows, {
    vinNo: locked,
    carBrand: {},
    carGuidePrice: {},
    appeColor: {},
    mileage: {},
    firstLicDt: {},
    carProp: {},
    fuelTyp: {},
    engineNo: {},
    carDescription: always,
    carDescriptionOut: always,
    carOpention: { ...always, placeholder: '请输入车况说明' },
  }),
  { type: 'tiles', tiles },
  ...picked(tradeRows(), { tagIdList: always }),
  { type: 'own', name: 'photos' },
  ...certificateRows,
]
