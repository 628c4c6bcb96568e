/*
 * Signs users in by WeChat and binds or unbinds their accounts. A bound account gets a session at
 * once. An unbound one is kept in strangers under a session key, with which outSideBindLogin later
 * ties it to a phone and opens the session.
 */
import {
  appBindLogin,
  bindInside,
  bindVerifyCode,
  outSideBindLogin,
  qryBindInfo,
  unbindInside,
  type BindLoginReply,
} from '@/api/account'
import { answer, refuse } from './core/answer'
import { Records } from './core/records'
import { openSession } from './core/sessions'
import { checkCode, checkSign, hashOf, register, userOf } from './core/credentials'
import { companies, users } from './sample/people'

/** WeChat accounts that have signed in but belong to no user yet. */
const strangers = new Records<{ sessionKey: string; weixin: string }>('sessionKey')

/** WeChat would trade the code for the account's name; here the code is that name. */
const accountOf = (code: string) => code || refuse('微信授权已失效')

/** Whoever has left every company leaves his WeChat to his next account. */
const boundTo = (weixin: string) => users.find((user) => user.weixin === weixin && user.compIds.length > 0)

answer(appBindLogin, ({ code }): BindLoginReply => {
  const weixin = accountOf(code)
  const user = boundTo(weixin)
  // The empty token goes with a session key, which stands for the account until a phone is given.
  if (!user) return { token: '', sessionKey: strangers.add({ sessionKey: crypto.randomUUID(), weixin }).sessionKey }
  const reply = { ...openSession(user, user.risky), phone: user.phone, bindType: 'bind' }
  return user.risky ? { ...reply, riskFlg: 'Y', riskType: 'SMS' } : reply
})

answer(bindVerifyCode, ({ phone }) => ({ registerStatus: userOf(phone) ? 'Y' : 'N' }))

answer(outSideBindLogin, async ({ phone, passWd, smsCode, sessionKey, sign, timestamp }) => {
  checkSign(sign, phone, passWd, smsCode, timestamp)
  checkCode(smsCode)
  const { weixin } = strangers.get(sessionKey) ?? refuse('微信授权已失效')
  const known = userOf(phone)
  if (!known && !passWd) refuse('请设置登录密码')
  if (known?.weixin) refuse('该手机号已绑定其他微信')
  // A user who is already known keeps his password, whatever was sent; a new one joins the first
  // company in the list.
  const user = known ?? register(phone, [...companies.keys()][0]!, await hashOf(passWd))
  user.weixin = weixin
  // Comes after the refusals above, so that a wrong phone or a missing password can be put right
  // with the same key.
  strangers.delete(sessionKey)
  return openSession(user)
})

answer(qryBindInfo, ({ identityType }, { user }) =>
  identityType === 'wx' && user.weixin ? { bindType: 'bind', nickName: user.weixin } : { bindType: '', nickName: '' },
)

answer(bindInside, ({ code }, { user }) => {
  const weixin = accountOf(code)
  // This finds the user himself too, so while he belongs to a company he can't bind the same
  // account twice.
  if (boundTo(weixin)) refuse('该微信已绑定其他账户')
  user.weixin = weixin
  return { status: '00' }
})

answer(unbindInside, (_, { user }) => {
  user.weixin = undefined
  return { status: '00' }
})
