import { saveToAlbum } from '@/platform/album'
import { writeClipboard } from '@/platform/clipboard'
import type { LocalPath } from '@/platform/media'
import { asPhoneFile } from '@/platform/phoneFile'
import { canShareFiles, hasShareSheet, shareFile, shareLink } from '@/platform/shareSheet'
import { toast } from '@/platform/toast'
import { type ShareOptions, weixin } from '@/platform/weixin'
import { parseCopy } from '@/utils/common'
import { shareCard, shareHandle, webPage } from '@/utils/share'

// Where neither WeChat nor a share sheet can be reached, the user gets what he wants to send and can pass it on himself.

/** Something that is sent along with a title and a picture. */
interface Card {
  title: string
  summary?: string
  imageUrl: string
}

type Scene = ShareOptions['scene']

const tell = (error: Error) => toast(error.message)

async function copyLink(link: string, text?: string) {
  await writeClipboard([text, link].filter(Boolean).join('\n'))
  await toast(`当前环境不支持微信分享，${text ? '文案和' : ''}链接已复制`)
}

/** Sends a shared page to a WeChat chat. `link` is what is copied in its place. */
export const sendToChat = (path: string, card: Card, link = webPage(path)) =>
  weixin.isSetUp() ? shareCard({ ...card, path }).catch(tell) : copyLink(link)

/** Sends a link to a WeChat chat or to the user's moments. */
export const sendLink = (scene: Scene, href: string, card: Card) =>
  weixin.isSetUp()
    ? shareHandle({ provider: 'weixin', scene, type: 0, summary: '', href, ...card }).catch(tell)
    : copyLink(href)

/** Shows a shared page in the user's WeChat moments. */
export const sendToMoments = (path: string, card: Card) => sendLink('WXSceneTimeline', webPage(path), card)

/** As `sendToMoments`, for a title that is also what the user writes about it: WeChat wants that pasted. */
export async function postToMoments(path: string, card: Card) {
  if (!weixin.isSetUp()) return copyLink(webPage(path), card.title)
  await parseCopy(card.title)
  return sendToMoments(path, card)
}

/** Offers a link to all other apps, WeChat for companies among them. */
export const sendElsewhere = async (link: string, summary: string) =>
  (await hasShareSheet()) ? shareLink(link, summary).catch(() => undefined) : copyLink(link)

const pictureName = 'share.jpg'

async function savePicture(picture: LocalPath) {
  await saveToAlbum(picture, pictureName)
  await toast('当前环境不支持微信分享，图片已保存')
}

export const sendPicture = (scene: Scene, picture: LocalPath) =>
  (weixin.isSetUp()
    ? asPhoneFile(picture, pictureName, (imageUrl) => shareHandle({ provider: 'weixin', scene, type: 2, imageUrl }))
    : savePicture(picture)
  ).catch(tell)

export const sendPictureElsewhere = (picture: LocalPath) =>
  canShareFiles() ? asPhoneFile(picture, pictureName, shareFile).catch(() => undefined) : savePicture(picture)
