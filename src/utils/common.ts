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

const randomDigit = () => (crypto.getRandomValues(new Uint8Array(1))[0]! % 16).toString(16)

/** Browsers make one themselves only at secure addresses, and an iPhone loads a test build from a computer's. */
export const generateUUID = () => 'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, randomDigit)

/** The query text of a route: "?" and the record's fields. */
export const createPageParams = (record: Record<string, string>) => `?${new URLSearchParams(record)}`
