/** States of an order that no list shows, but by which orders are filtered. */
export interface OrderStates {
  purcPaySts: string
  carEndorseSts: string
  carTransSts: string
  carHandoverFlg: string
  checkoutStatus: string
  copartnerSts: string
  sellTyp: string
  purcCarSourceId: string
  /**
   * Set for status '14' alone, as are the other values that need a finished sale.
   */
  sellCustomerSourceId?: string
  tagIdList: string[]
  recheckSts: string
  maintainPersonId?: string
  recheckPersonId?: string
}

/**
 * The list must not be empty and the index must be a whole number, or the result is undefined in
 * spite of its type.
 */
const pick = <T>(list: T[], index: number) => list[index % list.length]!

/**
 * These keys need their quotes, as the leading zero is part of the status. A status that is absent
 * here falls back to 'INIT'.
 */
const transfers: Record<string, string> = { '071': 'TO_COMMIT', '072': 'TO_AUDIT', '073': 'BACK' }
const saleTransfers: Record<string, string> = { 11: 'TO_COMMIT', 12: 'TO_AUDIT', 15: 'BACK', 13: 'PASS', 14: 'PASS' }

/**
 * The index replaces chance, so a given order keeps its states. For status '14', stage '30' and
 * index 4 the result has carHandoverFlg 'Y', checkoutStatus 'N' and the tags '402' and '408'. The
 * tag pick divides the index by 4, which is whole because other indexes get no tags.
 */
export function statesOf(status: string, stage: string, index: number): OrderStates {
  // Stage '30' can't be tested as a whole: '14' has been through the purchase, while '16' to '19'
  // count as not bought.
  const bought = stage === '20' || status === '14'
  return {
    purcPaySts: bought ? 'S' : status === '16' ? 'N' : status === '07' ? 'P' : 'U',
    carEndorseSts: bought ? 'PASS' : (transfers[status] ?? 'INIT'),
    carTransSts: saleTransfers[status] ?? 'INIT',
    carHandoverFlg: bought && index % 3 ? 'Y' : 'N',
    checkoutStatus: status === '14' && index % 2 ? 'Y' : 'N',
    copartnerSts: index % 6 === 3 ? (status === '14' ? 'COPARTNER_DONE' : 'IN_COPARTNER') : 'NO_COPARTNER',
    sellTyp: index % 8 === 7 ? 'BATCH' : 'SINGLE',
    purcCarSourceId: pick(['101', '102', '103', '104'], index),
    sellCustomerSourceId: status === '14' ? pick(['111', '112', '113', '114'], index) : undefined,
    tagIdList: index % 4 ? [] : [pick(['401', '402', '403', '405'], index / 4), '408'],
    recheckSts: bought ? pick(['RECHECK_SUC', 'RECHECK_SUC', 'NOT_INIT', 'RECHECK_FAILED'], index) : 'NOT_INIT',
    maintainPersonId: stage === '20' ? pick(['U1', 'U2'], index) : undefined,
    recheckPersonId: bought && index % 3 ? pick(['U2', 'U1'], index) : undefined,
  }
}
