import { capacitor } from './capacitor.mjs'
import { installPackages, run } from './install.mjs'

/** Puts the app as users get it into both projects, from where Android Studio and Xcode sign and pack it. */
installPackages()
run('npx', 'vite', 'build')
process.exit(await capacitor('production', 'sync'))
