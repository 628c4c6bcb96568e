/*
 * Makes up the query orders that the sample companies start with. Three sources feed
 * sampleQueries: each company's products crossed with its states plus its valuations, past queries
 * for cars in the orders store, and three single cases. The generators pass a running place along,
 * from which the time, car and price of an order are derived, so results keep their pattern while
 * their dates move with the current day. The orders store has to be filled before the call.
 */
import type { FileRecord } from '@/api/files'
import { queryAt, type QueryStatus } from '@/dict/queryOrder'
import type { Order } from '../cars/record'
import { orders } from '../cars/store'
import { dayIn, dayOf, stamp } from '../core/time'
import { carOf } from '../queries/cars'
import type { QueryOrder } from '../queries/store'
import { isFullyReported, knownOf } from './carReports'
import { models } from './carModels'
import { paper, photos, video } from './photos'
import { usualPrices } from './queryPrices'

/**
 * Splits at single spaces, so a doubled space would yield an empty code. The cast to Code is
 * unchecked: a mistyped state still compiles.
 */
const list = <Code extends string = string>(text: string) => text.split(' ') as Code[]
const hour = 3_600_000

const photographed = (fileTypes: string, color: string) => list(fileTypes).map((fileType) => photos(fileType, color))
const licence: FileRecord[] = [paper('142')]
/**
 * One picture, that of 142, stands in for all the types asked for; only fileType differs.
 */
const papers = (fileTypes: string) => list(fileTypes).map((fileType) => ({ ...paper('142'), fileType }))

const lite = [...papers('123 124 107'), ...photographed('103 126 128 106 130', '04')]
/** What the appraiser is shown, by product. */
const shownTo: Record<string, FileRecord[]> = {
  '05': [...lite, photos('136', '04', '03')],
  '06': [
    ...lite,
    ...papers('125 142'),
    ...photographed('104 127 129 131 132 133 134 135', '04'),
    photos('136', '04', '03', '05'),
    video('137'),
  ],
}

/**
 * Both file types have to occur in lite, because ordered looks up their pictures with non-null
 * assertions and would throw on a missing one.
 */
const returned = [
  { fileType: '107', rejectReason: '铭牌反光，车架号后六位看不清，请重新拍摄' },
  { fileType: '126', rejectReason: '请打开左前门后拍摄，需完整拍到A柱和B柱的密封条' },
]

const told = {
  stockPlace: '上海市-上海市',
  carNo: '沪A62518',
  engineNo: 'B48B20C0312',
  carRegDate: '2022-06-18',
  blowdown: '2.0T',
  gearboxType: '2',
}

/** The ways in which an order can stand. */
const states = list<QueryStatus>('06 08 05 11 03 13 01 00 12 07 10 09 04 02')
const products = list('03 04 02 05 06 01 07')
/**
 * Products that can be in the returned state. They are also the ones with an entry in shownTo,
 * which the lookup of rejected pictures relies on, and the ones that carry told.
 */
const returnable = list('05 06')

interface Company {
  compId: string
  /** begins its order numbers */
  prefix: string
  startUserName: string
  /**
   * Needs at least as many entries as products has steps back, six, or inEveryState reads
   * undefined from at().
   */
  states: QueryStatus[]
}

const companies: Company[] = [
  { compId: 'C1001', prefix: 'CX1', startUserName: '陈立', states },
  { compId: 'C1002', prefix: 'CX2', startUserName: '沈佳', states: list<QueryStatus>('06 10 07 09 04 02') },
]

/** Moments of past days, a few on each, the latest first. */
function momentOfPlace(place: number, perDay: number) {
  const day = dayIn(-1 - Math.floor(place / perDay))
  // With 8 a day, place 10 falls on the day before yesterday, two steps of 1.27 hours before
  // 18:12:07, at 15:39:43. The eighth order of a day is still at 09:18:43, so times don't slip
  // into the day before.
  return Date.parse(`${day} 18:12:07`) - (place % perDay) * 1.27 * hour
}

/** Cars that were looked at but not bought. */
const vinOf = (place: number) => `LSVCC6A48JN10${3187 + (place % 11) * 419}`

function ordered(
  { compId, prefix, startUserName }: Company,
  [qryTyp, ordSts, place]: [string, QueryStatus, number],
): QueryOrder {
  // The last four digits run from 3187 to 7377, which keeps the number at 17 characters. Cars
  // repeat after 11 places, so several orders can share one.
  const vinNo = vinOf(place)
  const time = momentOfPlace(place, 8)
  // Products without an entry in shownTo get the licence alone if they are 03 or 04, and no files
  // otherwise.
  const files = shownTo[qryTyp] ?? (list('03 04').includes(qryTyp) ? licence : undefined)
  return {
    carQryOrdNo: prefix + qryTyp + ordSts,
    outTradeNo: `WX${prefix.slice(2)}${qryTyp}${ordSts}`,
    compId,
    startUserName,
    qryTyp,
    ordSts,
    vinNo,
    modelNm: carOf({ vinNo, compId }).model.modelName,
    createTime: stamp(time),
    reportSuccTime: ordSts === queryAt.succeeded ? stamp(time + hour / 20) : undefined,
    actualPayAmt: usualPrices[qryTyp]!,
    payType: 'wxpay',
    kvrsFileRespVoList: files,
    ...(returnable.includes(qryTyp) && { told }),
    ...(ordSts === queryAt.returned && {
      regRspVos: returned.map(({ fileType, rejectReason }) => ({
        url: files!.find((group) => group.fileType === fileType)!.filePathVoList[0]!.ossFilePathList[0]!,
        rejectReason,
      })),
    }),
  }
}

