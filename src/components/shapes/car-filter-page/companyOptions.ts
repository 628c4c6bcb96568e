/*
 * Loads the options that a company keeps itself, such as sources, tags and staff, and reshapes the
 * rows of the back end into values with labels. The loaders are constants of the module because
 * useFilterOptions remembers its results by the function itself. Sections that use the same
 * constant share one call, while a loader created inside a section table would count as a new one
 * each time.
 */
import { qryTagList } from '@/api/carInfo'
import { compTradingBody, custSourceConfig, type SourceQuery, traderListQuery } from '@/api/orderOptions'
import { wholeList } from '@/api/paging'
import { getOperList } from '@/api/staff'
import type { OptionsLoader } from './filterOptions'

/** Options that the company keeps itself, for sections of filters. */
const sourcesOf =
  (sourceType: SourceQuery['sourceType']): OptionsLoader =>
  async () =>
    new Map((await custSourceConfig({ sourceType })).map(({ id, sourceName }) => [id, sourceName]))

/**
 * Each call of sourcesOf makes a new function, so it runs once for each type, here.
 */
export const carSources = sourcesOf('CAR_SOURCE')
export const customerSources = sourcesOf('CUSTOMER_SOURCE')

export const carTags: OptionsLoader = async () =>
  (await qryTagList({ tagType: 'CAR' })).map(({ id: value, tagName: label }) => ({ value, label }))

export const staff: OptionsLoader = async () =>
  (await getOperList(wholeList)).map(({ carUsrId: value, name: label }) => ({ value, label }))

export const tradeParties: OptionsLoader = async () => {
  // An answer that lacks allList gives an empty list. That counts as loaded and isn't asked for
  // again on the next showing.
  const { allList = [] } = await traderListQuery({})
  return allList.map(({ id: value, name: label }) => ({ value, label }))
}

export const brokers: OptionsLoader = async () =>
  (await compTradingBody({})).map(({ tradeBodyId: value, compName: label }) => ({ value, label }))
