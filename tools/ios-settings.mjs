import { writeFileSync } from 'node:fs'
import { settingsOf } from './native-settings.mjs'

/** Hands to Xcode what it needs of the settings. Each sync of the app runs it. */
const { VITE_WEIXIN_APP_ID, VITE_WEIXIN_UNIVERSAL_LINK, IOS_TEAM } = settingsOf()
const settings = {
  WEIXIN_SCHEME: VITE_WEIXIN_APP_ID,
  UNIVERSAL_LINK_HOST: VITE_WEIXIN_UNIVERSAL_LINK && new URL(VITE_WEIXIN_UNIVERSAL_LINK).host,
  DEVELOPMENT_TEAM: IOS_TEAM,
}
const lines = Object.entries(settings).flatMap(([name, value]) => (value ? `${name} = ${value}\n` : []))
writeFileSync('ios/settings.xcconfig', lines.join(''))
