import { isProd, shareBaseUrl } from '@/config'
import { type ShareOptions, weixin, type WeixinOrder } from '@/platform/weixin'

/** Starts the phone's share to WeChat with exactly these values. */
export const shareHandle = (options: ShareOptions) => weixin.share(options)

/** Where browsers find a page of the mini program. */
export const webPage = (path: string) => `${shareBaseUrl()}/#/${path}`

/** Sends a page of the mini program to a WeChat chat, as a card. */
export const shareCard = ({ path, ...card }: { title: string; imageUrl: string; path: string }) =>
  shareHandle({
    provider: 'weixin',
    scene: 'WXSceneSession',
    type: 5,
    ...card,
    miniProgram: {
      id: import.meta.env.VITE_MINI_PROGRAM,
      path,
      type: isProd() ? 0 : 2,
      webUrl: webPage(path),
    },
  })

/** Sends the operator authorisation letter to a WeChat chat. */
export const shareFile = () =>
  shareHandle({
    provider: 'weixin',
    scene: 'WXSceneSession',
    type: 0,
    title: '操作授权书',
    summary: '',
    href: import.meta.env.VITE_AUTHORISATION_LETTER,
    imageUrl: import.meta.env.VITE_LOGO,
  }).catch(() => undefined)

/** Starts a payment in WeChat. */
export const payment = (order: WeixinOrder) => weixin.pay(order)
