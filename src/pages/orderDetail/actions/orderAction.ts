import type { OrderConfig } from '@/api/orderConfig'
import type { OrderRecord } from '@/api/orderRecord'
import type { useInquiry } from '@/composables/useInquiry'
import type { Submit } from '@/composables/useSubmit'
import type { BottomAction } from '@/utils/bottomActions'
import type { OrderRecords } from '../order/useOrder'

/** An order with all that decides what can be done with it. */
export interface OrderState {
  order: OrderRecord
  config: Partial<OrderConfig>
  records: OrderRecords
  /** the user hasn't come to decide about what a cancellation would end */
  mayWithdraw: boolean
  /** the buyer's intention from which the order was opened */
  intenNo?: string
}

interface Means {
  submit: Submit
  inquire: ReturnType<typeof useInquiry>
  /** reads the order again */
  reload: () => Promise<unknown>
}

/** One action of an order: when it is offered, and what it does. */
export interface OrderAction extends Pick<BottomAction, 'id' | 'name' | 'icon' | 'color' | 'tinted'> {
  shown: (state: OrderState) => unknown
  /** records that decide about it, or that its form is made of: without them it isn't offered */
  needs?: (keyof OrderRecords)[]
  /** it is offered also while a cancellation waits for its approval */
  goesOn?: boolean
  /** an action without it only tells something */
  run?: (given: OrderState & Means) => unknown
}

export const red = '#fa3534'

/** Fields as a query takes them: an absent one goes as an empty value. */
export const fieldsOf = <T extends object, K extends keyof T>(record: T, ...names: K[]) =>
  Object.fromEntries(names.map((name) => [name, record[name] ?? ''])) as { [F in K]-?: NonNullable<T[F]> | '' }
