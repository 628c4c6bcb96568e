import { spawn } from 'node:child_process'

/** Its command line wants a newer Node than the app, so both are fetched for each call. */
const packages = [
  '--yes',
  '--loglevel=error',
  '--ignore-scripts=false',
  '--package=node@22',
  '--package=@capacitor/cli@8.6.2',
]

/** Runs Capacitor's command line for a build of this mode, in view of the user, and gives its exit code; none when they end it. */
export function capacitor(mode, ...args) {
  const child = spawn('npx', [...packages, '--', 'cap', ...args], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
    env: { ...process.env, BUILD_MODE: mode },
  })
  return new Promise((resolve) => child.on('close', (code) => resolve(code ?? 0)))
}
