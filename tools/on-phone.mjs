import { spawnSync } from 'node:child_process'
import { networkInterfaces } from 'node:os'
import { useAndroidStudio } from './android-studio.mjs'
import { capacitor } from './capacitor.mjs'
import { installPackages } from './install.mjs'

const platform = process.argv[2]

/** The address that a phone in the same Wi-Fi reaches. */
const ownAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address

const hasXcode = () => process.platform === 'darwin' && spawnSync('xcodebuild', ['-version']).status === 0

function missing() {
  if (platform === 'android')
    return useAndroidStudio() ? '' : 'Android Studio is missing: install it and start it once, which brings the SDK.'
  if (!hasXcode()) return 'Xcode is missing: an app for iPhones can be built only with it, on a Mac.'
  return ownAddress() ? '' : 'This computer has no network: the iPhone loads the app through a common Wi-Fi.'
}

const text = missing()
if (text) {
  console.error(text)
  process.exit(1)
}

installPackages()
const { build, preview } = await import('vite')
await build({ mode: 'test', logLevel: 'warn' })
// An Android phone comes through the cable and finds this computer at its own address.
const host = platform === 'android' ? 'localhost' : ownAddress()
const server = await preview({ preview: { host: platform === 'android' ? '127.0.0.1' : host } })
const port = String(server.httpServer.address().port)
const cable = platform === 'android' ? ['--forwardPorts', `${port}:${port}`] : []
// Ctrl+C reaches Capacitor too, which then takes this computer's address out of the project again.
process.on('SIGINT', () => undefined)
process.exit(await capacitor('test', 'run', platform, '--live-reload', '--host', host, '--port', port, ...cable))
