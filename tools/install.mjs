import { spawnSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'

const age = (file) => (existsSync(file) ? statSync(file).mtimeMs : 0)

/** Runs a command in view of the user and ends with its code when it fails. */
export function run(command, ...args) {
  const { status } = spawnSync(command, args, { stdio: 'inherit', shell: process.platform === 'win32' })
  if (status !== 0) process.exit(status ?? 1)
}

/** Installs the packages on a fresh clone and after the lock file has changed. */
export function installPackages() {
  if (age('node_modules/.package-lock.json') < age('package-lock.json')) run('npm', 'ci', '--no-audit', '--no-fund')
}
