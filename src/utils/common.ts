import { writeClipboard } from '@/platform/clipboard'
import { dial } from '@/platform/dialler'
import { topPage, navigateBack } from '@/platform/pages'
import { toast } from '@/platform/toast'

/** Copies a text and says so. */
export const parseCopy = (text: string) => writeClipboard(text).then(() => toast('复制成功'))

/** As `parseCopy`, with the mark of success. */
export const copyClipboard = (text: string) => writeClipboard(text).then(() => toast('复制成功', { icon: 'success' }))

/** Opens the dialler; whoever needs the permission to call asks for it first. */
export const callPhone = (number: string) => dial(number)

export const getCurrentPageUrl = () => topPage.value?.route.route ?? ''

export const parseQuery = () => topPage.value?.query ?? {}

export const go = (count: number) => navigateBack(count)

export const generateUUID = () => crypto.randomUUID()

/** The query text of a route: "?" and the record's fields. */
export const createPageParams = (record: Record<string, string>) => `?${new URLSearchParams(record)}`
