import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

export interface PluginHeader {
  name: string
  /** a method without `rtype` answers to a listener only */
  methods: { name: string; rtype?: string }[]
}

const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8')) as { dependencies: object }

/** Android's own plugins, those of the packages, and the app's. */
const folders = [
  'node_modules/@capacitor/android/capacitor/src/main',
  ...Object.keys(dependencies).map((name) => `node_modules/${name}/android/src/main`),
  'android/app/src/main',
].filter(existsSync)

const sources = folders.flatMap((folder) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.(java|kt)$/.test(file))
    .map((file) => readFileSync(join(folder, file), 'utf8')),
)

/** Whether any plugin knows an event by this name. */
export const tellsOf = (event: unknown) => sources.some((source) => source.includes(`"${event}"`))

const returnTypes: Record<string, string | undefined> = { CALLBACK: 'callback', NONE: undefined }

const methodsOf = (source: string) =>
  [...source.matchAll(/@PluginMethod(?:\(([^)]*)\))?\s[^]*?\b(?:void|fun)\s+(\w+)\s*\(/g)].map(([, options, name]) => {
    const type = options?.match(/RETURN_(\w+)/)?.[1] ?? ''
    return { name: name!, rtype: type in returnTypes ? returnTypes[type] : 'promise' }
  })

const inherited = methodsOf(sources.find((source) => /public class Plugin \{/.test(source))!)

/** What Android tells the page of its plugins, read from their sources. */
export const pluginHeaders: PluginHeader[] = sources.flatMap((source) => {
  const [, options, className] = source.match(/^@CapacitorPlugin\b([^]*?)\bclass (\w+)/m) ?? []
  if (!className) return []
  return { name: options!.match(/\bname = "(\w+)"/)?.[1] ?? className, methods: [...inherited, ...methodsOf(source)] }
})
