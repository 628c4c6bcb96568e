import { account } from './account'
import { agreements } from './agreements'
import { approvals } from './approvals'
import { batch } from './batch'
import { books } from './books'
import { common } from './common'
import { company } from './company'
import { fees } from './fees'
import { firstRoutes } from './first'
import { market } from './market'
import { money } from './money'
import { orders } from './orders'
import type { PageSettings } from './page'
import { partners } from './partners'
import { preSale } from './preSale'
import { purchase } from './purchase'
import { reports } from './reports'
import { sale } from './sale'
import { signing } from './signing'
import { standard } from './standard'
import { stock } from './stock'

/** Every page of the app. What isn't listed here can't be opened, whoever asks for it. */
const pages = {
  ...firstRoutes,
  ...account,
  ...agreements,
  ...approvals,
  ...batch,
  ...books,
  ...common,
  ...company,
  ...fees,
  ...market,
  ...money,
  ...orders,
  ...partners,
  ...preSale,
  ...purchase,
  ...reports,
  ...sale,
  ...signing,
  ...standard,
  ...stock,
}

type Pages = typeof pages
export type Route = keyof Pages

/** A route as it is opened, with or without a query of its own. */
export type Address = `/${Route}` | `/${Route}?${string}`

export type QueryOf<R extends Route> = NonNullable<Pages[R]['query']>
export type AnswerOf<R extends Route> = Exclude<Pages[R]['answer'], undefined>
export type HandedOver<R extends Route> = NonNullable<Pages[R]['handedOver']>

/** What openers may give for a query, which travels as text. */
export type Given<Query> = {
  [K in keyof Query]: (string extends Query[K] ? string | number | boolean : Query[K]) | null | undefined
}

export interface PageRoute extends PageSettings {
  route: string
}

/** The page of a route, with or without its leading slash. */
export function findRoute(path: string): PageRoute | undefined {
  const route = path.replace(/^\//, '')
  return Object.hasOwn(pages, route) ? { route, ...pages[route as Route] } : undefined
}
