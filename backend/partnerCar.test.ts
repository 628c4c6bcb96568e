/*
 * Plays partnerships in a car through the API and checks how approvals, cancellations,
 * settlements, payments by hand and cancelled sales move their states. A test picks a sample order
 * that already stands where it needs it, acts by API calls or by deciding open approvals, and then
 * asks again instead of trusting an earlier answer. Some steps write straight into the stored
 * records to reach a state quickly. That is why the records are made anew and the caller is set
 * before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { carDetail } from '@/api/bookkeeping'
import { expenseItemsPay } from '@/api/feeApplication'
import { ordFeeList } from '@/api/order'
import { insertRecieve } from '@/api/orderCollection'
import { calculateSettleAmt, copartnerCancel, qryOrdCopartnerDetail, settleApply } from '@/api/orderPartner'
import { copartnerComplete, copartnerInfoDelete, copDetail, copRecList } from '@/api/partnerCar'
import { fastSellApply, offSell } from '@/api/sale'
import { approvals } from '@/dict/approval'
import { goOn } from './cars/moves'
import { paidAtCashier, type Partner } from './cars/partnership'
import { carsOf } from './cars/shown'
import { orders } from './cars/store'
import { shareNumber } from './collections/claims'
import { sumOf } from './core/amounts'
import { freshRecords } from './core/records'
import { flows, runningFlow } from './core/workflow'
import { amountOf, paymentsOf } from './fees/applications'
import { applicationsFor } from './fees/partnerFees'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

/**
 * Takes the first car of C1001 in the wanted state; without such a sample the destructuring throws
 * and the test fails at once. The partners come back as bare keys, ready to be spread into
 * requests, and `read` is a function so that each call fetches the state of that moment.
 */
async function partnersAt(state: string) {
  const { carOrderNo } = carsOf('C1001').find(({ copartnerSts }) => copartnerSts === state)!
  const read = () => qryOrdCopartnerDetail({ carOrderNo })
  const keys = (await read()).copartnerInfoVoList!.map(({ ordCopartnerNo }) => ({ ordCopartnerNo }))
  // The cast is for the types only: with a single partner `second` would be undefined at run time,
  // so tests that use it need a sample with two.
  const [first, second] = keys as [(typeof keys)[0], (typeof keys)[0]]
  return { carOrderNo, first, second, read }
}

// Each row holds the approval, the state it waits at, the decision, and then the state of the
// partnership and of its first partner. A rejected settlement does not end anything: the partner
// is back at IN_PARTNER and the partnership waits for a settlement again.
test.each([
  [approvals.partners, 'COPARTNER_AUDIT', 'S', 'IN_COPARTNER', 'IN_PARTNER'],
  [approvals.partners, 'COPARTNER_AUDIT', 'F', 'COPARTNER_CANCEL', 'PARTNER_CANCEL'],
  [approvals.partnerSettlement, 'SETTLE_COPARTNER_AUDIT', 'S', 'IN_SETTLE_COPARTNER', 'IN_SETTLE'],
  [approvals.partnerSettlement, 'SETTLE_COPARTNER_AUDIT', 'F', 'TO_SETTLE_COPARTNER', 'IN_PARTNER'],
] as const)(
  'approval %s of partners at %s: %s leads to %s',
  async (type, waits, result, copartnerStatus, copStatus) => {
    const { carOrderNo, read } = await partnersAt(waits)
    decideAll(type, carOrderNo, result)
    const after = await read()
    expect(after.copartnerStatus).toBe(copartnerStatus)
    expect(after.copartnerInfoVoList![0]!.copStatus).toBe(copStatus)
  },
)

test('a partnership ends with its last partner, and with it what waits for approval', async () => {
  const { carOrderNo, first, second, read } = await partnersAt('COPARTNER_AUDIT')
  // Tried before the cancellation on purpose: the record of a partner who is still in must not be
  // deletable.
  await expect(copartnerInfoDelete(first)).rejects.toThrow('请先取消合车')
  await copartnerCancel(first)
  // With one of two partners gone the partnership still waits for its approval; only the second
  // cancellation ends it.
  expect((await read()).copartnerStatus).toBe('COPARTNER_AUDIT')
  await copartnerCancel(second)
  expect((await read()).copartnerStatus).toBe('COPARTNER_CANCEL')
  // An approval left running could still be decided for a partnership that has ended.
  expect(runningFlow('310', { carOrderNo })).toBeUndefined()
})

