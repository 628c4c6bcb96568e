import { isProd } from '@/config'
import { showModal } from '@/platform/dialog'
import { toast } from '@/platform/toast'
import { weixin } from '@/platform/weixin'

/** A file that the user picked from a WeChat chat. */
export interface WeixinFile {
  fileType: string
  /** viewable address */
  fileUrl: string
  filePath: string
}

const handOverDelay = 500
const nothing = '未获得有效的文件信息'

/** The type that the user was sent to fetch. */
let wanted: string | undefined
/** What the mini program has handed over. */
let handedOver = ''

/** Opens the companion mini program, in which the user picks a file of this type from a chat. */
export async function chooseMsgFile(fileType: string) {
  if (!(await weixin.isInstalled())) {
    return void showModal({ content: '当前环境不支持微信操作!', showCancel: false })
  }
  wanted = fileType
  handedOver = ''
  const id = import.meta.env.VITE_MINI_PROGRAM
  const path = `/pages/applet/fileUpload?fileType=${encodeURIComponent(fileType)}`
  // Nobody waits: the user may never come back with a file.
  void weixin.openMiniProgram({ id, path, type: isProd() ? 0 : 2 }).then(
    (text) => (handedOver = text),
    ({ message }: Error) => toast(message),
  )
}

/** The file that the user was sent to fetch, once the mini program has opened this app again with it. */
export async function getFileFromWX(): Promise<WeixinFile> {
  await new Promise((resolve) => setTimeout(resolve, handOverDelay))
  const text = handedOver
  if (!text) throw nothing
  handedOver = ''
  const file = parse(text)
  if (!file.fileType) throw '文件类型未提供'
  if (file.fileType !== wanted) throw nothing
  wanted = undefined
  return file
}

function parse(text: string) {
  try {
    return JSON.parse(text) as WeixinFile
  } catch (error) {
    throw `JSON 解析失败: ${(error as Error).message}`
  }
}
