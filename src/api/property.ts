import { endpoint, listEndpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'

/** An item of one of the company's own lists; "MEMO_TYP" holds the headings of car memos. */
export interface RemarkItem {
  id: string
  name: string
  sceneTyp: string
}

type Scene = Pick<RemarkItem, 'sceneTyp'>

export const selectRemarkList = listEndpoint<Scene, RemarkItem>('GET /kvrs/property/query/list')
export const remarkList = pageEndpoint<Scene & PageRequest, RemarkItem>('GET /kvrs/property/list')
export const remarkDetail = endpoint<string, RemarkItem>('GET /kvrs/property/')
export const addRemark = endpoint<Omit<RemarkItem, 'id'>>('POST /kvrs/property')
export const editRemark = endpoint<RemarkItem>('PUT /kvrs/property')
export const delDetail = endpoint<string>('DELETE /kvrs/property/')
