import { computed, reactive } from 'vue'
import { endorseDetail, type Endorsement } from '@/api/titleTransfer'
import { queryFlowProDefId } from '@/api/workflow'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { useFormConfig } from '@/composables/useFormConfig'
import { useLoaded } from '@/composables/useLoaded'
import { useRecognition } from '@/composables/useRecognition'
import { useSlotLists } from '@/composables/useSlotLists'
import { useTurn } from '@/platform/pages'
import { withLoading } from '@/platform/toast'
import { fileTypes, formOf } from './endorsement'

/** The buy-in transfer of an order with its photos, as its form shows and sends it. */
export function useEndorsement(carOrderNo: string) {
  const record = reactive<Endorsement & { auditOpinion?: string }>({
    carOrderNo,
    endorseCdtDesc: '',
    carNo: '',
    carVehicleType: '',
    vehicleLicenseOwner: '',
  })
  const { configs, loaded: configured } = useFormConfig('carEndorse', record)
  const form = computed(() => formOf(configs.value))
  const { files, sentFiles, load: takeFiles } = useSlotLists(fileTypes, { paths: 'img_enter' })
  const turn = useTurn()

  /** Reads all, and answers the approval. */
  async function read() {
    const [stored, flow] = await Promise.all([
      endorseDetail({ carOrderNo }),
      queryFlowProDefId({ carOrderNo, ordTaskType: '50' }),
      configured,
    ])
    // The files of a form that has been left would get into the next one.
    if (!(await turn())) return
    // The company's defaults stay where nothing was entered.
    const entered = Object.entries(stored ?? {}).filter(([, value]) => value !== null && value !== '')
    Object.assign(record, Object.fromEntries(entered))
    takeFiles(stored?.kvrsFileDtoList)
    return { procInsId: flow?.procInsId, ordTaskId: stored?.ordTaskId }
  }
  const { loaded: approval, failed, load } = useLoaded(read)

  const recognise = useRecognition(record as object as Record<string, unknown>, (key) => key === 'endorseTime')
  const readLicence = (slot: PhotoSlot, filePath: string) => withLoading('识别中', recognise({ filePath }, slot))

  const sent = () => ({ ...record, kvrsFileDtoList: sentFiles() })

  return { record, configs, form, files, approval, failed, load, readLicence, sent }
}
