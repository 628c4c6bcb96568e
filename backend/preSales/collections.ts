import type { PreSaleCollection } from '@/api/preSale'
import { unconfirmedAmount } from '../collections/receipts'
import { refuse } from '../core/answer'
import { allOwn, newNumber } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { receivingBodies } from '../tradeParties/store'
import { collectionStatus } from './state'
import { type Collection, preSales } from './store'

type Form = Pick<PreSaleCollection, 'recTyp' | 'recAmount' | 'payeeId' | 'remark'>

/** A collection with its pre-sale. */
export function collectionOf(wanted: string, caller: Caller) {
  for (const preSale of allOwn(preSales, caller)) {
    const money = preSale.recInfoRspVoList.find(({ ordNo }) => ordNo === wanted)
    if (money) return { preSale, money }
  }
  return refuse('预售收款不存在')
}

/** The same, refused unless it stands as it must. */
export function collectionAt(status: string, ordNo: string, caller: Caller) {
  const found = collectionOf(ordNo, caller)
  if (collectionStatus(found.preSale, found.money) !== status) refuse('该收款当前状态不支持该操作')
  return found
}

function checked({ recTyp, recAmount, payeeId, remark }: Form, caller: Caller) {
  if (!recTyp) refuse('请选择类型')
  if (!(Number(recAmount) > 0)) refuse('请输入金额')
  if (!receivingBodies(caller).some(({ bodyId }) => bodyId === payeeId)) refuse('请选择收款方')
  return { recTyp, recAmount: Number(recAmount), payeeId, remark }
}

/** Money that is still to come in, with its order at the cashier. */
export const newCollection = (form: Form, caller: Caller): Collection => ({
  ...checked(form, caller),
  ordNo: newNumber('YSK'),
  cnlOrdNo: newNumber('SKY'),
  netRecAmount: 0,
  recTime: now(),
  status: 'TO_REC',
})

/** Type and amount are fixed once the cashier has them. Without its order, what was asked for has been received. */
export function changeCollection(form: Form & { ordNo: string }, caller: Caller) {
  const { cnlOrdNo } = collectionOf(form.ordNo, caller).money
  const { money } = collectionAt(cnlOrdNo ? 'TO_REC' : 'REC_DONE', form.ordNo, caller)
  const { payeeId, remark, recTyp, recAmount } = checked(form, caller)
  Object.assign(money, { payeeId, remark }, !cnlOrdNo && { recTyp, recAmount, netRecAmount: recAmount })
}

/** Nothing is closed or deleted while money for it waits to be confirmed. */
export function checkConfirmed({ cnlOrdNo = '' }: Collection) {
  if (unconfirmedAmount(cnlOrdNo)) refuse('有收款待确认，请稍后再试')
}
