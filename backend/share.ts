import { userNum } from '@/api/share'
import { answer } from './core/answer'

answer(userNum, () => ({ userNum: 2 }))
