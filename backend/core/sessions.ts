import { companies, users, type Company, type User } from '../sample/people'
import { Records } from './records'

export interface Session {
  token: string
  mngToken: string
  userId: string
  compId: string
  /** waits for the first password or a second proof */
  unfinished: boolean
}

/** Who is calling, and for which company. */
export interface Context extends Session {
  user: User
  company: Company
}

const sessions = new Records<Session>('token')

/** Starts a session; an earlier one of the same user goes on. */
export function openSession(user: User, unfinished = false, compId = user.compIds[0]!) {
  const { id: userId } = user
  return sessions.add({ token: crypto.randomUUID(), mngToken: crypto.randomUUID(), userId, compId, unfinished })
}

export const closeSession = ({ token }: Session) => sessions.delete(token)

export function sessionOf(token: string, isPC: boolean): Context | undefined {
  const session = isPC ? sessions.find(({ mngToken }) => mngToken === token) : sessions.get(token)
  return session && { ...session, user: users.get(session.userId)!, company: companies.get(session.compId)! }
}
