import { generateVin } from '@/api/groupPurchase'
import { answer } from './core/answer'
import { newNumber } from './core/records'

answer(generateVin, () => `L${newNumber('').slice(1)}`)
