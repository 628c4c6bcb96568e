import { queryCustomSign, queryReplContracrtRecords, type SupplementaryContract } from '@/api/agreement'
import { orderOf } from './cars/store'
import { answer } from './core/answer'
import { depositContractsOf } from './sample/prePurchases'
import { templateSigners } from './sample/forms'

answer(queryCustomSign, ({ templateCode }) => templateSigners.get(templateCode)?.signers ?? [])

answer(queryReplContracrtRecords, ({ carOrderNo, ordTaskType }, caller) => {
  orderOf(carOrderNo, caller)
  const contracts = ordTaskType === '510' ? depositContractsOf(carOrderNo) : []
  return { contractInfoList: contracts as SupplementaryContract[] }
})
