import { ref, watch } from 'vue'
import type { FileRecord } from '@/api/files'
import { quickEnterDetail, type QuickEntry } from '@/api/quickEnter'
import { whyFailed } from '@/api/refusal'
import { emptyLicence } from '@/components/forms/cars/entryTemplate'
import { ownValues } from '@/components/forms/ownValues'
import { fileTypes } from '@/dict/fileTypes'
import { showModal } from '@/platform/dialog'

type Entry = Partial<QuickEntry> & { kvrsFileDtoList?: FileRecord[] }

interface StoredCarOptions {
  /** VIN of the edited car; nothing for a new one */
  vinNo?: string
  /** the form's values as they change */
  entry: () => Entry
  take: (stored: Entry) => void
}

type Name = keyof typeof emptyLicence
const licence = Object.keys(emptyLicence) as Name[]
const showsVin = ({ fileType }: FileRecord) =>
  [fileTypes.drivingLicence, fileTypes.vinPhoto].some((type) => type === fileType)

/** Loads the car that is edited, and once more when a photo brings the data of another car into its form. */
export function useStoredCar({ vinNo, entry, take }: StoredCarOptions) {
  const loading = ref(false)
  const failed = ref<boolean | string>(false)
  const own = ownValues(entry, { fresh: () => ({ ...emptyLicence, carCatetory: 'SECOND_HAND_CAR' }) })

  async function load() {
    loading.value = true
    try {
      const stored = await quickEnterDetail({ vinNo: vinNo! })
      // Without a VIN it has been bought or given up since.
      failed.value = stored?.vinNo ? false : '该车辆已不在录入状态，无法编辑'
      if (stored?.vinNo) take(own.admit(stored))
    } catch (error) {
      failed.value = whyFailed(error)
    }
    loading.value = false
  }

  const isOther = () => Boolean(vinNo && entry().vinNo && entry().vinNo !== vinNo.toUpperCase())

  let replacing: Promise<false> | undefined
  const restore = () => (replacing ??= replace().finally(() => (replacing = undefined)))

  /** The VIN of another car has come into the form: it gives way to the stored entry. */
  async function replace() {
    const content = '您当前录入的行驶证VIN码与之前录入的VIN码不一致，请重新上传'
    await showModal({ title: '提示', content, showCancel: false })
    const others = entry().kvrsFileDtoList?.filter((group) => !showsVin(group)) ?? []
    own.adopt(licence)
    await load()
    // The other car is in the photos of its papers only.
    const papers = entry().kvrsFileDtoList?.filter(showsVin) ?? []
    take({ kvrsFileDtoList: [...others, ...papers] })
    return false as const
  }

  if (vinNo) void load()
  watch(isOther, (other) => other && restore())

  return { loading, failed, load, isOther, restore }
}
