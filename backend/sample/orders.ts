/*
 * Generates the company's car orders from a list of statuses. Each status and its place in the
 * list go through one function, which derives the stage, age, prices, people and flags from them,
 * and takes the filter states from statesOf. Nothing is random, but times are counted back from
 * the present, so dates and order numbers move with the day on which the store is filled.
 */
import type { CarOrderRow } from '@/api/carOrder'
import { Records } from '../core/records'
import { carPicture } from './carPicture'
import { models } from './carModels'
import { statesOf, type OrderStates } from './orderStates'

export interface Order extends CarOrderRow, Partial<OrderStates> {
  compId: string
  carModelId: string
  carBodyType: string
  /** "10" purchase, "20" sale, "30" history */
  ordStage: string
  /**
   * In full units, unlike networkPrice, which is a text in units of ten thousand.
   */
  purcPrice: number
  buyerPrice?: number
  /** when the order was made, as digits */
  ordCrtTm: string
  carSellerName: string
  carBuyerName?: string
  purcPersonId: string
  sellPersonId?: string
}

/**
 * The keys look like integers, so they are iterated in ascending order however they are written.
 * The list of statuses below relies on this: its first 28 places hold each status once, by stage.
 */
const stages: Record<string, string[]> = {
  10: ['00', '01', '02', '03', '04', '041', '042', '05', '06', '061', '07', '071', '072', '073'],
  20: ['09', '091', '092', '10', '11', '12', '13', '15', '101'],
  30: ['14', '16', '17', '18', '19'],
}

/**
 * A status that belongs to no stage counts as a purchase.
 */
export const stageOf = (status: string) => Object.keys(stages).find((stage) => stages[stage]!.includes(status)) ?? '10'

/** How often each status occurs: a dealer mostly has cars on sale and orders long done. */
const statuses = [
  ...Object.values(stages).flat(),
  ...'09 10 07 09 14 041 10 091 13 09 14 061 10 16 09 14 10 07 09 14 10 09 091 14 09 10 14 09 14 10 061 09'.split(' '),
]

const owners = ['李建国', '张伟民', '吴晓燕', '上海捷运汽车租赁有限公司', '赵文博', '孙丽华', '马骏', '欧阳修文']
const buyers = ['黄志强', '徐静', '何俊杰', '苏州工业园区恒达商贸有限公司', '林婉清', '郭子豪']
const colors = ['04', '03', '01', '19', '06', '05', '02', '14']
const places = ['A区12', 'A区03', 'B区07', 'C区01', '整备车间2号位', '']
const modes = ['PUBLIC', 'PUBLIC', 'PRIVATE', 'DELETGATE_SELL', 'PUBLIC', 'PERSONAL', 'CUSTOM_PRIV']
/**
 * statesOf uses the same ids U1 and U2 for maintenance and recheck, so an id changed here has to
 * be changed there as well.
 */
const staff = [
  { id: 'U1', name: '陈立' },
  { id: 'U2', name: '王一帆' },
]

const pick = <T>(list: T[], index: number) => list[index % list.length]!
const day = 86_400_000
/**
 * A third of a day is eight hours, which turns the UTC output of toISOString into Chinese time:
 * 18:30 UTC becomes 02:30 on the next day. The slice keeps 14 digits, down to the seconds, and
 * drops the milliseconds.
 */
const digits = (time: number) => new Date(time + day / 3).toISOString().replace(/\D/g, '').slice(0, 14)
const date = (time: number) => new Date(time + day / 3).toISOString().slice(0, 10)

