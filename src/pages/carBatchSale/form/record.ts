import type { BatchSaleApplication, BatchSaleForm, BatchSaleOrder } from '@/api/batchSale'
import type { CompanyInfo } from '@/api/recognition'
import { sellerNow } from '@/components/forms/sale/record'
import { buyerAccount, emptyPlace } from '@/components/forms/template/accountKeys'
import { isAlike } from '@/composables/recognisedValues'
import { fileTypes } from '@/dict/fileTypes'
import { brokerOf } from '@/dict/general'
import type { FileRecord } from '@/api/files'
import { emptyTexts } from '@/utils/emptyTexts'
import { groupOf, joinGroups } from '@/utils/files/fileGroups'
import { money } from '@/utils/format'
import { formerContractQuestion } from '@/utils/formerContract'
import { lay } from '@/utils/lay'

/** The sale in its form. */
export interface BatchSale extends Partial<BatchSaleForm> {
  /** what the form shows of the cars */
  showValue?: string
  /** the buyer's papers and the contract on paper */
  kvrsFileDtoList: FileRecord[]
}

export const newSale = (carBookOrdNo = ''): BatchSale => ({
  ...sellerNow(),
  ownerAccProperty: 'DELETGATE_SELL',
  carBookOrdNo,
  toDeductRecOrdList: [],
  templateCode: '',
  kvrsFileDtoList: [],
})

/** Lays a stored sale with its buyer over the form. */
export function layOrder({ batchSellBuyerVo, kvrsFileRespVoList: papers, ...order }: BatchSaleOrder, sale: BatchSale) {
  const { kvrsFileRespVoList: buyerPapers, ...buyer } = batchSellBuyerVo
  const { carNum, totalSellPrice = '' } = order
  lay(order, sale)
  lay(buyer, sale)
  Object.assign(sale, {
    showValue: carNum ? `共${carNum}辆·¥${money(totalSellPrice)}` : '',
    sellTotalAmt: totalSellPrice,
    kvrsFileDtoList: joinGroups(buyerPapers, papers),
  })
}

const companyPapers: string[] = [
  fileTypes.buyerBusinessLicence,
  fileTypes.buyerLegalIdFront,
  fileTypes.buyerLegalIdBack,
]

/**
 * The buyer as his company was pasted. What the text doesn't tell is emptied: it would belong to another company.
 * @param former the one that was there: with his company go its papers and its legal representative, with his account
 * its bank
 */
export function pastedBuyer(
  { companyName, taxNumber, address, bankAccount, phone }: Partial<CompanyInfo>,
  former: Pick<BatchSale, 'compName' | 'accountNo' | 'kvrsFileDtoList'>,
) {
  if (!companyName) return undefined
  const accountNo = bankAccount ?? ''
  const isOther = former.compName && !isAlike(former.compName, companyName)
  const isOtherAccount = isOther || (former.accountNo && former.accountNo !== accountNo)
  return {
    ...(isOther && {
      ...emptyTexts(['legalNm', 'legalIdCard', 'legalPhone']),
      kvrsFileDtoList: former.kvrsFileDtoList.map((group) =>
        companyPapers.includes(group.fileType) ? { ...group, filePathVoList: [] } : group,
      ),
    }),
    ...(isOtherAccount && { acctBnk: '', ...emptyPlace(buyerAccount) }),
    compName: companyName,
    buyerCompCode: taxNumber ?? '',
    address: address ?? '',
    accountNo,
    compPhone: phone ?? '',
  }
}

/** What the contract on paper says of a sale, with the photos of it. */
const paperOf = ({
  sellType,
  compName,
  perName,
  batchSellCarVoList: cars,
  sellTotalAmt,
  kvrsFileDtoList,
}: BatchSale) => ({
  price: sellTotalAmt,
  names: [sellType === 'C' ? compName : perName, cars?.map(({ carOrderNo, sellAmt }) => [carOrderNo, sellAmt])],
  photos: groupOf(kvrsFileDtoList, fileTypes.batchSaleContract),
})

/** Asked before a stored sale is changed, if its buyer may have signed other terms. */
export const paperQuestion = (before: BatchSale, now: BatchSale) =>
  now.sellSignMethod === 'OFFLINE' ? formerContractQuestion('购车人', paperOf(before), paperOf(now)) : ''

/** The record that the form gives. */
export type CheckedSale = BatchSaleForm & { kvrsFileDtoList: FileRecord[] }

/** The sale as the back end takes it. Paper needs no template. */
export function applicationOf({ kvrsFileDtoList, ...form }: CheckedSale): BatchSaleApplication {
  const isPaper = ({ fileType }: FileRecord) => fileType === fileTypes.batchSaleContract
  const sale = {
    ...form,
    brokerId: brokerOf(form),
    ...(form.sellSignMethod === 'OFFLINE' && { templateCode: '', contractFormParms: '' as const }),
  }
  return {
    ...sale,
    sellOfflineContractFileDtoList: kvrsFileDtoList.filter(isPaper),
    batchSellBuyerVo: { ...sale, kvrsFileDtoList: kvrsFileDtoList.filter((group) => !isPaper(group)) },
  }
}
