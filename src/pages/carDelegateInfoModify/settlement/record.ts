import type { FileRecord } from '@/api/files'
import type { ConsignmentSettlement, SettledSeller } from '@/api/consignment'
import type { StoredPurchase } from '@/api/purchase'
import { fileTypes } from '@/dict/fileTypes'
import { joinGroups } from '@/utils/files/fileGroups'
import { sellerFileTypes } from './sellerFields'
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
