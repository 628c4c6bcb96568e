/*
 * Checks, on plain objects, whom a payment waits for, how partners pay and when the seller has got
 * everything.
 */
import { expect, test } from 'vitest'
import type { CopartnerInfo } from '@/api/orderPartner'
import { isPaid, payTypeOf, waitsForPartners } from './payment'

/**
 * Meets all the conditions of waitsForPartners at once, so a case that changes one field shows
 * that this field alone turns the answer to false.
 */
const owing = { recvStatus: 'PART_REC_SUCC', copartnerPayType: 'MERC_PAY', copStatus: 'IN_PARTNER', amt: 5000 }

test.each<[string, Partial<CopartnerInfo>[] | undefined, boolean]>([
  ['no partners', undefined, false],
  ['one of two who owes', [{ ...owing, recvStatus: 'REC_SUCC' }, owing], true],
  ['no share', [{ ...owing, amt: 0 }], false],
  ['one who pays the seller himself', [{ ...owing, copartnerPayType: 'COP_PAY' }], false],
  ['one who has left', [{ ...owing, copStatus: 'CANCEL' }], false],
])('a payment waits for partners: %s', (_, partners, expected) => {
  const copartnerInfoVoList = partners as CopartnerInfo[]
  expect(waitsForPartners({ copartnerInfoVoList })).toBe(expected)
  // A cancelled partnership outweighs its list: even the partner who owes 5000 is not waited for.
  expect(waitsForPartners({ copartnerInfoVoList, copartnerStatus: 'COPARTNER_CANCEL' })).toBe(false)
})

test('partners who have left pay nobody', () => {
  const partnership = { copartnerPayType: 'COP_PAY', copartnerStatus: 'IN_COPARTNER' }
  expect(payTypeOf(partnership)).toBe('COP_PAY')
  expect(payTypeOf({ ...partnership, copartnerStatus: 'COPARTNER_CANCEL' })).toBe('')
})

// A payAmount of 0 is a known sum and already covered; a missing one gives false, because nobody
// knows what is owed.
test.each<[Parameters<typeof isPaid>[0], boolean]>([
  [{ ordNo: '', payAmount: '80000', receivedAmt: '80000' }, true],
  [{ ordNo: '', payAmount: '80000', receivedAmt: '40000' }, false],
  // Partners have paid the seller everything.
  [{ ordNo: '', payAmount: 0, receivedAmt: 0 }, true],
  [{ ordNo: '' }, false],
])('whether a seller has got everything: %o', (detail, expected) => expect(isPaid(detail)).toBe(expected))
