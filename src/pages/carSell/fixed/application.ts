import { noContracts } from '@/pages/carSell/sale/application'
import type { FileRecord } from '@/api/files'
import { sentGroups } from '@/utils/files/fileGroups'
import type { SaleForm } from './record'

type Signing = { [Field in 'sellSignMethod' | 'sellType' | 'legalSignFlg']?: unknown }

/** Whether the buyer signs electronically. A company does where its legal representative can. */
export const signsOnline = ({ sellSignMethod, sellType, legalSignFlg }: Signing) =>
  sellSignMethod === 'ONLINE' && (sellType !== 'C' || legalSignFlg === 'Y')

/** The sale as it stands, with its photos and papers. */
export const wholeRecord = (sale: SaleForm, photos: FileRecord[]) => ({
  ...sale,
  kvrsFileDtoList: photos,
  sellOfflineContractFileDtoList: sentGroups(sale.sellOfflineContractFileDtoList),
})

const noSigners = { sellSignerList: [], sellDepositSignerList: [] }

/** The sale as the back end takes it: a copy without what doesn't belong to its way of signing. */
export const applicationOf = (sale: SaleForm, photos: FileRecord[]) => ({
  ...wholeRecord(sale, photos),
  ...(sale.sellSignMethod === 'ONLINE' ? { sellOfflineContractFileDtoList: [] } : noContracts),
  ...(!signsOnline(sale) && noSigners),
})
