import { isProd } from '@/config'
import { showModal } from '@/platform/dialog'
import { hasWeixin, shell } from '@/platform/shell'

/** A file that the user picked from a WeChat chat. */
export interface WeixinFile {
  fileType: string
  /** viewable address */
  fileUrl: string
  filePath: string
}

const argumentsDelay = 500
const nothing = '未获得有效的文件信息'

/** The type that the user was sent to fetch. Other apps can hand over texts too, which are no files of his. */
let wanted: string | undefined

/** Opens the companion mini program, in which the user picks a file of this type from a chat. */
export async function chooseMsgFile(fileType: string) {
  if (!(await hasWeixin())) {
    return void showModal({ content: '当前环境不支持微信操作!', showCancel: false })
  }
  await shell.clearLaunchArguments()
  wanted = fileType
  await shell.openMiniProgram({
    id: import.meta.env.VITE_MINI_PROGRAM,
    path: `/pages/applet/fileUpload?fileType=${encodeURIComponent(fileType)}`,
    type: isProd() ? 0 : 2,
  })
}

/** The file that the user was sent to fetch, once the mini program has opened this app again with it. */
export async function getFileFromWX(): Promise<WeixinFile> {
  await new Promise((resolve) => setTimeout(resolve, argumentsDelay))
  const { text } = await shell.launchArguments()
  if (!text) throw nothing
  await shell.clearLaunchArguments()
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
