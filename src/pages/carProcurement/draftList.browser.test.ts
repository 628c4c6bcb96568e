/*
 * Tests the draft box, opened the way a form opens it: openBox asks for a draft of one type and
 * passes on the promise of the answer. The tests then use, remark or delete a draft, or damage
 * one, and look at the page, the answer or the drafts of the test back end.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { drafts } from '@backend/sample/drafts'
import { openView } from '@tests/app'
import { opens } from '@tests/form'
import type { DraftTyp } from '@/api/draft'
import { ask } from '@/platform/pages'

async function openBox(draftTyp: DraftTyp) {
  await openView(() => '表单')
  const draft = ask('/pages/carProcurement/draftList', { draftTyp })
  await opens('pages/carProcurement/draftList')
  // Wrapped in an object, since an async function that returned the bare promise would wait for
  // it, and openBox would not end before a draft is used.
  return { draft }
}

const first = (name: string) => page.getByRole('button', { name }).first()

test('a draft goes back to its form', async () => {
  const { draft: used } = await openBox('01')
  await expect.element(page.getByText('共计13条')).toBeVisible()
  await first('使用').click()
  const draft = [...drafts.values()][0]!
  expect(await used).toEqual({ ...JSON.parse(draft.jsonStr), draftId: draft.id })
})

test('a remark changes nothing else of the draft', async () => {
  const relationBizNo = drafts.find(({ draftTyp }) => draftTyp === '07')!.relationBizNo!
  await openBox('07')
  // A copy, because an entry that is changed in place would otherwise be compared with itself.
  const before = structuredClone(drafts.find((draft) => draft.relationBizNo === relationBizNo)!)
  await first('备注').click()
  await page.getByPlaceholder('输入备注').fill('等买家回电')
  await page.getByRole('button', { name: '确定' }).click()
  await expect.element(page.getByText('备注：等买家回电')).toBeVisible()
  expect(drafts.get(before.id)).toEqual({ ...before, remark: '等买家回电' })
})

test('a draft is deleted after a yes', async () => {
  await openBox('09')
  await first('删除').click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect.element(page.getByText('共计2条')).toBeVisible()
})

test('a damaged draft opens nothing and says so', async () => {
  await openBox('10')
  // The text ends after the colon, so JSON.parse throws on it.
  drafts.find(({ draftTyp }) => draftTyp === '10')!.jsonStr = '{"carBrand":'
  await first('使用').click()
  await expect.element(page.getByText('草稿内容已损坏')).toBeVisible()
})
