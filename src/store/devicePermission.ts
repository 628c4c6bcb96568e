import { defineStore } from 'pinia'
import { reactive, ref } from 'vue'
import { os } from '@/platform/device'
import { showModal } from '@/platform/dialog'
import { askPermission, type PermissionName } from '@/platform/permissions'
import { openAppSettings } from '@/platform/settings'

/** Why the app asks, shown beside the system's own question. */
const mapping: Record<PermissionName, { title: string; content: string }> = {
  WRITE_EXTERNAL_STORAGE: {
    title: 'Trelvo对存储空间/照片权限申请说明',
    content: '便于您使用该功能上传您的照片/图片/视频及用于车辆信息提交；',
  },
  ACCESS_FINE_LOCATION: {
    title: 'Trelvo对地理位置权限申请说明',
    content: 'Trelvo应用程序可以提供基于位置的服务、定位导航、附近搜索等功能。',
  },
  CALL_PHONE: {
    title: 'Trelvo拨打/管理电话权限申请说明',
    content: '便于您使用该功能您能快速联系到车商；',
  },
  CAMERA: {
    title: 'Trelvo相机权限申请说明',
    content: '便于您使用该功能您能进行拍照、录制视频等场景；',
  },
  READ_MEDIA_IMAGES: {
    title: 'Trelvo相册权限申请说明',
    content: '便于您使用该功能上传您的照片/图片，用于车辆信息提交；',
  },
  READ_MEDIA_VIDEO: {
    title: 'Trelvo视频权限申请说明',
    content: '便于您使用该功能上传您的视频，用于车辆信息提交；',
  },
  POST_NOTIFICATIONS: {
    title: 'Trelvo通知权限申请说明',
    content: '便于您及时接收系统通知和重要消息提醒；',
  },
}

/** Which permissions the user has answered for good, since the app was started. */
export const useDevicePermissionStore = defineStore('devicePermission', () => {
  const answered = reactive<Record<PermissionName, boolean>>({
    WRITE_EXTERNAL_STORAGE: false,
    READ_MEDIA_IMAGES: false,
    READ_MEDIA_VIDEO: false,
    ACCESS_FINE_LOCATION: false,
    CALL_PHONE: false,
    CAMERA: false,
    POST_NOTIFICATIONS: false,
  })
  const isIos = os() === 'ios'
  /** the explanation that lies over the page while the system asks */
  const card = ref<{ title: string; content: string }>()

  /** The explanation card of a permission. */
  function nativeObjView(name: PermissionName) {
    return { show: () => void (card.value = mapping[name]), close: () => void (card.value = undefined) }
  }

  /** Asks for one permission: 1 granted, 0 refused this time, anything else refused for ever. */
  async function requestPermissions(name: PermissionName) {
    if (isIos) return 1
    const isNotice = name === 'POST_NOTIFICATIONS'
    const explanation = answered[name] || isNotice ? undefined : nativeObjView(name)
    explanation?.show()
    const result = await askPermission(name).catch(() => -1 as const)
    answered[name] = result !== 0
    explanation?.close()
    if (result === -1 && !isNotice) void offerSettings()
    return result
  }

  async function offerSettings() {
    const content = '操作权限已被拒绝，请手动前往设置'
    const { confirm } = await showModal({ title: '提示', content, confirmText: '立即设置' })
    if (confirm) await openAppSettings()
  }

  return { answered, isIos, card, nativeObjView, requestPermissions, gotoAppPermissionSetting: openAppSettings }
})