function sampleOrder(status: string, index: number): Order {
  // Steps through the models by seven, starting at the fourth. With exactly seven models each
  // order would get the same one.
  const model = pick(models, index * 7 + 3)
  const stage = stageOf(status)
  // Each further index is two days and about an hour older. The 60 extra days of stage '30' leave
  // room for the sale, which is dated 20 days after the order and must not lie in the future.
  const created = Date.now() - (index * 2 + (stage === '30' ? 60 : 1)) * day - index * 3_700_000
  const guide = Number(model.modelGuidePrice)
  // The guide price is in units of ten thousand. With a guide price of 20 and index 1, 12.4 is
  // rounded to 12 and the result is 120,000 + 2,500 = 122,500; the sale price, at 0.7, would be
  // 140,000.
  const purcPrice = Math.round(guide * 0.62) * 10_000 + (index % 4) * 2500
  // The seller's index runs ahead by one for each three orders, so the pair varies: at index 1
  // both are U2, at index 3 U2 buys and U1 sells.
  const [buyer, seller] = [pick(staff, index), pick(staff, index + Math.floor(index / 3))]
  const color = pick(colors, index)
  const inStock = stage === '20' || status === '14'
  // Decides together whether there is a sale price, a seller and a buyer, so these are either all
  // present or all absent.
  const sold = ['10', '11', '12', '13', '14', '15', '091'].includes(status)
  // The remainder plus 10,000 stays between 10,000 and 99,999, so the number has five digits:
  // index 0 gives 88213, index 3 wraps round to 10744.
  const plate = `沪${pick(['A', 'B', 'E', 'C'], index)}${((78_213 + index * 4177) % 90_000) + 10_000}`
  // The order number ends in 1001 plus the index, which keeps it unique even for orders made on
  // the same day. The parts of vinNo add up to the 17 characters of a real one, as long as its two
  // counters keep eight and four digits.
  return {
    compId: 'C1001',
    carOrderNo: `CO${digits(created).slice(0, 8)}${String(1001 + index)}`,
    carId: `CAR${1001 + index}`,
    vinNo: `L${pick(['SV', 'FV', 'BV', 'HG'], index)}AB${String(41_872_301 + index * 7919)}${String(1000 + index * 13)}`,
    carBrand: model.modelName,
    carModelId: model.carModelId,
    carBodyType: model.carBodyType,
    carNo: index % 11 === 4 ? '' : plate,
    carPic: index % 9 === 5 ? '' : carPicture(color, model.carBodyType === '7'),
    carColor: color,
    ordSts: status,
    ordStage: stage,
    ...statesOf(status, stage, index),
    inventorySts: inStock
      ? status === '14'
        ? 'OUTBOUND'
        : pick(['STORAGE', 'STORAGE', 'CAR_HOSTLING', 'LENDOUT'], index)
      : 'NOT_MARK',
    inventoryLocation: inStock && status !== '14' ? pick(places, index) : '',
    networkPrice: stage === '10' ? '' : (guide * 0.7).toFixed(2),
    carStatus: {
      10: status === '00' ? 'ENTER' : 'PURCHASING',
      20: status === '09' ? 'TO_SALE' : 'IN_SALE',
      30: status === '14' ? 'SOLD' : 'ABANDON',
    }[stage],
    ownerAccProperty: pick(modes, index),
    carBookSts: status === '09' && index % 5 === 1 ? 'RESERVED' : 'NOT_BOOKED',
    maintainSts: stage === '20' ? pick(['MT_END', 'MT_PROCESSING', 'NOT_INIT'], index) : 'NOT_INIT',
    purcPrice,
    buyerPrice: sold ? Math.round(guide * 0.7) * 10_000 : undefined,
    notPayAmount: ['07', '061', '06'].includes(status) ? purcPrice - 60_000 : 0,
    collectedAmt: ['10', '13'].includes(status) ? Math.round(guide * 0.7) * 10_000 - 20_000 : 0,
    selfFlag: false,
    sellPersonFlg: false,
    firstLicDt: date(Date.UTC(Number(model.modelYear), index % 12, 1 + (index % 27))),
    mileage: (1.2 + (index % 17) * 0.63).toFixed(1),
    inventoryDays: stage === '20' ? 3 + ((index * 5) % 70) : 0,
    mntFlg: index % 3 ? 'Y' : 'N',
    insFlg: index % 4 === 1 ? 'Y' : 'N',
    detectionFlg: index % 5 === 2 ? 'Y' : 'N',
    purcPersonId: buyer.id,
    purcerNickNm: buyer.name,
    purcCompleteTime: stage === '10' ? '' : date(created + 2 * day),
    sellPersonId: sold ? seller.id : undefined,
    sellerNickNm: sold ? seller.name : '',
    sellCompleteTime: ['13', '14'].includes(status) ? date(created + 20 * day) : '',
    traderName: '安行名车（上海）有限公司',
    carCustomCode: index % 3 ? `AX-${1001 + index}` : '',
    carSellerName: pick(owners, index),
    carBuyerName: sold ? pick(buyers, index) : undefined,
    hasOrdFlag: status === '00' ? 'N' : 'Y',
    ordCrtTm: digits(created),
  }
}

/** The company's car orders: some sixty, over all statuses. */
export const orders = new Records<Order>('carOrderNo', () => statuses.map(sampleOrder))
