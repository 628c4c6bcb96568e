import type { OrderKey } from '@/api/order'
import { navigateBack, redirectTo } from '@/platform/pages'

/** Shows the order that a form has made, in the place of the form. */
export async function showOrder({ carOrderNo }: OrderKey) {
  // Where it can't be opened, the form must not stay to be sent once more.
  if (!(await redirectTo('/pages/orderDetail/index', { carOrderNo }))) await navigateBack()
}
