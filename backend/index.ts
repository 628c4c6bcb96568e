/*
 * Puts the whole sample back end together as one Hono app. Pages under /documents are served by
 * their own routes; calls under /merchant and /management go to a common handler, which passes
 * method, path, input and token to the registered answers and sends the result as JSON. Routes
 * match in the order they are added, so the narrower ones have to stay ahead of /documents and of
 * the two catch-alls.
 */
import { Hono, type Context } from 'hono'
import { cors } from 'hono/cors'
import type { Method } from '@/api/endpoint'
import { reply } from './core/answer'
import { inputOf } from './core/input'
import { reachedAt } from './core/links'
import { freshRecords } from './core/records'
import { documentRoutes } from './documents'
import { contractRoutes } from './documents/contracts'
import { identityCardRoutes } from './documents/identityCards'
import { journalRoutes } from './documents/journals'
import { payingRoutes } from './documents/paying'
import { proofRoutes } from './documents/proof'
import { reportRoutes } from './documents/reports'
import { shareRoutes } from './documents/shares'
import { signingRoutes } from './documents/signing'
import { walletRoutes } from './documents/wallet'
import { fileRoutes } from './file'
import { helpRoutes } from './help'
import './sample'

// Every file beside this one answers a file of `src/api`.
import.meta.glob(['./*.ts', '!./*.test.ts'], { eager: true })
// Runs after the imports above are evaluated, when the stores that they declare exist.
freshRecords()

/** The stand-in for both back ends: every environment of the app leads to the same sample company. */
export const backend = new Hono()
  .use(cors())
  .route('/documents/help', helpRoutes)
  .route('/documents/identity-card', identityCardRoutes)
  .route('/documents/sign', signingRoutes)
  .route('/documents/pay', payingRoutes)
  .route('/documents/proof', proofRoutes)
  .route('/documents/reports', reportRoutes)
  .route('/documents/journals', journalRoutes)
  .route('/documents/share', shareRoutes)
  .route('/documents/wallet', walletRoutes)
  .route('/documents', documentRoutes)
  .route('/merchant/:env/kvrs/pubbase', fileRoutes)
  .route('/merchant/:env/kvrs/car/contract', contractRoutes)
  .all('/merchant/:env/*', (c) => call(c, false))
  .all('/management/:env/*', (c) => call(c, true))

/** Real back ends send null for a field without a value. */
const orNull = (_name: string, value: unknown) => value ?? null

/**
 * Strips the first two parts of the path, the side and the environment: /merchant/dev/car/list is
 * answered as /car/list. That is why every environment reaches the same answers.
 */
async function call(c: Context, isPC: boolean) {
  reachedAt(c.req.url)
  const path = new URL(c.req.url).pathname.replace(/^\/\w+\/[^/]+/, '')
  // A call without the header goes on with an empty token; what it may do is decided in reply.
  const token = c.req.header('Authorization')?.replace('Bearer ', '') ?? ''
  const answer = await reply(isPC, c.req.method as Method, path, await inputOf(c.req.raw), token)
  // The replacer also sees the answer itself, so an answer that returns nothing is sent as null
  // and the body stays valid JSON.
  return c.body(JSON.stringify(answer, orNull), { headers: { 'Content-Type': 'application/json' } })
}
