import type { PageSettings } from './routes'

/** The pages of a start without a session come with the first screen; the whole table follows when it is needed. */
export const firstRoutes = {
  'pages/index': { title: '首页', customBar: true, refresh: 'circle', quit: true },
  'pages/login/index': { title: '登录', customBar: true },
} satisfies Record<string, PageSettings>
