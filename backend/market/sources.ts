/*
 * Keeps the cars that companies offer to other dealers, and answers the lists of the market. A
 * source holds little more than price, contact, files and state; carOf leads to its order, and
 * marketData and contactOf add the rest whenever the source is shown. listSources takes one of the
 * rules at the end as its first argument and returns a handler, which selects, sorts, shows,
 * filters and pages the sources in this order.
 */
import type { CarSource, CarSourceQuery } from '@/api/carMarket'
import type { FileRecord } from '@/api/files'
import { dataOf } from '../cars/data'
import { canBeOffered } from '../cars/onSale'
import type { Order } from '../cars/record'
import { shown } from '../cars/shown'
import { orders } from '../cars/store'
import { refuse } from '../core/answer'
import { coverOf } from '../core/files'
import { holds, isChosen, isInDays, isInRange, pageOf } from '../core/lists'
import { findOwn, type Owned, only, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { companies } from '../sample/people'
import { sampleSources } from '../sample/sources'
import { staff } from '../sample/staff'
import { storeOf } from '../shares/stores'

/** A car that a company offers to other dealers, or has offered. */
export interface Source extends Owned, Pick<CarSource, 'carSourceNo' | 'carOrderNo' | 'status' | 'price'> {
  /**
   * The id of a member of staff, from which contactOf gets name and phone.
   */
  contactUserId?: string
  ordCarFiles: FileRecord[]
  /** when it was put up last */
  upTime: string
}

export const sources = new Records<Source>('carSourceNo', sampleSources)

/**
 * Looks among the sources of all companies, since dealers read those of others; ownSource is the
 * one to use where a caller changes a source.
 */
export const sourceOf = (carSourceNo: string) => sources.get(carSourceNo) ?? refuse('车源不存在')

export const ownSource = (carSourceNo: string, caller: Caller) =>
  findOwn(sources, carSourceNo, caller) ?? refuse('车源不存在')

/**
 * Needs the order to stay in the store as long as its source does: the exclamation mark checks
 * nothing at run time, and callers read fields of the result right away.
 */
export const carOf = ({ carOrderNo }: Source) => orders.get(carOrderNo)!

/** What the market tells of a car. */
export function marketData(order: Order) {
  // These values belong to the car data and not to the order, and two are renamed for the lists:
  // detectionFlg becomes offlineDetectFlag, and mntFlg becomes mntFlag.
  const { detectionFlg, mntFlg, fuelTyp, carTransNum } = dataOf(order)
  return {
    ...only(order, 'carOrderNo', 'carId', 'vinNo', 'carBrand', 'mileage', 'firstLicDt'),
    appeColor: order.carColor,
    city: storeOf({ company: companies.get(order.compId)! }).carMercCity,
    offlineDetectFlag: detectionFlg,
    mntFlag: mntFlg,
    carTransNum,
    fuelTyp,
  }
}

/** Who answers for a source, if anybody; the phone is that of the company otherwise. */
export function contactOf({ contactUserId = '', compId }: Source) {
  // Without a member the name stays undefined, which lets detailOf put the name of the company
  // there.
  const member = staff.get(contactUserId)
  return {
    contactUserId,
    contactUserName: member?.name,
    contactUserPhone: member?.phone || companies.get(compId)!.phone,
  }
}

/**
 * fuelTyp and mntFlag go beyond CarSource because fits filters by them.
 */
export const shownSource = (source: Source): CarSource & { fuelTyp?: string; mntFlag?: string } => ({
  ...marketData(carOf(source)),
  ...only(source, 'carSourceNo', 'status', 'price', 'ordCarFiles'),
  ...contactOf(source),
  leftFrontPic: coverOf(source.ordCarFiles),
})

/**
 * The state of the car is asked anew for each list, so a source that is still UP drops out once
 * its car can't be offered any more.
 */
const isOffered = (source: Source) => source.status === 'UP' && canBeOffered(shown(carOf(source)))

/**
 * Gives numbers throughout, as listSources subtracts one value from the other.
 */
const fieldsToSort: Record<string, (source: Source) => number> = {
  UT: ({ upTime }) => Date.parse(upTime),
  PC: ({ price }) => Number(price),
  MG: (source) => Number(carOf(source).mileage),
}

/** "N" asks for nothing. */
const isWanted = (wanted: string | undefined, flag: string | undefined) => wanted !== 'Y' || flag === 'Y'

/**
 * Takes the shown car instead of the source, because brand, colour and flags are joined to it only
 * by shownSource.
 */
const fits = (car: ReturnType<typeof shownSource>, query: CarSourceQuery) =>
  holds(query.carInfo, car.carBrand) &&
  isWanted(query.offlineDetectFlag, car.offlineDetectFlag) &&
  isWanted(query.mntFlag, car.mntFlag) &&
  isInRange(car.price, query.priceBegin, query.priceEnd) &&
  isInDays(car.firstLicDt, query.firstLicDtBegin, query.firstLicDtEnd) &&
  isInRange(car.carTransNum, query.carTransNumBegin, query.carTransNumEnd) &&
  isChosen(query.fuelTyp, car.fuelTyp) &&
  isChosen(query.appeColor, car.appeColor)

/** Answers a list of the square: those sources among which the caller looks, sorted and filtered. */
export const listSources =
  (isListed: (source: Source, caller: Caller) => boolean) =>
  ({ carSourceNo, ...query }: CarSourceQuery & { carSourceNo?: string }, caller: Caller) => {
    const valueOf = fieldsToSort[query.sortField ?? ''] ?? fieldsToSort.UT!
    // Whatever isn't ASC sorts downwards. For upload times 5 and 9 the comparison gives -1 * (5 -
    // 9) = 4, so 9 comes first; without sort fields the list thus begins with what was put up
    // last.
    const direction = query.sortMtd === 'ASC' ? 1 : -1
    // Sorting has to come before shownSource, which drops upTime.
    const found = sources
      .filter((source) => isListed(source, caller) && isChosen(carSourceNo, source.carSourceNo))
      .toSorted((a, b) => direction * (valueOf(a) - valueOf(b)))
      .map(shownSource)
    // Filters before paging, so that a page is cut from fitting cars alone.
    return pageOf(
      found.filter((car) => fits(car, query)),
      query,
    )
  }

// Who finds what: only cars with a price are recommended, those of the caller among them.
export const isRecommended = (source: Source) => isOffered(source) && Boolean(Number(source.price))
export const isOfOthers = (source: Source, { company }: Caller) => isOffered(source) && source.compId !== company.id
/**
 * Goes past isOffered on purpose of the list: a company also finds its sources that are DOWN,
 * until the car is sold.
 */
export const isOwn = (source: Source, { company }: Caller) =>
  source.compId === company.id && shown(carOf(source)).carStatus !== 'SOLD'
