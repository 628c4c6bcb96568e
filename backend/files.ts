/*
 * Keeps uploaded files in a store of its own and serves them by the path it gave them. The upload
 * answers with that path and with an address to show the file, and the download reads the path
 * back from its query.
 */
import { Hono } from 'hono'
import { Records } from './core/records'

interface StoredFile {
  path: string
  type: string
  bytes: ArrayBuffer
}

const files = new Records<StoredFile>('path')

/** Uploads and downloads, which carry no token. */
export const fileRoutes = new Hono()

fileRoutes.post('/file/upload', async (c) => {
  const { file } = await c.req.parseBody()
  if (!(file instanceof File) || !file.size) return c.json({ code: 'FILE0001', msg: '文件为空', data: null })
  const path = `upload/${crypto.randomUUID()}.${file.name.split('.').pop()}`
  files.add({ path, type: file.type, bytes: await file.arrayBuffer() })
  // This has to follow the add, since viewable reads the bytes and type back from the store and
  // counts on finding them.
  const address = viewable(path, c.req.url)
  return c.json({ code: '000000', msg: '操作成功', data: { filePath: path, picPaths: [address, address] } })
})

fileRoutes.get('/file/download', (c) => {
  const file = files.get(c.req.query('filePath') ?? '')
  return file ? c.body(file.bytes, 200, { 'Content-Type': file.type }) : c.body(null)
})

/** Inside a browser test no server answers pictures, so there the address holds the file itself. */
function viewable(path: string, uploadUrl: string) {
  const { bytes, type } = files.get(path)!
  if (typeof window !== 'undefined') return `${URL.createObjectURL(new Blob([bytes], { type }))}#${path}`
  return `${new URL('download', uploadUrl).href}?filePath=${path}`
}
