/*
 * Compares the Android and iOS projects with what the installed plugins ask for, so that an update
 * of a plugin fails here rather than on a phone. The files are read as plain text once at the top,
 * and the tests pick names out of them with patterns. Packages must be installed first, as the
 * guides and manifests come from `node_modules`.
 */
import { existsSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import packages from '../package.json'

const read = (file: string) => readFileSync(file, 'utf8')
/**
 * Gives what the first group of the pattern caught, each value once and in order of appearance.
 * The pattern needs the `g` flag, or `matchAll` throws.
 */
const all = (text: string, pattern: RegExp) => new Set([...text.matchAll(pattern)].map(([, found]) => found!))

/**
 * A plugin is known by the `capacitor` key in its own package.json, so a newly added one is
 * covered without a change here.
 */
const plugins = Object.keys(packages.dependencies).filter(
  (name) => 'capacitor' in JSON.parse(read(`node_modules/${name}/package.json`)),
)
/** What the plugins' own guides ask of an app. */
const guides = plugins.map((name) => read(`node_modules/${name}/README.md`)).join('\n')

/**
 * A plugin without an Android manifest is left out.
 */
const ofPlugins = plugins
  .map((name) => `node_modules/${name}/android/src/main/AndroidManifest.xml`)
  .filter(existsSync)
  .map(read)
  .join('\n')

const manifest = read('android/app/src/main/AndroidManifest.xml')
const gradle = read('android/app/build.gradle')
const info = read('ios/App/App/Info.plist')
const project = read('ios/App/App.xcodeproj/project.pbxproj')

/** What the guides name for features that the app doesn't use. */
const unused = [
  // pages that ask where the user is
  'ACCESS_FINE_LOCATION',
  'ACCESS_COARSE_LOCATION',
  'NSLocationWhenInUseUsageDescription',
  // browsing all albums of the phone
  'READ_MEDIA_IMAGES',
  'READ_MEDIA_VIDEO',
  // notifications at a set time
  'SCHEDULE_EXACT_ALARM',
]

test('Android grants what the plugins ask for in their guides, and nothing else that is personal or exact', () => {
  // The lookahead skips entries marked for removal, so a permission that the app's manifest takes
  // out doesn't count as granted.
  const permission = /<uses-permission\s+android:name="android\.permission\.(\w+)"(?![^>]*node="remove")/g
  // Finding at least the camera shows that the pattern still matches; an empty list would pass the
  // next check unnoticed.
  const asked = [...all(guides, permission)].filter((name) => !unused.includes(name))
  expect(asked).toContain('CAMERA')
  expect([...all(manifest, permission)]).toEqual(expect.arrayContaining(asked))

  const removed = all(manifest, /"android\.permission\.(\w+)" tools:node="remove"/g)
  const unwanted = [...all(ofPlugins, permission)].filter((name) => /LOCATION|PHONE|TASKS|EXACT/.test(name))
  // Equal both ways: a plugin that brings a new unwanted permission fails, and so does a removal
  // that no plugin needs any more.
  expect([...removed].toSorted()).toEqual(unwanted.toSorted())
})

test('other apps reach no service of the plugins', () => {
  const open = all(ofPlugins, /<service\s+android:name="([^"]+)"[^>]*android:exported="true"/g)
  expect(open.size).toBeGreaterThan(0)
  for (const name of open) expect(manifest).toContain(`<service android:name="${name}" tools:node="remove" />`)
})

test('Android versions are as new as the plugins ask', () => {
  // The most demanding guide decides: if they ask for 23 and 24, the app needs 24.
  const asked = Math.max(...[...all(guides, /minSdkVersion = (\d+)/g)].map(Number))
  expect(Number(/minSdkVersion = (\d+)/.exec(read('android/variables.gradle'))![1])).toBeGreaterThanOrEqual(asked)
})

