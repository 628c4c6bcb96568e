/*
 * Takes fee applications for reconditioning and shows one again. The accounts are checked before
 * applyForFees, so a refusal there leaves no application, and a batch number that comes with the
 * form is passed on as lastBatchNo. The detail shows the car of the first fee group.
 */
import { carMaintenceApply, detailNew } from '@/api/reconditioningFee'
import { orders } from './cars/store'
import { answer } from './core/answer'
import { statesOf } from './fees/applications'
import { applyForFees, checkAccounts, findApplication } from './fees/submission'

answer(carMaintenceApply, ({ taskBatchNo: lastBatchNo, ...form }, caller) => {
  checkAccounts(form, caller)
  applyForFees({ ...form, lastBatchNo }, caller)
})

answer(detailNew, (wanted, caller) => {
  const application = findApplication(wanted, caller)
  const { taskBatchNo, feeTyp, settleType, feeApplyInfoList } = application
  const car = orders.get(feeApplyInfoList[0]?.carOrderNo ?? '')
  return {
    taskBatchNo,
    feeTyp,
    settleType,
    carOrderNo: car?.carOrderNo,
    carBrand: car?.carBrand,
    vinNo: car?.vinNo,
    carPicUrl: car?.carPic,
    carAssessResult: statesOf(application).carAssessResult,
    feeApplyRecInfoRspVoList: feeApplyInfoList.map(({ collInfo = application.collInfo, ...group }) => {
      // A group's own collInfo wins over that of the application; with neither, the fields stay
      // undefined.
      const { id: recInfoId, recName, recPhone, recBnkNm, recAcctInfoType, recCardNo } = collInfo ?? {}
      return { ...group, recInfoId, recName, recPhone, recBnkNm, recAcctInfoType, recCardNo }
    }),
  }
})
