import { expect } from 'vitest'
import { page } from 'vitest/browser'
import { topPage } from '@/platform/pages'
import { chooseFiles, sampleFile } from './files'

/** What a person does on a form. */
export const tap = (name: string | RegExp) => page.getByRole('button', { name }).last().click()

/** Until then the bar at the foot drops a tap that follows another. */
export const nextTap = () => new Promise((resolve) => setTimeout(resolve, 310))

export async function tapBar(name: string) {
  await nextTap()
  await tap(name)
}

/** A page's file is fetched when it is first opened. */
export const opens = (route: string) => expect.poll(() => topPage.value!.route.route, { timeout: 10_000 }).toBe(route)

export const row = (label: string) => page.getByRole('group', { name: label, exact: true })

export const type = (label: string, text: string) => row(label).getByRole('textbox').fill(text)

/** Taps the value of a row. */
export const open = (label: string) => row(label).element().querySelector<HTMLElement>('.car-choice .value')!.click()

export async function choose(label: string, option: string) {
  open(label)
  await row(label).getByText(option, { exact: true }).last().click()
  await row(label).getByRole('button', { name: '确定' }).click()
}

/** Enters an amount or another figure on its keypad. */
export async function enter(label: string, digits: string) {
  open(label)
  for (const digit of digits) await page.getByRole('button', { name: digit, exact: true }).click()
  await tap('确认')
}

/** Puts a picture into the tile with this caption. */
export async function photograph(caption: string) {
  chooseFiles([await sampleFile('photo.jpg')])
  const tile = page.getByText(caption, { exact: true }).element().parentElement!
  tile.querySelector<HTMLElement>('.face')!.click()
  await tap('相册选择')
}

/** Puts a picture into the row with this label. */
export async function addPhoto(label: string) {
  chooseFiles([await sampleFile('photo.jpg')])
  await row(label).getByText('添加图片').click()
  await tap('相册选择')
}
