import { md5 } from 'js-md5'
import {
  CarLogin,
  createPassWd,
  loginOut,
  riskLogin,
  SendCheckCode,
  uptQuery,
  type AppVersion,
  type LoginReply,
} from '@/api/account'
import { answer, refuse } from './core/answer'
import { Records } from './core/records'
import { decrypt, hashPassword } from './core/secrets'
import { closeSession, openSession } from './core/sessions'
import { users, type User } from './sample/people'

const smsCode = '123456'
const passwordSalt = 'trelvo'

/** Versions that an installed app is told of; none newer at first. */
export const versions = new Records<AppVersion>('version')

const byPhone = (phone: string) => users.find((user) => user.phone === phone) ?? refuse('该手机号尚未注册')

/** Refuses a request whose fields were changed on their way. */
function checkSign(sign: string, ...fields: (string | number)[]) {
  if (sign !== md5(fields.join('') + import.meta.env.VITE_SIGN_SUFFIX)) refuse('签名校验失败')
}

const hashOf = (passWd: string) => hashPassword(decrypt(passWd), passwordSalt)

interface Proof {
  phone: string
  passWd?: string
  smsCode?: string
}

async function prove(user: User, proof: Proof) {
  if (proof.smsCode !== undefined) return proof.smsCode === smsCode || refuse('验证码错误')
  if (!user.password || (await hashOf(proof.passWd ?? '')) !== user.password) refuse('手机号或密码错误')
}

answer(SendCheckCode, ({ phone, smsType }) => {
  const known = users.find((user) => user.phone === phone)
  if (!known && smsType === '01') refuse('该手机号尚未注册')
  return { registerStatus: known ? 'Y' : 'N' }
})

answer(CarLogin, async (input): Promise<LoginReply> => {
  checkSign(input.sign, input.phone, input.smsCode ?? input.passWd ?? '', input.timestamp)
  const user = byPhone(input.phone)
  await prove(user, input)
  const waits = !user.password || Boolean(user.risky)
  const { token, mngToken } = openSession(user, waits)
  const reply = { token, mngToken, phone: user.phone }
  if (!user.password) return { ...reply, passWdFlg: 'N' }
  return user.risky ? { ...reply, riskFlg: 'Y', riskType: input.smsCode === undefined ? 'SMS' : 'PW' } : reply
})

answer(
  riskLogin,
  async (input, session) => {
    await prove(session.user, input)
    session.user.risky = false
    closeSession(session)
    const { token, mngToken } = openSession(session.user)
    return { token, mngToken }
  },
  { unfinished: true },
)

answer(
  createPassWd,
  async ({ passWd, sign, timestamp }, session) => {
    checkSign(sign, passWd, timestamp)
    session.user.password = await hashOf(passWd)
    closeSession(session)
    const { token, mngToken } = openSession(session.user)
    return { token, mngToken }
  },
  { unfinished: true },
)

answer(loginOut, (_, session) => void closeSession(session))

answer(uptQuery, () => {
  const newest = [...versions.values()].at(-1)
  return newest ?? { isUpdate: false, forceUpdate: false, verDesc: '', verUrl: '', version: '' }
})
