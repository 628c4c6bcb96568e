import { endpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'

/** "01" purchase, "07" sale, "08" consignment data, "09" fee application, "10" group purchase */
export type DraftTyp = '01' | '07' | '08' | '09' | '10'

export interface DraftRecord {
  id: string
  draftTyp: DraftTyp
  /** the whole form as JSON text */
  jsonStr: string
  /** order, or pre-sale order, that the draft belongs to */
  relationBizNo?: string
  remark?: string
  /** lines that sum the draft up, separated by commas */
  draftTitle: string
  createTime: string
}

/** A form that was put aside, with the number of its draft. */
export type DraftForm = Record<string, unknown> & { draftId: string }

/** Overwrites the draft `draftId`, or adds one if there is none any more. */
export const saveDraft = endpoint<
  Pick<DraftRecord, 'draftTyp' | 'jsonStr' | 'relationBizNo' | 'remark'> & { draftId?: string }
>('POST /kvrs/pubbase/draft/saveDraft')
export const queryDraftList = pageEndpoint<PageRequest & { draftTyp: DraftTyp; relationBizNo?: string }, DraftRecord>(
  'GET /kvrs/pubbase/draft/draftList',
)
export const queryDraftDetail = endpoint<{ id: string }, DraftRecord>('POST /kvrs/pubbase/draft/draftDetail')
export const draftDelete = endpoint<{ id: string }>('POST /kvrs/pubbase/draft/draftDelete')
