/*
 * Computes the maintenance, claims, condition and valuation reports of a query from the car that
 * carOf finds and from shared sample visits and claims. Dates are spread between the first licence
 * and the creation of the query, and prices follow from guide price, age and mileage. The
 * condition report and the valuation go through toldCar, so the user's own figures count there;
 * the maintenance and claims reports take the car from carOf directly. No report is kept: each
 * call builds it again.
 */
import type { ClaimsReport, MaintenanceReport } from '@/api/historyReport'
import type { BasicValuation, ConditionReport } from '@/api/valuation'
import { carColorClass } from '@/dict/colors'
import { sumOf } from '../core/amounts'
import { stamp } from '../core/time'
import { claims, condition, ofEngines, optionTexts, visits } from '../sample/reports'
import { carOf, type ReportedCar } from './cars'
import type { QueryOrder } from './store'

/**
 * In milliseconds, to match what Date.parse returns.
 */
const day = 86_400_000
export const dateOf = (time: number) => stamp(time).slice(0, 10)

/** When things happened to a car, evenly over its life until it was asked about; with what it had run by then. */
function timesOf({ firstLicDt, mileage }: ReportedCar, { createTime }: QueryOrder, count: number) {
  const from = Date.parse(firstLicDt)
  // A query created before the first licence date would give a negative life; with 0 all events
  // fall on the licence date.
  const life = Math.max(Date.parse(createTime) - from, 0)
  return Array.from({ length: count }, (_, index) => {
    // The 0.7 keeps events off both ends of the span. With a count of 2 the shares are 0.35 and
    // 0.85, so a car with a mileage of 10, which is 100000 km, shows 35000 and 85000.
    const share = (index + 0.7) / count
    return { date: dateOf(from + life * share), km: Math.round(mileage * 10_000 * share) }
  })
}

/**
 * Half a year is the least, which keeps the divisions by years in maintenanceReport away from zero
 * and from huge yearly figures for a new car.
 */
const yearsOf = ({ firstLicDt }: ReportedCar, { createTime }: QueryOrder) =>
  Math.max((Date.parse(createTime) - Date.parse(firstLicDt)) / (365 * day), 0.5)

/** The visits to workshops, the newest first. */
function visitsOf(car: ReportedCar, query: QueryOrder) {
  const isElectric = car.model.engine === '纯电动'
  // Visits about engines are dropped for electric cars before the times are computed, so that the
  // rest still spread evenly over the whole life.
  const made = visits.filter(([, item]) => !isElectric || !ofEngines.test(item))
  const times = timesOf(car, query, made.length)
  // The visits are paired with rising dates first and reversed afterwards; reversing earlier would
  // give the first visit the last date.
  return made
    .map(([type, item, material, note], index) => ({ ...times[index]!, type, item, material, note }))
    .toReversed()
}

/** What insurers have paid for, the newest first. */
function claimsOf(car: ReportedCar, query: QueryOrder) {
  // Here the times are reversed and the claims keep their order, so the first sample claim gets
  // the latest date.
  const times = timesOf(car, query, claims.length).toReversed()
  return claims.map((claim, index) => ({ ...claim, date: times[index]!.date }))
}

const colorOf = ({ color }: ReportedCar) => carColorClass[color] ?? '其他'

const emissions = '国六'

export function maintenanceReport(query: QueryOrder): Omit<MaintenanceReport, 'webUrl'> {
  const car = carOf(query)
  const { model, vinNo, mileage } = car
  const made = visitsOf(car, query)
  const years = yearsOf(car, query)
  return {
    model: model.modelName,
    vinNo,
    makeDate: model.modelYear,
    engineEnvirStandard: emissions,
    displacement: model.engine,
    gearbox: model.gearbox,
    structure: '0',
    carComponentRecordsFlag: '0',
    carOutsideRecordsFlag: '1',
    reinforceRecordsFlag: '0',
    odometer: '0',
    gasbag: '0',
    engineFlag: '0',
    gearboxFlag: '-1',
    seriousFlag: '0',
    carFireFlag: '0',
    carWaterFlag: '0',
    scrappedFlag: '0',
    allLossFlag: '0',
    maxmileage: String(Math.round(mileage * 10_000)),
    mileageEveryYear: String(Math.round((mileage * 10_000) / years)),
    repairnum: (made.length / years).toFixed(1),
    records: made.map(({ km, date, note, ...visit }) => ({ ...visit, km: String(km), repairdate: date, bak: note })),
  }
}

const lossOf = ([optionCause, lossPartSummary, vehicleLossAmount]: [string, string, number]) => ({
  optionCause,
  lossPartSummary,
  vehicleLossAmount,
})
const partOf = ([name, num]: [string, number]) => ({ name, num })

/**
 * Part names are split at '、' and merged without duplicates: losses of 'A、B' and 'B' are summed up
 * as 'A、B'. The largest amount is that of a single loss, not of a whole event.
 */
