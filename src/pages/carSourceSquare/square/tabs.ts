import {
  type CarSource,
  type CarSourceQuery,
  type ChatRoom,
  chatRoomList,
  sourceInfoList,
  sourceInfoMarketList,
  sourceInfoOtherList,
} from '@/api/carMarket'
import { type PageOf, pageWith } from '@/api/paging'

/** What a tab lists: a car that is offered, or a room in which dealers talk about one. */
interface Row {
  no: string
  source?: CarSource
  room?: ChatRoom
}

interface Tab {
  name: string
  ask: (query: CarSourceQuery) => Promise<PageOf<Row>>
}

const sourcesOf = (page: PageOf<CarSource>) => pageWith(page, (source): Row => ({ no: source.carSourceNo, source }))
const roomsOf = (page: PageOf<ChatRoom>) => pageWith(page, (room): Row => ({ no: room.roomNo, room }))

export const tabs: Tab[] = [
  { name: '推荐车源', ask: (query) => sourceInfoMarketList(query).then(sourcesOf) },
  { name: '全部车源', ask: (query) => sourceInfoOtherList(query).then(sourcesOf) },
  {
    name: '我的车源',
    ask: (query) => sourceInfoList(query).then(sourcesOf),
  },
  {
    name: '消息',
    ask: (query) => chatRoomList(query).then(roomsOf),
  },
]

/** The tab with the cars of all others, which only those see who offer theirs. */
export const allSources = 1
export const ownSources = 2
