import { backend } from '@backend/index'
import './uploads'

const paths = /^\/(merchant|management|documents)\//
const { fetch } = window
const underWay = new Set<Promise<unknown>>()

/** How long the app waits until it tells of a refusal, with some time to spare. */
const untilTold = 300
let told: Promise<unknown> | undefined

async function heed(reply: Response) {
  const text = await reply.clone().text()
  if (/^\{"code":"(?!000000)/.test(text)) told = new Promise((resolve) => setTimeout(resolve, untilTold))
  return reply
}

/** Waits until the app has told of all refusals. They would take the place of what it says next. */
export const refusalsTold = () => told

// The stand-in back end answers inside the browser, so that each test has records of its own.
window.fetch = async (input, init) => {
  const request = new Request(input, init)
  if (!paths.test(new URL(request.url).pathname)) return fetch(request)
  const reply = Promise.resolve(backend.fetch(request)).then(heed)
  underWay.add(reply)
  return reply.finally(() => underWay.delete(reply))
}

/** Waits for every call that is under way, and until its caller has the answer. */
export async function callsDone() {
  while (underWay.size) await Promise.allSettled(underWay)
  await new Promise((resolve) => setTimeout(resolve))
}
