import { fileTypes } from '@/dict/fileTypes'
import { groupOf } from '@/utils/files/fileGroups'
import { formerContractQuestion } from '@/utils/formerContract'
import type { SaleForm } from './record'

/** What a contract on paper says of a sale, with the photos of it. */
const paperOf = ({ sellType, compName, perName, sellAmt: price, kvrsFileDtoList }: Partial<SaleForm>) => ({
  price,
  names: sellType === 'C' ? compName : perName,
  photos: groupOf(kvrsFileDtoList, fileTypes.saleContract),
})

/** Asked before a stored sale is changed, if its buyer may have signed other terms. A quick one is always on paper. */
export const paperQuestion = (before: Partial<SaleForm>, now: Partial<SaleForm>) =>
  now.sellSignMethod !== 'ONLINE' ? formerContractQuestion('购车人', paperOf(before), paperOf(now)) : ''
