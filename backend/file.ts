/*
 * Takes uploads into the shared file store and gives them back, either as bytes or as picture
 * addresses for paths that are already known. The path made at upload is the key of each later
 * lookup, and the addresses are made once and stored beside the bytes.
 */
import { Hono } from 'hono'
import { getOssPath, getOssPaths } from '@/api/file'
import { answer, refuse } from './core/answer'
import { files } from './core/files'

const accepted = /\.(jpe?g|png|webp|mp4|mov|avi|flv|wmv|pdf|xml|docx?|xlsx?)$/

/** Uploads and downloads, which carry no token. */
export const fileRoutes = new Hono()

fileRoutes.post('/file/upload', async (c) => {
  const { file } = await c.req.parseBody()
  const refused = (msg: string) => c.json({ code: 'FILE0001', msg, data: null })
  if (!(file instanceof File) || !file.size) return refused('文件为空')
  if (!accepted.test(file.name)) return refused('不支持该文件格式')
  // The UUID keeps two uploads of one name apart. Of the name only the last extension stays, so
  // "a.b.pdf" is stored under a path that ends in ".pdf".
  const path = `upload/${crypto.randomUUID()}.${file.name.split('.').pop()}`
  const address = addressOf(path, file, c.req.url)
  const { picPaths } = files.add({
    path,
    type: file.type,
    bytes: await file.arrayBuffer(),
    picPaths: [address, address],
  })
  return c.json({ code: '000000', msg: '操作成功', data: { filePath: path, picPaths } })
})

fileRoutes.get('/file/download', (c) => {
  const file = files.get(c.req.query('filePath') ?? '')
  return file ? c.body(file.bytes, 200, { 'Content-Type': file.type }) : c.body(null)
})

/** Inside a browser test no server answers pictures, so there the address holds the file itself. */
function addressOf(path: string, file: Blob, uploadUrl: string) {
  if (typeof window !== 'undefined') return `${URL.createObjectURL(file)}#${path}`
  return `${new URL('download', uploadUrl).href}?filePath=${path}`
}

const viewable = (path: string) => {
  const file = files.get(path)
  return file && { picPaths: file.picPaths }
}

answer(getOssPath, ({ filePath }) => viewable(filePath) ?? refuse('文件不存在'))

// Unknown paths drop out of the answer, whereas the single lookup above refuses them.
answer(getOssPaths, ({ filePaths }) =>
  Object.fromEntries(filePaths.filter((path) => files.has(path)).map((path) => [path, viewable(path)!])),
)
