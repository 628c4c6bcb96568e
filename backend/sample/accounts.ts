import type { ReceivingAccount } from '@/api/receivingAccount'
import { Records } from '../core/records'
import type { Owned } from './dictionaries'

/** Accounts to which companies get their money, by kind: electronic, POS, bank, cash, Alipay, WeChat. */
export const receivingAccounts = new Records<ReceivingAccount & Owned & { accTyp: string }>('id', () => [
  { compId: 'C1001', id: 'A1', accTyp: '01', accName: '安行名车电子账户' },
  { compId: 'C1001', id: 'A2', accTyp: '02', accName: '安行名车收银台' },
  { compId: 'C1001', id: 'A3', accTyp: '03', accName: '中国建设银行（尾号1827）' },
  { compId: 'C1001', id: 'A4', accTyp: '04', accName: '门店现金' },
  { compId: 'C1001', id: 'A5', accTyp: '05', accName: '支付宝企业账户' },
  { compId: 'C1001', id: 'A6', accTyp: '06', accName: '微信企业账户' },
  { compId: 'C1002', id: 'A7', accTyp: '03', accName: '中国工商银行（尾号0034）' },
])
