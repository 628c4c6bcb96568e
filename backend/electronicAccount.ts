import { acctBal } from '@/api/electronicAccount'
import { answer } from './core/answer'

answer(acctBal, () => ({ allSettledAmount: 86_420.5 }))
