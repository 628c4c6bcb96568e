import type { OrderConfig } from '@/api/orderConfig'
import { hasPermi } from './permission'

type Config = Partial<OrderConfig>

/** Whether the user bought the car, or holds the permission for it all the same. */
export const buys = ({ purcPersonFlg }: Config, code: string) => Boolean(purcPersonFlg) || hasPermi(code)

/** Whether the user sells the car, or holds the permission for it all the same. */
export const sells = ({ sellPersonFlg }: Config, code: string) => Boolean(sellPersonFlg) || hasPermi(code)
