/*
 * Answers the requests by which a user gets in and out, joins by invitation, has a code sent or
 * asks for a newer version. Signing in checks the signature, finds the user by phone and then has
 * him prove himself. A user without a password, or one marked risky, gets a session that still
 * waits; riskLogin and createPassWd are answered with the unfinished option, lift what it waits
 * for and renew it.
 */
import {
  CarLogin,
  createPassWd,
  inviRegister,
  loginOut,
  riskLogin,
  SendCheckCode,
  uptQuery,
  type AppVersion,
  type LoginReply,
} from '@/api/account'
import { answer, refuse } from './core/answer'
import { Records } from './core/records'
import { closeSession, openSession } from './core/sessions'
import { checkCode, checkSign, hashOf, hasPassword, register, renewed, userOf } from './core/credentials'
import { users, type User } from './sample/people'

/** Versions that an installed app is told of; none newer at first. */
export const versions = new Records<AppVersion>('version')

const unknownPhone = '该手机号尚未注册'

/**
 * A code that is sent decides alone, even beside a password. The test is for undefined, so an
 * empty code is checked as a code too.
 */
async function prove(user: User, proof: { passWd?: string; smsCode?: string }) {
  if (proof.smsCode !== undefined) checkCode(proof.smsCode)
  else if (!(await hasPassword(user, proof.passWd ?? ''))) refuse('手机号或密码错误')
}

/** Codes for a phone that is new to the back end: an invitation and a change of the phone. */
const forNewPhones = ['02', '06']

answer(SendCheckCode, ({ phone, smsType }) => {
  const known = Boolean(userOf(phone))
  // A registered phone passes with any type but 02 and 06 and gets Y; an unknown one passes with
  // just these two and gets N.
  const wantsNew = forNewPhones.includes(smsType)
  if (known && wantsNew) refuse('该手机号已注册')
  if (!known && !wantsNew) refuse(unknownPhone)
  return { registerStatus: known ? 'Y' : 'N' }
})

answer(CarLogin, async (input): Promise<LoginReply> => {
  checkSign(input.sign, input.phone, input.smsCode ?? input.passWd ?? '', input.timestamp)
  const user = userOf(input.phone) ?? refuse(unknownPhone)
  await prove(user, input)
  const waits = !user.password || Boolean(user.risky)
  const reply = { ...openSession(user, waits), phone: user.phone }
  // A missing password goes first, so a risky user without one isn't told of the risk here.
  // Otherwise he is asked for the other proof: SMS after a password, PW after a code.
  if (!user.password) return { ...reply, passWdFlg: 'N' }
  return user.risky ? { ...reply, riskFlg: 'Y', riskType: input.smsCode === undefined ? 'SMS' : 'PW' } : reply
})

answer(
  riskLogin,
  async (input, session) => {
    await prove(session.user, input)
    session.user.risky = false
    return renewed(session)
  },
  { unfinished: true },
)

answer(
  createPassWd,
  async ({ passWd, sign, timestamp }, session) => {
    checkSign(sign, passWd, timestamp)
    session.user.password = await hashOf(passWd)
    return renewed(session)
  },
  { unfinished: true },
)

answer(inviRegister, ({ phone, smsCode, salesmanId, sign, timestamp }) => {
  checkSign(sign, phone, smsCode, timestamp)
  checkCode(smsCode)
  // The default refuses both an unknown salesman and one without a company.
  const [compId = refuse('邀请链接已失效')] = users.get(salesmanId)?.compIds ?? []
  if (userOf(phone)) refuse('该手机号已注册')
  return openSession(register(phone, compId), true)
})

answer(loginOut, (_, session) => void closeSession(session))

answer(uptQuery, () => {
  const newest = [...versions.values()].at(-1)
  return newest ?? { isUpdate: false, forceUpdate: false, verDesc: '', verUrl: '', version: '' }
})
