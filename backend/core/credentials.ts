import { md5 } from 'js-md5'
import { buyer, managing, seller, users, type User } from '../sample/people'
import { managerRoles, sellerRole, staff, usualRoles } from '../sample/staff'
import { refuse } from './answer'
import { newNumber } from './records'
import { decrypt, hashPassword } from './secrets'
import { closeSession, openSession, type Session } from './sessions'

const sentCode = '123456'
const passwordSalt = 'trelvo'

const noRights = { manager: false, roles: [], permissions: [], mngPermissions: [] }
const buying = { ...noRights, permissions: buyer }
const selling = { ...noRights, roles: ['SELLER'], permissions: seller }

/** What somebody may do who holds these roles. */
export function rightsOf(roleIds: string[]) {
  if (roleIds.some((id) => managerRoles.includes(id))) return managing
  return roleIds.includes(sellerRole) ? selling : buying
}

export const userOf = (phone: string | number) =>
  users.find((user) => user.phone === String(phone) && user.compIds.length > 0) ?? openAccount(String(phone))

/** Whoever works for a company gets his account when he is first looked for. */
function openAccount(phone: string) {
  const member = staff.find((one) => one.phone === phone && one.compId !== '' && !users.has(one.carUsrId))
  if (!member) return
  const { carUsrId: id, name, deptId, compId, roleIds } = member
  return users.add({ ...rightsOf(roleIds), id, name, phone, deptId, compIds: [compId] })
}

/** Refuses a request whose fields were changed on their way. */
export function checkSign(sign: string, ...fields: (string | number)[]) {
  if (sign !== md5(fields.join('') + import.meta.env.VITE_SIGN_SUFFIX)) refuse('签名校验失败')
}

export const checkCode = (smsCode: string) => void (smsCode === sentCode || refuse('验证码错误'))

/** What is kept of a password that the app has prepared. */
export const hashOf = (passWd: string) => hashPassword(decrypt(passWd), passwordSalt)

export const hasPassword = async (user: User, passWd: string) =>
  Boolean(user.password) && (await hashOf(passWd)) === user.password

/** Ends a session and opens the next one of the same user in the same company. */
export function renewed(session: Session) {
  closeSession(session)
  return openSession(session.user, false, session.company.id)
}

/** A new account, with what every member of its company may do. Its manager finds it among the staff. */
export function register(number: string | number, compId: string, password?: string) {
  const phone = String(number)
  const id = newNumber('U')
  const name = `用户${phone.slice(-4)}`
  staff.add({ carUsrId: id, compId, deptId: '', name, phone, roleIds: [usualRoles[compId]!] })
  return users.add({ ...noRights, id, name, phone, deptId: '', compIds: [compId], password })
}

export const isGranted = (permissions: string[], right: string) =>
  permissions.includes(right) || permissions.includes('*:*:*')

/** Tells who holds a permission. */
export const holders =
  (right: string) =>
  ({ permissions }: User) =>
    isGranted(permissions, right)

export const managers = ({ manager }: User) => manager
