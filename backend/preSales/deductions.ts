import type { SaleApplication } from '@/api/sale'
import { at, isAt } from '@/dict/orderStatus'
import type { Order } from '../cars/record'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { only } from '../core/records'
import { isCancelling, isDeductible } from './state'
import { preSales } from './store'

/** What a sale deducts of the money that its buyer has paid before. A sale that is changed keeps what it deducts. */
export function deductionsIn({ toDeductRecOrdList = [] }: Partial<SaleApplication>, order: Order) {
  const { ordSts, sale, carBookOrdNo = '' } = order
  if (isAt({ ordSts }, at.selling, at.done)) return only(sale!, 'toDeductRecOrdList', 'deductionAmt')
  const preSale = preSales.get(carBookOrdNo)
  if (preSale && isCancelling(preSale)) refuse('预售取消审核中，暂不能售车')
  const chosen = preSale?.recInfoRspVoList.filter(
    (money) => toDeductRecOrdList.includes(money.ordNo) && isDeductible(preSale, money),
  )
  if (toDeductRecOrdList.length !== (chosen?.length ?? 0)) refuse('预售收款已变更，请重新选择抵扣款项')
  return { toDeductRecOrdList, deductionAmt: sumOf((chosen ?? []).map(({ netRecAmount }) => netRecAmount)) }
}
