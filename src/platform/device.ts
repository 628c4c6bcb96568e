import { Capacitor } from '@capacitor/core'
import { shell } from './shell'

export interface DeviceInfo {
  /** "android", "ios" or "web" */
  platform: string
  brand: string
  model: string
  /** Android's API level; 0 elsewhere */
  sdkVersion: number
  osVersion: string
  /** runs inside the 卓易通 compatibility environment */
  zhuoyitong: boolean
}

const info: DeviceInfo = {
  platform: Capacitor.getPlatform(),
  brand: '',
  model: '',
  sdkVersion: 0,
  osVersion: '',
  zhuoyitong: false,
}

/** Asks the phone once at start, so that everything later can read without waiting. */
export async function readDevice() {
  if (!Capacitor.isNativePlatform()) return
  const { Device } = await import('@capacitor/device')
  const [device, installer] = await Promise.all([Device.getInfo(), shell.installer().catch(() => undefined)])
  Object.assign(info, {
    brand: device.manufacturer,
    model: device.model,
    sdkVersion: device.androidSDKVersion ?? 0,
    osVersion: device.osVersion,
    zhuoyitong: /zhuoyitong|卓易通/.test(installer?.packageName ?? '') || Boolean(installer?.zhuoyitongVersion),
  })
}

/** The whole device record. */
export const sys = () => info

/** "android" or "ios"; "web" in a browser. */
export const os = () => info.platform