/** Each product in each state, so mixed that a page of a list shows many of both. */
function inEveryState(company: Company) {
  // Shifts the states by one for each column, with at() wrapping round for negative positions. For
  // C1001 the first round reads 06, 02, 04, 09 and so on. Over all rounds a product meets each
  // state exactly once, which keeps numbers made of prefix, product and state unique.
  const every = company.states.flatMap((_, round) =>
    products.map((qryTyp, column) => [qryTyp, company.states.at(round - column)!] as const),
  )
  return every
    .filter(([qryTyp, ordSts]) => ordSts !== queryAt.returned || returnable.includes(qryTyp))
    .map(([qryTyp, ordSts], place) => ordered(company, [qryTyp, ordSts, place]))
}

/** A query that was made before the car was bought. */
function earlier({ carId, compId, vinNo, carBrand, ordCrtTm, purcerNickNm }: Order, qryTyp: string): QueryOrder {
  // Nine days before the day of the purchase, at a fixed time of day; the report follows four
  // minutes later.
  const time = Date.parse(`${dayOf(ordCrtTm)} 10:16:20`) - 9 * 24 * hour
  const number = carId.slice(3) + qryTyp
  return {
    carQryOrdNo: `CX${number}`,
    outTradeNo: `WX${number}`,
    compId,
    startUserName: purcerNickNm,
    qryTyp,
    ordSts: queryAt.succeeded,
    vinNo,
    modelNm: carBrand,
    createTime: stamp(time),
    reportSuccTime: stamp(time + hour / 15),
    actualPayAmt: usualPrices[qryTyp]!,
    payType: 'wxpay',
    kvrsFileRespVoList: licence,
  }
}

const provinces = list('上海市 江苏省 浙江省 上海市 安徽省')

/** Valuations that answer a range of prices; some were paid from the package. */
function ranges({ compId, prefix, startUserName }: Company): QueryOrder[] {
  return list<QueryStatus>('06 02 04 05 06 06 10 07 06 12 08 11 06 06').map((ordSts, place) => {
    const { modelName: carBrandModel, carModelId, modelYear } = models[(place * 7 + 5) % models.length]!
    // Places 2, 5, 8 and 11 are paid from the package and cost 0, unless the order is still
    // waiting for payment.
    const isPackage = place % 3 === 2 && ordSts !== queryAt.paying
    // Gives 0801 to 0814. Because products leaves out 08, these can't clash with numbers from
    // ordered.
    const number = `08${String(place + 1).padStart(2, '0')}`
    return {
      carQryOrdNo: prefix + number,
      outTradeNo: `WX${prefix.slice(2)}${number}`,
      compId,
      startUserName,
      qryTyp: '08',
      ordSts,
      vinNo: '',
      createTime: stamp(momentOfPlace(place, 2)),
      actualPayAmt: isPackage ? 0 : 9.9,
      payType: isPackage ? 'package' : 'wxpay',
      valuedCar: {
        carBrandModel,
        carModelId,
        province: provinces[place % provinces.length]!,
        firstLicDt: `${modelYear}-0${(place % 9) + 1}-16`,
        mileage: (2.1 + place * 0.6).toFixed(1),
        color: list('04 03 01 06')[place % 4]!,
      },
    }
  })
}

/** Of a car in stock a report that hasn't been written yet and an inspection under way; one order for the cashier. */
function special(): QueryOrder[] {
  const [full] = companies
  // Needs a fully reported order of the first company in the store; without one the destructuring
  // throws.
  const { vinNo, carBrand: modelNm } = orders.find((order) => order.compId === full!.compId && isFullyReported(order))!
  // Overrides follow the spread so that they win. The trade number made by ordered no longer fits
  // then, so the map derives it again: CX1000 gives WX1000.
  return [
    { ...ordered(full!, ['03', '06', 9]), carQryOrdNo: 'CX1000', vinNo, modelNm, reportSuccTime: undefined },
    { ...ordered(full!, ['02', '02', 12]), carQryOrdNo: 'CX1001' },
    { ...ordered(full!, ['07', '04', 20]), carQryOrdNo: 'CX1002', vinNo, modelNm },
  ].map((query) => ({ ...query, outTradeNo: `WX${query.carQryOrdNo.slice(2)}` }))
}

export const sampleQueries = (): QueryOrder[] => [
  ...companies.flatMap((company) => [...inEveryState(company), ...ranges(company)]),
  ...[...orders.values()].flatMap((order) => knownOf(order).queried.map((qryTyp) => earlier(order, qryTyp))),
  ...special(),
]
