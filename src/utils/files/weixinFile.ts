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

/** Opens the companion mini program, in which the user picks a file of this type from a chat. */
export async function chooseMsgFile(fileType: string) {
  if (!(await hasWeixin())) {
    return void showModal({ content: '当前环境不支持微信操作!', showCancel: false })
  }
  await shell.openMiniProgram({
    id: import.meta.env.VITE_MINI_PROGRAM,
    path: `/pages/applet/fileUpload?fileType=${encodeURIComponent(fileType)}`,
    type: isProd() ? 0 : 2,
  })
}

/** The file that the mini program handed over when it opened this app again. It is given once. */
export async function getFileFromWX(): Promise<WeixinFile> {
  await new Promise((resolve) => setTimeout(resolve, argumentsDelay))
  const { text } = await shell.launchArguments()
  if (!text) throw '未获得有效的文件信息'
  await shell.clearLaunchArguments()
  const file = parse(text)
  if (!file.fileType) throw '文件类型未提供'
  return file
}

function parse(text: string) {
  try {
    return JSON.parse(text) as WeixinFile
  } catch (error) {
    throw `JSON 解析失败: ${(error as Error).message}`
  }
}
