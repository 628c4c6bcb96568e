/*
 * Runs `useSlotLists` in pages of one demo route and checks whose files the shared lists hold as
 * pages open and close. The `form` in a page's query names its form; its lists are kept in
 * `forms`, and `shown` records what it would send whenever the page is shown. The tests wait for
 * that record before they change slots, since `setSlot` and `addToSlot` work on whatever lists are
 * current.
 */
import { expect, test, vi } from 'vitest'
import { openApp } from '@tests/app'
import { navigateBack, navigateTo, onShow, redirectTo, reLaunch, usePage } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { addToSlot, readSlots, removeFromSlot, setSlot } from '@/utils/files/slotLists'
import { useSlotLists } from './useSlotLists'

type Lists = ReturnType<typeof useSlotLists>

const forms: Record<string, Lists> = {}
/** What each form would send at the moment it is shown. */
const shown = vi.fn<(form: string, sent: unknown) => void>()

const file = (name: string) => ({ filePath: name, picPaths: [`small/${name}`, `full/${name}`] })
const sent = (form: string) => forms[form]!.sentFiles().map(({ filePathList }) => filePathList)
const route = '/pages/uiDemo/uiDemo'
const opened = (form: string) => vi.waitFor(() => expect(shown.mock.lastCall?.[0]).toBe(form))

async function openForm(form = 'first') {
  // Both of the first two tests open `purchase`, so an earlier call could otherwise end the wait
  // in `opened` too soon.
  shown.mockClear()
  setView('pages/uiDemo/uiDemo', {
    setup() {
      const name = usePage().query.form!
      const lists = useSlotLists(
        ['158', 'pos'],
        name === 'purchase' ? { paths: 'img_enter', addresses: 'oss_sign' } : {},
      )
      forms[name] = lists
      onShow(() => shown(name, sent(name)))
      return () => JSON.stringify(lists.files.value)
    },
  })
  await openApp(`${route}?form=${form}`)
  await opened(form)
}

test('both lists of a form hold the same files in the same order', async () => {
  await openForm('purchase')
  setSlot('158', [file('a'), file('b')])
  addToSlot('158', file('c'))
  removeFromSlot('158', 1)
  // The form has no place for type 999, so nothing is stored and `img_enter` keeps a and c.
  expect(setSlot('999', [file('x')])).toBe(false)
  expect(readSlots('img_enter')).toEqual([
    { fileType: '158', filePathList: ['a', 'c'] },
    { fileType: 'pos', filePathList: [] },
  ])
  expect(forms.purchase!.files.value).toEqual({ '158': [file('a').picPaths, file('c').picPaths], pos: [] })
  expect(readSlots('img_list')).toBeUndefined()

  const stored = { filePath: 'd', ossFilePathList: ['d1'] }
  forms.purchase!.load([{ fileType: 'pos', filePathVoList: [stored] }])
  // Loading replaces all places: 158, which the record lacks, becomes empty.
  expect(sent('purchase')).toEqual([[], ['d']])
  expect(forms.purchase!.files.value.pos).toEqual([['d1']])
})

test('a form finds its files again, whatever the forms above it did', async () => {
  await openForm('purchase')
  setSlot('158', [file('a')])
  await navigateTo(route, { form: 'second' })
  await opened('second')
  expect(sent('second')).toEqual([[], []])
  setSlot('158', [file('b')])
  await redirectTo(route, { form: 'third' })
  await opened('third')
  setSlot('158', [file('c')])
  await navigateTo(route, { form: 'fourth' })
  await opened('fourth')
  await navigateBack()
  // Leaving fourth gives back c. Second was replaced by third, which now holds what second had
  // found, so the next step back restores a.
  expect(shown.mock.lastCall).toEqual(['third', [['c'], []]])
  await navigateBack()
  expect(shown.mock.lastCall).toEqual(['purchase', [['a'], []]])
  expect(readSlots('img_list')).toBeUndefined()
})

test('nothing stays in storage when all forms are closed at once', async () => {
  await openForm()
  setSlot('158', [file('a')])
  await navigateTo(route, { form: 'second' })
  await opened('second')
  await reLaunch('/pages/mine/mine')
  expect(readSlots('img_list')).toBeUndefined()
  expect(readSlots('ossimg_list')).toBeUndefined()
})

test('files that come while another form is shown wait for their own', async () => {
  await openForm('first')
  await navigateTo(route, { form: 'second' })
  await opened('second')
  const stored = [{ fileType: '158', filePathVoList: [{ filePath: 'late', ossFilePathList: [] }] }]
  // Not awaited, because the writing waits until first is on top again.
  void forms.first!.load(stored)
  expect(sent('second')).toEqual([[], []])
  await navigateBack()
  await vi.waitFor(() => expect(sent('first')).toEqual([['late'], []]))

  await navigateTo(route, { form: 'third' })
  await opened('third')
  const gone = forms.third!
  await navigateBack()
  // The page of third is gone, so its empty record must not wipe the files of first.
  await gone.load([])
  expect(sent('first')).toEqual([['late'], []])
})
