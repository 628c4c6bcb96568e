import { collectionChannels } from '@/dict/standardMoney'
import type { Codes } from '@/dict/types'

/** How money has come in, in either edition. */
export const waysToCollect: Codes = { ...collectionChannels, '01': '人工收款', '10': '银企直联收款' }
