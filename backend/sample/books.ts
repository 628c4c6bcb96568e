/*
 * Fills the books of two dealers with sample entries. Some belong to cars that have been entered
 * or sold, some to today, and the rest to the 24 months up to now. All of them pass through enter,
 * which looks up the fee item and numbers the entries with one shared count. That number also
 * settles who applied, how it was paid and whether a voucher is attached.
 */
import { at } from '@/dict/orderStatus'
import { type Entry, written } from '../books/entries'
import { reached } from '../cars/status'
import { orders } from '../cars/store'
import { stamp } from '../core/time'
import { type Dealer, fullEdition, standardEdition } from './dealers'
import { feeItems } from './feeItems'
import { paper } from './photos'

type Plan = [feeId: string, feeAmt: number, remarks?: string]
/**
 * An entry must tell its time and may replace any other field that enter fills in.
 */
type Told = Pick<Entry, 'dealTime'> & Partial<Entry>

const day = 86_400_000
const voucher = [{ ...paper('1041'), fileType: 'fee01' }]

let count = 0

function enter({ compId, staff, body }: Dealer, [feeId, feeAmt, remarks]: Plan, told: Told) {
  const { feeTyp, feeNm, feeCode, catalogTyp } = feeItems.get(feeId)!
  const number = ++count
  // Payments take their way of paying from the items that begin with 6, income from those with 5.
  // Payment number 5 gets '602', as 5 % 4 is 1.
  const way = feeItems.get(`${feeTyp === 'PAY' ? 6 : 5}0${1 + (number % 4)}`)!
  written.add({
    id: `JZ${compId.slice(1)}${number}`,
    compId,
    feeTyp,
    catalogId: catalogTyp as Entry['catalogId'],
    feeId,
    feeNm,
    feeCode,
    feeAmt,
    applyId: staff[number % staff.length]!.id,
    payModId: way.id,
    payMod: way.feeNm,
    feeAttribute: body.traderId,
    remarks,
    files: number % 3 ? [] : voucher,
    ...told,
  })
}

/** What people have entered for the cars beside what the app knows by itself. */
function enterCars(dealer: Dealer) {
  const own = orders.filter(({ compId, enterTime }) => compId === dealer.compId && Boolean(enterTime))
  own.forEach((order, place) => {
    const { carOrderNo, enterTime, sale, traderId } = order
    const told = { carOrderNo, feeAttribute: traderId }
    enter(dealer, ['153', 300], { ...told, dealTime: enterTime! })
    if (place % 3 === 0)
      enter(dealer, ['130', 120, '车展期间停放'], { ...told, dealTime: `${enterTime!.slice(0, 10)} 14:05:20` })
    // The costs and income of a sale are entered only when it has a completion day and the order
    // is done.
    if (!sale?.sellCompleteTime || !reached(order, at.done)) return
    enter(dealer, ['161', 300], { ...told, dealTime: `${sale.sellCompleteTime} 15:30:00` })
    enter(dealer, ['211', 1800, '按揭手续费'], { ...told, dealTime: `${sale.sellCompleteTime} 16:10:00` })
  })
}

/** What came and went today, and each month before. Earlier years are entered as sums. */
function enterDays(dealer: Dealer, size: number) {
  const today = new Date()
  const midnight = new Date(today).setHours(0, 0, 0, 0)
  // Shortly after midnight, an entry from minutes ago would fall on yesterday. It is moved up to
  // midnight, so it still counts for today.
  const ago = (time: number) => ({ dealTime: stamp(Math.max(midnight, Date.now() - time)) })
  enter(dealer, ['183', 236.5, '外地看车往返'], ago(60_000))
  enter(dealer, ['182', 89.9, '打印纸'], ago(120_000))
  enter(dealer, ['221', 600, '展位转租'], ago(180_000))
  for (let month = 0; month < 24; month++) {
    const monthly: [date: number, plan: Plan][] = [
      [2, ['181', 38_000 * size, '展厅月租']],
      [8, ['182', 420 + month * 13.5, '办公耗材']],
      [15, ['183', 1280 + (month % 5) * 210, '外地看车']],
      [21, ['221', 5200 + (month % 4) * 900, '车展补贴']],
    ]
    // One month was spent on more cars than were sold.
    const sums: [date: number, plan: Plan][] = [
      [26, ['222', (2_150_000 + ((month * 7) % 5) * 180_000) * size, '售车款汇总']],
      [
        27,
        ['184', (1_930_000 + ((month * 3) % 5) * 160_000 + (month === 14 ? 900_000 : 0)) * size, '购车款与整备汇总'],
      ],
    ]
    // The six latest months, 0 to 5, go without the sums.
    for (const [date, plan] of month > 5 ? [...monthly, ...sums] : monthly) {
      // Date turns a month below zero into one of the year before. The hour follows from the day:
      // the 15th gives 9 + 7, so 16:12:08.
      const time = new Date(today.getFullYear(), today.getMonth() - month, date, 9 + (date % 8), 12, 8).getTime()
      // Leaves out days of this month that are still to come, and the last 24 hours.
      if (time < Date.now() - day) enter(dealer, plan, { dealTime: stamp(time) })
    }
  }
}

export function keepBooks() {
  // Starting over makes a second run give the same numbers.
  count = 0
  enterCars(fullEdition)
  enterDays(fullEdition, 1)
  enterCars(standardEdition)
  // The factor scales rent and sums: a rent of 38,000 becomes 15,200.
  enterDays(standardEdition, 0.4)
}
