/*
 * Checks when a copy of a form is written to storage, when it is offered back and when it is
 * dropped. openForm only registers the views, so a test can put a copy in storage before enter()
 * mounts the form. An interval of 20 ms lets the clock do the saving, while one of 100 hours rules
 * the clock out, so that a copy found then must come from covering or leaving the page.
 */
import { expect, test, vi } from 'vitest'
import { h, nextTick, reactive, ref } from 'vue'
import { openView } from '@tests/app'
import { navigateBack, navigateTo, reLaunch } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { getStorage, removeStorage, setStorage } from '@/platform/storage'
import CarFormSave from './car-form-save.vue'

const hour = 60 * 60 * 1000
const never = 100 * hour
const other = '/pages/uiDemo/uiDemo2'

/** A page with a form, to be opened from another one. */
async function openForm(props: object = {}) {
  const formData = reactive<Record<string, unknown>>({ vinNo: 'LSVAA49J132047371' })
  const saver = ref<InstanceType<typeof CarFormSave>>()
  const restore = vi.fn()
  await openView(() => h('p'))
  setView('pages/uiDemo/uiDemo3', () =>
    h(CarFormSave, { storageKey: 'carGroup-form', ref: saver, formData, onRestore: restore, ...props }),
  )
  setView('pages/uiDemo/uiDemo2', () => h('p'))
  const enter = () => navigateTo('/pages/uiDemo/uiDemo3')
  return { formData, saver, restore, enter }
}

const stored = (key: `${string}-form` = 'carGroup-form') => getStorage(key)

// The columns are the age in hours, the exit flag, whether the copy is offered and whether it
// stays in storage. The age limit lies between 23 and 25 hours: an older copy is removed without
// being offered. With "Y" a fresh copy isn't offered either, but it stays.
test.each([
  [23, '', true, true],
  [25, '', false, false],
  [1, 'Y', false, true],
])('A copy of %i hours ago with isNormalExit "%s"', async (age, isNormalExit, offered, kept) => {
  const { restore, enter } = await openForm({ isNormalExit, interval: never })
  setStorage('carGroup-form', { data: { remark: '补漆' }, timestamp: Date.now() - age * hour })
  await enter()
  await nextTick()
  expect(restore.mock.calls).toEqual(offered ? [[{ remark: '补漆' }]] : [])
  expect(Boolean(stored())).toBe(kept)
})

test('The form is kept by the clock, when it is covered and when it is left', async () => {
  const { formData, enter } = await openForm({ interval: 20 })
  await enter()
  await vi.waitFor(() => expect(stored()?.data).toEqual(formData))

  const slow = await openForm({ interval: never })
  await slow.enter()
  await navigateTo(other)
  // There is no polling here, so the copy must be in storage by the time the navigation resolves.
  expect(stored()?.data).toEqual(slow.formData)
  await navigateBack()
  slow.formData.remark = '补漆'
  await navigateBack()
  await vi.waitFor(() => expect(stored()?.data.remark).toBe('补漆'))
})

test('The purchase form takes its payees along', async () => {
  const signSaleVo = { name: '李建国' }
  const { formData, enter } = await openForm({ storageKey: 'procurement-form', interval: 20, signSaleVo })
  await enter()
  // The signSaleVo prop is stored beside the form's own values. No recInfo is passed to the
  // component, and its place is then kept as a list with one null.
  await vi.waitFor(() =>
    expect(stored('procurement-form')?.data).toEqual({
      ...formData,
      signSaleVo,
      recInfo: [null],
    }),
  )
})

test('After a normal exit, and after the user has signed out, nothing is kept', async () => {
  const { saver, enter } = await openForm({ interval: 20 })
  await enter()
  await vi.waitFor(() => expect(stored()).toBeDefined())
  saver.value!.handleNormalExit()
  await navigateTo(other)
  // Two steps back lead past the form, so it has been both covered and left since the normal exit,
  // and neither may write a copy again.
  await navigateBack(2)
  expect(stored()).toBeUndefined()

  await enter()
  await vi.waitFor(() => expect(stored()).toBeDefined())
  // The keys go while the form is still open, so its clock and the leaving that follows could both
  // bring the copy back.
  removeStorage('copiesOf')
  removeStorage('carGroup-form')
  await reLaunch(other)
  // 50 ms are more than two intervals of 20 ms, enough for a clock that still ran to show itself.
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(stored()).toBeUndefined()
})
