import type { ChatMessage } from '@/api/carMarket'
import { refuse } from '../core/answer'
import { newNumber, type Owned, Records } from '../core/records'
import type { Caller, OfCompany } from '../core/sessions'
import { now } from '../core/time'
import { sampleRooms } from '../sample/sources'
import { carOf, type Source, sourceOf } from './sources'

/** What a dealer says about a source to the one who offers it. It belongs to him who asks, and both read it. */
export interface Room extends Owned {
  roomNo: string
  carSourceNo: string
  /** the newest first */
  messages: ChatMessage[]
}

const rooms = new Records<Room>('roomNo', sampleRooms)

const mayEnter = ({ compId, carSourceNo }: Room, { company }: OfCompany) =>
  [compId, sourceOf(carSourceNo).compId].includes(company.id)

export function roomOf(roomNo: string, caller: Caller) {
  const room = rooms.get(roomNo)
  return room && mayEnter(room, caller) ? room : refuse('对话不存在')
}

/** The room in which a dealer talks about a source, which is opened when he first wants to. */
export const roomAbout = ({ carSourceNo }: Source, { company }: Caller) =>
  rooms.find((room) => room.carSourceNo === carSourceNo && room.compId === company.id) ??
  rooms.add({ roomNo: newNumber('DH'), compId: company.id, carSourceNo, messages: [] })

export const say = (room: Room, message: Pick<ChatMessage, 'content' | 'messageType'>, { user }: Caller) =>
  void room.messages.unshift({ ...message, createBy: user.name, createTime: now() })

/** The rooms of a company in which something was said. */
export const roomsOf = (caller: Caller) =>
  rooms
    .filter((room) => room.messages.length > 0 && mayEnter(room, caller))
    .map(({ roomNo, carSourceNo, messages: [latest] }) => ({
      roomNo,
      carSourceNo,
      modelName: carOf(sourceOf(carSourceNo)).carBrand,
      latestSendUsrName: latest!.createBy,
      latestMsg: latest!.content,
      latestSendTime: latest!.createTime,
    }))
