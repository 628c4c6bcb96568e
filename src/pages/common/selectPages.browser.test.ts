/*
 * Checks that a selection page hands its caller the entry that the user picked. The page is opened
 * with ask, whose promise settles once an entry is tapped. The same steps run for a ready list and
 * for a function that reads it.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { opens } from '@tests/form'
import { ask } from '@/platform/pages'

test('an entry is found by its text, whether the list is there or has to be read', async () => {
  const list = [
    { label: '停车费', value: 'PAY_30' },
    { label: '拖车运输费', value: 'PAY_52' },
  ]
  await openView(() => '费用申请')
  for (const given of [list, async () => list]) {
    // Not awaited here, because the answer comes only after the tap below. Awaiting it at once
    // would block the test.
    const answer = ask('/pages/common/selectPages', { title: '选择费用项' }, { list: given })
    await opens('pages/common/selectPages')
    await expect.element(page.getByRole('heading', { name: '选择费用项' })).toBeVisible()
    await page.getByPlaceholder('请输入').fill('拖车')
    await expect.element(page.getByText('停车费')).not.toBeInTheDocument()
    await page.getByText('拖车运输费').click()
    expect(await answer).toEqual(list[1])
  }
})
