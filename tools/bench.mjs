import { gzipSync } from 'node:zlib'
import { chromium } from 'playwright'
import { build, preview } from 'vite'
import { findChromium } from './chromium.mjs'

process.env.BENCH = 'on'
const runs = 7
const slowDown = 4

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]

/** Opens an address in a fresh browser profile on a slow phone, and tells when its first field or row can be used. */
async function open(browser, address) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true })
  const page = await context.newPage()
  // A long list takes its time on a busy machine.
  page.setDefaultTimeout(120_000)
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowDown })
  await devtools.send('Performance.enable')
  await page.addInitScript(() => {
    const watch = () => {
      if (document.querySelector('input, article'))
        requestAnimationFrame(() => setTimeout(() => (window.usableAt = performance.now())))
      else requestAnimationFrame(watch)
    }
    watch()
  })
  const scripts = []
  page.on('response', (response) => {
    if (response.request().resourceType() === 'script') scripts.push(response.body().catch(() => Buffer.alloc(0)))
  })
  await page.goto(address, { waitUntil: 'commit' })
  const usable = await (await page.waitForFunction(() => window.usableAt)).jsonValue()
  const sizes = (await Promise.all(scripts)).map((body) => gzipSync(body).length)
  return { context, page, devtools, usable, size: sizes.reduce((sum, size) => sum + size, 0) }
}

const scriptTime = async (devtools) => {
  const { metrics } = await devtools.send('Performance.getMetrics')
  return metrics.find(({ name }) => name === 'ScriptDuration').value * 1000
}

/** Milliseconds from a tap until another page shows what it leads to. */
const timeOf = (page, tap, shows) =>
  page.evaluate(
    ([tap, shows]) =>
      new Promise((resolve, reject) => {
        const lost = setTimeout(() => reject(new Error(`"${tap}" leads nowhere: ${document.body.innerText}`)), 30_000)
        const start = performance.now()
        const from = document.querySelector('.page.shown')
        const watch = () => {
          const shown = document.querySelector('.page.shown')
          if (shown === from || !shown?.textContent.includes(shows)) return requestAnimationFrame(watch)
          // What the timer knows of the page would stay in memory.
          clearTimeout(lost)
          setTimeout(() => resolve(performance.now() - start))
        }
        const buttons = [...from.querySelectorAll('button')]
        buttons.find((button) => (button.ariaLabel ?? button.textContent).includes(tap)).click()
        watch()
      }),
    [tap, shows],
  )

async function measureApp(browser, address) {
  const { context, page, devtools, usable, size } = await open(browser, address)
  await page.waitForTimeout(500)
  const next = await timeOf(page, '《服务协议》', '服务协议')
  await page.waitForTimeout(500)
  const before = await scriptTime(devtools)
  const back = await timeOf(page, '返回', '欢迎登录')
  const backScript = (await scriptTime(devtools)) - before
  await context.close()
  return { size, usable, next, back, backScript }
}

async function measureYardstick(browser, address) {
  const { context, usable, size } = await open(browser, address)
  await context.close()
  return { size, usable }
}

/** How long a letter takes from the key to the screen. */
async function typingIn(page, field) {
  await field.focus()
  await page.evaluate(() => {
    window.delays = []
    const painted = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
    addEventListener('keydown', async ({ timeStamp }) => {
      await painted()
      window.delays.push(performance.now() - timeStamp)
    })
  })
  for (let key = 0; key < 20; key++) {
    await page.keyboard.press('a')
    await page.waitForTimeout(50)
  }
  return median(await page.evaluate(() => window.delays))
}

/** Types into the first of so many fields. */
async function measureTyping(browser, address, fields) {
  const { context, page } = await open(browser, `${address}#${fields}`)
  const typing = await typingIn(page, page.locator('input').first())
  await context.close()
  return { typing }
}

/** The home page of the manager. */
async function signIn(browser, address) {
  const opened = await open(browser, address)
  const { page } = opened
  await page.getByText('密码登录').click()
  await page.getByPlaceholder('请输入手机号').fill('13800000001')
  await page.getByPlaceholder('请输入您的密码').fill('Trelvo123')
  await page.getByRole('checkbox').first().click()
  await page
    .getByRole('button', { name: /登\s*录/ })
    .last()
    .click()
  await page.getByRole('button', { name: '车辆采购' }).waitFor()
  await page.waitForTimeout(2000)
  return opened
}

/** The longest form of the app: how soon a tap on its entry shows something, and how it takes a letter. */
async function measurePurchase(browser, address) {
  const { context, page } = await signIn(browser, address)
  const tap = await timeOf(page, '车辆采购', '')
  const remark = page.getByRole('group', { name: '车辆来源备注' }).getByRole('textbox')
  await remark.waitFor()
  await page.waitForTimeout(1000)
  const typing = await typingIn(page, remark)
  await context.close()
  return { tap, typing }
}

