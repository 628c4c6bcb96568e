/*
 * Checks the filter page from the side of the list that opens it: values go in through `ask`, the
 * user changes them, and the promise gives back the confirmed ones. The last case mounts
 * `FilterForm` directly, for kinds of section that none of the templates contain.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { h, ref } from 'vue'
import { openView } from '@tests/app'
import type { FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import { ask, livingPages } from '@/platform/pages'
import FilterForm from './filter-form.vue'

/**
 * Kept outside the helper because it settles only when the filter is confirmed; awaiting it while
 * opening would block the test before it could tap anything.
 */
let answer: Promise<unknown>

/**
 * A list is opened first, so that there is a page to return to.
 */
async function openFilter(queyType: string, filter: Record<string, string>) {
  await openView(() => h('p', '列表'))
  answer = ask('/pages/queryPages/index', { queyType }, { filter })
}

/**
 * Without `exact` a name would also match longer ones that contain it.
 */
const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()
const section = (name: string) => page.getByRole('region', { name })
const radio = (row: string, name: string) => section(row).getByRole('radio', { name })

test('the filter of a list is changed and handed back', async () => {
  // `searchValue` belongs to no row of the template and must still come back.
  const given = { offlineDetectFlag: 'Y', fuelTyp: '02', firstLicDtBegin: '2020-03-01', searchValue: '奥迪' }
  await openFilter('carSourceQuery', given)
  await expect.element(section('燃料类型').getByText('油电混动').first()).toBeVisible()
  await radio('是否有检测报告', '不限').click()
  // The first range in the template is the price. '05' must come back as that very text, not as
  // the number 5.
  await page.getByPlaceholder('最小值').first().fill('05')
  await section('车辆颜色').getByText('请选择').click()
  await tap('红色')
  // Only the end is picked; the beginning that was given has to stay.
  await section('首次上牌').getByText('结束日期').click()
  await page.getByText('确定').click()
  await tap('确认')
  await expect.element(page.getByText('列表')).toBeVisible()
  expect(await answer).toEqual({
    ...given,
    offlineDetectFlag: 'N',
    priceBegin: '05',
    appeColor: '05',
    firstLicDtEnd: expect.stringMatching(/^20\d\d-\d\d-\d\d$/),
  })
  // The filter page is really gone, not just covered by the list.
  expect(livingPages).toHaveLength(1)
})

test('a reset empties the fields of the template and keeps other values', async () => {
  await openFilter('carSourceQuery', { offlineDetectFlag: 'Y', priceEnd: '9', searchValue: '奥迪' })
  await tap('重置')
  await expect.element(radio('是否有检测报告', '有')).not.toBeChecked()
  await tap('确认')
  // All ten keys of the template are expected as empty texts, also those that had no value before
  // the reset.
  const keys =
    'offlineDetectFlag mntFlag priceBegin priceEnd firstLicDtBegin firstLicDtEnd ' +
    'carTransNumBegin carTransNumEnd fuelTyp appeColor'
  const emptied = Object.fromEntries(keys.split(' ').map((key) => [key, '']))
  expect(await answer).toEqual({ ...emptied, searchValue: '奥迪' })
})

test('an unknown template gives the values back as they were', async () => {
  await openFilter('nothing', { vinNo: 'LSV' })
  await tap('确认')
  expect(await answer).toEqual({ vinNo: 'LSV' })
})

test('a city and ticked chips follow a reset', async () => {
  const filterConfig: FilterSection[] = [
    { title: '城市', kind: 'city', field: 'city' },
    { title: '来源', kind: 'checkbox', field: 'sources', options: [{ label: '自收', value: 'OWN' }] },
  ]
  const confirmed = ref<object>()
  // 'SHOP' has no chip of its own. Unticking '自收' must remove only 'OWN' and leave it in place.
  const initialData = { city: '宁波市', sources: ['OWN', 'SHOP'] }
  // The values are copied on confirming, so that later changes in the form can't alter what is
  // compared.
  await openView(() =>
    h(FilterForm, { filterConfig, initialData, onConfirm: (values) => (confirmed.value = { ...values }) }),
  )
  await page.getByText('浙江省-宁波市').click()
  await tap('温州市')
  await page.getByText('确定').click()
  await page.getByRole('checkbox', { name: '自收' }).click()
  await tap('确认')
  expect(confirmed.value).toEqual({ city: '温州市', sources: ['SHOP'] })

  await tap('重置')
  await expect.element(section('城市').getByText('请选择').first()).toBeVisible()
  await page.getByRole('checkbox', { name: '自收' }).click()
  await tap('确认')
  // The reset has dropped 'SHOP' as well, so ticking one chip gives a list of just that one.
  expect(confirmed.value).toEqual({ city: '', sources: ['OWN'] })
})
