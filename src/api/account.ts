import { endpoint } from './endpoint'

/** "wx" a WeChat account, "ios" an Apple account */
export type IdentityType = 'wx' | 'ios'

/** What an account request is signed with. */
export interface Signature {
  sign: string
  /** the signed moment in milliseconds */
  timestamp: number
}

interface Credentials {
  phone: string
  /** "01" by password, "02" by SMS code */
  logTyp: '01' | '02'
  passWd?: string
  smsCode?: string
  brandId: string
  /** push client of this installation */
  cid: string
  timestamp: number
}

export interface TokenReply {
  /** session of the merchant back end */
  token: string
  /** session of the management back end */
  mngToken?: string
}

export interface LoginReply extends TokenReply {
  /** "N": the account has no password yet */
  passWdFlg?: string
  /** set when the sign-in must be verified again */
  riskFlg?: string
  riskType?: 'PW' | 'SMS'
  phone?: string
}

export interface BindLoginReply extends LoginReply {
  avatar?: string
  /** "bind": the outside account belongs to a user here */
  bindType?: string
  sessionKey?: string
}

const quiet = { notoken: true, isNoShowToast: true }

export const CarLogin = endpoint<Credentials & { sign: string }, LoginReply>('POST /kvrs/cus/login', quiet)
export const riskLogin = endpoint<Credentials, TokenReply>('POST /kvrs/cus/riskLogin')
/** `smsType`: "01" sign-in, "02" invitation, "03" forgotten password, "05" current phone, "06" new phone, "08" risk */
export const SendCheckCode = endpoint<
  { phone: string; smsType: string; brandId: string },
  { registerStatus?: string } | undefined
>('POST /kvrs/cus/sendCheckCode', quiet)
export const inviRegister = endpoint<Credentials & { smsCode: string; sign: string; salesmanId: string }, TokenReply>(
  'POST /kvrs/cus/inviRegister',
  quiet,
)
export const RegistCarInf = endpoint<object>('POST /kvrs/cus/registCarInf', quiet)
export const loginOut = endpoint('POST /kvrs/cus/loginOut', { quiet: true })

export const createPassWd = endpoint<Signature & { passWd: string }, TokenReply>('POST /kvrs/cus/createPassWd')
export const PwdUpd = endpoint<Signature & { oldPassWd: string; newPassWd: string }, TokenReply>(
  'POST /kvrs/cus/updatePassWd',
)
export const PwdReset = endpoint<Signature & { phone: number; passWd: string; smsCode: string }, TokenReply>(
  'POST /kvrs/cus/resetPassWd',
)
/** Answers the key that `mercPhone` needs. */
export const oldPhone = endpoint<Signature & { oldPhone: number; oldSmsCode: string }, string>(
  'POST /kvrs/cus/check/ordPhone',
)
export const mercPhone = endpoint<
  Signature & { key: string; newPhone: number; oldPhone: string; newSmsCode: string },
  TokenReply
>('POST /kvrs/cus/update/mercPhone')
export const deleteAccountReq = endpoint<{ reason: string }, { msg: string }>('POST /kvrs/cus/deleteAccountReq', {
  isNoShowToast: true,
  whole: true,
})

export const appBindLogin = endpoint<{ code: string; identityType: IdentityType; cid: string }, BindLoginReply>(
  'POST /appAuth/base/appBindLogin',
  { notoken: true },
)
/** `registerStatus` "N": the phone has no account yet, so that binding needs a password for a new one. */
export const bindVerifyCode = endpoint<
  { phone: string; identityType: IdentityType; brandId: string },
  { registerStatus?: string }
>('POST /appAuth/base/bindVerifyCode', { notoken: true })
export const outSideBindLogin = endpoint<
  Signature & {
    phone: number
    /** empty unless an account is to be registered */
    passWd: string
    smsCode: string
    identityType: IdentityType
    /** names the outside account, as `appBindLogin` answered it */
    sessionKey: string
    cid: string
    brandId: string
    logTyp: '02'
  },
  TokenReply
>('POST /appAuth/base/outSideBindLogin', { notoken: true })
export const qryBindInfo = endpoint<{ identityType: IdentityType }, { bindType: string; nickName: string }>(
  'POST /appAuth/base/qryBindInfo',
)
export const bindInside = endpoint<{ code: string; identityType: IdentityType }, { status: string }>(
  'POST /appAuth/base/bindInside',
)
export const unbindInside = endpoint<{ identityType: IdentityType }, { status: string }>(
  'POST /appAuth/base/unbindInside',
)

export interface AppVersion {
  isUpdate: boolean
  forceUpdate: boolean
  verDesc: string
  /** address of the installation package */
  verUrl: string
  version: string
}

export const uptQuery = endpoint<{ appType: 'car'; brandId: string }, AppVersion>('POST /kvrs/pub/appVer/uptQuery', {
  notoken: true,
})