export function claimsReport(query: QueryOrder): Omit<ClaimsReport, 'pdfOssUrl'> {
  const car = carOf(query)
  const events = claimsOf(car, query)
  const losses = events.flatMap(({ ci = [], ca = [] }) => [...ci, ...ca])
  return {
    brandName: car.model.modelName.split(' ', 2).join(' '),
    bodyColor: colorOf(car),
    firstRegisterDate: car.firstLicDt,
    vinNo: car.vinNo,
    vehicleEngineNo: car.engineNo,
    reportTime: query.reportSuccTime ?? query.createTime,
    flooded: '0',
    burned: '0',
    stolen: '0',
    largeAmount: Math.max(...losses.map(([, , amount]) => amount)),
    cpiIsEffective: '1',
    cmiIsEffective: '1',
    dangTimeSummary: String(events.length),
    lossPartSummary: [...new Set(losses.flatMap(([, part]) => part.split('、')))].join('、'),
    claimTimeline: events.map(({ date, ci, ca, changed, repaired }) => ({
      lossOccurDate: date,
      ciClaimDetails: ci?.map(lossOf),
      caClaimDetails: ca?.map(lossOf),
      changedFittings: changed?.map(partOf),
      repairFittings: repaired?.map(partOf),
    })),
  }
}

export const rounded = (value: number) => Math.round(value * 100) / 100

/** What a car is worth to a dealer, in ten thousand yuan. */
export const worthOf = (guidePrice: string | number, years: number, mileage: number) =>
  rounded(Number(guidePrice) * 0.88 ** years * (1 - Math.min(mileage, 30) * 0.006))

/** The four prices of a valuation, in ten thousand yuan. */
function pricesOf(car: ReportedCar, query: QueryOrder) {
  // A guide price of 20 after 2 years with a mileage of 10 gives 20 × 0.7744 × 0.94, rounded to
  // 14.56. The personal price is then 15.29 and the retail price 16.31, both derived from the
  // rounded worth.
  const worth = worthOf(car.model.modelGuidePrice, yearsOf(car, query), car.mileage)
  return {
    cnlReferPrice: Number(car.model.modelGuidePrice),
    cnlPersonalPrice: rounded(worth * 1.05),
    cnlPurchasePrice: worth,
    cnlRetailPrice: rounded(worth * 1.12),
  }
}

const uses: Record<string, string> = { '01': '营运', '03': '营转非' }

/** What the user has told of the car holds over what is known of it. */
function toldCar(query: QueryOrder): ReportedCar {
  const car = carOf(query)
  // The defaults step in for each value that was not told. Mileage goes through Number because it
  // can arrive as text, and the price formula and the kilometre figures calculate with it.
  const { firstLicDt = car.firstLicDt, mileage = car.mileage } = query.told ?? {}
  return { ...car, firstLicDt, mileage: Number(mileage) }
}

/**
 * An engine text that begins with '2.0' gives a cnlBlowdown of 2000, while '纯电动' parses to NaN and
 * becomes 0. Each sample claim needs at least one loss in ci or ca, since the reason is read from
 * the first of them.
 */
export function conditionReport(query: QueryOrder): ConditionReport {
  const car = toldCar(query)
  const { model, vinNo, firstLicDt, mileage, color, engineNo } = car
  // This report states prices in yuan, so 14.56 becomes 145600. The names stay the same, and the
  // result is spread after condition, so these prices win over any of the same name there.
  const inYuan = Object.fromEntries(
    Object.entries(pricesOf(car, query)).map(([name, price]) => [name, Math.round(price * 10_000)]),
  ) as ReturnType<typeof pricesOf>
  return {
    estRspVo: {
      ...condition,
      ...inYuan,
      cnlCarType: model.modelName,
      vinNo,
      createTime: query.reportSuccTime ?? query.createTime,
      cityNm: query.told?.cityNm ?? '上海市-上海市',
      cnlEngineNo: engineNo,
      cnlActualKm: String(Math.round(mileage * 10_000)),
      cnlCarColor: String(Number(color)),
      cnlFactoryDate: dateOf(Date.parse(firstLicDt) - 70 * day),
      firstLicDt,
      cnlCarUseType: uses[query.told?.carProp ?? ''] ?? '非营运',
      cnlBlowdown: String(Math.round(Number.parseFloat(model.engine) * 1000 || 0)),
    },
    mntRspVos: visitsOf(car, query).map(({ date, km, type, item, material, note }) => ({
      mntDate: date,
      mntKilometers: String(km),
      mntType: type,
      mntProject: item,
      mntMat: material,
      mntNote: note,
    })),
    insRspVos: claimsOf(car, query).map(({ date, ci = [], ca = [], changed = [], repaired = [], ...event }) => ({
      insCrashDate: `${date} 10:25:00`,
      insRepFee: sumOf([...ci, ...ca].map(([, , amount]) => amount)),
      insCarshReason: [...ci, ...ca][0]![0],
      insDescription: `${event.location}，${event.course}`,
      insCrashDetail: [...changed, ...repaired].map(([name]) => name).join(','),
      insDetailList: [
        ...changed.map(([name]) => ({ name, type: '更换' })),
        ...repaired.map(([name]) => ({ name, type: '维修' })),
      ],
    })),
  }
}

/**
 * Unlike conditionReport, this one leaves the prices and the mileage in units of ten thousand.
 */
export function basicValuation(query: QueryOrder): BasicValuation {
  const car = toldCar(query)
  return {
    ...optionTexts,
    ...pricesOf(car, query),
    modelNm: car.model.modelName,
    createTime: query.reportSuccTime ?? query.createTime,
    cityNm: query.told?.cityNm ?? '上海市-上海市',
    firstLicDt: car.firstLicDt,
    mileage: String(car.mileage),
    cnlEnvirStandard: emissions,
    cnlAppeColorDesc: colorOf(car),
    transNum: '1',
    appeOpt: '1',
    elecEuip: '0',
    engineTms: '0',
    accidentCdt: '1',
  }
}
