import { companies, users, type Company, type User } from '../sample/people'
import { Records } from './records'

/** Who does something, and for which company. */
export interface Caller {
  user: User
  company: Company
}

/** All that tells whose records are meant. */
export type OfCompany = Pick<Caller, 'company'>

/** A sign-in, which is the caller of an endpoint. */
export interface Session extends Caller {
  /** what both tokens hold */
  key: string
  /** waits for the first password or a second proof */
  unfinished: boolean
}

const kindOf = (isPC: boolean) => (isPC ? 'management' : 'merchant')

const closed = new Records<Pick<Session, 'key'>>('key')

/** Starts a session. Its tokens say whose it is, so that it outlives a restart. */
export function openSession(user: User, unfinished = false, compId = user.compIds[0]!) {
  const key = [user.id, compId, unfinished ? 'unfinished' : 'open', crypto.randomUUID()].join('.')
  return { token: `${kindOf(false)}.${key}`, mngToken: `${kindOf(true)}.${key}` }
}

export const closeSession = ({ key }: Session) => void closed.add({ key })

export function sessionOf(token: string, isPC: boolean): Session | undefined {
  const [kind, userId = '', compId = '', state] = token.split('.')
  const key = token.slice(token.indexOf('.') + 1)
  if (kind !== kindOf(isPC) || closed.has(key) || !users.get(userId)?.compIds.includes(compId)) return undefined
  return { ...callerOf(userId, compId), key, unfinished: state === 'unfinished' }
}

/** A user as the caller for one of his companies, the first if none is named. */
export function callerOf(userId: string, compId = users.get(userId)!.compIds[0]!): Caller {
  return { user: users.get(userId)!, company: companies.get(compId)! }
}
