import { Hono } from 'hono'
import { journalOf } from '../books/exports'

/** Journals as tables, which are opened by their address, without a token. */
export const journalRoutes = new Hono().get('/:file', (c) => {
  const text = journalOf(c.req.param('file').replace('.csv', ''))
  // The mark at the beginning tells table programs how the text is written.
  return text ? c.body(`\uFEFF${text}`, 200, { 'Content-Type': 'text/csv; charset=utf-8' }) : c.notFound()
})
