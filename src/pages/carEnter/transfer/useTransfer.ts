import { computed, reactive, ref } from 'vue'
import { queryFlowProDefId } from '@/api/workflow'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { useFormConfig } from '@/composables/useFormConfig'
import { useLoaded } from '@/composables/useLoaded'
import { useRecognition } from '@/composables/useRecognition'
import { useSlotLists } from '@/composables/useSlotLists'
import { withLoading } from '@/platform/toast'
import { rowsOf, type Transfer } from './transfer'

type Values = Record<string, unknown>

export interface TransferredCar {
  carOrderNo?: string
  vinNo?: string
  carBrand?: string
}

/**
 * The transfer of a car's title with its photos, as its form shows and sends it.
 * @param state how far it has come
 */
export function useTransfer(transfer: Transfer, { carOrderNo = '', vinNo, carBrand }: TransferredCar, state: string) {
  const record = reactive<Values>({})
  let stored: Values = {}
  const isLocked = ref(['TO_AUDIT', 'F', 'PASS'].includes(state))
  const defaults: Values = {}
  const { configs, loaded: configured } = useFormConfig(transfer.formTyp, defaults)
  const { files, sentFiles, load: takeFiles } = useSlotLists(transfer.fileTypes, { paths: transfer.paths })

  /** Reads all, and answers the approval. */
  async function read() {
    const [answer, flow] = await Promise.all([
      transfer.detail({ carOrderNo }),
      queryFlowProDefId({ carOrderNo, ordTaskType: transfer.ordTaskType }),
      configured,
    ])
    stored = { ...answer }
    Object.assign(record, stored, { vinNo, carBrand })
    if (!isLocked.value) unlock()
    void takeFiles(answer?.kvrsFileDtoList)
    return { procInsId: flow?.procInsId, ordTaskId: answer?.ordTaskId }
  }
  const { loaded: approval, failed, load } = useLoaded(read)

  /** What was submitted shows as it was. The company's defaults come where it left something empty, to be changed. */
  function unlock() {
    isLocked.value = false
    for (const [name, value] of Object.entries(defaults)) if ((record[name] ?? '') === '') record[name] = value
  }

  const rows = computed(() => rowsOf(transfer, state === 'F', configs.value))

  const isDate = (key: string) => rows.value.find(({ name }) => name === key)?.type === 'date-picker'
  const recognise = useRecognition(record, isDate)
  const readLicence = (slot: PhotoSlot, filePath: string) => withLoading('识别中', recognise({ filePath }, slot))

  /** The car only shows, but what the record itself holds under its names goes back. */
  const sent = () => ({
    ...record,
    vinNo: stored.vinNo,
    carBrand: stored.carBrand,
    carOrderNo,
    kvrsFileDtoList: sentFiles(),
  })

  return { record, rows, files, isLocked, unlock, approval, failed, load, readLicence, sent }
}
