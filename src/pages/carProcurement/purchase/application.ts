import { ownAccount } from '@/api/payee'
import type { PurchaseApplication, Seller } from '@/api/purchase'
import { brokerOf } from '@/dict/general'
import { sentFiles } from './files'

const noCompany = { sellerCompCode: '', legalSignFlg: '', legalNm: '', legalIdCard: '', legalPhone: '' }
const noPerson = { sellerIdCrad: '', ...ownAccount({ phone: '', idCardNo: '', issued: '', expires: '' }) }

/** A seller without what only one of the other kind has. A company is paid itself. */
const sellerOf = (seller: Seller): Seller =>
  seller.sellerTyp === '02'
    ? { ...seller, ...noPerson, ...ownAccount({ name: seller.sellerName, kind: '05' }) }
    : { ...seller, ...noCompany }

export const noBroker = { brokerId: '', brokerName: '', brokerTyp: '' }

/**
 * The record as it stands, with its files and payees.
 * @param payeeKey the one under which the payees are kept
 */
export const wholeRecord = (record: PurchaseApplication, payeeKey: string): PurchaseApplication => ({
  ...record,
  ...(!brokerOf(record) && noBroker),
  recInfo: [payeeKey],
  ...sentFiles(record.kvrsFileDtoList),
})

/** Whether the seller signs the contract electronically. A company does where its legal representative can. */
export const signsOnline = ({ purcSignMethod, signSaleVo: seller }: PurchaseApplication) =>
  purcSignMethod === 'ONLINE' && (seller.sellerTyp !== '02' || seller.legalSignFlg === 'Y')

const onPaper = { templateCode: '', contractFormParms: '', signerList: [], resignPurcContractFlg: undefined }

/** The purchase as the back end takes it: a copy without what doesn't belong to its way of trading and signing. */
export function applicationOf(record: PurchaseApplication, payeeKey: string): PurchaseApplication {
  const isOnline = record.purcSignMethod === 'ONLINE'
  return {
    ...wholeRecord(record, payeeKey),
    ...(isOnline ? { purcOfflineContractFileDtoList: [] } : onPaper),
    ...(record.partnershipCarFlg === 'N' && { carPartnerVoList: [] }),
    ...(brokerOf(record) && { brokerTyp: 'C' }),
    signSaleVo: sellerOf(record.signSaleVo),
  }
}
