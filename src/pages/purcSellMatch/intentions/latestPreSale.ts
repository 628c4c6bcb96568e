import { preSellDetail, type PreSaleOrder } from '@/api/preSale'

/** Another car means another pre-sale, which goes on for the one before. */
export async function latestPreSale(carBookOrdNo: string): Promise<PreSaleOrder> {
  const preSale = await preSellDetail({ carBookOrdNo })
  return preSale.newCarBookOrdNo ? latestPreSale(preSale.newCarBookOrdNo) : preSale
}
