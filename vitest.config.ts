import { playwright } from '@vitest/browser-playwright'
import { readdirSync, readFileSync } from 'node:fs'
import { defineConfig, type TestProjectInlineConfiguration } from 'vitest/config'
import { findChromium } from './tools/chromium.mjs'

/** Tests that replace whole modules or start the app itself: nothing may have been loaded before. */
const alone = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .map((file) => `src/${file.replaceAll('\\', '/')}`)
  .filter((file) => file.endsWith('.test.ts') && /vi\.mock\(|import\('\.\/main'\)/.test(readFileSync(file, 'utf8')))
const aloneInBrowser = alone.filter((file) => file.endsWith('.browser.test.ts'))
const aloneInNode = alone.filter((file) => !aloneInBrowser.includes(file))

type Settings = TestProjectInlineConfiguration['test']

const inNode = (test: Settings): TestProjectInlineConfiguration => ({
  extends: './vite.config.ts',
  test: {
    restoreMocks: true,
    unstubGlobals: true,
    setupFiles: 'tests/node.ts',
    server: { deps: { inline: ['vant', 'jsencrypt'] } },
    // The first test of a file may wait until the whole stand-in is there.
    testTimeout: 30_000,
    ...test,
  },
})

const inBrowser = (test: Settings): TestProjectInlineConfiguration => ({
  extends: './vite.config.ts',
  optimizeDeps: {
    // Components are registered by themselves, so nothing that is scanned leads to them.
    entries: ['src/main.ts', 'src/{pages,components}/**/*.vue', 'backend/index.ts', 'tests/*.ts'],
  },
  test: {
    // A busy machine may miss a moment that a test waits for; a fault fails twice.
    retry: process.env.CI ? 1 : 0,
    expect: { poll: { timeout: 30_000 } },
    // Whole roads take long; what can't be tapped is told sooner.
    testTimeout: 180_000,
    // The rest of the machine serves the pages.
    maxWorkers: '75%',
    restoreMocks: true,
    setupFiles: 'tests/setup.ts',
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
    ...test,
  },
})

export default defineConfig({
  test: {
    silent: 'passed-only',
    projects: [
      // Loading takes longer than most tests, so files share what has been loaded.
      inNode({
        name: 'node',
        include: ['{src,backend,tools}/**/*.test.ts'],
        exclude: ['**/*.browser.test.ts', 'tools/phone/**', ...aloneInNode],
        isolate: false,
      }),
      inNode({ name: 'node, alone', include: aloneInNode }),
      {
        test: {
          name: 'phone',
          include: ['tools/phone/*.test.ts'],
          // It builds and serves the app as users get it, which wants the machine for itself.
          sequence: { groupOrder: 3 },
        },
      },
      inBrowser({
        name: 'browser',
        include: ['{src,backend}/**/*.browser.test.ts'],
        exclude: aloneInBrowser,
        isolate: false,
        sequence: { groupOrder: 1 },
      }),
      inBrowser({ name: 'browser, alone', include: aloneInBrowser, sequence: { groupOrder: 2 } }),
    ],
  },
})
