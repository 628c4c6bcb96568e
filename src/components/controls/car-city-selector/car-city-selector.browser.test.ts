/*
 * Drives the place selector in a browser page and records what it hands to its change listener.
 * Each test mounts it through `open`, whose ref of props lets a test replace them later, while
 * `changes` collects the emitted places in order. The cases cover the depth of a choice, the text
 * shown for a default value, and a wheel opened before its list has arrived.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { h, ref } from 'vue'
import { regions } from '@backend/sample/regions'
import { answerInstead, openView } from '@tests/app'
import { cityNameListQuery } from '@/api/region'
import CarCitySelector from './car-city-selector.vue'

type Props = InstanceType<typeof CarCitySelector>['$props']

const option = (name: string) => page.getByRole('button', { name, exact: true })

/**
 * Assigning `props.value` renders the mounted selector again with other props, since the view
 * reads the ref on each render.
 */
async function open(given: Props) {
  const props = ref(given)
  const changes: unknown[] = []
  await openView(() => h(CarCitySelector, { ...props.value, onChange: (place) => changes.push(place) }))
  return { props, changes }
}

// Parts below the mode's depth come back as empty strings, and the text joins only the filled
// ones: mode city gives 江苏省-苏州市 with an empty district.
test.each<[NonNullable<Props['mode']>, Record<string, string> & { displayText: string }]>([
  ['province', { province: '江苏省', city: '', district: '', displayText: '江苏省' }],
  ['city', { province: '江苏省', city: '苏州市', district: '', displayText: '江苏省-苏州市' }],
  ['district', { province: '江苏省', city: '苏州市', district: '虎丘区', displayText: '江苏省-苏州市-虎丘区' }],
])('a choice reaches as deep as the mode %s', async (mode, chosen) => {
  const { changes } = await open({ mode })
  await page.getByText('请选择').click()
  await option('江苏省').click()
  // The city is tapped in the province mode too, yet must be left out of that result. No district
  // is tapped, though the deepest mode expects one.
  await option('苏州市').click()
  await page.getByText('确定').click()
  await expect.poll(() => changes).toEqual([chosen])
  await expect.element(page.getByText(chosen.displayText, { exact: true }).first()).toBeVisible()
})

test('a city alone is shown with its province, and goes when it is emptied', async () => {
  const { props } = await open({ mode: 'city', defaultValue: { city: '宁波市' } })
  await expect.element(page.getByText('浙江省-宁波市')).toBeVisible()
  // A province without a city is completed: 安徽省 alone shows as 安徽省-合肥市.
  props.value = { mode: 'city', defaultValue: { province: '安徽省' } }
  await expect.element(page.getByText('安徽省-合肥市')).toBeVisible()
  props.value = { mode: 'city', defaultValue: { city: '' } }
  await expect.element(page.getByText('请选择')).toBeVisible()
})

test('a wheel that is opened before its places have come stands at the one that is chosen', async () => {
  let reply = () => {}
  // Holds the reply back until `reply` is called, so the wheel is opened while it still has no
  // places.
  const late = new Promise<void>((resolve) => (reply = resolve))
  answerInstead(cityNameListQuery, () => late.then(() => regions))
  const place = { province: '上海市', city: '上海市', district: '静安区' }
  const { changes } = await open({ text: '上海市-上海市-静安区', defaultValue: place })
  await page.getByText('上海市-上海市-静安区').click()
  await expect.element(page.getByText('暂无')).toBeVisible()
  reply()
  await expect.element(option('静安区')).toBeVisible()
  // No column is turned before confirming, so the place given at the start must come back. Further
  // fields, such as the display text, are not compared.
  await page.getByText('确定').click()
  await expect.poll(() => changes).toMatchObject([place])
})
