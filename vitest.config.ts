import { playwright } from '@vitest/browser-playwright'
import type { Plugin } from 'vite'
import { defineConfig } from 'vitest/config'
import { findChromium } from './tools/chromium.mjs'

let isWatching = false

/** Where no file changes while the tests run, each page takes from the browser what an earlier one has fetched. */
const keepModules: Plugin = {
  name: 'keep-modules',
  configureVitest({ vitest }) {
    isWatching = vitest.config.watch
  },
  configureServer({ middlewares }) {
    middlewares.use((_request, response, next) => {
      const setHeader = response.setHeader.bind(response)
      response.setHeader = (name, value) =>
        setHeader(name, name === 'Cache-Control' && value === 'no-cache' && !isWatching ? 'max-age=3600' : value)
      next()
    })
  },
}

export default defineConfig({
  test: {
    silent: 'passed-only',
    projects: [
      {
        extends: './vite.config.ts',
        test: {
          name: 'node',
          restoreMocks: true,
          include: ['{src,backend,tools}/**/*.test.ts'],
          exclude: ['**/*.browser.test.ts', 'tools/phone/**'],
          setupFiles: 'tests/node.ts',
          server: { deps: { inline: ['vant', 'jsencrypt'] } },
          // The first test of a file may wait until the whole stand-in is there.
          testTimeout: 30_000,
        },
      },
      {
        test: {
          name: 'phone',
          include: ['tools/phone/*.test.ts'],
          // It builds and serves the app as users get it, which wants the machine for itself.
          sequence: { groupOrder: 2 },
        },
      },
      {
        extends: './vite.config.ts',
        plugins: [keepModules],
        optimizeDeps: {
          // Components are registered by themselves, so nothing that is scanned leads to them.
          entries: ['src/main.ts', 'src/{pages,components}/**/*.vue', 'backend/index.ts', 'tests/*.ts'],
        },
        test: {
          name: 'browser',
          // A busy machine may miss a moment that a test waits for; a fault fails twice.
          retry: process.env.CI ? 1 : 0,
          expect: { poll: { timeout: 30_000 } },
          // Whole roads take long; what can't be tapped is told sooner.
          testTimeout: 180_000,
          // The other half of the machine serves the pages; more of them at once are no quicker, only less steady.
          maxWorkers: '50%',
          sequence: { groupOrder: 1 },
          restoreMocks: true,
          include: ['{src,backend}/**/*.browser.test.ts'],
          setupFiles: 'tests/browser.ts',
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({
              actionTimeout: 15_000,
              launchOptions: { executablePath: findChromium() },
              contextOptions: { reducedMotion: 'reduce' },
            }),
            instances: [{ browser: 'chromium' }],
            viewport: { width: 390, height: 844 },
          },
        },
      },
    ],
  },
})