test('fees that are approved burden a settlement before they are paid, as they do the profit', async () => {
  const { carOrderNo, first } = await partnersAt('TO_SETTLE_COPARTNER')
  // Reads the same three figures in a fixed order: the partner's settlement, the fees to pay and
  // the estimated gross profit. The comparison below goes by place, so the order must match the
  // expected list.
  const amounts = async () => {
    const { partnerRspVoList } = await calculateSettleAmt({ carOrderNo, ...first })
    const { payFeeAmt } = await ordFeeList({ carOrderNo, pageNum: 1, pageSize: 10 })
    const { estGroProfitInfo } = await carDetail({ carOrderNo })
    return [partnerRspVoList[0]!.settleTypeTwoAmt, payFeeAmt, estGroProfitInfo!.estGroProfit].map(Number)
  }
  const before = await amounts()
  const fee = { feeItem: '130', feeName: '停车费', feeAmount: 1200.4, carOrderNo }
  const feeApplyInfoList = [{ carOrderNo, expFeeItemVos: [fee] }]
  // The fee is applied for and approved but not paid here, so whatever changes is due to the
  // approval.
  await expenseItemsPay({ feeTyp: 'CAR_EXPENSES', traderName: '安行', recInfoId: 'CY1001', feeApplyInfoList })
  decideAll(approvals.fees, carOrderNo, 'S')
  // Comparing differences keeps the test independent of what the sample order already carries.
  const changes = (await amounts()).map((amount, place) => sumOf([amount, -before[place]!]))
  // The whole 1200.4 goes onto the fees and off the profit, while the partner bears 30 percent of
  // it: 1200.4 × 0.3 = 360.12.
  expect(changes).toEqual([-360.12, 1200.4, -1200.4])
})

test('a share that was handed over by hand is confirmed when the partners are read again', async () => {
  // Needs an order with a partner at the cashier of whose share nothing has been received yet.
  const order = orders.find(
    ({ ordSts, partnership }) => ordSts === '07' && paidAtCashier(partnership).some(({ recvDoneAmt }) => !recvDoneAmt),
  )!
  const { carOrderNo } = order
  const share = async () =>
    (await qryOrdCopartnerDetail({ carOrderNo })).copartnerInfoVoList!.find((one) => one.recieveOrdNo)!
  const { recieveOrdNo: bizNo, toRecvAmt } = await share()
  await insertRecieve({ bizNo, receAmount: String(toRecvAmt) } as Parameters<typeof insertRecieve>[0])
  // The two equal calls are meant to differ. The first reading finds nothing left to receive but
  // nothing confirmed either, and the second finds the full amount confirmed. One more reading
  // before this line would break the first expectation.
  expect(await share()).toMatchObject({ toRecvAmt: 0, recvDoneAmt: 0 })
  expect(await share()).toMatchObject({ toRecvAmt: 0, recvDoneAmt: toRecvAmt })
})

test('what a partner has paid by hand is still confirmed once he has left, and his record stays until then', async () => {
  const { partnership, carOrderNo } = orders.find(
    ({ ordSts, partnership: one }) => ordSts === '07' && paidAtCashier(one).some(({ recvDoneAmt }) => !recvDoneAmt),
  )!
  // The search above only accepts orders where this list has an entry, so the first one exists.
  const [partner] = paidAtCashier(partnership) as [Partner]
  await insertRecieve({ bizNo: shareNumber(partner), receAmount: '2000' } as Parameters<typeof insertRecieve>[0])
  await copartnerCancel(partner)
  // He has left, but his 2000 are still unconfirmed, and deleting him now would lose track of
  // them.
  await expect(copartnerInfoDelete(partner)).rejects.toThrow('有收款待确认')
  // Reading is what moves the confirmation on, and it takes two readings, as in the test before.
  // The answers themselves are not needed.
  for (let reading = 0; reading < 2; reading++) await qryOrdCopartnerDetail({ carOrderNo })
  // Because he has left, the confirmed 2000 count as refunded.
  expect(await copDetail(partner)).toMatchObject({ copStatus: 'PARTNER_CANCEL', refundedAmt: 2000 })
  await copartnerInfoDelete(partner)
})

