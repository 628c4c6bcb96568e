import { shell, type ShareOptions } from '@/platform/shell'

/** Starts the phone's share to WeChat with exactly these values. */
export const shareHandle = (options: ShareOptions) => shell.share(options)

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

/** Starts a payment in the app, for example with the provider "wxpay". */
export const payment = (orderInfo: unknown, provider: string) => shell.pay({ orderInfo, provider })
