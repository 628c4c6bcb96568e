import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { chromium } from 'playwright'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'chrome']

/** The browser for tests: `CHROMIUM_PATH`, else the first on PATH, else Playwright's own. */
export function findChromium() {
  const folders = (process.env.PATH ?? '').split(delimiter)
  const found = folders.flatMap((folder) => names.map((name) => join(folder, name)))
  return process.env.CHROMIUM_PATH || [...found, chromium.executablePath()].find(existsSync)
}
