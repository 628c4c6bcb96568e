import { asSent } from '@/api/files'
import type { SelfInspectionCategory, SelfInspectionContent, SelfInspectionItem } from '@/api/report'
import type { OptionCard } from '@/components/controls/car-select-group/car-select-group.vue'
import { pathsOf } from '@/utils/files/fileGroups'
import { codeEntry } from '@/utils/options'
import { checklist } from './checklist'

export interface Result extends OptionCard<string> {
  /** head of its column, where it isn't the name */
  head?: string
}

const normal: Result = { value: 'normal', name: '正常', color: '#157f43' }
const results: Record<string, Result[]> = {
  binary: [normal, { value: 'abnormal', name: '异常', color: '#c0392b', icon: 'close-circle-fill' }],
  severity: [
    normal,
    { value: 'minor', name: '轻微', color: '#8a5300', icon: 'error-circle' },
    { value: 'severe', name: '严重', head: '较重', color: '#c0392b', icon: 'close-circle-fill' },
  ],
}

export const resultsOf = ({ checkType }: SelfInspectionCategory) => codeEntry(results, checkType) ?? results.binary!

/** What some categories say of the car as a whole, the usual first. */
export const verdicts: Record<string, OptionCard<string>[]> = {
  accidentInspection: [
    { name: '非重大事故车', value: 'nonAccident' },
    { name: '事故车', value: 'accident' },
  ],
  waterDamageCheck: [
    { name: '非泡水车', value: 'nonWater' },
    { name: '泡水车', value: 'water' },
  ],
  fireDamageCheck: [
    { name: '非火烧车', value: 'nonFire' },
    { name: '火烧车', value: 'fire' },
  ],
}

const drives = (name: string) => name.startsWith('行驶中')

export const newInspection = () =>
  checklist.map(({ items, ...category }, index): SelfInspectionCategory => {
    const id = String(index + 1)
    const names = items.trim().split(/\s+/)
    return {
      id,
      ...category,
      checked: false,
      items: names.map((name, place) => ({
        id: `${id}-${place + 1}`,
        name,
        status: '',
        ...(category.detectType === 'roadTest' && { subCheckType: drives(name) ? '行驶' : '静态' }),
      })),
    }
  })

/** Most parts are in order, so only the others need a tap. */
const usualStatus = ({ checked }: SelfInspectionCategory) => (checked ? '' : normal.value)
const usualVerdict = ({ detectType }: SelfInspectionCategory) => codeEntry(verdicts, detectType)?.[0]!.value

/** Makes a category ready to be judged. What has been judged already stays. */
export function begin(category: SelfInspectionCategory) {
  for (const item of category.items) item.status ||= usualStatus(category)
  category.overallJudgment ||= usualVerdict(category)
}

/** What is stored. The maker of the PDF wants the photos as requests carry them, in a text that no request converts. */
export function contentOf({ reportLogNo, checkItems }: SelfInspectionContent) {
  const withImages = (item: SelfInspectionItem) =>
    item.imagesPreview ? asSent({ ...item, images: item.imagesPreview }) : item
  const categories = checkItems.map((category) => ({ ...category, items: category.items.map(withImages) }))
  return JSON.stringify({ reportLogNo, checkItems: categories })
}

export const photoType = 'selfDetectItem'

/** The parts of a finding that are entered apart from each other. Of photos the paths count, since addresses expire. */
const entries = {
  status: ({ status }: SelfInspectionItem) => status,
  remark: ({ remark }: SelfInspectionItem) => remark,
  imagesPreview: ({ imagesPreview }: SelfInspectionItem) => pathsOf(imagesPreview, photoType),
}

/** All that would get lost with the page. That somebody has looked at a category is none of it. */
export const enteredIn = (category: SelfInspectionCategory) =>
  JSON.stringify([
    category.checked,
    category.overallJudgment || usualVerdict(category),
    category.items.map((item) => [item.status || usualStatus(category), item.remark, entries.imagesPreview(item)]),
  ])

/**
 * Takes over what colleagues have stored of a category meanwhile. What the user has entered himself stays.
 * @param known the category as it was stored before
 */
export function takeOver(own: SelfInspectionCategory, known: SelfInspectionCategory, current: SelfInspectionCategory) {
  for (const category of [own, known, current]) begin(category)
  if (own.overallJudgment === known.overallJudgment) own.overallJudgment = current.overallJudgment
  own.checked ||= current.checked
  own.items.forEach((item, place) => {
    for (const key of ['status', 'remark', 'imagesPreview'] as const)
      if (entries[key](item) === entries[key](known.items[place]!))
        Object.assign(item, { [key]: current.items[place]![key] })
  })
}
