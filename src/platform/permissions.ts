import { Capacitor } from '@capacitor/core'
import type { CameraPermissionType } from '@capacitor/camera'

export type PermissionName =
  | 'WRITE_EXTERNAL_STORAGE'
  | 'READ_MEDIA_IMAGES'
  | 'READ_MEDIA_VIDEO'
  | 'ACCESS_FINE_LOCATION'
  | 'CALL_PHONE'
  | 'CAMERA'
  | 'POST_NOTIFICATIONS'

/** 1 granted, 0 refused this time, -1 refused for ever */
export type PermissionResult = 1 | 0 | -1

const results: Record<string, PermissionResult> = { granted: 1, limited: 1, denied: -1 }

/** Asks the system for a permission. A browser asks by itself when the camera or a notification is used. */
export async function askPermission(name: PermissionName): Promise<PermissionResult> {
  if (!Capacitor.isNativePlatform()) return 1
  return results[await ask(name)] ?? 0
}

async function ask(name: PermissionName) {
  switch (name) {
    case 'CAMERA':
      return askCamera('camera')
    // What saves, sends and shrinks files needs it too, and would ask without an explanation.
    case 'WRITE_EXTERNAL_STORAGE':
      return askCamera('saveGallery')
    case 'POST_NOTIFICATIONS': {
      const { LocalNotifications } = await import('@capacitor/local-notifications')
      const { display } = await LocalNotifications.requestPermissions()
      // The answer itself doesn't tell whether Android would ask again.
      return display === 'granted' ? display : (await LocalNotifications.checkPermissions()).display
    }
    default:
      // The system's own picker and dialler need none, and the position is asked for where it is read.
      return 'granted'
  }
}

/** Android knows one more kind than the plugin tells. It never answers when asked for "photos". */
async function askCamera(kind: 'camera' | 'saveGallery') {
  const { Camera } = await import('@capacitor/camera')
  const states: Record<string, string> = {
    ...(await Camera.requestPermissions({ permissions: [kind as CameraPermissionType] })),
  }
  return states[kind] ?? 'denied'
}
