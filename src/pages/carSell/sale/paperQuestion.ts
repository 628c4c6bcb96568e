import { formerContractQuestion } from '@/composables/formerContract'
import { fileTypes } from '@/dict/fileTypes'
import { groupOf } from '@/utils/files/fileGroups'
import type { SaleForm } from './record'

/** What a contract on paper says of a sale, with the photos of it. */
const paperOf = ({ sellType, compName, perName, sellAmt: price, kvrsFileDtoList }: SaleForm) => ({
  price,
  names: sellType === 'C' ? compName : perName,
  photos: groupOf(kvrsFileDtoList, fileTypes.saleContract),
})

/** Asked before a stored sale is changed, if its buyer may have signed other terms. */
export const paperQuestion = (before: SaleForm, now: SaleForm) =>
  now.sellSignMethod === 'OFFLINE' ? formerContractQuestion('购车人', paperOf(before), paperOf(now)) : ''
