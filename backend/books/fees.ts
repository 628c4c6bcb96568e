import { payMethods } from '@/dict/payment'
import { allOwn } from '../core/records'
import type { OfCompany } from '../core/sessions'
import { flows } from '../core/workflow'
import { type Application, applications, feesOf, paymentsOf, statesOf } from '../fees/applications'
import { isOfPartner } from '../fees/partnerFees'
import type { Entry } from './entries'

/** One that was submitted again may have been paid in part. */
const isApproved = (application: Application) => statesOf(application).carAssessResult === 'S'

/** Partners get their money back, and a deposit is deducted from the price. */
const isNoCost = (application: Application) => isOfPartner(application) || Boolean(application.bizType)

/** Each fee that has been approved, as the entry that its payment makes of it. */
export const approvedFees = (caller: OfCompany) =>
  allOwn(applications, caller)
    .filter(isApproved)
    .flatMap((application) => {
      const { taskBatchNo, procInsId, traderId, compId } = application
      const payments = paymentsOf(application)
      return feesOf(application).map(({ item, entry: { paySubOrdNo }, carOrderNo }, place) => {
        const payment = payments.find(({ ordNo }) => !paySubOrdNo || ordNo === paySubOrdNo)
        const entry: Entry = {
          id: `${taskBatchNo}${place}`,
          compId,
          feeTyp: 'PAY',
          catalogId: carOrderNo ? 'CAR_FEE' : 'DAILY_FEE',
          feeNm: item.feeName,
          feeAmt: Number(item.feeAmount),
          dealTime: payment?.paymentTime ?? payment?.updateDate ?? '',
          carOrderNo,
          feeId: item.feeItem,
          feeCode: item.feeCode,
          applyId: flows.get(procInsId)!.starterId,
          payMod: payMethods[payment?.payMode ?? ''],
          feeAttribute: traderId,
          remarks: item.payApplyRemarks,
          files: item.kvrsFileRespVos?.map((group) => ({ ...group, fileType: 'fee01' })),
          notInProfit: isNoCost(application) ? 'Y' : undefined,
        }
        return { entry, paySts: payment?.paySts, application }
      })
    })
