import type { IconName } from '@/components/parts/car-icon/icons'
import { weixin } from '@/platform/weixin'

export interface FileSource {
  /** its word in `sourceType` */
  key: 'camera' | 'album' | 'wx-file' | 'video'
  name: string
  icon: IconName
}

const sources: FileSource[] = [
  { key: 'camera', name: '拍照上传', icon: 'camera' },
  { key: 'album', name: '相册选择', icon: 'photo' },
  { key: 'wx-file', name: '微信文件', icon: 'weixin' },
  { key: 'video', name: '视频上传', icon: 'video' },
]

/** The ways to add a file that a text such as "camera,album" names. */
export const sourcesOf = (sourceType: string) =>
  sources.filter(({ key }) => sourceType.includes(key) && (key !== 'wx-file' || weixin.isOffered()))
