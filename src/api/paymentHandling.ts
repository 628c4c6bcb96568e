import type { PayMode } from '@/dict/payment'
import type { Amount } from './amount'
import type { FeeItemQuery } from './bookkeeping'
import type { FileRecord } from './files'
import { endpoint, listEndpoint, optionalEndpoint } from './endpoint'
import type { OrderKey } from './order'
import type { OfferedPayee, Voucher } from './orderPayment'
import type { BankAnswer } from './payee'
import { type Listed, listed, ofPayment } from './payeeNames'
import { office, type PaymentKey, type PaymentOrder, type PaymentRecord } from './paymentManagement'

export const payConfigQuery = optionalEndpoint<
  Partial<OrderKey> & { payforType: string },
  { compPayConfigs: string[] }
>('POST /pubbase/configData/payConfigQuery', office)
/** `customModeFlag`: "N" closes electronic accounts to orders of trade mode "CUSTOM_PRIV" */
export const qryCompConfigInfo = optionalEndpoint<Partial<OrderKey>, { customModeFlag?: string }>(
  'POST /customer/compBase/qryCompConfigInfo',
  office,
)
/** `switchFlag`: "Y" when the account that pays must be told */
export const switchQry = optionalEndpoint<void, { switchFlag: string }>('GET /mng/trader/account/switchQry', office)

/** Whom an order may pay; `bankInfo` is his account, in words. */
export type OrderPayee = Pick<OfferedPayee, 'id' | 'bankInfo' | 'kind' | 'level' | 'accountNo' | 'bank'>

export const payeeDropList = listEndpoint<
  Partial<OrderKey> & { jrnType: string; bizScene: string },
  Listed<OrderPayee>
>('POST /order/OrdRecipientInfo/payeeDropList', office).reads((payees): OrderPayee[] => payees.map(listed.read))
/** Asks the bank about a payee. */
export const isBlackAccQur = endpoint<{ scene: '02'; recId?: string }, Listed<BankAnswer>>(
  'POST /order/OrdRecipientInfo/isBlackAccQur',
  office,
).reads((answer): BankAnswer => listed.read(answer))
export const verifyElec = endpoint<Partial<OrderKey> & { type: '01' }>('POST /manage/payVerify/verifyElec', office)

export interface PayerAccount {
  id: string
  accNo: string
  accName: string
}

/** `accTypList`: "01" electronic, "03" bank, "04" cash, "05" Alipay, "06" WeChat, "07" through the bank */
export const accountAllList = listEndpoint<
  { acctBizIdList: string[]; accTypList: string[]; filterSystemAccFlag?: 'Y'; carOrderNo?: string },
  PayerAccount
>('POST /mng/trader/account/allList', office)
export const listHtbAcc = listEndpoint<{ htbBankCode: string }, { id: string; accNm: string; accAvailBal: Amount }>(
  'POST /customer/htbAcc/allList',
  office,
)
/** Asks the bank for what is on the account now. */
export const htbAccBalSyncQur = endpoint<{ id: string }, { accAvailBal?: Amount }>(
  'POST /customer/htbAcc/htbAccBalSyncQur',
  office,
)

interface Party {
  id: string
  name: string
}

/** `isOpenElec`: "Y" only those with an electronic account */
export const tradePersonList = optionalEndpoint<{ isOpenElec?: 'Y' }, { allList: Party[]; traderBodyList: Party[] }>(
  'POST /customer/elecAcc/trader/listQuery',
  office,
)
/** `catalogTyp`: "PAY_FEE" kinds of payments by hand, "CAR_FEE" fee items */
export const feeDownList = listEndpoint<FeeItemQuery & { isCompFeeConfig?: 'Y' }, { id: string; feeNm: string }>(
  'POST /order/feeManage/feeDownList',
  office,
)

// These three take an order, one of its payments or a batch.
const sentPayment = ofPayment.sent<PaymentOrder>

/** By hand. */
export const updSingle = endpoint<PaymentRecord>('POST /manage/lass/purchase/updSingle', office).sends(sentPayment)
/** Through the bank. */
export const purchasePayHtb = endpoint<PaymentRecord>('POST /manage/lass/purchase/payHtb', office).sends(sentPayment)
/** From an electronic account; `url` is the page of the channel. */
export const payUpdateInfo = endpoint<PaymentRecord, { url?: string } | null>(
  'POST /manage/lass/purchase/payUpdateInfo',
  office,
).sends(sentPayment)
export const paySingle = endpoint<
  PaymentKey & Partial<OrderKey> & { remarks: string; passFlag: '01' | '02'; payMode?: PayMode | '' }
>('POST /manage/lass/purchase/paySingle', office)
export const singlePayRefund = endpoint<PaymentKey & { remarks: string }>(
  'POST /manage/lass/purchase/singlePayRefund',
  office,
)
export const cancelPay = endpoint<PaymentKey & Partial<OrderKey>>('POST /manage/lass/purchase/cancelPay', office)
/** Warns of fees that look like duplicates. */
export const feeItemWarnPayWarn = optionalEndpoint<
  { paySubOrdNoList: string[] },
  { warnFlag: boolean; warnMsgList: string[] }
>('POST /mngApp/feeItemWarn/payWarn', office)

/** `payTradeTyp`: "P" goes on on a page of the bank, "C" in the company's online banking */
interface Channel {
  url?: string
  payTradeTyp?: 'P' | 'C'
}

/** A payment through the bank, as its payer sees it. */
export interface BankPayment extends Channel {
  orderAmount?: Amount
  accNm?: string
  acctToNm?: string
  acctToNo?: string
  acctToBank?: string
  acctToBankCode?: string
}

/** Where a payment goes on that waits at its channel. */
export const yunDetail = endpoint<PaymentKey & { payMode?: PayMode | '' }, BankPayment>(
  'POST /trade/plat/yunDetail',
  office,
)
export const stdPayDetails = endpoint<PaymentKey, { htbOrderRspVo?: BankPayment }>(
  'POST /finCore/stdPay/stdPayDetails',
  office,
)
/** The payment at a channel; with "05" and its files it is paid by hand. */
export const payCnlDetail = endpoint<
  PaymentKey & {
    payMode: PayMode | ''
    traderId?: string
    accNo?: string
    handleRemark?: string
    offlinePayType?: string
    offlinePayforType?: string
    kvrsFileDtoList?: FileRecord[]
  },
  { data: { elecOrderRspVo?: Channel; htbOrderRspVo?: BankPayment }; msg?: string }
>('POST /manage/lass/standard/payCnlDetail', { ...office, whole: true })

/** `payType`: "03" of a payment by hand or from an electronic account, "07" through the bank, "06" of its charges */
export const payProof = endpoint<PaymentKey & { payType: '03' | '06' | '07' }, Voucher>(
  'POST /manage/payProof/download',
  office,
)
export const proofReUpload = endpoint<PaymentKey & { proof: string }>(
  'POST /manage/lass/purchase/proofReUpload',
  office,
)
