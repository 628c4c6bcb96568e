/*
 * Checks in a browser that the warning about duplicate fees closes on either button and on a tap
 * beside it, and which events it emits.
 */
import { h, ref } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { tapBeside } from '@tests/form'
import CarDuplicateFeeModal from './car-duplicate-fee-modal.vue'

test.each([
  ['继续提交', () => page.getByRole('button', { name: '继续提交' }).click(), 'confirm'],
  ['我再看看', () => page.getByRole('button', { name: '我再看看' }).click(), 'cancel'],
  ['a place beside it', tapBeside, 'cancel'],
])('a tap on %s closes the warning', async (_, tap, answer) => {
  const shown = ref(true)
  const log: string[] = []
  // The update is written back into the ref that this render function reads, as `v-model` would
  // do.
  await openView(() =>
    h(CarDuplicateFeeModal, {
      value: shown.value,
      feeList: ['停车费', '拖车费'],
      'onUpdate:value': (value?: boolean) => (log.push('update'), (shown.value = Boolean(value))),
      onCancel: () => log.push('cancel'),
      onConfirm: () => log.push('confirm'),
    }),
  )
  await expect.element(page.getByText('2. 拖车费')).toBeVisible()
  await tap()
  await expect.element(page.getByText('2. 拖车费')).not.toBeInTheDocument()
  // The order counts: the modal first emits its update, then exactly one answer.
  expect(log).toEqual(['update', answer])
})
