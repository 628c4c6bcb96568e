import type { PosRecord } from '@/api/electronicAccount'
import { type Owned, Records } from '../core/records'
import { stamp } from '../core/time'

const day = 86_400_000

/** What was taken and paid back by card before the sample begins, over more than a year. */
export const earlierPosRecords = new Records<PosRecord & Owned & { posMercNo: string }>('bizOrderNo', () =>
  Array.from({ length: 42 }, (_, place) => ({
    compId: 'C1002',
    posMercNo: place % 3 ? 'PC100201' : 'PC100202',
    bizOrderNo: `SK2${String(900 - place).padStart(3, '0')}`,
    bizOrderType: place % 7 === 4 ? '02' : '01',
    tranSts: place % 9 === 5 ? 'F' : 'S',
    amt: [5000, 12_800, 1280.5, 30_000, 2000][place % 5]!,
    finishTime: stamp(Date.now() - (9 + place * 11) * day - place * 47 * 60_000),
  })),
)