test('iPhones are told what the plugins ask for', () => {
  const asked = [...all(guides, /\b(NS\w+UsageDescription)\b/g)].filter((name) => !unused.includes(name))
  expect(asked).toContain('NSCameraUsageDescription')
  // The reason shown to the user must hold at least one Chinese character, so an empty or purely
  // English text fails.
  for (const name of asked) expect(info).toMatch(new RegExp(`<key>${name}</key>\\s*<string>[^<]*[一-龥]`))

  const privacy = read('ios/App/App/PrivacyInfo.xcprivacy')
  const interfaces = all(guides, /<string>(NSPrivacyAccessedAPICategory\w+)</g)
  expect(interfaces.size).toBeGreaterThan(0)
  for (const name of interfaces) expect(privacy).toContain(name)
})

test('WeChat finds the app, and its answers reach the plugin', () => {
  const guide = read('node_modules/@capgo/capacitor-wechat/README.md')
  const activities = all(guide, /public class (\w+) extends WechatResponseActivity/g)
  expect(activities.size).toBe(2)
  for (const name of activities) {
    expect(manifest).toContain(`android:name=".wxapi.${name}"`)
    expect(existsSync(`android/app/src/main/java/com/trelvo/app/wxapi/${name}.java`)).toBe(true)
  }
  // `[^]` also matches line breaks, and the lazy `*?` stops at the first closing tag, so only this
  // one list is searched.
  const [schemes] = /LSApplicationQueriesSchemes<\/key>\s*<array>[^]*?<\/array>/.exec(guide)!
  for (const scheme of all(schemes, /<string>(.+)<\/string>/g)) expect(info).toContain(`<string>${scheme}</string>`)

  const plugin = read(
    'node_modules/@capgo/capacitor-wechat/ios/Sources/CapacitorWechatPlugin/CapacitorWechatPlugin.swift',
  )
  // The name is taken from the plugin's source, so renaming it there fails here instead of leaving
  // answers unheard.
  const [awaited] = all(plugin, /Notification\.Name\("(\w+)"\)/g)
  expect(read('ios/App/App/SceneDelegate.swift')).toContain(`Notification.Name("${awaited}")`)
  // Its activities implement an interface of the service's own package.
  const [sdk] = all(read('node_modules/@capgo/capacitor-wechat/android/build.gradle'), /"(com\.tencent\.mm[^"]+)"/g)
  expect(gradle).toContain(sdk)
})

test('WeChat gets previews as small as it takes them', () => {
  const { version } = JSON.parse(read('node_modules/@capgo/capacitor-wechat/package.json')) as { version: string }
  // The file name holds the installed version, so after an update of the plugin this read fails
  // until there is a patch for it.
  const patch = read(`patches/@capgo+capacitor-wechat+${version}.patch`)
  // The endings of the patched files show that both the Android and the iOS side are changed.
  expect(all(patch, /^\+\+\+ .*\.(\w+)$/gm)).toEqual(new Set(['java', 'swift']))
  expect(packages.scripts['capacitor:sync:before']).toContain('patch-package')
})

test("messages reach the app's own receiver and not that of the push plugin", () => {
  const plugin = 'node_modules/capacitor-plugin-jpush/android'
  const [filter] = /<intent-filter>\s*<action android:name="cn\.jpush[^]*?<\/intent-filter>/.exec(
    read(`${plugin}/src/main/AndroidManifest.xml`),
  )!
  expect(manifest).toMatch(/"com\.capacitor\.jpush\.PushMessageReceiver" tools:node="remove"/)
  // The filter must follow the app's receiver exactly as the plugin writes it, spaces and line
  // breaks included.
  expect(manifest.split('android:name=".PushReceiver"')[1]).toContain(filter)
  const [sdk] = all(read(`${plugin}/build.gradle`), /^ *implementation '(cn\.jiguang\.sdk:jpush:[^']+)'/gm)
  expect(gradle).toContain(sdk)
})

test('all tell the same version', () => {
  const { version } = packages
  expect(read('src/config/index.ts')).toContain(`appVersion = '${version}'`)
  expect(gradle).toContain(`versionName "${version}"`)
  // The project may state its version several times; the set folds equal ones into one, so a
  // single differing entry fails.
  expect([...all(project, /MARKETING_VERSION = (.+);/g)]).toEqual([version])
  expect([...all(project, /CURRENT_PROJECT_VERSION = (.+);/g)]).toEqual([/versionCode (\d+)/.exec(gradle)![1]])
})
