/*
 * Declares the pages for partners in a car, consignment and purchases on request. Several work as
 * pickers or editors: the opener hands over a record, and the page answers with a value of its
 * declared type. The partner list takes and returns the same `Partnership` type, so a result can
 * be handed over again when the list is reopened. Numbers and prices go in the query as text,
 * whereas partner and seller records are handed over and stay out of the address.
 */
import type { SettledSeller } from '@/api/consignment'
import type { FeePayee } from '@/api/feePayee'
import type { Stored } from '@/api/payee'
import type { CarPartner, CopartnerInfo, Partnership } from '@/api/orderPartner'
import type { FrequentPartner } from '@/api/partner'
import { page } from './page'

/**
 * Shared by the cost, detail, settlement and receipt pages, so a field added here is asked of all
 * their openers. The page `partSettleAccount/index` spells out the same key itself and doesn't
 * follow a change made here.
 */
interface OrderPartner {
  /**
   * Names one partner's share in an order, not the order; pages that need the order too add
   * `carOrderNo` beside it.
   */
  ordCopartnerNo: string
}

/** Cars bought with partners, consignment, purchases on request. */
export const partners = {
  'pages/carProcurement/partInfo/partList': page<
    {
      /**
       * Openers must name it here, while the page that adds a partner has it as optional and must
       * cope without it. A number such as 80000 may be given and is read as "80000".
       */
      purcPrice: string
      /**
       * Follows the same split as `purcPrice`: required for the list, optional when a partner is
       * added.
       */
      traderName: string
      /** a car that has been bought already */
      carOrderNo?: string
      /** nothing can be confirmed */
      type?: 'detail'
    },
    Partnership,
    Partnership
  >({ title: '合伙信息' }),
  'pages/carProcurement/partInfo/addPartPerson': page<{ purcPrice?: string; traderName?: string }, CarPartner>({
    title: '新增合伙人',
  }),
  'pages/carProcurement/partInfo/payeeList': page<
    { /** "edit": those of a frequent partner */ type?: 'edit' },
    string[],
    { recInfoIdList?: string[] }
  >({ title: '收款人列表' }),
  /** Nothing in the app opens it. */
  'pages/carProcurement/partInfo/payeeInformation': page<{}>({ title: '收款人信息' }),
  'pages/carProcurement/partInfo/partCommonList': page<{}, FrequentPartner>({ title: '常用合伙人' }),
  /** Nothing in the app opens it. */
  'pages/carProcurement/partInfo/settlePayApply': page<OrderPartner & { carOrderNo: string; settleAmt: string }>({
    title: '打款申请',
  }),
  'pages/carProcurement/partInfo/editPartner': page<{}, never, { partner: FrequentPartner }>({
    title: '修改合伙人',
    answers: true,
  }),
  'pages/carProcurement/partInfo/collList': page<{}, Stored<FeePayee>>({ title: '常用收款人' }),
  'pages/carProcurement/partInfo/addCollPerson': page<
    { /** a stored one */ id?: string; type?: 'part' },
    Stored<FeePayee>
  >({ title: '新增收款信息' }),
  'pages/orderDetail/partSettleAccount/index': page<{ carOrderNo: string; ordCopartnerNo: string }>({
    title: '合车结算',
  }),
  'pages/orderDetail/partSignInfo/add': page<{ carOrderNo: string }>({ title: '合车签约' }),
  'pages/orderDetail/partSignInfo/detail': page<{ ordTaskId: string }>({ title: '合车签约详情' }),
  'pages/orderDetail/partSignInfo/selectPart': page<{ carOrderNo: string }, CopartnerInfo>({ title: '选择合伙人' }),
  'pages/salvePurc/salveForm': page<{ /** a stored request */ ordNo?: string; sellerUsrId?: string }>({
    title: '以销定采',
  }),
  'pages/salvePurc/salveList': page<{}>({ title: '以销定采', refresh: 'circle', button: { text: '新增' } }),
  'pages/carDelegateInfoModify/carDelegateInfoModify': page<{
    /**
     * Required together with `carOrderNo`; one can't stand in for the other, though both are
     * strings and a swap would compile.
     */
    carId: string
    /**
     * The two optional fields after it are fixed words, which `Given` doesn't widen to any text,
     * so a misspelt "replenish" fails to compile where a wrong order number would not.
     */
    carOrderNo: string
    /** the settlement is completed, or changed */
    replenishType?: 'replenish' | 'update'
    /** the purchase contract is signed once more */
    requestSource?: 'REPL_PURC'
  }>({ title: '寄售结算信息', button: { text: '草稿箱' } }),
  'pages/carDelegateInfoModify/sellPerson/index': page<
    { purcSignMethod: string },
    SettledSeller,
    { formData?: SettledSeller }
  >({ title: '卖方信息' }),
  'pages/partCarPages/partnerCost': page<OrderPartner>({ title: '合伙成本' }),
  'pages/partCarPages/partnerDetail': page<OrderPartner>({ title: '合伙人详情' }),
  'pages/partCarPages/settlementDetail': page<{ settleNo: string }>({ title: '结算单详情' }),
  'pages/partCarPages/settlementRecord': page<OrderPartner & { carOrderNo: string; carBrand: string }>({
    title: '结算记录',
  }),
  'pages/partCarPages/partnerReceiveRecord': page<
    OrderPartner & { listType: 'TO_RECV' | 'REC_DONE' | 'REFUNDED' | 'REFUSE' }
  >({ title: '收款信息' }),
}
