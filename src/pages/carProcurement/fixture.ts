import { expect } from 'vitest'
import { page } from 'vitest/browser'
import { row, tap } from '@/pages/carFastEnter/fixture'
import { topPage } from '@/platform/pages'

/** A page's file is fetched when it is first opened. */
export const opens = (route: string) => expect.poll(() => topPage.value!.route.route, { timeout: 10_000 }).toBe(route)

/** Taps the value of a row. */
export const open = (label: string) => row(label).element().querySelector<HTMLElement>('.car-choice .value')!.click()

export async function choose(label: string, option: string) {
  open(label)
  await row(label).getByText(option, { exact: true }).last().click()
  await tap('确定')
}

/** Enters an amount or another figure on its keypad. */
export async function enter(label: string, digits: string) {
  open(label)
  for (const digit of digits) await page.getByRole('button', { name: digit, exact: true }).click()
  await tap('确认')
}

export const type = (label: string, text: string) => row(label).getByRole('textbox').fill(text)
