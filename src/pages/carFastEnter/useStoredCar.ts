import { reactive, watch } from 'vue'
import type { FileRecord } from '@/api/files'
import { quickEnterDetail, type QuickEntry } from '@/api/quickEnter'
import { orNothing, Refusal } from '@/api/refusal'
import { ofLicence } from '@/components/forms/cars/entryTemplate'
import type { Field } from '@/components/forms/template/fieldTypes'
import { useStoredForm } from '@/composables/useStoredForm'
import { fileTypes } from '@/dict/fileTypes'
import { showModal } from '@/platform/dialog'
import { toast } from '@/platform/toast'

type Entry = QuickEntry & { kvrsFileDtoList?: FileRecord[] }

const gone = { code: '', msg: '该车辆已不在录入状态，无法编辑', data: null }

async function readEntry(vinNo: string): Promise<Partial<Entry>> {
  const stored = await quickEnterDetail({ vinNo })
  if (stored?.vinNo) return stored
  // It has been bought or given up since.
  void toast(gone.msg)
  throw new Refusal(gone.msg, { data: gone })
}

const showsVin = ({ fileType }: FileRecord) =>
  [fileTypes.drivingLicence, fileTypes.vinPhoto].some((type) => type === fileType)

/**
 * The car that a form of these rows enters. One that is edited keeps its VIN, and with `renew` what others have stored
 * of it meanwhile.
 * @param vinNo VIN of the edited car; nothing for a new one
 */
export function useStoredCar(vinNo: string | undefined, rows: Field<QuickEntry>[]) {
  const entry = reactive({}) as Entry
  const { loaded, failed, load, renew, base } = useStoredForm({
    record: entry,
    read: async () => (vinNo ? readEntry(vinNo) : {}),
    rows,
    name: '车辆资料',
  })

  const isOther = () => Boolean(vinNo && entry.vinNo && entry.vinNo !== vinNo.toUpperCase())

  let replacing: Promise<false> | undefined
  const restore = () => (replacing ??= replace().finally(() => (replacing = undefined)))

  /** A photo has brought the data of another car into the form: they give way to the stored ones. */
  async function replace() {
    const content = '您当前录入的行驶证VIN码与之前录入的VIN码不一致，请重新上传'
    await showModal({ title: '提示', content, showCancel: false })
    const others = entry.kvrsFileDtoList?.filter((group) => !showsVin(group)) ?? []
    const papers = base().kvrsFileDtoList?.filter(showsVin) ?? []
    Object.assign(entry, Object.fromEntries(ofLicence.map((name) => [name, base()[name]])), {
      kvrsFileDtoList: [...others, ...papers],
    })
    await orNothing(renew())
    return false as const
  }
  watch(isOther, (other) => other && restore())

  return { entry, loaded, failed, load, renew, isOther, restore }
}