/** Scrolls through a long list and tells the longest wait for a frame. */
async function measureScrolling(browser, address) {
  const { context, page } = await open(browser, address)
  await page.waitForTimeout(1000)
  const pause = await page.evaluate(async () => {
    const scroller = document.querySelector('.page.shown .scroll')
    const frame = () => new Promise((resolve) => requestAnimationFrame(resolve))
    let last = await frame()
    let longest = 0
    for (let step = 0; step < 120; step++) {
      scroller.scrollTop += 400
      const now = await frame()
      longest = Math.max(longest, now - last)
      last = now
    }
    return longest
  })
  await context.close()
  return { pause }
}

/** What the app holds after so many more pages were opened and closed, as a share of what it held before. */
async function measureMemory(browser, address, pages) {
  const { context, page, devtools } = await signIn(browser, address)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 })
  const visit = async (times) => {
    for (let time = 0; time < times; time++) {
      await timeOf(page, '车辆采购', '')
      await page.waitForTimeout(350)
      await timeOf(page, '返回', '车辆采购')
    }
    await page.waitForTimeout(1000)
    await devtools.send('HeapProfiler.collectGarbage')
    const { metrics } = await devtools.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'JSHeapUsedSize').value
  }
  // By then the browser has compiled all that these pages run.
  const before = await visit(100)
  const after = await visit(pages)
  await context.close()
  return { before, after }
}

/** A build for testing only: it may have the keys of development, and the stand-in answers it. */
async function serve(given) {
  const options = { ...given, mode: 'test', logLevel: 'error' }
  await build(options)
  const server = await preview({ ...options, preview: { port: 0 } })
  return { server, address: server.resolvedUrls.local[0] }
}

/** Measures all of them in turn, so that a slow moment of the machine hits each alike. */
async function inTurn(measures) {
  const rounds = []
  for (let run = 0; run < runs; run++) {
    const round = {}
    for (const [name, measure] of Object.entries(measures)) round[name] = await measure()
    rounds.push(round)
  }
  return (valueOf) => median(rounds.map(valueOf))
}

// This one must not be packed into the app.
const app = await serve({ build: { outDir: 'dist/app', emptyOutDir: true } })
const yardstick = await serve({
  root: 'tools/bench',
  configFile: 'vite.config.ts',
  build: { outDir: '../../dist/yardstick', emptyOutDir: true },
})
const form = await serve({
  root: 'tools/bench/form',
  configFile: 'vite.config.ts',
  build: { outDir: '../../../dist/form', emptyOutDir: true },
})
const list = await serve({
  root: 'tools/bench/list',
  configFile: 'vite.config.ts',
  build: { outDir: '../../../dist/list', emptyOutDir: true },
})
const launch = () => chromium.launch({ executablePath: findChromium() })
const browser = await launch()
const of = await inTurn({
  ours: () => measureApp(browser, app.address),
  bare: () => measureYardstick(browser, yardstick.address),
  long: () => measureTyping(browser, form.address, 90),
  alone: () => measureTyping(browser, form.address, 1),
  purchase: () => measurePurchase(browser, app.address),
  list: () => measureScrolling(browser, list.address),
})
await browser.close()
// What other pages have left in a browser would hide what these leave.
const memory = await measureMemory(await launch(), app.address, 200)

const ms = (value) => `${value.toFixed(1)} ms`
const kb = (value) => `${(value / 1024).toFixed(1)} KB`
/** A value beside that of its yardstick. */
const beside = (unit, value, yard, aim) => [
  unit(of(value)),
  unit(of(yard)),
  of((round) => value(round) / yard(round)),
  aim,
]
const typing = ({ alone }) => alone.typing
const rows = [
  [
    'JavaScript before sign-in can be used',
    ...beside(
      kb,
      ({ ours }) => ours.size,
      ({ bare }) => bare.size,
      2,
    ),
  ],
  [
    'Time until sign-in can be used',
    ...beside(
      ms,
      ({ ours }) => ours.usable,
      ({ bare }) => bare.usable,
      1.3,
    ),
  ],
  ['Open the next page', ms(of(({ ours }) => ours.next))],
  ['Go back', ms(of(({ ours }) => ours.back))],
  ['Script while going back (aim: 16 ms)', ms(of(({ ours }) => ours.backScript))],
  ['Type a letter in a form of 90 fields', ...beside(ms, ({ long }) => long.typing, typing, 2)],
  ['Type a letter in the purchase form', ...beside(ms, ({ purchase }) => purchase.typing, typing, 2)],
  ['Open the purchase form', ms(of(({ purchase }) => purchase.tap))],
  ['Longest pause in a list of 5,000 rows', ms(of(({ list }) => list.pause))],
  ['Memory after 200 more pages', kb(memory.after), kb(memory.before), memory.after / memory.before, 1.1],
]
console.log(
  `\nMedian of ${runs} runs at ${slowDown}x CPU slow-down; the yardstick is a bare Vant page with the same fields, or the field alone.\n`,
)
for (const [what, value, yard, ratio, aim] of rows) {
  const compared = ratio ? `yardstick ${yard.padEnd(9)} ratio ${ratio.toFixed(2)} (aim: ${aim})` : ''
  console.log(`${what.padEnd(40)} ${value.padStart(9)}   ${compared}`)
}
process.exit(0)
