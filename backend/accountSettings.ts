/*
 * Changes what a signed-in user signs in with, and takes his request to leave. Either way to a new
 * password stores its hash and then renews the session. The phone changes in two steps that share
 * phoneChanges: oldPhone proves the current number and hands out a key, which mercPhone must bring
 * back.
 */
import { deleteAccountReq, mercPhone, oldPhone, PwdReset, PwdUpd } from '@/api/account'
import { answer, refuse } from './core/answer'
import { Records } from './core/records'
import { checkCode, checkSign, hashOf, hasPassword, renewed, userOf } from './core/credentials'
import { staff } from './sample/staff'

/** Users who have proved their current phone and may now change it. */
const phoneChanges = new Records<{ key: string; userId: string }>('key')

answer(PwdUpd, async ({ oldPassWd, newPassWd, sign, timestamp }, session) => {
  checkSign(sign, oldPassWd, newPassWd, timestamp)
  if (!(await hasPassword(session.user, oldPassWd))) refuse('旧密码错误')
  session.user.password = await hashOf(newPassWd)
  return renewed(session)
})

answer(PwdReset, async ({ phone, smsCode, passWd, sign, timestamp }, session) => {
  checkSign(sign, phone, smsCode, passWd, timestamp)
  checkCode(smsCode)
  if (userOf(phone) !== session.user) refuse('手机号与当前账户不一致')
  session.user.password = await hashOf(passWd)
  return renewed(session)
})

answer(oldPhone, ({ oldPhone: phone, oldSmsCode, sign, timestamp }, { user }) => {
  checkSign(sign, phone, oldSmsCode, timestamp)
  checkCode(oldSmsCode)
  if (userOf(phone) !== user) refuse('手机号与当前账户不一致')
  return phoneChanges.add({ key: crypto.randomUUID(), userId: user.id }).key
})

answer(mercPhone, (input, session) => {
  checkSign(input.sign, input.newPhone, input.oldPhone, input.timestamp)
  checkCode(input.newSmsCode)
  const { user } = session
  // A key that is unknown, used up or another user's fails this one comparison.
  if (phoneChanges.get(input.key)?.userId !== user.id) refuse('请重新验证当前手机号')
  if (userOf(input.newPhone)) refuse('该手机号已注册')
  // Deleted after the last check, so that a refused new number leaves the key for another try,
  // while a successful change uses it up.
  phoneChanges.delete(input.key)
  // The number is kept with the user and with his staff entry, so both are written together.
  user.phone = staff.get(user.id)!.phone = String(input.newPhone)
  return renewed(session)
})

answer(deleteAccountReq, ({ reason }, { user }) => {
  if (!reason) refuse('请填写注销原因')
  if (user.leaving) refuse('注销申请正在处理中')
  user.leaving = reason
  return { msg: '注销申请已提交，我们会尽快处理' }
})
