/*
 * Builds the rows about the car in three titled groups: its papers, the car itself, and its plates
 * and insurance. It is a function because mayRead differs by caller and is passed on to the reader
 * of the driving licence; without it the rows keep the same places. useEnteredCar calls it in that
 * way to tell which values and files of a sale belong to the car, so adding or removing a row here
 * also changes what goes when another car is taken.
 */
import { entryTemplate } from '@/components/forms/cars/entryTemplate'
import { required, vinLength } from '@/components/forms/rules/rules'
import { readsDrivingLicence } from '@/components/forms/template/car'
import { photo, picked, text, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { fileTypes } from '@/dict/fileTypes'
import type { ConsignedSale } from '../record'

/**
 * Governs the two photos of papers. An empty category hides them as well, since only the exact
 * value matches.
 */
const secondHand = { showWhen: ({ carCatetory }: ConsignedSale) => carCatetory === 'SECOND_HAND_CAR' }
/**
 * Gives a picked field both the duty to be filled and its own message; carBrand above sets only
 * the duty.
 */
const needed = (errorMsg: string) => ({ required: true, errorMsg })

/**
 * The car, of which nothing but its VIN may be known yet.
 * @param mayRead asked before the form takes what the driving licence says
 */
export const carRows = (mayRead?: (read: { vinNo?: string }) => boolean): Field<ConsignedSale>[] => [
  title('车辆证件信息'),
  photo('idCardFace', '机动车登记证', fileTypes.registration, {
    ...secondHand,
    reads: { document: 'idCardFace', fills: { name: 'sellerName', idCardNo: 'sellerIdCrad' } },
  }),
  photo('idCardFace', '行驶证', fileTypes.drivingLicence, {
    ...secondHand,
    reads: readsDrivingLicence<ConsignedSale>({ address: 'sellerAddress' }, mayRead),
    required: true,
  }),
  ...picked(entryTemplate, {
    // The pre-sale may know only its end.
    vinNo: { rule: required('请输入VIN码', vinLength) },
    carBrandModel: needed('请输入行驶证品牌型号'),
    carNo: needed('请输入车牌号码'),
    carVehicleType: needed('请输入行驶证车辆类型'),
    registrationNo: {},
  }),

  title('车辆信息'),
  photo('pic1', '对外照片', fileTypes.photosForCustomers, { max: 99 }),
  photo('idCardFace', '对内照片', fileTypes.photosForStaff, { max: 99 }),
  ...picked(entryTemplate, {
    carBrand: { required: true },
    carGuidePrice: {},
    appeColor: needed('请输入车辆颜色'),
    mileage: needed('请输入表显里程'),
    firstLicDt: needed('请输入首次上牌日期'),
    carProp: needed('请输入行驶证使用性质'),
    fuelTyp: needed('请选择燃料类型'),
    carBodyType: {},
    engineNo: needed('请输入发动机号'),
    carDescription: {},
    carDescriptionOut: {},
  }),
  text('carOpention', '车辆选配(对内)', { inputType: 'textarea', maxLength: 300 }),

  title('牌证信息'),
  ...picked(entryTemplate, {
    carTransNum: {},
    carKeyNum: {},
    carCompulsoryInsureFlg: {},
    carCompulsoryInsureDueDt: {},
    carBusinessInsureFlg: {},
    carBusinessInsureDueDt: {},
    carAnnualInspectDueDt: {},
  }),
]
