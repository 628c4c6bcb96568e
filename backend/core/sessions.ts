import { companies, users, type Company, type User } from '../sample/people'
import { Records } from './records'

/** Who does something, and for which company. */
export interface Caller {
  user: User
  company: Company
}

/** The caller of an endpoint. */
export interface Context extends Caller {
  /** the session that both tokens name */
  session: string
  /** waits for the first password or a second proof */
  unfinished: boolean
}

const kindOf = (isPC: boolean) => (isPC ? 'management' : 'merchant')

const closed = new Records<{ session: string }>('session')

/** Starts a session. Its tokens say whose it is, so that it outlives a restart. */
export function openSession(user: User, unfinished = false, compId = user.compIds[0]!) {
  const session = [user.id, compId, unfinished ? 'unfinished' : 'open', crypto.randomUUID()].join('.')
  return { token: `${kindOf(false)}.${session}`, mngToken: `${kindOf(true)}.${session}` }
}

export const closeSession = ({ session }: Context) => void closed.add({ session })

export function sessionOf(token: string, isPC: boolean): Context | undefined {
  const [kind, userId = '', compId = '', state] = token.split('.')
  const session = token.slice(token.indexOf('.') + 1)
  if (kind !== kindOf(isPC) || closed.has(session) || !users.get(userId)?.compIds.includes(compId)) return undefined
  return { ...callerOf(userId, compId), session, unfinished: state === 'unfinished' }
}

/** A user as the caller for one of his companies, the first if none is named. */
export function callerOf(userId: string, compId = users.get(userId)!.compIds[0]!): Caller {
  return { user: users.get(userId)!, company: companies.get(compId)! }
}
