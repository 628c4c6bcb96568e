import { expect } from 'vitest'
import { type Locator, page } from 'vitest/browser'
import { useLastTaps } from '@/composables/useTapWindow'
import { topPage, userBack } from '@/platform/pages'
import { refusalsTold } from './browser'
import { chooseFiles, sampleFile } from './files'

const shown = (selector: string) =>
  [...document.querySelectorAll(selector)].filter((element) => element.checkVisibility())

/**
 * Lets the next tap count: bars and buttons drop one that follows another at once, or that comes while something is being
 * sent, and what is on its way out still has buttons of its own.
 */
export async function nextTap() {
  await refusalsTold()
  useLastTaps().$reset()
  await expect.poll(() => shown('[class*="-leave-active"], .page.shown > .car-bottom-view[aria-busy=true]')).toEqual([])
}

/** Taps beside a dialog or sheet. At first that is taken for the second tap of a double tap. */
export async function tapBeside() {
  await new Promise((resolve) => setTimeout(resolve, 310))
  await page.elementLocator(shown('.van-overlay').at(-1)!).click({ position: { x: 5, y: 5 } })
}

/** What a person does on a form. */
export async function tap(name: string | RegExp) {
  await nextTap()
  await page.getByRole('button', { name }).last().click()
}

/** Chooses an action behind "更多". The menu drops a tap that follows the one by which it was opened. */
export async function tapMore(name: string) {
  await tap('更多')
  await nextTap()
  await page.getByRole('menuitem', { name }).click()
}

/** Says yes to a question. Pages have buttons of that name too, so it waits for the question. */
export const confirmDialog = (name = '确定') => page.getByRole('dialog').getByRole('button', { name }).last().click()

/** A page's file is fetched when it is first opened. */
export const opens = (route: string) => expect.poll(() => topPage.value?.route.route).toBe(route)

/** A row by its label; labels that stand in several forms need the one in which it lies. */
export const row = (label: string, form: Pick<Locator, 'getByRole'> = page) =>
  form.getByRole('group', { name: label, exact: true })

type Row = string | Locator
const found = (one: Row) => (typeof one === 'string' ? row(one) : one)

export const type = (label: Row, text: string) => found(label).getByRole('textbox').fill(text)

/** Taps the value of a row. */
export const open = (label: Row) => found(label).element().querySelector<HTMLElement>('.car-choice .value')!.click()

/** As `open`, for a row that may still be on its way. */
async function openOnceThere(label: Row) {
  await expect.element(found(label)).toBeVisible()
  open(label)
}

export async function choose(label: Row, option: string) {
  await openOnceThere(label)
  await found(label).getByText(option, { exact: true }).last().click()
  await found(label).getByRole('button', { name: '确定' }).click()
}

/** Enters an amount or another figure on its keypad. */
export async function enter(label: Row, digits: string) {
  await openOnceThere(label)
  for (const key of [...digits, '确认']) await found(label).getByRole('button', { name: key, exact: true }).click()
}

/** Enters an amount in place of the one that stands there. */
export async function enterAnew(label: Row, digits: string) {
  await openOnceThere(label)
  const remove = found(label).getByRole('button', { name: '删除', exact: true })
  for (const _ of found(label)
    .element()
    .textContent.replace(/[^\d.]/g, ''))
    await remove.click()
  await enter(label, digits)
}

/** Puts a picture into the tile with this caption. */
export async function photograph(caption: string) {
  chooseFiles([await sampleFile('photo.jpg')])
  const tile = page.getByText(caption, { exact: true }).element().parentElement!
  tile.querySelector<HTMLElement>('.face')!.click()
  await tap('相册选择')
}

/** Puts a picture into the tile with this caption, whose pictures have a page of their own. */
export async function photographOnPage(caption: string) {
  const form = topPage.value!.route.route
  page.getByText(caption, { exact: true }).element().parentElement!.querySelector<HTMLElement>('.face')!.click()
  await opens('pages/creditApply/uploadImg')
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('添加图片')
  await tap('从相册选择')
  await expect.element(page.getByRole('button', { name: '删除' })).toBeVisible()
  await userBack()
  await opens(form)
}

/** Puts a picture into the row with this label. */
export async function addPhoto(label: Row) {
  chooseFiles([await sampleFile('photo.jpg')])
  await found(label).getByText('添加图片').click()
  await tap('相册选择')
}
