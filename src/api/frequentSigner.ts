import type { FileRecord } from './files'
import { endpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'

/** A person or company that often signs contracts. */
export interface PubBizRelation {
  id: string
  type: 'P' | 'C'
  /** kind of a person's document */
  cerType?: string
  name: string
  certNo: string
  phone: string
  /** legal representative of a company */
  legalName?: string
  legalCardNo?: string
  address?: string
  /** portrait side of the identity card, of file type "222" */
  carFiles?: FileRecord[]
}

export type SignerForm = Omit<PubBizRelation, 'id' | 'carFiles'> & { submitName?: FileRecord[] }

export const PubBizRelationList = pageEndpoint<PageRequest & { name: string }, PubBizRelation>(
  'POST /pubbase/PubBizRelation/list',
)
export const PubBizRelationDetail = endpoint<string, PubBizRelation>('GET /pubbase/PubBizRelation/')
export const PubBizRelationAdd = endpoint<SignerForm>('POST /pubbase/PubBizRelation/add')
export const PubBizRelationEdit = endpoint<SignerForm & { id: string }>('POST /pubbase/PubBizRelation/edit')
export const PubBizRelationRemove = endpoint<{ id: string }>('POST /pubbase/PubBizRelation/remove')
