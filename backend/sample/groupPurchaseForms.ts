/*
 * Makes the cars and forms from which sample group purchases are submitted. A car is worked out
 * from its place number alone, so the same number gives the same car each time. formWith wraps a
 * list of cars in a complete form, adds up their prices and lets the caller replace whatever
 * should differ.
 */
import type { GroupPurchaseCar, GroupPurchaseForm } from '@/api/groupPurchase'
import { sumOf } from '../core/amounts'
import { models } from './carModels'
import { paper, photos } from './photos'

const colors = ['04', '03', '01', '19', '06']
/** Sellers of several cars. */
export const person = {
  sellerTyp: '01',
  sellerCerType: 'IDCARD',
  sellerName: '魏志远',
  sellerIdCrad: '310113197805120032',
  sellerTel: '13818856201',
  sellerAddress: '上海市宝山区牡丹江路1325弄8号',
}
export const company = {
  sellerTyp: '02',
  sellerName: '上海捷运汽车租赁有限公司',
  sellerCompCode: '91310115MA1K30017X',
  sellerAddress: '上海市浦东新区金桥路939号',
  legalNm: '韩志平',
  legalIdCard: '310115197508230019',
  legalPhone: '13601885520',
}

/** A car of its own, or several alike. */
export function car(place: number, carNum?: number): GroupPurchaseCar {
  // Steps of 11 spread neighbouring places over the list: with 20 models, places 0, 1 and 2 take
  // entries 5, 16 and 7. The remainder keeps the index within the list.
  const { modelName: carBrand, carModelId, carBodyType, modelGuidePrice } = models[(place * 11 + 5) % models.length]!
  const appeColor = colors[place % colors.length]!
  // What both ways of entering a car have in common. A guide price of 25 gives 13.75, rounded to
  // 14, and so a purcPrice of "140000".
  const common = {
    uuid: `sample-${place}`,
    carBrand,
    carModelId,
    carBodyType,
    appeColor,
    fuelTyp: '04',
    carCatetory: 'SECOND_HAND_CAR',
    mileage: (2.4 + place * 0.7).toFixed(1),
    purcPrice: String(Math.round(Number(modelGuidePrice) * 0.55) * 10_000),
    kvrsFileRespVos: [photos('OUT', appeColor), photos('INT', appeColor)],
  }
  // One entry stands for several cars alike and therefore has no plate or vinNo.
  if (carNum) return { ...common, carInputMethod: 'BT', carNum: String(carNum) }
  // The vinNo has 17 characters as long as its two numbers keep 8 and 4 digits. The month runs
  // from 01 to 09, since place % 9 never needs a second digit.
  return {
    ...common,
    carInputMethod: 'SG',
    vinNo: `LSVJC${String(31_772_104 + place * 6151)}${1000 + place * 17}`,
    carNo: `沪D${60_112 + place * 731}`,
    carBrandModel: carBrand.split(' ').slice(0, 2).join(''),
    carVehicleType: '小型轿车',
    carProp: '租赁',
    engineNo: `JC${804_113 + place * 97}`,
    firstLicDt: `202${place % 4}-0${1 + (place % 9)}-16`,
    kvrsFileRespVos: [...common.kvrsFileRespVos, paper('108')],
  } as GroupPurchaseCar
}

/**
 * Prices are for one car, so they are multiplied by carNum: 4 cars at "140000" add "560000.00". A
 * missing price counts as 0 and a missing carNum as 1.
 */
const sumFor = (cars: GroupPurchaseCar[], price: 'purcPrice' | 'purcServicePrice') =>
  sumOf(cars.map((entry) => Number(entry[price] ?? 0) * Number(entry.carNum ?? 1))).toFixed(2)

export const formWith = (carInfoList: GroupPurchaseCar[], more: Partial<GroupPurchaseForm>): GroupPurchaseForm => ({
  bizNo: '',
  purchaser: 'U1',
  purcPerson: '陈立',
  ownerAccProperty: 'PUBLIC',
  traderId: 'T101',
  traderName: '安行名车（上海）有限公司',
  traderTyp: 'C',
  signMod: '02',
  templateCode: 'M1901',
  purcCarSourceId: '104',
  sellerInfo: { ...company, ownerFlg: 'Y', legalSignFlg: 'Y', signMod: '02', kvrsFileRespVos: [paper('152')] },
  carInfoList,
  sumPurcPrice: sumFor(carInfoList, 'purcPrice'),
  batchPurcServicePrice: sumFor(carInfoList, 'purcServicePrice'),
  ...more,
})
