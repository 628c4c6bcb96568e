import type { Amount } from '@/api/amount'
import type { qryPayDetail } from '@/api/carInfo'
import type { OrderKey } from '@/api/order'
import type { AgreementKey, AgreementRow } from '@/api/standardAgreement'
import { contractCollInfo, receList } from '@/api/standardCollection'
import { contractPayInfo, payOrdList } from '@/api/standardPayment'
import { payMethods } from '@/dict/payment'
import { collectedChannels, type MovedPart, paymentProgress } from '@/dict/standardMoney'
import type { Codes } from '@/dict/types'
import { navigateTo } from '@/platform/pages'

/** What is to move for an agreement, has moved, and is still open. */
export interface AgreementMoney {
  sts: MovedPart
  due: Amount
  moved: Amount
  open: Amount
  /** what it is for, and the code under which more of it moves */
  purpose: string
  jrnType: string
}

/** One payment or collection. */
export interface Movement {
  number: string
  sts?: string
  amount: Amount
  /** the way that the money takes */
  mode?: string
}

type Plan = Awaited<ReturnType<typeof qryPayDetail>>

/** What is different between paying for an agreement and collecting for it. */
export interface MoneySide {
  name: string
  qryType: '01' | '02'
  /** kind of its agreements */
  typ: '03' | '04'
  /** whether money for the agreement moves through the app */
  isInApp: (agreement: AgreementRow) => boolean
  /** the planned amount that each purpose stands for */
  planned: Record<string, keyof Plan & `${string}Info`>
  readMoney: (agreement: AgreementKey) => Promise<AgreementMoney>
  readMovements: (agreement: OrderKey & { relatedContractNo: string }) => Promise<Movement[]>
  open: (number: string) => unknown
  move: (query: AgreementKey & { carBrand: string; qryType: string }) => unknown
}

export const payments: MoneySide = {
  name: '付款',
  qryType: '01',
  typ: '03',
  // The electronic account pays on the strength of this contract alone.
  isInApp: ({ modTyp }) => modTyp === 'C01',
  planned: { '001': 'depositInfo', '002': 'wholeInfo', '005': 'settlementInfo' },
  async readMoney(agreement) {
    const { paySts, payAmount, paidAmount, unpaidAmt, jrnType } = await contractPayInfo(agreement)
    return {
      sts: paySts,
      due: payAmount,
      moved: paidAmount,
      open: unpaidAmt,
      purpose: jrnType === '001' ? '采购付款' : '',
      jrnType: jrnType || '002',
    }
  },
  readMovements: async (agreement) =>
    (await payOrdList(agreement)).content.map(({ ordNo, paySts, payAmount, payMode }) => ({
      number: ordNo,
      sts: paymentProgress[paySts],
      amount: payAmount,
      mode: payMethods[payMode],
    })),
  open: (ordNo) => navigateTo('/pages/pagesStandard/payMent/payDetail/index', { ordNo }),
  move: (query) => navigateTo('/pages/pagesStandard/payMent/payAdd/index', query),
}

const progress: Codes = { OS: '收款成功', OC: '收款中', OU: '收款中', PR: '收款取消', N: '收款取消' }

export const collections: MoneySide = {
  name: '收款',
  qryType: '02',
  typ: '04',
  isInApp: () => true,
  planned: { '003': 'depositInfo', '004': 'wholeInfo' },
  async readMoney(agreement) {
    const { sts, totalAmount, receivedAmount, unpaidAmt } = await contractCollInfo(agreement)
    return {
      sts,
      due: totalAmount,
      moved: receivedAmount,
      open: unpaidAmt,
      purpose: '售车收款',
      jrnType: '004',
    }
  },
  readMovements: async (agreement) =>
    (await receList(agreement)).content.map(({ id, sts, totalAmount, payType }) => ({
      number: id,
      sts: progress[sts],
      amount: totalAmount,
      mode: collectedChannels[payType],
    })),
  open: (id) => navigateTo('/pages/pagesStandard/collMent/collDetail/index', { id }),
  move: (query) => navigateTo('/pages/pagesStandard/collMent/collAdd/index', query),
}
