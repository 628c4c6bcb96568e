import { computed, reactive, ref } from 'vue'
import type { FileRecord } from '@/api/files'
import { queryFlowProDefId } from '@/api/workflow'
import { useFormConfig } from '@/composables/useFormConfig'
import { useLoaded } from '@/composables/useLoaded'
import { useNewest } from '@/composables/useNewest'
import { type DocumentSlot, useRecognition } from '@/composables/useRecognition'
import { withLoading } from '@/platform/toast'
import { groupsFor } from '@/utils/files/fileGroups'
import { replaceBy } from '@/utils/lay'
import { rowsOf, slotsOf, type Transfer, type TransferredCar, type TransferValues } from './transfer'

type Form = TransferValues & { ordTaskId?: string; kvrsFileDtoList: FileRecord[] }

/**
 * The transfer of a car's title with its photos, as its form shows and sends it.
 * @param state how far it has come
 */
export function useTransfer(transfer: Transfer, { carOrderNo = '', vinNo, carBrand }: TransferredCar, state: string) {
  const record = reactive<Form>({ kvrsFileDtoList: [] })
  const isLocked = ref(['TO_AUDIT', 'F', 'PASS'].includes(state))
  const defaults: TransferValues = {}
  const { configs, loaded: configured } = useFormConfig(transfer.formTyp, defaults)
  const rows = computed(() => rowsOf(transfer, state === 'F', configs.value))
  const slots = computed(() => slotsOf(transfer, configs.value))

  /** What was submitted shows as it was. The company's defaults come where it left something empty, to be changed. */
  function toChange(form: Form): Form {
    const isLeftEmpty = ([name]: [string, unknown]) => (form[name as keyof Form] ?? '') === ''
    return { ...form, ...Object.fromEntries(Object.entries(defaults).filter(isLeftEmpty)) }
  }

  const { begin, renew, base } = useNewest<Form>({
    name: '过户信息',
    record,
    rows,
    async read() {
      const [answer] = await Promise.all([transfer.detail({ carOrderNo }), configured])
      const form = { ...answer, kvrsFileDtoList: groupsFor(transfer.fileTypes, answer?.kvrsFileDtoList) }
      return isLocked.value ? form : toChange(form)
    },
    put: (form) => replaceBy(record, { ...form, vinNo, carBrand }),
  })

  /** Reads all, and answers the approval. */
  async function read() {
    const [flow] = await Promise.all([queryFlowProDefId({ carOrderNo, ordTaskType: transfer.ordTaskType }), begin()])
    return { procInsId: flow?.procInsId, ordTaskId: record.ordTaskId }
  }
  const { loaded: approval, failed, load } = useLoaded(read)

  function unlock() {
    isLocked.value = false
    void begin(toChange(base()))
  }

  const recognise = useRecognition(record, undefined, () => record.kvrsFileDtoList)
  const readLicence = (slot: DocumentSlot, filePath: string) => withLoading('识别中', recognise({ filePath }, slot))

  /** The car only shows, but what the record itself holds under its names goes back. */
  const sent = () => ({ ...record, vinNo: base().vinNo, carBrand: base().carBrand, carOrderNo })

  return { record, rows, slots, isLocked, unlock, approval, failed, load, renew, readLicence, sent }
}
