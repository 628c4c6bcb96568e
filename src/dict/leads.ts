import type { Codes } from './types'

/** How far a customer who has looked at something shared has been followed up (`flowerSts`). */
export const followUpStates: Codes = { '01': '待跟进', '02': '已联系' }

/** Where he looked at it (`userOrigin`). */
export const leadOrigins: Codes = { wxxcx: '微信小程序', h5: 'H5' }

/** For lists, where a customer whose origin isn't known counts as one of the mini program. */
export const originOf = ({ userOrigin = '' }: { userOrigin?: string }) => leadOrigins[userOrigin] ?? leadOrigins.wxxcx
