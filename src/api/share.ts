import { endpoint } from './endpoint'

/** "NEED": photos for outsiders should be added first */
type PhotoStatus = 'NEED' | 'UNNEED'

/** Tells whether the company's store is described well enough to be shared. */
export const qryShare = endpoint<void, { shareInfoFlag: boolean }>('POST /kvrs/share/user/qryShare')
export const carPicVerify = endpoint<{ carOrderNo: string }, { status: PhotoStatus }>('POST /kvrs/share/carPicVerify')
/** Answers the code under which the cars can be shared together. */
export const moreCarPicVerify = endpoint<{ carOrderNoList: string[] }, { status: PhotoStatus; shortCode: string }>(
  'POST /kvrs/share/moreCarPicVerify',
)
/** Answers the number of new customer leads. */
export const userNum = endpoint<void, { userNum: number }>('POST /kvrs/share/user/userNum')
