/*
 * Works out the book entries for money taken before a sale and for money handed back to buyers. A
 * receipt of a pre-sale can give an income and a payment, a paid refund gives a payment alone. All
 * of them carry `notInProfit`, so they are marked as standing outside the profit. Nothing is
 * stored here: the entries are derived anew from the records on each call.
 */
import { isPaid, payMethods } from '@/dict/payment'
import { allOwn } from '../core/records'
import type { OfCompany } from '../core/sessions'
import { refunds } from '../payments/refunds'
import { preSales } from '../preSales/store'
import type { Entry } from './entries'

/** What buyers paid before the sale without the cashier, and what they have got back of all that. */
const ofPreSales = (company: OfCompany) =>
  allOwn(preSales, company).flatMap(({ compId, carOrderNo, name, bookSellerUserId, recInfoRspVoList }) =>
    recInfoRspVoList.flatMap(({ ordNo, cnlOrdNo, netRecAmount, recTime, refundAmt = 0, refundTime, payeeId }) => {
      const about = {
        compId,
        catalogId: carOrderNo ? 'CAR_FEE' : 'DAILY_FEE',
        carOrderNo,
        applyId: bookSellerUserId,
        feeAttribute: payeeId,
        remarks: `${name}预订车辆`,
        notInProfit: 'Y',
      } as const
      // A net amount of 0 falls back to the refunded one. With 0 net and 5000 refunded, 5000 comes
      // in and 5000 goes out, so the receipt still shows in the books and the pair adds up to
      // nothing.
      const came: Entry = {
        ...about,
        id: ordNo,
        feeTyp: 'INCOME',
        feeNm: '预售单收款',
        feeAmt: netRecAmount || refundAmt,
        dealTime: recTime,
      }
      const went: Entry = {
        ...about,
        id: `${ordNo}T`,
        feeTyp: 'PAY',
        feeNm: '预售单退款',
        feeAmt: refundAmt,
        dealTime: refundTime ?? '',
        isBack: true,
      }
      // A receipt with a `cnlOrdNo` gives no income here, just its refund. The filter then drops
      // entries of 0, so a receipt of which nothing went back leaves no empty payment.
      return [...(cnlOrdNo ? [] : [came]), went].filter(({ feeAmt }) => feeAmt)
    }),
  )

/** Refunds that the finance department has made. */
const refunded = (company: OfCompany) =>
  allOwn(refunds, company).flatMap((refund): Entry[] =>
    isPaid(refund)
      ? [
          {
            id: refund.ordNo,
            compId: refund.compId,
            feeTyp: 'PAY',
            catalogId: 'DAILY_FEE',
            feeNm: '收款退款',
            feeAmt: refund.payAmount,
            dealTime: refund.paymentTime!,
            payMod: payMethods[refund.payMode ?? ''],
            feeAttribute: refund.traderId,
            remarks: refund.payApplyRemarks,
            notInProfit: 'Y',
            isBack: true,
          },
        ]
      : [],
  )

/** Money that has gone back to buyers. */
export const returned = (company: OfCompany) => [...ofPreSales(company), ...refunded(company)]
