import { Hono } from 'hono'
import { html } from 'hono/html'
import { documentOf } from '.'
import { textOf } from '../queries/reportText'
import { textPdf } from './pdf'

const lineLength = 36
const pageLength = 26

/** Breaks a text into the lines and pages of a document. */
function pagesOf([title, ...texts]: string[]) {
  const lines = texts.flatMap((text) => text.match(new RegExp(`.{1,${lineLength}}`, 'g')) ?? [''])
  const pages = Array.from({ length: Math.ceil(lines.length / pageLength) }, (_, page) =>
    lines.slice(page * pageLength, (page + 1) * pageLength),
  )
  return pages.map((page) => [title!, ...page])
}

/** Reports on cars, which are opened by their address, without a token. */
export const reportRoutes = new Hono().get('/:file', (c) => {
  const [number = '', type] = c.req.param('file').split('.')
  const text = textOf(number)
  if (!text) return c.notFound()
  if (type === 'pdf') return c.body(textPdf(pagesOf(text)), 200, { 'Content-Type': 'application/pdf' })
  const [title, ...lines] = text
  return c.html(documentOf(title!, html`${lines.map((line) => html`${line}<br />`)}`))
})
