import { hoursAgo } from '../core/time'
import { callerOf } from '../core/sessions'
import { askForInvoice, chargesOf, offer } from '../dealers/invoices'

/** Every state, each with the number of its orders and a remark. */
const plans: [invoiceStatus: string, count: number, remarks: string][] = [
  ['04', 3, ''],
  ['05', 1, '抬头有误，已重新申请'],
  ['07', 2, '退回：邮箱无法接收'],
  ['04', 1, ''],
  ['03', 1, ''],
  ['06', 2, ''],
  ['01', 1, ''],
  ['02', 2, '请合并为一张发票'],
]

/** Both companies have asked for invoices over what they paid longest ago. */
export function askForInvoices() {
  for (const caller of [callerOf('U1'), callerOf('U3')])
    plans.forEach(([invoiceStatus, count, remarks], place) =>
      hoursAgo((plans.length - place) * 31, () => {
        const ordList = chargesOf(caller)
          .slice(-count)
          .map(({ orderNo }) => orderNo)
        const form = {
          ...offer(ordList, caller),
          invoiceCategory: place % 3 ? '01' : '00',
          headType: 'C',
          remarks,
          ordList,
        }
        askForInvoice({ ...form, emailAddress: 'finance@example.com' }, caller).invoiceStatus = invoiceStatus
      }),
    )
}
