/*
 * Describes the filter page for the list of valuations and derives the empty filter from the same
 * sections, so that both stay in step.
 */
import type { AiValuationFilter } from '@/api/aiValuation'
import { emptyFilterOf, type FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import { statesNamed, valuationStates } from '@/dict/queryOrder'

/**
 * These codes alone are offered as states to filter by.
 */
const states = statesNamed(['02', '04', '06', '07', '08', '10', '11', '12', '05'], valuationStates)

export const sections: FilterSection<AiValuationFilter>[] = [
  { title: '品牌车型', kind: 'text', field: 'carBrandModel', placeholder: '请输入品牌车型' },
  { title: '所在地', kind: 'text', field: 'province', placeholder: '请输入所在地' },
  { title: '估值状态', kind: 'radio', field: 'ordSts', options: states },
]

export const emptyFilter = () => emptyFilterOf<AiValuationFilter>(sections)
