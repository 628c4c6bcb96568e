import type { BookkeepingFeeItem } from '@/api/bookkeeping'
import type { CompanyFeeItem } from '@/api/fee'
import { refuse } from '../core/answer'
import { newNumber } from '../core/records'
import type { Caller } from '../core/sessions'
import { feeItems, isFor } from '../sample/feeItems'

/** An item that everybody has, or one of the company's own. */
export function feeItemOf(id: string, caller: Caller) {
  const item = feeItems.get(id)
  return item && isFor(item, caller) ? item : refuse('费用项不存在')
}

/** Only its own ones can a company change. */
function ownItemOf(id: string, caller: Caller) {
  const item = feeItemOf(id, caller)
  return item.compId ? item : refuse('系统费用项不能修改')
}

type Form = Omit<CompanyFeeItem, 'id' | 'feeTyp'> & Pick<BookkeepingFeeItem, 'feeTyp'>

/** Ways to collect or to pay are sent without a direction, which their catalogue tells. */
const directionOf = ({ feeTyp, catalogTyp }: Form) => feeTyp ?? (catalogTyp === 'PAY_FEE' ? 'PAY' : 'INCOME')

/** A fee of several cars stands in the catalogue of car fees. */
export function addItem(form: Form, { company }: Caller) {
  const { feeNm, catalogTyp = 'CAR_FEE' } = form
  if (!feeNm) refuse('请输入名称')
  const catalogue = catalogTyp.replace('MULTI_', '')
  const feeTyp = directionOf(form)
  feeItems.add({ id: newNumber('9'), compId: company.id, feeNm, feeTyp, feeCode: '', catalogTyp: catalogue })
}

export function changeItem({ id, ...form }: Form & { id: string }, caller: Caller) {
  const { feeNm } = form
  if (!feeNm) refuse('请输入名称')
  Object.assign(ownItemOf(id, caller), { feeNm, feeTyp: directionOf(form) })
}

export const deleteItem = (id: string, caller: Caller) => void feeItems.delete(ownItemOf(id, caller).id)
