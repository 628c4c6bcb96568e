import { defineStore } from 'pinia'
import { reactive, ref } from 'vue'
import { os } from '@/platform/device'
import { showModal } from '@/platform/dialog'
import { askPermission, type PermissionName } from '@/platform/permissions'
import { openAppSettings } from '@/platform/settings'

/** Which permissions the user has answered for good, since the app was started. */
export const useDevicePermissionStore = defineStore('devicePermission', () => {
  const answered = reactive<Partial<Record<PermissionName, boolean>>>({})
  const isIos = os() === 'ios'
  /** the permission that is explained over the page while the system asks for it */
  const card = ref<PermissionName>()

  /** The explanation card of a permission. */
  function nativeObjView(name: PermissionName) {
    return { show: () => void (card.value = name), close: () => void (card.value = undefined) }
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
