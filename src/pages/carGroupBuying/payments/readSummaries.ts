import { type GroupPurchaseOrder, otherDetails, type PayScene } from '@/api/groupPurchase'

type Paid = Pick<GroupPurchaseOrder, 'carCtrlOrdNo' | 'batchPurcServicePrice'>

/** How far a group purchase is paid: the price of the cars, and the service fee where there is one. */
export async function readSummaries({ carCtrlOrdNo: orderNo, batchPurcServicePrice }: Paid) {
  const summaryOf = async (bizScene: PayScene) => ({ ...(await otherDetails({ orderNo, bizScene })), bizScene })
  const fee = Number(batchPurcServicePrice) > 0 ? [summaryOf('BPSP')] : []
  const [price, ...others] = await Promise.all([summaryOf('02'), ...fee])
  return [price!, ...others.filter(({ ordNo }) => ordNo)]
}
