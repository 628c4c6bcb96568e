import { expect, test, vi } from 'vitest'
import { callAs } from '@tests/backend'
import { loginOut } from '@/api/account'
import { endpoint, listEndpoint, pageEndpoint } from '@/api/endpoint'
import { userCompInfoQuery } from '@/api/company'
import { answer, replaceAnswer } from './answer'
import { freshRecords } from './records'

test('a query arrives as it was sent, a body without what every call carries', async () => {
  callAs('U1')
  const taken = vi.fn()
  const query = { pageNum: 2, phone: '13800000001', tags: ['7', '8'], filter: { from: '1' } }
  const asked = endpoint<typeof query>('GET /test/asked')
  const sent = endpoint<object>('POST /test/sent')
  answer(asked, taken)
  answer(sent, taken)
  await asked(query)
  await sent({ timestamp: 1, vinNo: 'L1' })
  await sent({ timestamp: 1, sign: 'a' })
  expect(taken.mock.calls.map(([input]) => input)).toEqual([query, { vinNo: 'L1' }, { timestamp: 1, sign: 'a' }])
})

test('an endpoint without an answer says so, also beside one that ends with an id', async () => {
  callAs('U1')
  const detail = endpoint<string, { id: string }>('GET /test/record/')
  const list = endpoint<object>('GET /test/record/list/all')
  const restore = replaceAnswer(detail, (id) => ({ id }))
  expect(await detail('a/b')).toEqual({ id: 'a/b' })
  await expect(list({})).rejects.toThrow('后端未实现：GET /test/record/list/all')
  restore()
  await expect(detail('1')).rejects.toThrow('后端未实现')
})

test('an empty list travels as nothing, and who asks for rows gets rows', async () => {
  callAs('U1')
  const list = listEndpoint<void, string>('GET /test/list')
  const page = pageEndpoint<void, string>('GET /test/page').reads(({ content }) => content)
  let rows: string[] = []
  answer(list, () => rows)
  answer(page, () => ({ content: rows, totalElements: rows.length }))
  expect([await endpoint('GET /test/list')(), await endpoint('GET /test/page')()]).toEqual([null, { totalElements: 0 }])
  expect([await list(), await page()]).toEqual([[], []])
  rows = ['a']
  expect([await list(), await page()]).toEqual([rows, rows])
})

test('an endpoint is answered once, and for a while in another way', async () => {
  callAs('U1')
  expect(() => answer(userCompInfoQuery, () => ({}) as never)).toThrow('answered twice')
  const restore = replaceAnswer(userCompInfoQuery, () => ({ carUsrId: 'nobody' }) as never)
  expect(await userCompInfoQuery()).toEqual({ carUsrId: 'nobody' })
  restore()
  expect(await userCompInfoQuery()).toMatchObject({ carUsrId: 'U1' })
})

test('a session outlives a restart, but not its end', async () => {
  callAs('U1', 'C1002')
  freshRecords()
  expect(await userCompInfoQuery()).toMatchObject({ carUsrId: 'U1', compId: 'C1002' })
  await loginOut()
  await expect(userCompInfoQuery()).rejects.toThrow('登录已失效')
})
