import { existsSync } from 'node:fs'
import { homedir } from 'node:os'
import { join } from 'node:path'

const home = homedir()
const { LOCALAPPDATA = '', ProgramFiles = '' } = process.env

/** Where Android Studio puts its Java and the Android SDK. */
const places = {
  darwin: {
    JAVA_HOME: ['/', home].map((root) => join(root, 'Applications/Android Studio.app/Contents/jbr/Contents/Home')),
    ANDROID_HOME: [join(home, 'Library/Android/sdk')],
  },
  win32: {
    JAVA_HOME: [join(ProgramFiles, 'Android/Android Studio/jbr'), join(LOCALAPPDATA, 'Programs/Android Studio/jbr')],
    ANDROID_HOME: [join(LOCALAPPDATA, 'Android/Sdk')],
  },
  linux: {
    JAVA_HOME: [
      '/opt/android-studio',
      '/usr/local/android-studio',
      '/snap/android-studio/current',
      `${home}/android-studio`,
    ].map((root) => join(root, 'jbr')),
    ANDROID_HOME: [join(home, 'Android/Sdk')],
  },
}

/** Sets what the build needs where the user hasn't; false when Android Studio has brought nothing. */
export function useAndroidStudio(env = process.env) {
  for (const [name, folders] of Object.entries(places[process.platform] ?? places.linux))
    env[name] ||= folders.find(existsSync) ?? ''
  return Boolean(env.JAVA_HOME && env.ANDROID_HOME)
}
