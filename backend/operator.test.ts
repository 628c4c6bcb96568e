/*
 * These tests make the app's own API calls as different signed-in users and check what is let
 * through, refused or closed afterwards. callAs chooses the user for the calls that follow, so its
 * place among the awaits matters. What the API doesn't return is read straight from the
 * credentials and sessions.
 */
import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { appBindLogin } from '@/api/account'
import { queryInvoiceRecordList } from '@/api/invoice'
import { addOper, deleteOper, getOperDetail, getOperList, modifyOper } from '@/api/operator'
import { roleQueryDetail } from '@/api/role'
import { register, userOf } from './core/credentials'
import { freshRecords } from './core/records'
import { openSession, sessionOf } from './core/sessions'

beforeEach(freshRecords)

const page = { pageNum: 1, pageSize: 10 }

// The reads are wrapped in functions because a call made while the table is built would run before
// callAs has chosen a user.
test.each([
  ['the staff', () => getOperList(page)],
  ['an operator', () => getOperDetail({ carUsrId: 'U1' })],
  ['a role', () => roleQueryDetail('104')],
  ['the invoices', () => queryInvoiceRecordList(page)],
])('%s: only for those who may see it', async (_, read) => {
  callAs('U2')
  await expect(read()).rejects.toThrow('您没有该操作权限')
  callAs('U1')
  await expect(read()).resolves.toBeTruthy()
})

test('who has left leaves nothing open, and his phone can be somebody else’s', async () => {
  callAs('U1')
  const phone = '13900000088'
  const left = Object.assign(register(phone, 'C1001'), { weixin: 'wx' })
  const { token } = openSession(left)
  await deleteOper({ carUsrId: left.id })
  await addOper({ name: '潘晓明', idCard: '310115199001011234', phone, remark: '', roleIds: ['102'] })

  // Three ways in are checked after the deletion: the old token, the phone, which now leads to the
  // new operator, and the WeChat binding, which yields no token.
  expect(sessionOf(token, false)).toBeUndefined()
  expect(userOf(phone)).toMatchObject({ name: '潘晓明', compIds: ['C1001'] })
  expect(await appBindLogin({ code: 'wx', identityType: 'wx', cid: '' })).toMatchObject({ token: '' })
})

test('who becomes a manager may do everything, until he is none any more', async () => {
  callAs('U1')
  const phone = '13900000099'
  const operator = { name: '潘晓明', idCard: '310115199001011234', phone, remark: '' }
  await addOper({ ...operator, roleIds: ['101'] })
  // addOper returns no number, so the new user is found by his phone.
  const { id: carUsrId } = userOf(phone)!
  callAs(carUsrId)
  await expect(getOperList(page)).resolves.toBeTruthy()

  // The change has to come from U1, since modifyOper leaves a user's rights alone when he edits
  // himself.
  callAs('U1')
  await modifyOper({ ...operator, carUsrId, roleIds: ['103'] })
  callAs(carUsrId)
  await expect(getOperList(page)).rejects.toThrow('您没有该操作权限')
  expect(userOf(phone)!.permissions).toContain('quick:sellcar')
})
