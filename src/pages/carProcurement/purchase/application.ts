import type { PurchaseApplication, Seller } from '@/api/purchase'
import type { FileRecord } from '@/api/files'
import { sentGroups } from '@/utils/files/fileGroups'

/** The back end knows these groups by their mark, though they hold no file. */
const marked = ['138', '139']
export const mark = '1'

const withMarks = (files: FileRecord[]) =>
  files.map((group) =>
    marked.includes(group.fileType) && !group.filePathList.length ? { ...group, filePathList: [mark] } : group,
  )

const noCompany = { sellerCompCode: '', legalSignFlg: '', legalNm: '', legalIdCard: '', legalPhone: '' }
const noPerson = {
  sellerIdCrad: '',
  sellerRecPhone: '',
  sellerRecIdCardNo: '',
  sellerRecIdCardStDate: '',
  sellerRecIdCardEdDate: '',
}

/** A seller without what only one of the other kind has. A company is paid itself. */
const sellerOf = (seller: Seller): Seller =>
  seller.sellerTyp === '02'
    ? { ...seller, ...noPerson, sellerRecName: seller.sellerName, sellerRecAcctType: '05' }
    : { ...seller, ...noCompany }

/** What lies beside the record of a purchase. */
export interface Beside {
  payeeKey: string
  files: FileRecord[]
}

/** The record as it stands, with all that belongs to it. */
export const wholeRecord = (record: PurchaseApplication, { payeeKey, files }: Beside): PurchaseApplication => ({
  ...record,
  recInfo: [payeeKey],
  kvrsFileDtoList: withMarks(files),
  purcOfflineContractFileDtoList: sentGroups(record.purcOfflineContractFileRspVo),
})

/** Whether the seller signs the contract electronically. A company does where its legal representative can. */
export const signsOnline = ({ purcSignMethod, signSaleVo: seller }: PurchaseApplication) =>
  purcSignMethod === 'ONLINE' && (seller.sellerTyp !== '02' || seller.legalSignFlg === 'Y')

const onPaper = { templateCode: '', contractFormParms: '', signerList: [] }

/** The purchase as the back end takes it: a copy without what doesn't belong to its way of trading and signing. */
export function applicationOf(record: PurchaseApplication, beside: Beside): PurchaseApplication {
  const isOnline = record.purcSignMethod === 'ONLINE'
  return {
    ...wholeRecord(record, beside),
    ...(isOnline ? { purcOfflineContractFileDtoList: [] } : onPaper),
    ...(record.partnershipCarFlg === 'N' && { carPartnerVoList: [] }),
    ...(record.brokerId && { brokerTyp: 'C' }),
    signSaleVo: sellerOf(record.signSaleVo),
  }
}
