/*
 * Opens a view that uses `useRegistrationNo`, covers it with another page and comes back, as that
 * is when new pictures are looked for. The number is read from them only if it is still the one
 * that the view had when it was hidden.
 */
import { expect, test } from 'vitest'
import { h, reactive } from 'vue'
import { paper } from '@backend/sample/photos'
import { registrationNo as readNo } from '@backend/sample/recognition'
import { openView } from '@tests/app'
import { callsDone } from '@tests/browser'
import { navigateBack, navigateTo } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { useRegistrationNo } from './useRegistrationNo'

test.each([
  ['new pictures', '', readNo],
  ['pictures that came with a number of their own', '310009', '310009'],
])('the number after %s', async (_, registrationNo, expected) => {
  const record = reactive({ vinNo: 'LSVAA49J132047371', registrationNo: '', kvrsFileDtoList: [paper('142')] })
  await openView({
    setup() {
      useRegistrationNo(record)
      return () => h('p')
    },
  })
  setView('pages/uiDemo/uiDemo2', () => h('p'))
  await navigateTo('/pages/uiDemo/uiDemo2')
  // The record has to change while the view is covered: hiding it notes the old pictures, and
  // showing it compares.
  Object.assign(record, { registrationNo, kvrsFileDtoList: [paper('108')] })
  await navigateBack()
  await new Promise((resolve) => setTimeout(resolve, 50))
  await callsDone()
  expect(record.registrationNo).toBe(expected)
})
