import { watch } from 'vue'
import { pageAtDepth, topPage, type Page } from './stack'

/** What the browser's history keeps of each page. */
interface Place {
  page: number
  below: string[]
}

const place = () => history.state as Place | null
const depth = () => place()?.below?.length ?? 0

/** The history is on its way, and what it passes means nothing. */
let moving = false
let way: Promise<void> | undefined

/** Ends when the history has caught up with the pages. */
export const historyAtRest = () => way

/** Browsers take only so many entries in a few seconds. What is missing then follows with the next move. */
const mostTries = 200
const mostSteps = 8
const longestStep = 1000

/** Ends after a while also when nothing moved: pages of other hosts add steps of their own, which pass unseen. */
const moved = () =>
  new Promise<unknown>((resolve) => {
    addEventListener('popstate', resolve, { once: true })
    setTimeout(resolve, longestStep)
  })

const keep = (how: 'pushState' | 'replaceState', { id, below, address }: Pick<Page, 'id' | 'below' | 'address'>) =>
  history[how]({ page: id, below: [...below] } satisfies Place, '', address)

/** What belongs at a depth of the history; a page that was not opened anew since a reload has no number. */
function entryAt(depth: number, page: Page) {
  const { below } = page
  if (depth === below.length) return page
  return pageAtDepth(depth) ?? { id: 0, address: below[depth]!, below: below.slice(0, depth) }
}

/** Lets the browser's history follow the pages. The app never waits for it. */
function follow() {
  if (!moving) way = catchUp()
}

async function catchUp() {
  moving = true
  try {
    for (let tries = 0; tries < mostTries && topPage.value && place()?.page !== topPage.value.id; tries++) {
      const page = topPage.value
      const above = page.below.length - depth()
      if (above > 0) keep('pushState', entryAt(depth() + 1, page))
      else if (above < 0 && tries < mostSteps) {
        history.go(above)
        await moved()
      } else keep('replaceState', page)
    }
  } finally {
    moving = false
  }
}

watch(topPage, follow, { flush: 'sync' })

/**
 * Listens to the browser's own buttons: `goBack` gets how many pages the user wants to leave, `reopen` opens the page of
 * the browser's address, which he has left and wants back.
 */
export function listenToBrowser(goBack: (count: number) => Promise<unknown>, reopen: () => Promise<unknown>) {
  window.onpopstate = async () => {
    const page = topPage.value
    if (moving || !page || place()?.page === page.id) return
    const steps = page.below.length - depth()
    if (steps > 0) await goBack(steps)
    if (steps < 0) await reopen()
    follow()
  }
}

/** Addresses of the pages that lay below the one of the browser's address. */
export const pagesBelow = () => place()?.below ?? []
