/*
 * Answers the city list query with the sample regions, unfiltered.
 */
import { cityNameListQuery } from '@/api/region'
import { answer } from './core/answer'
import { regions } from './sample/regions'

answer(cityNameListQuery, () => regions)
