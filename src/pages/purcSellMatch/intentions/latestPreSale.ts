import { preSellDetail, type PreSaleOrder } from '@/api/preSale'
import { wanted } from '@/composables/usePageRecord'

/** Another car means another pre-sale, which goes on for the one before. */
export async function latestPreSale(carBookOrdNo: string): Promise<PreSaleOrder> {
  const preSale = await wanted(preSellDetail({ carBookOrdNo }))
  return preSale.newCarBookOrdNo ? latestPreSale(preSale.newCarBookOrdNo) : preSale
}
