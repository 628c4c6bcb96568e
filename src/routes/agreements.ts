/*
 * Declares the pages for supplementary agreements and for purchase contracts signed later, each
 * under its path with its title and the type of its parameters. The two pages that choose
 * something, a signer or a contract to terminate, also name the type of what is chosen. The types
 * bind callers at compile time only.
 */
import type { TerminableContract } from '@/api/agreement'
import type { PubBizRelation } from '@/api/frequentSigner'
import type { TradeParty } from '@/api/orderOptions'
import type { OrderStatus } from '@/dict/orderStatus'
import type { PurchaseType } from '@/dict/purchaseType'
import { page } from './page'

interface AgreedOrder {
  carOrderNo: string
  /**
   * Has to be passed, though it may be empty; the same goes for the status.
   */
  purcTyp: PurchaseType | ''
  ordSts: OrderStatus | ''
}

/**
 * Shared by the approval and the signing details, so both may be opened without a contract.
 */
interface Agreement {
  ordTaskId: string
  /** none until the contract has been drawn up */
  contractId?: string
}

/** Supplementary agreements of an order. */
export const agreements = {
  'pages/orderDetail/supplementAgreement/index': page<AgreedOrder>({ title: '补充合同', button: { text: '新增' } }),
  'pages/orderDetail/supplementAgreement/contractSigning': page<{
    carOrderNo: string
    /**
     * May be left out as well as empty, unlike in `AgreedOrder`.
     */
    purcTyp?: PurchaseType | ''
    ordSts?: OrderStatus | ''
    /** the deposit agreement of a pre-purchase */
    type?: 'prePurc'
  }>({ title: '补充合同签约' }),
  'pages/orderDetail/supplementAgreement/auditDetail': page<Agreement>({ title: '审核详情' }),
  'pages/orderDetail/supplementAgreement/signDetail': page<Agreement>({ title: '签约详情' }),
  'pages/orderDetail/supplementAgreement/selectSginPreson': page<{}, PubBizRelation | TradeParty>({
    title: '选择签约人',
  }),
  'pages/orderDetail/supplementAgreement/addSignPerson': page<{ id?: string }>({ title: '签约人信息' }),
  'pages/orderDetail/supplementAgreement/selectContract': page<{ carOrderNo: string }, TerminableContract>({
    title: '需要解除的合同',
  }),
  /** Nothing in the app opens it. */
  'pages/orderDetail/replenPurcSign/index': page<{ carOrderNo: string; carId: string; purcTyp?: PurchaseType | '' }>({
    title: '补签采购电子合同',
  }),
  'pages/orderDetail/replenPurcSign/signDetail': page<{
    /**
     * The order number alone is enough to open the page.
     */
    carOrderNo: string
    purcTyp?: PurchaseType | ''
    ordSts?: OrderStatus | ''
  }>({
    title: '补签采购电子合同',
  }),
}
