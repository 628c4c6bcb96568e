import { getStorage } from '@/platform/storage'
import type { Stored } from '@/platform/stored'

/** A stored value where an empty one counts as none: 0, false and '' all read as ''. */
export const get = <K extends keyof Stored>(key: K): Stored[K] | '' => getStorage(key) || ''
