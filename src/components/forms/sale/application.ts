import type { FileRecord } from '@/api/files'
import type { SaleApplication } from '@/api/sale'
import { fileTypes } from '@/dict/fileTypes'
import { brokerOf } from '@/dict/general'
import { amountOf } from '@/utils/format'
import { withRatioFor } from './sellPriceRatio'

/** The photos of a contract on paper, from all files of a sale. */
export const papersIn = (files: FileRecord[]) => files.filter(({ fileType }) => fileType === fileTypes.saleContract)

/** Beside the parties only templates name people who sign. */
export const noSigners = { sellSignerList: [], sellDepositSignerList: [] }

/** Paper needs no template. */
export const noContracts = {
  ...noSigners,
  templateCode: '',
  contractFormParms: '',
  sellDepositTemplateCode: '',
  sellDepositContractFormParams: '',
}
const noDeposit = {
  sellDepositTemplateCode: '',
  sellDepositContractFormParams: '',
  sellDepositSignerList: [],
  resignSellDepositFlg: '',
}

/** What a draft brings of a deposit goes where the company takes none any more. */
export const depositLeft = ({ signSellDepositFlg }: { signSellDepositFlg?: boolean }) =>
  signSellDepositFlg ? {} : { ...noDeposit, sellCarDeposit: '' }

/** The fields of the contract, which name a ratio of the price. A contract that was signed and holds keeps its own. */
export const contractFieldsOf = (sale: SaleApplication) =>
  sale.sellContractSignFlg === 'Y' && sale.resignSellContractFlg !== 'Y'
    ? sale.contractFormParms
    : withRatioFor(sale.sellAmt, sale.contractFormParms)

/** The sale as the back end takes it: a copy without what doesn't belong to its way of signing. */
export function applicationOf(form: SaleApplication): SaleApplication {
  const isOnline = form.sellSignMethod === 'ONLINE'
  return {
    ...form,
    brokerId: brokerOf(form),
    contractFormParms: contractFieldsOf(form),
    ...(!isOnline && noContracts),
    ...(!amountOf(form.sellCarDeposit) && noDeposit),
    sellOfflineContractFileDtoList: isOnline ? [] : papersIn(form.kvrsFileDtoList ?? []),
  }
}
