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

const mostSteps = 8
const longestStep = 300

/** Ends after a while also when nothing moved: pages of other hosts add steps of their own, which pass unseen. */
const moved = () =>
  new Promise<unknown>((resolve) => {
    addEventListener('popstate', resolve, { once: true })
    setTimeout(resolve, longestStep)
  })

const placeOf = ({ id, below }: Page): Place => ({ page: id, below: [...below] })

/** Lets the browser's history follow the pages. The app never waits for it. */
function follow() {
  if (!moving) way = catchUp()
}

async function catchUp() {
  moving = true
  for (let tries = 0; topPage.value && place()?.page !== topPage.value.id; tries++) {
    const page = topPage.value
    const above = page.below.length - depth()
    const next = above > 0 && pageAtDepth(depth() + 1)
    if (next) history.pushState(placeOf(next), '', next.address)
    else if (above < 0 && tries < mostSteps) {
      history.go(above)
      await moved()
    } else history.replaceState(placeOf(page), '', page.address)
  }
  moving = false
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
