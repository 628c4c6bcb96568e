/*
 * Describes buying and selling a car as two objects of one shape, so that code can work with
 * either without asking which it has. Each names its kind of agreement, the fields that hold its
 * amounts, the way its money moves and the rows that an agreement shows. The rows come from a
 * shared builder that puts those of the side between the common ones, and their taps lead on with
 * the ids of the tapped agreement.
 */
import type { AgreementCar, AgreementRow } from '@/api/standardAgreement'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { signingStatuses } from '@/dict/signing'
import { openPayeesOf, partyOf } from '@/pages/pagesStandard/signMent/signDetail/signingRows'
import { navigateTo } from '@/platform/pages'
import { money } from '@/utils/format'
import { collections, type MoneySide, payments } from './agreementSides'

type Row = RecordRow<AgreementRow>

/** What is different between buying a car and selling it. */
export interface TradeSide {
  name: string
  /** kind of its agreements */
  typ: '03' | '04'
  /** how money moves for them, and where an agreement tells how much has */
  money: MoneySide
  /**
   * The two names differ by a few letters only, and each belongs to one side: paidAmt to
   * purchases, paidAmount to sales.
   */
  moved: 'paidAmt' | 'paidAmount'
  price: 'purcPrice' | 'buyerPrice'
  changePrice: (car: AgreementCar) => unknown
  /** what an agreement tells */
  rows: Row[]
}

const openSigning: Row['tap'] = ({ id }) => navigateTo('/pages/pagesStandard/signMent/signDetail/index', { id })

/**
 * Rows appear in the order given here, with those of the side between status and creation time. U
 * is written after the spread, so its label wins over an entry of the same key.
 */
const rowsOf = (name: string, ...ofSide: Row[]): Row[] => [
  { label: `${name}协议`, value: 'contractName', tap: openSigning },
  { label: '签约状态', value: 'sts', statuses: { ...signingStatuses, U: ['未签约'] }, tap: openSigning },
  ...ofSide,
  { label: '创建时间', value: 'createTime' },
]

const initiator: Row = { label: '签约发起方', value: 'signInitiatorName' }

/**
 * Without a name the row invites the user to enter the party. The agreement keeps the party's id
 * as sellBuyId, so it is renamed before partyOf reads it, and a missing id becomes an empty
 * string.
 */
const party = (label: string, open: (party: ReturnType<typeof partyOf>) => unknown): Row => ({
  label,
  value: ({ name }) => name || '点击补录',
  tap: (agreement) => open(partyOf({ ...agreement, traderPersonId: agreement.sellBuyId ?? '' })),
})

const folder = '/pages/pagesStandard/carInfoMent/carDetail'

export const purchase: TradeSide = {
  name: '采购',
  typ: '03',
  money: payments,
  moved: 'paidAmt',
  price: 'purcPrice',
  // A missing price travels as an empty string instead of the word undefined, while a price of 0
  // stays 0.
  changePrice: ({ carOrderNo, purcPrice }) =>
    navigateTo(`${folder}/updatePrice`, { carOrderNo, purcPrice: String(purcPrice ?? '') }),
  rows: rowsOf(
    '采购',
    {
      label: '付款金额(元)',
      value: ({ paidAmt, contractAmt }) => `${money(paidAmt)} / ${money(contractAmt)}`,
      tap: ({ carOrderNo, bizNo }) => navigateTo(`${folder}/payDetail`, { carOrderNo, bizNo }),
    },
    initiator,
    party('售车人', (seller) => navigateTo('/pages/pagesStandard/signMent/sellPerson/index', seller)),
    { label: '收款人', link: true, tap: openPayeesOf },
  ),
}

export const sale: TradeSide = {
  name: '销售',
  typ: '04',
  money: collections,
  moved: 'paidAmount',
  price: 'buyerPrice',
  changePrice: ({ carOrderNo, buyerPrice }) =>
    navigateTo(`${folder}/updatesellPrice`, { carOrderNo, buyerPrice: String(buyerPrice ?? '') }),
  rows: rowsOf(
    '销售',
    {
      label: '收款金额(元)',
      value: ({ paidAmount, contractAmt }) => `${money(paidAmount)}/${money(contractAmt)}`,
      tap: ({ carOrderNo, bizNo }) => navigateTo(`${folder}/collDetail`, { carOrderNo, bizNo }),
    },
    initiator,
    party('购车人', (buyer) => navigateTo('/pages/pagesStandard/signMent/collPerson/index', buyer)),
  ),
}
