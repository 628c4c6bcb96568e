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

type SentSigner = SignerForm & Pick<PubBizRelation, 'carFiles'>

/** The photo also goes back under the name by which it is read, or a back end may lose it. */
const withPhoto = <Form extends SignerForm>(form: Form) => ({ ...form, carFiles: form.submitName })

export const PubBizRelationList = pageEndpoint<PageRequest & { name: string }, PubBizRelation>(
  'POST /pubbase/PubBizRelation/list',
)
export const PubBizRelationDetail = endpoint<string, PubBizRelation>('GET /pubbase/PubBizRelation/')
export const PubBizRelationAdd = endpoint<SentSigner>('POST /pubbase/PubBizRelation/add').sends(withPhoto<SignerForm>)
export const PubBizRelationEdit = endpoint<SentSigner & { id: string }>('POST /pubbase/PubBizRelation/edit').sends(
  withPhoto<SignerForm & { id: string }>,
)
export const PubBizRelationRemove = endpoint<{ id: string }>('POST /pubbase/PubBizRelation/remove')
