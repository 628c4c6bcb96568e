import { buyContractPaper, purchaseCancel } from '@/api/purchase'
import { orderApproval } from './cars/approval'
import { cancel } from './cars/cancel'
import { signOnPaper } from './cars/contracts'
import { orderOf } from './cars/store'
import { answer } from './core/answer'

orderApproval({
  code: '70',
  passed: 'approvePurchase',
  returned: 'returnPurchase',
  statuses: ['041', '042', '061'],
})

answer(purchaseCancel, ({ carOrderNo, cancelReason }, context) =>
  cancel(orderOf(carOrderNo, context), 'purcCancelStatus', context, cancelReason),
)

answer(buyContractPaper, ({ carOrderNo, kvrsFileDtoList }, context) =>
  signOnPaper(orderOf(carOrderNo, context), '03', kvrsFileDtoList),
)
