import type { PaymentSums } from '@/api/paymentManagement'

type Sum = [label: string, inTenThousand: keyof PaymentSums, inYuan: keyof PaymentSums]

const should: Sum = ['应付款总计:', 'shouldTenThousandAmt', 'shouldPayAmt']
const already: Sum = ['已付款总计:', 'alreadyTenThousandAmt', 'alreadyPayAmt']
const open: Sum = ['未付款总计:', 'notReceivedThousandAmt', 'notReceivedAmt']

export const units = [{ name: '万元' }, { name: '元' }]

/** What is summed up of payment orders by how far they have come. What is over isn't. */
export const sums: Record<string, Sum[]> = { U: [should, open], P: [should, already, open] }
