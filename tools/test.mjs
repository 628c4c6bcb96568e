/*
 * Installs what is missing, then runs build, type check, linter, format check and tests in this
 * order.
 */
import { spawnSync } from 'node:child_process'
import { installPackages, run } from './install.mjs'

installPackages()
// It asks one of the packages.
const { findChromium } = await import('./chromium.mjs')
// Works although the function stands further down, as function declarations are hoisted.
if (!findChromium()) installChromium()

const steps = [
  // It renews the types of the components, which are checked next.
  ['vite', 'build', '--mode', 'test', '--logLevel', 'warn'],
  ['vue-tsc', '--noEmit'],
  ['oxlint', '--deny-warnings'],
  ['prettier', '--check', '.'],
  ['vitest', 'run'],
]
for (const [tool, ...args] of steps) {
  console.log(`\n> ${tool}`)
  run('npx', tool, ...args)
}

function installChromium() {
  // `getuid` doesn't exist on Windows, hence `?.`; only root with a working apt-get installs by
  // itself.
  if (process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0) {
    run('apt-get', 'update')
    run('apt-get', 'install', '-y', '--no-install-recommends', 'chromium')
  }
  // Looks again, since the installation may have been skipped.
  if (findChromium()) return
  console.error(
    'The tests need Chromium. Type "npx playwright install chromium", or set CHROMIUM_PATH to the program of one that you have.',
  )
  process.exit(1)
}
