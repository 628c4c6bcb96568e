import { contractFieldsOf, noContracts, noSigners, papersIn } from '@/components/forms/sale/application'
import { fileTypes } from '@/dict/fileTypes'
import { brokerOf } from '@/dict/general'
import { groupsFor } from '@/utils/files/fileGroups'
import type { FixedSale } from './record'

type Signing = { [Field in 'sellSignMethod' | 'sellType' | 'legalSignFlg']?: unknown }

/** Whether the buyer signs electronically. A company does where its legal representative can. */
export const signsOnline = ({ sellSignMethod, sellType, legalSignFlg }: Signing) =>
  sellSignMethod === 'ONLINE' && (sellType !== 'C' || legalSignFlg === 'Y')

const photoTypes = [
  fileTypes.buyerIdFront,
  fileTypes.buyerIdBack,
  fileTypes.buyerConsentVideo,
  fileTypes.buyerBusinessLicence,
  fileTypes.buyerLegalIdFront,
  fileTypes.buyerLegalIdBack,
  fileTypes.newOwnerBusinessLicence,
  fileTypes.newOwnerIdFront,
  fileTypes.newOwnerIdBack,
  fileTypes.buyerInHand,
  fileTypes.newOwnerInHand,
]

/** The sale as it stands, the contract on paper apart from its photos. */
export const wholeRecord = (sale: FixedSale): FixedSale => ({
  ...sale,
  kvrsFileDtoList: groupsFor(photoTypes, sale.kvrsFileDtoList),
  sellOfflineContractFileDtoList: papersIn(sale.kvrsFileDtoList),
})

/** The sale as the back end takes it: a copy without what doesn't belong to its way of signing. */
export const applicationOf = (sale: FixedSale) => ({
  ...wholeRecord(sale),
  brokerId: brokerOf(sale),
  contractFormParms: contractFieldsOf(sale),
  ...(sale.sellSignMethod === 'ONLINE' ? { sellOfflineContractFileDtoList: [] } : noContracts),
  ...(!signsOnline(sale) && noSigners),
})
