import { ref, shallowRef } from 'vue'
import { uptQuery, type AppVersion } from '@/api/account'
import { orNothing } from '@/api/refusal'
import { brandId } from '@/config'
import { os } from '@/platform/device'
import { toast } from '@/platform/toast'

export interface UpdateOffer {
  title: string
  content: string
  /** address of the installation package, or of the store's page for an iPhone */
  downloadurl_sign: string
  version: string
  /** 1: the user can't go on without it */
  enforce: 0 | 1
  buttonNum: 0 | 2
  /** "ZD" found at start, "SD" asked for by the user */
  type: 'ZD' | 'SD'
}

/** What the update dialog shows. */
export const updateOffer = shallowRef<UpdateOffer>()

/** Browsers load the newest version by themselves. */
export async function queryUpdate() {
  const newest = await uptQuery({ appType: 'car', brandId })
  return { ...newest, isUpdate: Boolean(newest?.isUpdate) && os() !== 'web' }
}

export function offerUpdate({ verDesc, verUrl, version, forceUpdate }: AppVersion, type: UpdateOffer['type']) {
  updateOffer.value = {
    title: '版本升级',
    content: verDesc,
    downloadurl_sign: verUrl,
    version,
    ...(forceUpdate ? { enforce: 1, buttonNum: 0 } : { enforce: 0, buttonNum: 2 }),
    type,
  }
}

const lockTime = 3000

/** The update check that a user asks for. It runs once in three seconds, unless `locksAlways` is off and nothing is new. */
export function useUpdateCheck({ locksAlways = false } = {}) {
  const locked = ref(false)
  return async function checkUpdate() {
    if (locked.value) return toast('系统正在下载更新，请勿频繁点击')
    locked.value = true
    setTimeout(() => (locked.value = false), lockTime)
    const newest = await orNothing(queryUpdate())
    if (!newest) return
    if (newest.isUpdate) return offerUpdate(newest, 'SD')
    if (!locksAlways) locked.value = false
    toast('已是最新版本')
  }
}
