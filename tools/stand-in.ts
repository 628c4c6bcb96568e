import { getRequestListener } from '@hono/node-server'
import type { Plugin, ViteDevServer } from 'vite'

const paths = /^\/(merchant|management|documents)\//

/** Lets the stand-in back end answer beside the app, so that one process serves both. */
export function standIn(): Plugin {
  return {
    name: 'stand-in',
    configureServer(server: ViteDevServer) {
      const listener = getRequestListener(async (request) => {
        const { backend } = await server.ssrLoadModule('/backend/index.ts')
        return backend.fetch(request)
      })
      server.middlewares.use((request, response, next) => {
        if (paths.test(request.url ?? '')) void listener(request, response)
        else next()
      })
    },
  }
}
