import { qryTagList } from '@/api/carInfo'
import { answer } from './core/answer'
import { carTags } from './sample/carTags'

answer(qryTagList, () => carTags)
