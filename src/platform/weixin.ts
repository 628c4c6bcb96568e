import { Capacitor } from '@capacitor/core'
import type { CapacitorWechatPlugin } from '@capgo/capacitor-wechat'

export interface ShareOptions {
  provider?: 'weixin'
  /** a chat, or the moments */
  scene: keyof typeof scenes
  /** 0 a web link, 2 a picture, 5 a mini program card */
  type: 0 | 2 | 5
  title?: string
  summary?: string
  href?: string
  imageUrl?: string
  miniProgram?: { id: string; path: string; type: number; webUrl: string }
}

/** As WeChat names them for payments in apps. */
export interface WeixinOrder {
  appid: string
  partnerid: string
  prepayid: string
  package: string
  noncestr: string
  timestamp: string
  sign: string
}

const scenes = { WXSceneSession: 0, WXSceneTimeline: 1 }

/** The message for the user; none when he has changed his mind. */
function told({ message = '' }: Error) {
  if (/cancel|denied|superseded/i.test(message)) return new Error()
  return new Error(/not installed/i.test(message) ? '未安装微信' : '微信操作失败')
}

async function ask<T>(call: (wechat: CapacitorWechatPlugin) => Promise<T>) {
  if (!weixin.isSetUp()) throw new Error('当前环境不支持微信操作!')
  const { CapacitorWechat } = await import('@capgo/capacitor-wechat')
  try {
    await CapacitorWechat.initialize({
      appId: import.meta.env.VITE_WEIXIN_APP_ID,
      universalLink: import.meta.env.VITE_WEIXIN_UNIVERSAL_LINK,
    })
    return await call(CapacitorWechat)
  } catch (error) {
    throw told(error as Error)
  }
}

/** Milliseconds in which WeChat's answer comes once the app is in front again. */
const patience = 3000

/** WeChat says nothing when the user leaves it by the phone's own ways. */
async function unlessLeft<T>(answer: Promise<T>) {
  let timer: ReturnType<typeof setTimeout>
  let watch = () => {}
  const left = new Promise<never>((_, reject) => {
    watch = () => {
      clearTimeout(timer)
      if (!document.hidden) timer = setTimeout(() => reject(new Error()), patience)
    }
  })
  document.addEventListener('visibilitychange', watch)
  try {
    return await Promise.race([answer, left])
  } finally {
    clearTimeout(timer!)
    document.removeEventListener('visibilitychange', watch)
  }
}

function content({ type, title, summary, href, imageUrl, miniProgram }: ShareOptions) {
  const card = { title, description: summary }
  if (type === 2) return { type: 'image' as const, imageUrl }
  if (type === 0) return { type: 'link' as const, link: href, thumbUrl: imageUrl, ...card }
  return {
    type: 'miniprogram' as const,
    imageUrl,
    miniProgramUsername: miniProgram?.id,
    miniProgramPath: miniProgram?.path,
    miniProgramType: miniProgram?.type,
    miniProgramWebPageUrl: miniProgram?.webUrl,
    ...card,
  }
}

/** The WeChat app on this phone. What it refuses rejects with the message for the user. */
export const weixin = {
  /** Whether this build can reach WeChat. To an iPhone it comes back by a link. */
  isSetUp: () =>
    Capacitor.isNativePlatform() &&
    Boolean(import.meta.env.VITE_WEIXIN_APP_ID) &&
    (Capacitor.getPlatform() !== 'ios' || Boolean(import.meta.env.VITE_WEIXIN_UNIVERSAL_LINK)),

  /** A phone offers no more than it can do. Browsers say so when it is asked for. */
  isOffered: () => !Capacitor.isNativePlatform() || weixin.isSetUp(),

  isInstalled: () =>
    ask((wechat) => wechat.isInstalled()).then(
      ({ installed }) => installed,
      () => false,
    ),

  /** The code by which the back end learns who the user is in WeChat. */
  code: () => ask((wechat) => wechat.auth({ scope: 'snsapi_userinfo' })).then(({ code }) => code),

  /** Ends when the user comes back by WeChat's own button, perhaps never. */
  share: (options: ShareOptions): Promise<unknown> =>
    ask((wechat) => wechat.share({ scene: scenes[options.scene], ...content(options) })),

  /** Gives what the mini program hands over when it opens this app again, perhaps never. */
  openMiniProgram: ({ id, path, type }: { id: string; path: string; type: number }) =>
    ask((wechat) => wechat.openMiniProgram({ username: id, path, type })).then(({ extMsg = '' }) => extMsg),

  pay: (order: WeixinOrder): Promise<unknown> =>
    unlessLeft(
      ask((wechat) =>
        wechat.sendPaymentRequest({
          partnerId: order.partnerid,
          prepayId: order.prepayid,
          nonceStr: order.noncestr,
          // The phone takes it as a text only.
          timeStamp: String(order.timestamp),
          package: order.package,
          sign: order.sign,
        }),
      ),
    ),
}
