import { Capacitor, registerPlugin } from '@capacitor/core'

export interface ShareOptions {
  provider?: string
  /** "WXSceneSession" a chat, "WXSceneTimeline" the moments */
  scene?: string
  /** 0 a web link, 2 a picture, 5 a mini program card */
  type?: number
  title?: string
  summary?: string
  href?: string
  imageUrl?: string
  miniProgram?: { id: string; path: string; type: number; webUrl: string }
}

/**
 * What the phone's own part of the app provides beyond the published plugins.
 * A phone without a service, and every browser, answers like `absent`.
 */
export interface PhoneShell {
  /** who installed the app, and the version of the compatibility environment it runs in */
  installer(): Promise<{ packageName: string; zhuoyitongVersion: string }>
  isInstalled(app: { packageName: string; scheme: string }): Promise<{ installed: boolean }>
  installPackage(options: { path: string; force: boolean }): Promise<void>
  restart(): Promise<void>
  /** what another app left when it opened this one */
  launchArguments(): Promise<{ text: string }>
  clearLaunchArguments(): Promise<void>
  weixinCode(): Promise<{ code: string }>
  share(options: ShareOptions): Promise<unknown>
  openMiniProgram(options: { id: string; path: string; type: number }): Promise<void>
  /** lets the user choose a place on a map */
  chooseLocation(): Promise<{ name: string; latitude: number; longitude: number }>
  pay(options: { provider: string; orderInfo: unknown }): Promise<unknown>
  /** reads the code that the camera is held at; no text when the user cancels */
  scanCode(): Promise<{ text?: string }>
  /** the user records a video or chooses one; no path when they cancel. Paths are as the web view loads them. */
  chooseVideo(options: { seconds: number }): Promise<{ path?: string }>
  compressVideo(options: { path: string }): Promise<{ path: string }>
  saveToAlbum(options: { path: string }): Promise<void>
}

const missing = (what: string) => () => Promise.reject(new Error(`当前环境不支持${what}`))

export const absent: PhoneShell = {
  installer: async () => ({ packageName: '', zhuoyitongVersion: '' }),
  isInstalled: async () => ({ installed: false }),
  installPackage: missing('安装应用'),
  restart: async () => location.reload(),
  launchArguments: async () => ({ text: '' }),
  clearLaunchArguments: async () => undefined,
  weixinCode: missing('微信登录'),
  share: missing('分享'),
  openMiniProgram: missing('微信小程序'),
  chooseLocation: missing('选择地址'),
  pay: missing('支付'),
  scanCode: missing('扫码'),
  chooseVideo: missing('拍摄视频'),
  compressVideo: missing('压缩视频'),
  saveToAlbum: missing('保存到相册'),
}

const name = 'TrelvoShell'
export const shell = registerPlugin<PhoneShell>(name, { web: absent, android: absent, ios: absent })

/** What the phone's own part of the app tells of itself at start. */
interface NativePart {
  PluginHeaders?: { name: string; methods: { name: string }[] }[]
}

/** Whether the phone itself provides a service; otherwise `absent` answers. */
export const provides = (service: keyof PhoneShell) =>
  (Capacitor as NativePart).PluginHeaders?.find((plugin) => plugin.name === name)?.methods.some(
    (method) => method.name === service,
  ) ?? false

/** The WeChat app, which signing in, sharing and picking files from chats need. */
export const hasWeixin = () =>
  shell.isInstalled({ packageName: 'com.tencent.mm', scheme: 'weixin' }).then(
    ({ installed }) => installed,
    () => false,
  )
