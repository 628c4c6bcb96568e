import { endpoint, optionalEndpoint } from './endpoint'
import type { OrderKey } from './order'

/** What the signed-in user may do with one order. */
export interface OrderConfig {
  /** bought the car: needs no permission for the purchase side */
  purcPersonFlg: boolean
  /** sells the car: needs no permission for the sale side */
  sellPersonFlg: boolean
  /** payments are shown */
  compPayFlg: boolean
  signSellDepositFlg: boolean
  /** other sale income may be entered */
  sellFeeFlg: boolean
  allowSellTransModeEditFlag: boolean
  allowNoMarkPriceSellFlag: boolean
  fastSellFlg: boolean
  /** the trading body, and the broker, may be changed */
  updTraderFlag: boolean
  /** partners may be entered later */
  tempCopartnerFlag: boolean
  /** the purchase contract may be signed electronically afterwards */
  delegateContractReplSignFlg: boolean
  replaceSettleRemindFlag: boolean
  allowOneClickPaymentCompletionFlag: boolean
  /** "Y": the car may be offered for sale before it is paid */
  mercTransToSellCarFlag: string
  triggerRecheckFlag: boolean
  assignRecheckerFlag: boolean
  /** the sale-side title transfer may be entered now */
  transferAllowOperNodeFlag: boolean
  /** the car may be sent to an inspection */
  offlineDetectionFlag: boolean
}

export const getMercConfig = endpoint<OrderKey, OrderConfig>('POST /kvrs/config/merc/getMercConfig')

/** `allowApplyPreOrderDirect`: "Y" lets users create pre-sales from their list */
export const compConfigDetailQuery = optionalEndpoint<void, { allowApplyPreOrderDirect?: string }>(
  'GET /kvrs/config/compConfigDetailQuery',
)
export const qryCommonCompConfigInfo = endpoint<
  { keyList: string[] },
  { compConfigInfoList: { configKey: string; configValue: string }[] }
>('POST /kvrs/config/qryCommonCompConfigInfo')
