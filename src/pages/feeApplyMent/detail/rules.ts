import type { StoredFeeApplication } from '@/api/feeApplication'
import { feesFor } from '@/dict/feeKinds'

type Application = Partial<StoredFeeApplication>

export const isUnderApproval = ({ carAssessResult }: Application) => carAssessResult === 'TO_AUDIT'

/** It was refused, withdrawn or not paid, and no other one has taken its place. */
export const isDeletable = ({ carAssessResult = '', payStatus = '', validFlg }: Application) =>
  validFlg === '1' && (['F', 'C'].includes(carAssessResult) || ['PAY_REFUSE', 'PAY_FAIL'].includes(payStatus))

/** The fees of a work order are claimed again from there. */
export const isRepeatable = (application: Application) =>
  isDeletable(application) && !application.mtNo && application.sceneTyp !== feesFor.workOrder
