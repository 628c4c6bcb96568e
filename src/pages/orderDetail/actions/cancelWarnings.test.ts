/*
 * Checks what someone is told before cancelling a purchase or a sale, against replaced answers of
 * the back end. One deal has everything at stake, and other cases empty it or take parts away.
 * Both warnings are read for the same deal, as they share their facts but word them differently.
 * Refused requests matter most: they must lead to a caution, neither to silence nor to an error.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { type Answering, refuse, replaceAnswer } from '@backend/core/answer'
import { callAs } from '@tests/backend'
import { getMercConfig, type OrderConfig } from '@/api/orderConfig'
import { type CopartnerDetail, type CopartnerInfo, qryOrdCopartnerDetail } from '@/api/orderPartner'
import { payDetails, type PurchasePayDetail } from '@/api/orderPayment'
import { detailQuery, type OrderRecord } from '@/api/orderRecord'
import { warnsOfPurchase, warnsOfSale } from './cancelWarnings'

/**
 * Each replacement is undone when its test ends, so it must be made inside a running test.
 */
const answerWith = <In, Out>(...answering: Answering<In, Out>) => onTestFinished(replaceAnswer(...answering))

const mine = { copStatus: 'IN_PARTNER', copartnerPayType: 'MERC_PAY' }
/**
 * The expected sums: 38,000 and 78,000 make 116,000 received, and 58,000 less 38,000 leaves 20,000
 * to be confirmed. The partner who cancelled counts for nothing, and the last one adds nothing
 * either. Settled are 90,000 and 50,000, together 140,000.
 */
const partners = [
  { ...mine, amt: '58000', toRecvAmt: 0, recvDoneAmt: '38000.00', recieveOrdNo: 'SK1', payedSettleAmt: '90000' },
  { ...mine, amt: 100_000, toRecvAmt: '22000.00', recvDoneAmt: 78_000, toPaySettleAmt: 50_000 },
  { ...mine, amt: 9000, toRecvAmt: 0, recvDoneAmt: 9000, copStatus: 'PARTNER_CANCEL' },
  { ...mine, amt: 30_000, recieveOrdNo: 'SK2' },
] as CopartnerInfo[]

interface Deal {
  order?: Partial<OrderRecord>
  config?: Partial<OrderConfig>
  partnership?: Partial<CopartnerDetail>
  paid?: Partial<PurchasePayDetail>
}

beforeEach(() => callAs('U1'))

/**
 * Carries the number alone, so warnings about the deal must come from the order as it is read
 * again.
 */
const shown = { carOrderNo: 'C1' } as OrderRecord

/**
 * A part left out is refused, not answered empty. Payments are on by default, so leaving out
 * `paid` means they can't be read.
 */
function given({ order, config = { compPayFlg: true }, partnership, paid }: Deal) {
  answerWith(detailQuery, () => ({ carOrderNo: 'C1', ...order }) as OrderRecord)
  answerWith(getMercConfig, () => config as OrderConfig)
  answerWith(qryOrdCopartnerDetail, () => (partnership as CopartnerDetail) ?? refuse('该车辆没有合伙人'))
  answerWith(payDetails, () => (paid as PurchasePayDetail) ?? refuse('系统繁忙'))
}

/**
 * For the sale, 70,000 less the deduction of 20,000 gives the 50,000 received. Some amounts are
 * strings and some numbers, as both have to be understood.
 */
const all: Deal = {
  order: {
    partnershipCarFlg: 'Y',
    carBookOrdNo: 'YS1',
    totalCarAmt: '70000',
    deductionAmt: 20_000,
    offLineToReceAmt: '100000',
    ownerAccProperty: 'DELETGATE_SELL',
    carTransSts: 'PASS',
  },
  partnership: { copartnerInfoVoList: partners },
  paid: { amtInPayment: '60000', receivedAmt: 165_000 },
}

// The columns are the case, the deal, and the lines for cancelling the purchase and the sale.
// Unread payments of an own car trouble the purchase only, since the sale looks at them just for
// consigned cars.
test.each<[string, Deal, string[], string[]]>([
  [
    'has all at stake',
    all,
    [
      '购车款已付165,000.00元，取消后需追回。',
      '购车款有60,000.00元打款中，付出后需追回。',
      '合伙人出资已收116,000.00元，待确认20,000.00元，取消后需退还。',
      '合伙人已结算140,000.00元，取消后需追回。',
      '车辆已预售，取消后请为客户换车或退款。',
    ],
    [
      '已收50,000.00元，待确认100,000.00元，取消后需退还。',
      '寄售车款已付165,000.00元，打款中60,000.00元，退还车辆时需追回。',
      '车辆已过户给购车人，取消后需过户退回。',
      '合伙人已结算140,000.00元，需追回或在下次结算时扣除。',
    ],
  ],
  [
    'has nothing at stake',
    {
      order: { partnershipCarFlg: 'Y', totalCarAmt: 20_000, deductionAmt: '20000', carTransSts: 'TO_COMMIT' },
      partnership: {},
      paid: { receivedAmt: 0, amtInPayment: '0.00' },
    },
    [],
    [],
  ],
  ['is of an own car whose payments can’t be read', { order: {} }, ['部分款项未能读取，取消前请核对。'], []],
  ['isn’t paid here', { config: {} }, [], []],
])('whoever cancels a deal that %s knows what is left to do', async (_, deal, purchase, sale) => {
  given(deal)
  // Splitting an empty text gives one empty string, which the filter removes.
  expect((await warnsOfPurchase(shown)).split('\n').filter(Boolean)).toEqual(purchase)
  expect((await warnsOfSale(shown)).split('\n').filter(Boolean)).toEqual(sale)
})

// The explicit undefined overrides the part taken from `all`, so that request is refused.
test.each<[string, Deal]>([
  ['partners', { ...all, partnership: undefined }],
  ['payments', { ...all, paid: undefined }],
])('%s that can’t be read aren’t none, and keep nobody from cancelling', async (_, deal) => {
  given(deal)
  const unread = '部分款项未能读取，取消前请核对。'
  expect(await warnsOfPurchase(shown)).toContain(unread)
  expect(await warnsOfSale(shown)).toContain(unread)
})

test('an order that can’t be read again is cancelled by what was shown of it', async () => {
  given(all)
  // Replaces the answer that `given` has just set up for the order.
  answerWith(detailQuery, () => refuse('系统繁忙'))
  const order = { ...shown, ...all.order }
  expect(await warnsOfPurchase(order)).toContain('车辆已预售')
  expect(await warnsOfSale(order)).toContain('已收50,000.00元，待确认100,000.00元')
})
