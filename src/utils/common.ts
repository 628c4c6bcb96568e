import { writeClipboard } from '@/platform/clipboard'
import { topPage } from '@/platform/pages'
import { toast } from '@/platform/toast'

/** Copies a text and says so. */
export const parseCopy = (text: string) => writeClipboard(text).then(() => toast('复制成功'))

/** As `parseCopy`, with the mark of success. */
export const copyClipboard = (text: string) => writeClipboard(text).then(() => toast('复制成功', { icon: 'success' }))

/** Whoever needs the permission to call asks for it first. */
export { dial as callPhone } from '@/platform/dialler'

export const getCurrentPageUrl = () => topPage.value?.route.route ?? ''

export const parseQuery = () => topPage.value?.query ?? {}

export { navigateBack as go } from '@/platform/pages'

export const generateUUID = () => crypto.randomUUID()

/** The query text of a route: "?" and the record's fields. */
export const createPageParams = (record: Record<string, string>) => `?${new URLSearchParams(record)}`