test('with a partner of the company go his payments, but for what the bank has already', async () => {
  const { partnership } = orders.find(({ ordSts, partnership: one }) => ordSts === '07' && one !== undefined)!
  const [partner] = partnership!.partners as [Partner]
  // TO_RECV covers receipts that are waiting and those under way, so a payment stays in this list
  // until it succeeds or is refused.
  const waiting = async () => (await copRecList({ ...partner, listType: 'TO_RECV' })).map(({ recvAmt }) => recvAmt)
  // The sample must have two applications in this order: one still in approval, one approved. The
  // expectation below checks that both are listed.
  const [toApprove, approved] = applicationsFor('INNER_COP', partner.ordCopartnerNo)
  expect(await waiting()).toEqual([toApprove, approved].map((application) => amountOf(application!)))
  // Puts the approved payment where the bank has it already; the cancellation has to leave exactly
  // this one alone.
  paymentsOf(approved!)[0]!.paySts = 'OP'
  await copartnerCancel(partner)
  // The application that was still in approval is withdrawn together with its flow, so only the
  // approved amount remains to be received.
  expect(flows.get(toApprove!.procInsId)!.state).toBe('C')
  expect(await waiting()).toEqual([amountOf(approved!)])
})

test.each(['SETTLE_COPARTNER_AUDIT', 'IN_SETTLE_COPARTNER'])(
  'with a sale goes what partners were to get of it: %s',
  async (state) => {
    const { carOrderNo, first, second, read } = await partnersAt('TO_SETTLE_COPARTNER')
    await settleApply({ ...first, settleAmt: 31_000 })
    // Applying alone leads to the first of the two states; the second needs the approval as well.
    if (state === 'IN_SETTLE_COPARTNER') decideAll(approvals.partnerSettlement, carOrderNo, 'S')
    expect((await read()).copartnerStatus).toBe(state)
    await offSell({ carOrderNo, cancelReason: '客户退车' })
    decideAll(approvals.saleCancellation, carOrderNo, 'S')
    const { copartnerStatus, copartnerInfoVoList } = await read()
    // The amount of 31,000 is gone with the sale, and the partnership is back where it was before
    // there was anything to settle.
    expect([copartnerStatus, copartnerInfoVoList![0]!.settleAmt]).toEqual(['IN_COPARTNER', 0])
    // Matters for the case in which the settlement was still waiting: its flow must not outlive
    // the sale.
    expect(runningFlow('320', { carOrderNo })).toBeUndefined()
    // There is no expectation here, but a refusal would fail the test: with the settlement undone,
    // a partner may leave again.
    await copartnerCancel(second)
  },
)

test('partners who have got their share of a cancelled sale are settled for the next one, too', async () => {
  const { carOrderNo, first, read } = await partnersAt('COPARTNER_DONE')
  await offSell({ carOrderNo, cancelReason: '客户退车' })
  decideAll(approvals.saleCancellation, carOrderNo, 'S')
  // Being done before does not count any more once the sale is cancelled, so completing is refused
  // until a new settlement is under way.
  expect((await read()).copartnerStatus).toBe('IN_COPARTNER')
  await expect(copartnerComplete({ carOrderNo })).rejects.toThrow('不支持完成')

  const sale = { applySellType: '04', salesperson: 'U1', sellAmt: '98000', kvrsFileDtoList: [] }
  await fastSellApply({ ...sale, carOrderNo } as unknown as Parameters<typeof fastSellApply>[0])
  const order = orders.get(carOrderNo)!
  // The price is written into the stored sale and the order moved on by hand, in place of further
  // requests. The sale exists here because of the application just made.
  order.sale!.totalCarAmt = 98_000
  goOn(order)
  // The same partner who was settled for the cancelled sale can apply again.
  await settleApply({ ...first, settleAmt: 5000 })
  expect((await read()).copartnerStatus).toBe('SETTLE_COPARTNER_AUDIT')
})

test('shares are settled one after the other, and none once all is complete', async () => {
  const { carOrderNo, first, second, read } = await partnersAt('TO_SETTLE_COPARTNER')
  await expect(copartnerComplete({ carOrderNo })).rejects.toThrow('不支持完成')
  const { partnerRspVoList } = await calculateSettleAmt({ carOrderNo, ...first })
  // Settles for the calculated amount, so the test holds whatever the sample car cost.
  const settleAmt = partnerRspVoList[0]!.settleTypeTwoAmt
  await settleApply({ ...first, settleAmt })
  // While the first settlement is in approval no other can start, not even one over 0.
  await expect(settleApply({ ...second, settleAmt: 0 })).rejects.toThrow('不支持结算')
  decideAll(approvals.partnerSettlement, carOrderNo, 'S')
  // Nothing has been paid out yet, so the amount waiting for payment is the whole settlement.
  expect((await read()).copartnerInfoVoList![0]).toMatchObject({ settleAmt, waitPaySettleAmt: settleAmt })
  await copartnerComplete({ carOrderNo })
  // The second partner was never settled, yet completion closes the partnership for him too.
  await expect(settleApply({ ...second, settleAmt: 0 })).rejects.toThrow('不支持结算')
})
