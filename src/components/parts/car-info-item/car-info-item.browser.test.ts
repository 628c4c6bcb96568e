/*
 * Mounts CarInfoItem in a real browser page and checks how a value is shown and copied, where a
 * tap ends up and when the row becomes a button. The clipboard's writeText is replaced by a spy,
 * so the copied text is read from the recorded call and the real clipboard stays as it is.
 */
import { h, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import CarInfoItem from './car-info-item.vue'

test('a row shows zero, copies its value in one piece and keeps its taps from the card around it', async () => {
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  const [row, card] = [vi.fn(), vi.fn()]
  await openView(() =>
    h('div', { onClick: card }, [
      h(CarInfoItem, { label: '过户次数', value: 0 }),
      h(CarInfoItem, { label: '备注', value: '', showCopy: true }),
      h(CarInfoItem, { label: '银行账号', value: '6222 0210 0112', showCopy: true, onClick: row }),
    ]),
  )
  await expect.element(page.getByText('0', { exact: true })).toBeVisible()
  // The locator has to match a single element, so this click also shows that the row with the
  // empty value draws no copy button, although it sets showCopy.
  await page.getByText('复制', { exact: true }).click()
  expect(copied).toHaveBeenCalledExactlyOnceWith('622202100112')
  expect(row).not.toHaveBeenCalled()
  await page.getByText('银行账号').click()
  expect(row).toHaveBeenCalledOnce()
  expect(card).not.toHaveBeenCalled()
  // A row without a handler of its own lets the tap bubble up to the card.
  await page.getByText('过户次数').click()
  expect(card).toHaveBeenCalledOnce()
})

// Spaces are dropped from plates, identity numbers and VINs, but kept where they part words or a
// date from its time. Letters with digits are not enough to tell: "BMW X5" keeps its space, "沪A
// 12345" loses it.
test.each([
  ['沪A 12345', '沪A12345'],
  ['粤Z 1234港', '粤Z1234港'],
  ['31011519860412 003x', '31011519860412003x'],
  ['LSV AA2 5E0 12345', 'LSVAA25E012345'],
  ['BMW X5', 'BMW X5'],
  ['John Smith', 'John Smith'],
  ['张 三', '张 三'],
  ['ABC Trading 2000', 'ABC Trading 2000'],
  ['2022款 xDrive25i', '2022款 xDrive25i'],
  ['2026-05-01 09:30', '2026-05-01 09:30'],
])('"%s" is copied as "%s"', async (value, text) => {
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  await openView(() => h(CarInfoItem, { value, showCopy: true }))
  await page.getByText('复制', { exact: true }).click()
  expect(copied).toHaveBeenCalledExactlyOnceWith(text)
})

test('a row can be tapped as soon as it does something', async () => {
  const tap = ref<() => void>()
  // The view reads tap.value while rendering, so it is first drawn without a handler and again
  // once the ref is filled.
  await openView(() => h(CarInfoItem, { label: '已打款', onClick: tap.value }))
  tap.value = vi.fn()
  await page.getByRole('button', { name: '已打款' }).click()
  expect(tap.value).toHaveBeenCalledOnce()
})
