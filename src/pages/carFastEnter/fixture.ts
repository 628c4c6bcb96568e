/*
 * Finds and works the controls of a form in browser tests: buttons by name, rows by their exact
 * label and photo tiles by the caption inside them.
 */
import { page } from 'vitest/browser'
import { chooseFiles, sampleFile } from '@tests/files'

export const tap = (name: string | RegExp) => page.getByRole('button', { name }).last().click()

export const row = (label: string) => page.getByRole('group', { name: label, exact: true })

/** Puts a picture into the tile with this caption. */
export async function photograph(caption: string) {
  chooseFiles([await sampleFile('photo.jpg')])
  const tile = page.getByText(caption, { exact: true }).element().parentElement!
  tile.querySelector<HTMLElement>('.face')!.click()
  await tap('相册选择')
}
