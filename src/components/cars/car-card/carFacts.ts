import type { CarOrderRow } from '@/api/carOrder'
import { carColorClass } from '@/dict/colors'
import { ownerClass } from '@/dict/general'
import { at } from '@/dict/orderStatus'
import type { Codes } from '@/dict/types'
import { formatMoment } from '@/utils/format'

type Car = Partial<CarOrderRow>

export interface CardTag {
  text?: string
  tone?: 'green' | 'orange'
}

const carStatusClass: Codes = {
  PURCHASING: '采购中',
  TO_SALE: '待销售',
  IN_SALE: '销售中',
  SOLD: '已销售',
  ABANDON: '已放弃',
}
const carBookStsClass: Codes = { RESERVED: '已预售' }
const maintainStsClass: Codes = { MT_PROCESSING: '整备中', MT_END: '整备完成' }

const labelOf = (codes: Codes, code = '') => codes[code]

/** How far its trade has come. Of a car that was given up the picture tells enough. */
export const tradeStateOf = ({ carStatus, inventorySts }: Car) =>
  inventorySts === 'ABOLISH' ? undefined : labelOf(carStatusClass, carStatus)

export const tradeModeOf = ({ ownerAccProperty }: Car) => labelOf(ownerClass, ownerAccProperty)

/** A cancelled order holds no car back and has none made ready. */
export const preSaleOf = ({ carBookSts, ordSts }: Car) =>
  ordSts === at.cancelled ? undefined : labelOf(carBookStsClass, carBookSts)
export const reconditioningOf = ({ maintainSts, ordSts }: Car) =>
  ordSts === at.cancelled ? undefined : labelOf(maintainStsClass, maintainSts)

/** What a car in stock is called: series and model. Empty while its model isn't known yet. */
export const modelLine = ({ carSerial, carModel }: { carSerial?: string; carModel?: string }) =>
  [carSerial, carModel].filter(Boolean).join(' ')

/** Many a model repeats its series, which stands before it. */
export function withShortModel<T extends { carSerial?: string; carModel?: string }>(car: T): T {
  const { carSerial, carModel } = car
  const place = carSerial ? (carModel?.indexOf(carSerial) ?? -1) : -1
  return place < 0 ? car : { ...car, carModel: carModel!.slice(place + carSerial!.length).trim() }
}

const measured = (value: number | string | undefined, unit: string) => Number(value) && `${value}${unit}`
const named = (label: string, name?: string) => name && `${label}${name}`

/** What a card tells of its car, line by line. Parts that are missing leave no gap, lines without any part go. */
export function carLines(car: Car, traders: (string | undefined)[]) {
  const lines = [
    [
      car.firstLicDt,
      measured(car.mileage, '万公里'),
      labelOf(carColorClass, car.carColor),
      measured(car.inventoryDays, '天'),
    ],
    [car.mntFlg === 'Y' && '维保报告', car.insFlg === 'Y' && '出险报告', car.detectionFlg === 'Y' && '检测报告'],
    [named('采购员：', car.purcerNickNm), formatMoment(car.purcCompleteTime)],
    [named('销售员：', car.sellerNickNm), formatMoment(car.sellCompleteTime)],
    traders,
    [named('车辆编码:', car.carCustomCode)],
  ]
  return lines.map((parts) => parts.filter(Boolean)).filter((parts) => parts.length)
}
