/*
 * Derives card records and merchant balances from collections and refunds; no card entry is stored
 * for them. Both exported functions start from entriesOf, which turns finished money into entries.
 * The record list adds the earlier sample records and filters, while the balances add the entries
 * to each merchant number's starting amount.
 */
import type { PosRecord, PosRecordFilter } from '@/api/electronicAccount'
import { sumOf } from '../core/amounts'
import { hasValues, newestFirst } from '../core/lists'
import { allOwn } from '../core/records'
import type { Caller } from '../core/sessions'
import { now, stamp } from '../core/time'
import { posMerchants } from '../sample/accounts'
import { earlierPosRecords } from '../sample/posRecords'
import { collections } from './collections'
import { refunds } from './refunds'

type Entry = PosRecord & { posMercNo: string }

/** What came in by card, and what went back. */
function entriesOf(caller: Caller): Entry[] {
  // A collection counts once it has a merchant number and a finish time, so money still being
  // asked for gives no entry.
  const taken = allOwn(collections, caller).filter(({ posMercNo, finTime }) => posMercNo && finTime)
  const entry = { tranSts: 'S' }
  // Each collection gives one entry, followed by one for each refund that has arrived. 30,000
  // taken with 12,000 returned gives "01" with 30,000 and "02" with 12,000: amounts stay positive
  // and the type tells the direction.
  return taken.flatMap(({ id, bizNo, posMercNo = '', amount: amt, finTime = '' }) => [
    { ...entry, posMercNo, bizOrderType: '01', amt, finishTime: finTime, bizOrderNo: bizNo },
    ...refunds
      .filter(({ collectionId, refundSuccTime }) => collectionId === id && Boolean(refundSuccTime))
      .map(({ refundNo, amount, refundSuccTime = '' }) => ({
        ...entry,
        posMercNo,
        bizOrderType: '02',
        amt: amount,
        finishTime: refundSuccTime,
        bizOrderNo: refundNo,
      })),
  ])
}

const months: Record<string, number> = { MONTH: 1, MONTH3: 3, YEAR: 12 }

/** The moment so many months ago; without a number all of the past counts. */
function since(count = 0) {
  // A day that the target month lacks runs over into the next one: three months before 31 May is 3
  // March, or 2 March in a leap year.
  const date = new Date(now())
  date.setMonth(date.getMonth() - count)
  // Empty text sorts before any time, so the comparison in posRecords then lets everything
  // through.
  return count ? stamp(date) : ''
}

type Filter = Partial<PosRecordFilter & Pick<Entry, 'posMercNo'>>

export function posRecords({ finishTime = '', bizOrderType, tranSts, posMercNo }: Filter, caller: Caller) {
  // "ALL" is dropped here, as otherwise it would be compared with the entries' own codes.
  const wanted = Object.entries({ bizOrderType, tranSts }).filter(([, code]) => code !== 'ALL')
  const start = since(months[finishTime])
  const found = [...entriesOf(caller), ...allOwn(earlierPosRecords, caller)]
    .filter(hasValues({ posMercNo, ...Object.fromEntries(wanted) }))
    .filter((entry) => entry.finishTime >= start)
  return newestFirst(found, 'finishTime')
}

/** The merchant numbers with their money; what came in today can't be used yet. */
export function posBalances(caller: Caller) {
  const entries = entriesOf(caller)
  return allOwn(posMerchants, caller).map(({ posMercNo, mercRemarks, before }) => {
    const own = entries.filter((entry) => entry.posMercNo === posMercNo)
    // Receipts add to the starting amount and the rest is taken off: 1,000 before, 300 in and 50
    // back make 1,250.
    const sum = (entries: Entry[]) =>
      sumOf([before, ...entries.map(({ bizOrderType, amt }) => (bizOrderType === '01' ? Number(amt) : -Number(amt)))])
    // Compares the date part alone, so an entry becomes usable when the day changes, not 24 hours
    // later.
    const isUsable = ({ finishTime }: Entry) => finishTime.slice(0, 10) < now().slice(0, 10)
    const mercPosBalance = { avlAmt: sum(own.filter(isUsable)).toFixed(2), totalAmt: sum(own).toFixed(2) }
    return { posMercNo, mercRemarks, mercPosBalance }
  })
}
