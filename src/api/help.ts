import { endpoint, listEndpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'

/** A value that the back end's dictionaries offer. */
export interface DictionaryEntry {
  dictLabel: string
  dictValue: string
}

export interface HelpArticle {
  title: string
  /** address of the article's web page */
  contentPath: string
}

/** `application` "MERC" names this app; `status` "1" means published. */
interface HelpQuery extends PageRequest {
  groupTyp: string
  typ: '01'
  title: string
  status: '1'
  application: 'MERC'
}

/** Lists the entries of a dictionary, asked for by its type. */
export const dictType = listEndpoint<string, DictionaryEntry>('GET /kvrs/system/dict/data/type/')
export const helpInfo = endpoint<string, HelpArticle>('GET /kvrs/system/helpInfo/')
export const helpList = pageEndpoint<HelpQuery, { id: string; title: string }>('GET /kvrs/system/helpInfo/list')
