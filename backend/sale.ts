import { offSell, sellContractPaper } from '@/api/sale'
import { orderApproval } from './cars/approval'
import { cancel } from './cars/cancel'
import { signOnPaper } from './cars/contracts'
import { orderOf } from './cars/store'
import { answer } from './core/answer'

orderApproval({ code: '80', passed: 'approveSale', returned: 'returnSale', statuses: ['091', '092', '10'] })

answer(offSell, ({ carOrderNo, cancelReason }, context) =>
  cancel(orderOf(carOrderNo, context), 'sellCancelStatus', context, cancelReason),
)

answer(sellContractPaper, ({ carOrderNo, contractTyp, kvrsFileDtoList }, context) =>
  signOnPaper(orderOf(carOrderNo, context), contractTyp, kvrsFileDtoList),
)
