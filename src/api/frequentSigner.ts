import type { FileRecord } from './files'
import { endpoint } from './endpoint'
import type { PageOf, PageRequest } from './paging'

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

export const PubBizRelationList = endpoint<PageRequest & { name: string }, PageOf<PubBizRelation>>(
  'POST /pubbase/PubBizRelation/list',
)
export const PubBizRelationDetail = endpoint<string, PubBizRelation>('GET /pubbase/PubBizRelation/')
export const PubBizRelationAdd = endpoint<SignerForm>('POST /pubbase/PubBizRelation/add')
export const PubBizRelationEdit = endpoint<SignerForm & { id: string }>('POST /pubbase/PubBizRelation/edit')
export const PubBizRelationRemove = endpoint<{ id: string }>('POST /pubbase/PubBizRelation/remove')
