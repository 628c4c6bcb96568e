import type { SellerInfo } from '@/api/sale'
import { mayChangeMode } from '@/components/forms/sale/tradeMode'

/** A brokered car keeps its trade mode in a quick sale where the company lets other sales change it. */
export const mayChangeQuickly = (car: SellerInfo, allowSellTransModeEditFlag?: string) =>
  mayChangeMode(car) && !(car.ownerAccProperty === 'PRIVATE' && allowSellTransModeEditFlag === 'true')
