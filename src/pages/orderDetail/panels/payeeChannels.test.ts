/*
 * Runs the channel choice and the sum still due through tables of cases. For channels, sendWith
 * puts in a sender that answers by path, with the allowed codes or with the switch.
 */
import { expect, test } from 'vitest'
import { sendWith } from '@/api/endpoint'
import type { OrderRecord } from '@/api/orderRecord'
import { channelsOf, selfPaymentDue } from './payeeChannels'

test.each<[string, string, string | undefined, string]>([
  ['ELEC_PAY POS_PAY UNKNOWN', 'PUBLIC', 'N', 'Pos支付 电子账户'],
  ['ELEC_BIG_PAY OFFLINE_PAY', 'CUSTOM_PRIV', 'N', '线下支付'],
  ['ELEC_BIG_PAY OFFLINE_PAY', 'CUSTOM_PRIV', 'Y', '银行转账 线下支付'],
  ['POS_PAY', 'CUSTOM_PRIV', undefined, 'Pos支付'],
])('%s for trade mode %s, switched %s: %s', async (allowed, ownerAccProperty, customModeFlag, names) => {
  sendWith(async (_, path) => {
    if (path.endsWith('payConfigQuery')) return { data: { compPayConfigs: allowed.split(' ') } }
    // Without an electronic channel the switch has no say, so asking for it fails the case.
    if (!customModeFlag) throw new Error('not to be asked')
    return { data: { customModeFlag } }
  })
  const channels = await channelsOf({ carOrderNo: 'OD1', ownerAccProperty } as OrderRecord)
  expect(channels.map(({ name }) => name).join(' ')).toBe(names)
})

// First case: 1000 less the greater of 0 and 300, less 200, leaves 500. With 1200 arrived the
// result stops at 0.
test.each([
  [{ selfPayAmt: 1000, totalCarAmt: 300, offLineToReceAmt: 200 }, 500],
  [{ selfPayAmt: '1000.10', totalSelfAmt: '300.20', totalCarAmt: 0 }, 699.9],
  [{ selfPayAmt: 1000, totalCarAmt: 1200 }, 0],
  [{}, 0],
])('of %o there are %d still due', (figures, due) => {
  expect(selfPaymentDue(figures)).toBe(due)
})
