import { reactive } from 'vue'
import { orNothing } from '@/api/refusal'
import { onShow } from '@/platform/pages'
import { optionsOf } from '@/utils/options'
import type { FilterOption, OptionsLoader } from './filterOptions'
import type { FilterSection } from './filterSections'

/** Gives the options of a section. Lists of the back end are loaded with the page, failed ones again on its next showing. */
export function useFilterOptions(sections: () => FilterSection[]) {
  const loaded = reactive(new Map<OptionsLoader, FilterOption[]>())

  async function load(loader: OptionsLoader) {
    const options = await orNothing(loader())
    if (options) loaded.set(loader, optionsOf(options))
  }

  onShow(() => {
    const loaders = sections().flatMap((section) => {
      const options = 'options' in section && section.options
      return typeof options === 'function' && !loaded.has(options) ? options : []
    })
    new Set(loaders).forEach(load)
  })

  return (section: FilterSection) => {
    if (!('options' in section) || !section.options) return []
    return typeof section.options === 'function' ? (loaded.get(section.options) ?? []) : optionsOf(section.options)
  }
}
