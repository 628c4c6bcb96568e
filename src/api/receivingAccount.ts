import { listEndpoint, optionalEndpoint } from './endpoint'

export interface ReceivingAccount {
  id: string
  accName: string
}

interface AccountQuery {
  /** trading bodies or persons */
  acctBizIdList: string[]
  /** "01" electronic, "02" POS, "03" bank, "04" cash, "05" Alipay, "06" WeChat */
  accTypList: string[]
  carOrderNo?: string
  tradeBodyId?: string
  /** "Y" leaves out the accounts of the platform */
  filterSystemAccFlag?: 'Y' | ''
}

/** `switchFlag`: "Y" when lists leave out the accounts of the platform */
export const accSwitchQry = optionalEndpoint<void, { switchFlag: 'Y' | 'N' }>('GET /kvrs/trader/account/switchQry')
export const accountAllList = listEndpoint<AccountQuery, ReceivingAccount>('POST /kvrs/trader/account/allList')
