import { getRequestListener } from '@hono/node-server'
import { createServer, type Plugin, type PreviewServer, type ViteDevServer } from 'vite'

const paths = /^\/(merchant|management|documents)\//

/** Lets the stand-in back end answer beside the app, so that one process serves both. */
export function standIn(): Plugin {
  const answerIn = (server: ViteDevServer | PreviewServer, loader: ViteDevServer) => {
    const listener = getRequestListener(async (request) => {
      const { backend } = await loader.ssrLoadModule('/backend/index.ts')
      return backend.fetch(request)
    })
    server.middlewares.use((request, response, next) => {
      if (paths.test(request.url ?? '')) void listener(request, response)
      else next()
    })
  }
  return {
    name: 'stand-in',
    configureServer: (server) => answerIn(server, server),
    // A change of any file that the back end uses starts it anew as a whole; half of it would answer twice.
    hotUpdate({ file, modules }) {
      const { name, moduleGraph } = this.environment
      if (name === 'ssr' && (modules.length || file.includes('/backend/'))) moduleGraph.invalidateAll()
    },
    async configurePreviewServer(server) {
      // A cache of its own, or the development server would find packages built for production.
      const cacheDir = 'node_modules/.vite/stand-in'
      const loader = await createServer({
        cacheDir,
        server: { middlewareMode: true, ws: false },
        appType: 'custom',
        logLevel: 'warn',
      })
      server.httpServer.on('close', () => void loader.close())
      answerIn(server, loader)
    },
  }
}
