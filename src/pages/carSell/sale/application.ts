import type { SaleApplication } from '@/api/sale'
import { amountOf } from '@/utils/format'

/** File type of a sale contract on paper. */
export const paperType = '115'

/** Paper needs no template. */
export const noContracts = {
  templateCode: '',
  contractFormParms: '',
  sellDepositTemplateCode: '',
  sellDepositContractFormParams: '',
}
const noDeposit = { sellDepositTemplateCode: '', sellDepositContractFormParams: '', resignSellDepositFlg: '' }

/** What a draft brings of a deposit goes where the company takes none any more. */
export const depositLeft = ({ signSellDepositFlg }: { signSellDepositFlg: boolean }) =>
  signSellDepositFlg ? {} : { ...noDeposit, sellCarDeposit: '' }

/** The sale as the back end takes it: a copy without what doesn't belong to its way of signing. */
export function applicationOf(form: SaleApplication): SaleApplication {
  const isOnline = form.sellSignMethod === 'ONLINE'
  const papers = (form.kvrsFileDtoList ?? []).filter(({ fileType }) => fileType === paperType)
  return {
    ...form,
    ...(!isOnline && noContracts),
    ...(!amountOf(form.sellCarDeposit) && noDeposit),
    sellOfflineContractFileDtoList: isOnline ? [] : papers,
  }
}
