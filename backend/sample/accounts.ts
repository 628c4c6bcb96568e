import type { ReceivingAccount } from '@/api/receivingAccount'
import { type Owned, Records } from '../core/records'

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

/** Accounts from which the bank itself pays for the company, by the code of the bank. */
export const bankAccounts = new Records<{
  id: string
  compId: string
  htbBankCode: string
  accNm: string
  accAvailBal: number
  /** "P" pays on a page of the bank, "C" in the company's online banking */
  payTradeTyp: 'P' | 'C'
}>('id', () => [
  {
    id: 'H1',
    compId: 'C1001',
    htbBankCode: '03',
    accNm: '安行名车（上海）有限公司',
    accAvailBal: 1_286_400,
    payTradeTyp: 'C',
  },
  { id: 'H2', compId: 'C1001', htbBankCode: '01', accNm: '陈立', accAvailBal: 320_000, payTradeTyp: 'P' },
  { id: 'H3', compId: 'C1001', htbBankCode: '01', accNm: '安行名车嘉定展厅', accAvailBal: 860, payTradeTyp: 'C' },
])

/** Numbers under which companies take money by card. `before`: what had come in when the sample begins. */
export const posMerchants = new Records<Owned & Record<'posMercNo' | 'mercRemarks', string> & { before: number }>(
  'posMercNo',
  () => [
    { compId: 'C1001', posMercNo: 'PC100101', mercRemarks: '安行名车（上海）有限公司收银台', before: 128_600 },
    { compId: 'C1002', posMercNo: 'PC100201', mercRemarks: '苏州顺驰二手车经纪有限公司收银台', before: 36_420.5 },
    { compId: 'C1002', posMercNo: 'PC100202', mercRemarks: '顺驰二手车吴中店', before: 8200 },
  ],
)
