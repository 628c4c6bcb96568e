import { chatRoomCallRelate } from '@/api/carMarket'

/** Tells the other dealer, in the room about a source, that he was called. */
export const noteCall = (roomNo: string) => chatRoomCallRelate({ roomNo, messageType: '1', content: '发起电话联系' })
