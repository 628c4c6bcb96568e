/*
 * Brings together what is needed to show a changed remark: the form of its occasion, and the
 * values before and after, which both fit that form.
 */
import { ordRemarkParamUpdDetail, type RemarkValues } from '@/api/order'
import { readServerForm } from '@/components/forms/car-form/readServerForm'
import type { ServerForm } from '@/components/forms/car-form/serverForm'
import { titleOf } from './scenes'

/** A changed remark that waits for its approval. */
export interface ChangedRemark {
  title: string
  serverForm: ServerForm
  before?: RemarkValues | null
  after: RemarkValues
}

export async function readRemarkChange(
  scene: string | undefined,
  { procInsId: instanceId = '', ordTaskId = '' }: { procInsId?: string; ordTaskId?: string },
): Promise<ChangedRemark> {
  // Neither call needs the other's answer, so they run side by side; if one fails, the whole
  // reading fails.
  const [serverForm, change] = await Promise.all([
    readServerForm({ bizSceneCode: scene }),
    ordRemarkParamUpdDetail({ instanceId, ordTaskId }),
  ])
  const { oldOrdRemarkFormParms: before, ordRemarkFormParms: after } = change
  return { title: titleOf(scene), serverForm, before, after }
}
