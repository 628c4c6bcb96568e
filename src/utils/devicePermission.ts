import { os, sys } from '@/platform/device'
import type { PermissionName } from '@/platform/permissions'
import { useDevicePermissionStore } from '@/store/devicePermission'

export const isAndroid = () => os() === 'android'
export const isIOS = () => os() === 'ios'

/** The compatibility environment that runs Android apps on another system. */
export const isRunningInZhuoYiTong = () => sys().zhuoyitong

/** Since Android 13 pictures, videos and notifications have permissions of their own. */
export const safeIsAndroid13Plus = () => isAndroid() && sys().sdkVersion >= 33

/** Asks one after the other and stops at the first refusal. */
async function granted(...names: PermissionName[]) {
  try {
    for (const name of names) if ((await useDevicePermissionStore().requestPermissions(name)) !== 1) return false
    return true
  } catch {
    return false
  }
}

/** Since Android 13 the system's own picker gives what the user chooses, and no permission is needed. */
const albumPermission = (): PermissionName[] =>
  isAndroid() && !safeIsAndroid13Plus() ? ['WRITE_EXTERNAL_STORAGE'] : []

/** Album and camera, for pictures. */
export const requestImagePermissions = () => granted(...albumPermission(), 'CAMERA')

/** Album and camera, for videos. */
export const requestVideoPermissions = () => granted(...albumPermission(), 'CAMERA')

export const requestStoragePermission = () => granted(...albumPermission())

export const requestCameraPermission = () => granted('CAMERA')

export const requestNotificationPermission = async () =>
  !safeIsAndroid13Plus() || isRunningInZhuoYiTong() || granted('POST_NOTIFICATIONS')
