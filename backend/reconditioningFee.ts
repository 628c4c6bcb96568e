import { carMaintenceApply, detailNew } from '@/api/reconditioningFee'
import { orders } from './cars/store'
import { answer } from './core/answer'
import { findApplication } from './feeApplication'
import { statesOf } from './fees/applications'
import { applyForFees } from './fees/submission'

answer(carMaintenceApply, ({ taskBatchNo: lastBatchNo, ...form }, context) => {
  applyForFees({ ...form, lastBatchNo }, context)
})

answer(detailNew, (wanted, context) => {
  const application = findApplication(wanted, context)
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
      const { id: recInfoId, recName, recPhone, recBnkNm, recAcctInfoType, recCardNo } = collInfo ?? {}
      return { ...group, recInfoId, recName, recPhone, recBnkNm, recAcctInfoType, recCardNo }
    }),
  }
})
