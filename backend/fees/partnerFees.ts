import type { FeeApplication } from '@/api/feeApplication'
import type { PartnerReceipt } from '@/api/partnerCar'
import type { FileRecord } from '@/api/files'
import type { Order } from '../cars/record'
import { flows } from '../core/workflow'
import { partnerFeeItems } from '../sample/feeItems'
import { amountOf, type Application, applications, feesOf, statesOf } from './applications'

type Scene = keyof typeof partnerFeeItems

/** Each partner has his own share and settlement of a car, which are counted by their own numbers. */
export const isOfPartner = ({ sceneTyp }: Pick<FeeApplication, 'sceneTyp'>) =>
  Boolean(sceneTyp && sceneTyp in partnerFeeItems)

/** @param bizNo number of the partner, or of his settlement */
export const applicationsFor = (sceneTyp: Scene, bizNo: string) =>
  applications.filter((one) => one.validFlg === '1' && one.sceneTyp === sceneTyp && one.bizNo === bizNo)

/** An application with the one fee that it is about. */
export function partnerFee(sceneTyp: Scene, bizNo: string, order: Order, feeAmount: number): FeeApplication {
  const { carOrderNo, carBrand, vinNo, carPic: carPicUrl } = order
  const { id: feeItem, feeCode, feeNm: feeName } = partnerFeeItems[sceneTyp]
  const expFeeItemVos = [{ feeItem, feeCode, feeName, feeAmount, carOrderNo, carBrand }]
  return {
    sceneTyp,
    bizNo,
    feeTyp: 'CAR_EXPENSES',
    settleType: 'CASH_SETTLE',
    feeApplyInfoList: [{ carOrderNo, carBrand, vinNo, carPicUrl, catalogTyp: 'CAR_FEE', expFeeItemVos }],
  }
}

const unapproved: Record<string, string> = {
  TO_AUDIT: 'PAY_AUDITING',
  F: 'PAY_AUDIT_REFUSE',
  C: 'PAY_AUDIT_CANCEL',
}

/** How far the money has come, by the approval of its application and then by its payment. */
export function progressOf(application: Application) {
  const { carAssessResult, payStatus } = statesOf(application)
  return unapproved[carAssessResult] ?? (payStatus === 'TO_PAY' ? 'PAYING' : payStatus!)
}

const received: Record<string, string> = { PAY_AUDITING: 'TO_REC', PAYING: 'RECING', PAY_SUCC: 'REC_SUCC' }

const asProofs = (files: FileRecord[] = []) => files.map((group) => ({ ...group, fileType: 'PAY_PROOF' }))

/** What a partner of the company pays, has paid, or was refused. */
export const receiptsFrom = (ordCopartnerNo: string) =>
  applicationsFor('INNER_COP', ordCopartnerNo).map((application): PartnerReceipt => {
    const { createTime, endTime } = flows.get(application.procInsId)!
    return {
      recvAmt: amountOf(application),
      feeNm: partnerFeeItems.INNER_COP.feeNm,
      feeTyp: 'CAR_EXPENSES',
      auditStatus: statesOf(application).carAssessResult,
      recvStatus: received[progressOf(application)] ?? 'REC_REFUSE',
      recvTime: endTime ?? createTime,
      recvFileRespVos: asProofs(feesOf(application).flatMap(({ item }) => item.kvrsFileRespVos ?? [])),
    }
  })
