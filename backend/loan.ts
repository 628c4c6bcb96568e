import { queryLoanCusFlag } from '@/api/loan'
import { answer } from './core/answer'

answer(queryLoanCusFlag, () => ({ loanCusFlag: false }))
