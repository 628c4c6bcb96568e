import type { RemarkItem } from '@/api/property'
import { type Owned, Records } from '../core/records'

/** Headings of car memos, as the companies have named them. */
export const properties = new Records<RemarkItem & Owned>('id', () => [
  { id: '501', compId: 'C1001', name: '车况备注', sceneTyp: 'MEMO_TYP' },
  { id: '502', compId: 'C1001', name: '客户跟进', sceneTyp: 'MEMO_TYP' },
  { id: '503', compId: 'C1001', name: '整备要求', sceneTyp: 'MEMO_TYP' },
  { id: '551', compId: 'C1002', name: '车况备注', sceneTyp: 'MEMO_TYP' },
])
