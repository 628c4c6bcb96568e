import { carsOnSale } from '../cars/store'
import { stamp } from '../core/time'
import type { Room } from '../market/rooms'
import type { Source } from '../market/sources'
import { type Dealer, fullEdition, standardEdition } from './dealers'
import { allAround } from './photos'

const hour = 3_600_000

/** Whom the full edition has appointed to sell to other dealers. */
export const salesContacts: Record<string, string[]> = { C1001: ['U15', 'U16', 'U17'] }

/** Most cars on sale are offered. One of them waits for its price, and one was taken down. */
function offered({ compId, first, staff }: Dealer): Source[] {
  const contacts = salesContacts[compId] ?? staff.map(({ id }) => id)
  return carsOnSale(compId)
    .slice(0, -2)
    .map(({ carOrderNo, carColor, networkPrice }, index) => ({
      carSourceNo: `CY${first + 1000 + index}`,
      compId,
      carOrderNo,
      status: index === 3 ? 'DOWN' : 'UP',
      price: index === 2 ? '' : (Number(networkPrice) * 0.94).toFixed(2),
      contactUserId: contacts[index % contacts.length],
      ordCarFiles: [allAround('OUT', carColor)],
      upTime: stamp(Date.now() - (index * 31 + (first % 7) + 2) * hour),
    }))
}

export const sampleSources = () => [fullEdition, standardEdition].flatMap(offered)

/** Somebody has phoned about a source. */
const room = (roomNo: string, compId: string, carSourceNo: string, createBy: string, hours: number[]): Room => ({
  roomNo,
  compId,
  carSourceNo,
  messages: hours.map((ago) => ({
    createBy,
    createTime: stamp(Date.now() - ago * hour),
    content: '发起电话联系',
    messageType: '1',
  })),
})

export const sampleRooms = () => [
  room('DH1001', 'C1002', 'CY2001', '沈佳', [4, 27, 29]),
  room('DH1002', 'C1002', 'CY2002', '吴海波', [50]),
  room('DH1003', 'C1001', 'CY3001', '王一帆', [9, 75]),
]
