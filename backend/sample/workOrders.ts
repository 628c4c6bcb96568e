/*
 * Makes the work orders of a sample car from a small table of jobs whose days are relative. A sold
 * car has just the finished job, counted from its sale; others take the list that their number
 * picks, counted from today. claimWork later goes by the end days, with fates of its own for 0, 2
 * and 3 days ago, so moving a job can change its claim.
 */
import type { WorkOrder } from '../cars/workOrders'
import { stamp } from '../core/time'
import { maintainers, workItems } from './workshops'
import { photos } from './photos'

const day = 86_400_000

/** Work on a car: its states, and its first and last day counted from today. */
type Job = [status: WorkOrder['status'], auditStatus: string, from: number, to: number]

const done: Job = ['MT_END', 'S', -16, -11]

/** What the cars in stock have behind and before them. */
const jobs: Job[][] = [
  [done, ['MT_PROCESSING', 'S', -4, 3]],
  [done, ['MT_PROCESSING', 'S', -9, -2]],
  [['TO_MT', 'P', 1, 6]],
  [done, ['MT_CANCEL', 'S', -6, -1]],
  [['MT_END', 'S', -8, -3]],
  [['MT_PROCESSING', 'S', -5, 0]],
  [
    ['MT_CANCEL', 'C', -3, 2],
    ['TO_MT', 'F', 0, 5],
  ],
  [],
]

/**
 * Names are looked up by id, so an item missing from workItems would throw on loading.
 */
const items: WorkOrder['extMaintainDetailVos'] = [
  { itemId: 'I1', itemAmt: 1234.5, itemRemark: '右后门、前保险杠' },
  { itemId: 'I2', itemAmt: 380, kvrsFileRespVoList: [photos('184', '19', '03')] },
  { itemId: 'I3', itemAmt: 1960 },
  { itemId: 'I4', itemAmt: 458.6 },
].map((item) => ({ ...item, itemNm: workItems.get(item.itemId)!.itemNm }))

interface Worked {
  /** number of the car */
  number: number
  /** when its sale was done, if it was */
  sold?: number
  mtPersonId: string
}

/**
 * Car 9 takes jobs[9 % 8], two jobs: ZB91 with items I1 and I2, and ZB92 with I1 and I3. The
 * maintainers' ids must run from 1 without gaps for mtCompId to hit one.
 */
export const sampleWork = ({ number, sold, mtPersonId }: Worked): WorkOrder[] =>
  (sold ? [done] : jobs[number % jobs.length]!).map(([status, auditStatus, from, to], place) => {
    // Days are offsets, negative for the past. Creation uses the earlier of start and day 0, less
    // one, so work that begins tomorrow was still entered yesterday.
    const dayAt = (days: number) => stamp((sold ?? Date.now()) + days * day).slice(0, 10)
    return {
      mtNo: `ZB${number}${place + 1}`,
      mtPersonId,
      mtCompId: String(1 + (number % maintainers.size)),
      status,
      auditStatus,
      createTime: `${dayAt(Math.min(from, 0) - 1)} 16:40:00`,
      mtStartTime: dayAt(from),
      exceptEndTime: dayAt(to),
      actualEndTime: status === 'MT_END' ? dayAt(to) : undefined,
      remark: '出售前整备，先做漆面再做内饰。',
      kvrsFileRespVoList: [photos('183', '04')],
      extMaintainDetailVos: [items[0]!, items[1 + ((number + place) % 3)]!],
    }
  })
