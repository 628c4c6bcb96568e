import vue from '@vitejs/plugin-vue'
import { readFileSync } from 'node:fs'
import { resolve } from 'node:path'
import mobile from 'postcss-mobile-forever'
import type { ComponentResolver } from 'unplugin-vue-components'
import components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vite'
import { safeSettings } from './tools/safe-settings.ts'
import { standIn } from './tools/stand-in.ts'

const root = import.meta.dirname
/** Tests and the bench see only some of the components. */
const writesTypes = !process.env.VITEST && !process.env.BENCH

/** Vant's components with the styles that each one lists itself. */
const vant: ComponentResolver = {
  type: 'component',
  resolve(name) {
    if (!name.startsWith('Van')) return
    const folder = name
      .slice(3)
      .replace(/\B([A-Z])/g, '-$1')
      .toLowerCase()
    const styles = readFileSync(resolve(root, `node_modules/vant/es/${folder}/style/index.mjs`), 'utf8')
    const sideEffects = [...styles.matchAll(/"(.+\.css)"/g)].map(([, file]) =>
      resolve(root, `node_modules/vant/es/${folder}/style`, file!),
    )
    return { name: name.slice(3), from: 'vant', sideEffects }
  },
}

export default defineConfig({
  plugins: [
    vue(),
    components({
      dirs: [resolve(root, 'src/components')],
      globsExclude: [resolve(root, 'src/components/unused/**')],
      resolvers: [vant],
      dts: writesTypes && resolve(root, 'src/components.d.ts'),
    }),
    standIn(),
    safeSettings(),
  ],
  resolve: {
    alias: { '@': resolve(root, 'src'), '@backend': resolve(root, 'backend'), '@tests': resolve(root, 'tests') },
  },
  css: {
    postcss: {
      plugins: [
        mobile({
          appSelector: '#app',
          viewportWidth: 375,
          maxDisplayWidth: 560,
          // Fixed boxes whose place stands in a rule of its own.
          rootContainingBlockSelectorList: [
            /\.van-popup--(top|bottom|left|right)$/,
            '.van-overlay',
            /\.van-image-preview/,
          ],
        }),
        // It adds the rules for wide windows without saying which file they come from, as Vite wants to know.
        {
          postcssPlugin: 'source-of-added-rules',
          OnceExit(root) {
            root.walkDecls((added) => void (added.source ??= root.source))
          },
        },
      ],
    },
  },
  // The projects for phones hold copies of the built app.
  optimizeDeps: { entries: 'index.html' },
  server: { watch: { ignored: ['**/android/**', '**/ios/**'] } },
  // Its module form can't be loaded by Node as it stands.
  ssr: { noExternal: ['jsencrypt'] },
  build: {
    target: ['chrome98', 'safari15.4'],
    // The largest file shows contracts and comes with their page.
    chunkSizeWarningLimit: 800,
    rolldownOptions: {
      // All that the first screen needs in one file: a phone loses more time on many small ones.
      output: { codeSplitting: { groups: [{ name: 'first', tags: ['$initial'] }] } },
      // So the sign-in page comes with it, and opens as other pages do.
      checks: { ineffectiveDynamicImport: false, pluginTimings: false },
    },
  },
})
