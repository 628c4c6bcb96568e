import { Hono, type Context } from 'hono'
import { cors } from 'hono/cors'
import './account'
import './accountSettings'
import './banks'
import './carModels'
import './carTags'
import './company'
import { contractRoutes } from './contracts'
import { reply } from './core/answer'
import './dictionaries'
import { documentRoutes } from './documents'
import './drafts'
import { fileRoutes } from './files'
import './forms'
import { helpRoutes } from './help'
import './home'
import { identityCardRoutes } from './identityCards'
import './messages'
import './orders'
import './preSale'
import './quickEnter'
import './quickEnterCars'
import './recognition'
import './remarks'
import './staff'
import './userConfig'
import './weixin'
import './workflow'
import './workflowDetails'

/** The stand-in for both back ends: every environment of the app leads to the same sample company. */
export const backend = new Hono()
  .use(cors())
  .route('/documents/help', helpRoutes)
  .route('/documents/identity-card', identityCardRoutes)
  .route('/documents', documentRoutes)
  .route('/merchant/:env/kvrs/pubbase', fileRoutes)
  .route('/merchant/:env/kvrs/car/contract', contractRoutes)
  .all('/merchant/:env/*', (c) => call(c, false))
  .all('/management/:env/*', (c) => call(c, true))

async function call(c: Context, isPC: boolean) {
  const path = new URL(c.req.url).pathname.replace(/^\/\w+\/[^/]+/, '')
  const token = c.req.header('Authorization')?.replace('Bearer ', '') ?? ''
  const input = ['GET', 'DELETE'].includes(c.req.method) ? c.req.query() : await c.req.json().catch(() => ({}))
  return c.json(await reply(isPC, c.req.method, path, input, token))
}
