import { page } from './page'

/** The pages of a start without a session come with the first screen; the whole table follows when it is needed. */
export const firstRoutes = {
  'pages/index': page<{}>({ title: '首页', customBar: true, refresh: 'circle', quit: true }),
  'pages/login/index': page<{}>({ title: '登录', customBar: true }),
}
