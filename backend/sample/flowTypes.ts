import { approvals } from '@/dict/approval'
import { at } from '@/dict/orderStatus'
import { money } from '@/utils/format'
import { cardOf, type ShownOrder } from '../cars/shown'
import { summary } from '../core/summary'
import type { FlowType, State } from '../core/workflow'

/** One approval for each car that has this value. */
export const waitsAt =
  (field: 'ordSts' | 'copartnerSts', value: string) =>
  (car: ShownOrder): State | undefined =>
    car[field] === value ? 'TO_AUDIT' : undefined

/** Samples of a kind that nothing here starts, with what its approver is told. */
const told = (
  summarize: (car: ShownOrder) => string,
  state?: NonNullable<FlowType['samples']>['state'],
): FlowType['samples'] => ({ state, record: (car) => ({ ...cardOf(car), taskSummarize: summarize(car) }) })

/** Kinds of approval by their names. What each of them does is told by its feature. */
export const namedTypes: FlowType[] = [
  { code: approvals.buyTitle, name: '买入过户审核' },
  { code: approvals.saleTitle, name: '卖出过户审核' },
  { code: approvals.purchase, name: '车辆采购审核' },
  { code: approvals.sale, name: '车辆销售审核' },
  { code: approvals.fees, name: '费用审核' },
  { code: approvals.payment, name: '采购打款审核' },
  { code: approvals.consignment, name: '寄售合同变更审核' },
  {
    code: '120',
    name: '车辆交接确认单审核',
    samples: told(
      ({ carBuyerName }) => summary(`交给${carBuyerName}`, '行驶证、登记证书和2把钥匙'),
      waitsAt('ordSts', at.saleTitleToSubmit),
    ),
  },
  { code: approvals.stockStatus, name: '库存状态变更审核' },
  { code: approvals.priceMarks, name: '价格标记变更审核' },
  { code: '150', name: '中介合作协议审核', samples: told(() => summary('中介顾晓雯', `佣金${money(2000)}元`)) },
  { code: approvals.recheck, name: '车辆复检审核' },
  { code: approvals.groupPurchase, name: '车辆集采审核' },
  { code: approvals.groupPurchaseCancellation, name: '集采取消审核' },
  {
    code: '280',
    name: '收款退款审核',
    samples: told(
      ({ carBuyerName }) => `向${carBuyerName}退款${money(5000)}元`,
      waitsAt('ordSts', at.saleTitleInApproval),
    ),
  },
  { code: approvals.partners, name: '合伙信息审核' },
  { code: approvals.partnerSettlement, name: '合伙结算审核' },
  { code: approvals.partnerPayment, name: '合伙打款审核' },
  { code: approvals.purchaseRemark, name: '采购备注变更审核' },
  { code: approvals.saleRemark, name: '销售备注变更审核' },
  { code: approvals.purchaseCancellation, name: '采购取消审核' },
  { code: approvals.saleCancellation, name: '销售取消审核' },
  { code: approvals.preSaleCancellation, name: '预售取消审核' },
  { code: '420', name: '换车预售审核', samples: told(({ carBrand }) => `郭子豪的预售换为${carBrand}`) },
  { code: approvals.preSaleContract, name: '预售合同审核' },
  {
    code: approvals.floorPrice,
    name: '销售底价审核',
    samples: told(({ purcPrice }) => `销售底价${money(purcPrice + 8000)}元`),
  },
  {
    code: '460',
    name: '寄售结算审核',
    samples: told(
      ({ carSellerName, purcPrice }) => `与${carSellerName}结算${money(purcPrice)}元`,
      (car) => (car.ordPurcInfoFlg === false ? undefined : waitsAt('ordSts', at.consignmentSettling)(car)),
    ),
  },
  { code: approvals.batchSale, name: '批量出售审核' },
  { code: approvals.purchaseDeposit, name: '预采合同审核' },
  { code: '520', name: '合同作废审核', samples: told(() => '作废《车辆代保管协议》') },
  { code: approvals.groupPurchaseAgreement, name: '集采补充协议审核' },
  { code: approvals.workOrder, name: '整备工单审核' },
  { code: approvals.partnerContract, name: '合车签约审核' },
]
