import { ordRemarkParamUpdDetail, type RemarkChange } from '@/api/order'
import { answer } from './core/answer'
import { flowOf } from './core/workflow'

answer(
  ordRemarkParamUpdDetail,
  ({ instanceId }, context) => flowOf(instanceId, context).record as unknown as RemarkChange,
)
