/** What Chinese documents without fonts of their own, and scanned ones, need to be drawn. */
const addresses = import.meta.glob<string>(
  [
    '/node_modules/pdfjs-dist/cmaps/{GB,UniGB,Adobe-GB1}*.bcmap',
    '/node_modules/pdfjs-dist/standard_fonts/Foxit{Symbol,Dingbats}.pfb',
    '/node_modules/pdfjs-dist/wasm/{jbig2,openjpeg}.wasm',
  ],
  { eager: true, query: '?url', import: 'default' },
)

export function addressOf(filename: string) {
  const path = Object.keys(addresses).find((path) => path.endsWith(`/${filename}`))
  if (!path) throw new Error(`no ${filename}`)
  return addresses[path]!
}
