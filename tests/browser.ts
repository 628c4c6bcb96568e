import { backend } from '@backend/index'

const paths = /^\/(merchant|management|documents)\//
const { fetch } = window

// The stand-in back end answers inside the browser, so that each test has records of its own.
window.fetch = async (input, init) => {
  const request = new Request(input, init)
  return paths.test(new URL(request.url).pathname) ? backend.fetch(request) : fetch(request)
}
