import type { FileRecord } from '@/api/files'
import type { ConsignmentSettlement, SettledSeller } from '@/api/consignment'
import type { StoredPurchase } from '@/api/purchase'
import { defaultValues } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { firstMistake } from '@/components/forms/car-form-dynamic/submission'
import { fileTypes } from '@/dict/fileTypes'
import { joinGroups } from '@/utils/files/fileGroups'
import { sellerFields, sellerFileTypes } from './sellerFields'
import { signingBy } from './signing'

export type SettlementForm = Omit<ConsignmentSettlement, 'signSaleVo'> & { signSaleVo?: SettledSeller }

const isFilled = (value: unknown) =>
  typeof value === 'object' && value ? Object.keys(value).length > 0 : Boolean(value)

/** What an order tells for its settlement. A seller of no known kind is entered anew. */
export function storedValues({
  signSaleVo,
  carFiles,
  purcOfflineContractFileRspVo: papers,
  ...purchase
}: StoredPurchase) {
  const kvrsFileDtoList = joinGroups(carFiles, papers)
  const seller = signSaleVo?.sellerTyp && { ...signSaleVo, kvrsFileDtoList }
  const told = { ...purchase, kvrsFileDtoList, ...(seller && { signSaleVo: seller, sellerTyp: seller.sellerTyp }) }
  return Object.fromEntries(Object.entries(told).filter(([, value]) => isFilled(value)))
}

/**
 * What the seller lacks to sign electronically, if he was entered for a contract on paper. A stored one may not tell: a
 * contract is only signed once more where the first was on paper.
 */
export function sellerMistake({ signSaleVo: seller, purcSignMethod, requestSource }: SettlementForm) {
  const enteredFor = seller?.purcSignMethod || (requestSource === 'REPL_PURC' ? 'OFFLINE' : 'ONLINE')
  if (!seller || purcSignMethod !== 'ONLINE' || enteredFor === 'ONLINE') return undefined
  const signing = { ...seller, ...signingBy(purcSignMethod) }
  return firstMistake(sellerFields, { ...signing, ...defaultValues(sellerFields, signing) })?.message
}

const isOfSeller = ({ fileType }: FileRecord) => sellerFileTypes.includes(fileType)

/** The settlement as the back end takes it. Its seller may have been entered before the way of signing was chosen. */
export function settlementOf({ signSaleVo: seller, ...form }: SettlementForm): SettlementForm {
  const files = form.kvrsFileDtoList
  return {
    ...form,
    purcOfflineContractFileDtoList: files.filter(({ fileType }) => fileType === fileTypes.purchaseContract),
    ...(seller && {
      signSaleVo: { ...seller, ...signingBy(form.purcSignMethod) },
      kvrsFileDtoList: [
        ...files.filter((group) => !isOfSeller(group)),
        ...(seller.kvrsFileDtoList ?? []).filter(isOfSeller),
      ],
    }),
  }
}
