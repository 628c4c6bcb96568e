import { without } from './records'

/** The numbers that queries carry; all else in them was a text. */
const numbers = ['pageNum', 'pageSize']

/** The record that a query was made from: `a[0]=7` was in a list, `f[x]=1` in a record. */
function readQuery(query: URLSearchParams) {
  const record: Record<string, unknown> = {}
  for (const [name, value] of query) {
    const [, outer = name, inner = ''] = name.match(/^(.+)\[(.+)\]$/) ?? []
    if (!inner) record[name] = numbers.includes(name) ? Number(value) : value
    else if (/^\d+$/.test(inner)) record[outer] = [...((record[outer] as string[]) ?? []), value]
    else record[outer] = { ...(record[outer] as object), [inner]: value }
  }
  return record
}

/** What the app asked with, without what its request clients add to every call. */
export async function inputOf(request: Request): Promise<object> {
  const isQuery = ['GET', 'DELETE'].includes(request.method)
  const sent = isQuery ? readQuery(new URL(request.url).searchParams) : await request.json().catch(() => ({}))
  // A signature covers the time.
  return without(sent, 'pm', 'plat', 'ver', ...(sent.sign ? [] : ['timestamp']))
}
