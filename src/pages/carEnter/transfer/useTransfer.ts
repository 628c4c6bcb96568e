import { computed, reactive, ref } from 'vue'
import type { FileRecord } from '@/api/files'
import { queryFlowProDefId } from '@/api/workflow'
import { useFormConfig } from '@/composables/useFormConfig'
import { useLoaded } from '@/composables/useLoaded'
import { type DocumentSlot, useRecognition } from '@/composables/useRecognition'
import { withLoading } from '@/platform/toast'
import { groupsFor } from '@/utils/files/fileGroups'
import { rowsOf, slotsOf, type Transfer, type TransferredCar, type TransferValues } from './transfer'

/**
 * The transfer of a car's title with its photos, as its form shows and sends it.
 * @param state how far it has come
 */
export function useTransfer(transfer: Transfer, { carOrderNo = '', vinNo, carBrand }: TransferredCar, state: string) {
  const record = reactive<TransferValues & { kvrsFileDtoList: FileRecord[] }>({ kvrsFileDtoList: [] })
  let stored: TransferValues = {}
  const isLocked = ref(['TO_AUDIT', 'F', 'PASS'].includes(state))
  const defaults: TransferValues = {}
  const { configs, loaded: configured } = useFormConfig(transfer.formTyp, defaults)

  /** Reads all, and answers the approval. */
  async function read() {
    const [answer, flow] = await Promise.all([
      transfer.detail({ carOrderNo }),
      queryFlowProDefId({ carOrderNo, ordTaskType: transfer.ordTaskType }),
      configured,
    ])
    stored = { ...answer }
    const kvrsFileDtoList = groupsFor(transfer.fileTypes, answer?.kvrsFileDtoList)
    Object.assign(record, stored, { vinNo, carBrand, kvrsFileDtoList })
    if (!isLocked.value) unlock()
    return { procInsId: flow?.procInsId, ordTaskId: answer?.ordTaskId }
  }
  const { loaded: approval, failed, load } = useLoaded(read)

  /** What was submitted shows as it was. The company's defaults come where it left something empty, to be changed. */
  function unlock() {
    isLocked.value = false
    const values: Record<string, unknown> = record
    for (const [name, value] of Object.entries(defaults)) if ((values[name] ?? '') === '') values[name] = value
  }

  const rows = computed(() => rowsOf(transfer, state === 'F', configs.value))

  const slots = computed(() => slotsOf(transfer, configs.value))

  const recognise = useRecognition(record, undefined, () => record.kvrsFileDtoList)
  const readLicence = (slot: DocumentSlot, filePath: string) => withLoading('识别中', recognise({ filePath }, slot))

  /** The car only shows, but what the record itself holds under its names goes back. */
  const sent = () => ({ ...record, vinNo: stored.vinNo, carBrand: stored.carBrand, carOrderNo })

  return { record, rows, slots, isLocked, unlock, approval, failed, load, readLicence, sent }
}
