import type { ContractType } from '@/dict/contractTypes'
import type { PurchaseType } from '@/dict/purchaseType'
import type { Amount } from './amount'
import { endpoint, listEndpoint, optionalEndpoint } from './endpoint'

export interface TradeParty {
  id: string
  name: string
  /** "C" a trading body, "P" a trade person, "S" the signed-in user, where a signing is started */
  traderTyp: 'C' | 'P' | 'S'
  traderName: string
  /** of a person */
  idCard?: string
  phone?: string
  /** of a body, with its legal representative */
  socialCreditCode?: string
  legalBehalf?: string
  behalfCardNo?: string
  behalfPhone?: string
}

export interface TradePartyQuery {
  /** trade mode */
  ownerAccProperty?: string
  eliminateTradeBodyId?: string
  qryPerson?: string | null
  deptId?: string | null
  qryAllFlag?: string
  /** "1": enabled bodies only */
  bodyStatus?: string
  /** method of a signing that the party shall start */
  stdModTyp?: string
}

export interface TradeParties {
  allList?: TradeParty[]
  traderBodyList?: TradeParty[]
  traderPersonList?: TradeParty[]
}

export interface SourceQuery {
  sourceType: 'CAR_SOURCE' | 'CUSTOMER_SOURCE'
  /** "1": sources in use only */
  status?: '1'
  /** "1": without deleted ones */
  deleteFlg?: '1'
}

export interface TemplateQuery {
  contractBusiType: ContractType
  presalseFlag?: 'Y'
  purcTyp?: PurchaseType | ''
  carOrderNo?: string
  purcPrice?: Amount
  ownerAccProperty?: string
  sellType?: string
  sellAmt?: Amount
  toTerminateContractId?: string
}

/** The trade modes that are open to the company. */
export const selectOwnerAccPropertyList = listEndpoint<void, { code: string; desc: string }>(
  'GET /standard/StandardOrder/selectOwnerAccPropertyList',
)
export const traderListQuery = optionalEndpoint<TradePartyQuery, TradeParties>('POST /kvrs/elecAcc/trader/listQuery')
export const compTradingBody = listEndpoint<
  { qryPerson?: string; eliminateTradeBodyId?: string },
  /** "-1" stands for no real body */
  { tradeBodyId: string; compName: string }
>('POST /customer/compTradingBody/app/listQuery')
export const tradePersonList = listEndpoint<void, { id: string; name: string }>('GET /kvrs/elecAcc/tradePersonList')
export const tradePersonAllList = endpoint<object>('GET /kvrs/elecAcc/tradePersonAllList')
export const custSourceConfig = listEndpoint<SourceQuery, { id: string; sourceName: string }>(
  'GET /mercApp/custSourceConfig/qryList',
)
export const getDepList = listEndpoint<{ deptBizType?: 'STORE' }, { deptId: string; deptName: string }>(
  'GET /mercApp/compDept/qryList',
)
export const contractTmpl = listEndpoint<TemplateQuery, { templateCode: string; templatename: string }>(
  'POST /kvrs/car/contractTmpl/listQuery',
)
