/*
 * Starts the development server after installing the packages; `vite` is imported only then, since
 * it is one of them.
 */
import { installPackages } from './install.mjs'

installPackages()
const { createServer } = await import('vite')
const server = await createServer()
await server.listen()
console.log(`
  Trelvo runs at ${server.resolvedUrls.local[0]}

  13800000001   manager, full edition
  13800000002   a purchaser of the same company, who sells nothing
  13800000003   manager, standard edition
  Password Trelvo123, SMS code 123456
`)
