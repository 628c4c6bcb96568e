/*
 * Calls the API as user U3 on fresh records and checks what a change to a party does to its letter
 * and its account. Updates of bodies start from the detail as it is read at that moment, so that
 * only the fields under test differ. The last test also reaches into the store, to sign a letter
 * without a signing page.
 */
import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { traderListQuery } from '@/api/orderOptions'
import {
  qryBodyDetail,
  qryTradePersonDetail,
  tradePersonAdd,
  type TradePerson,
  tradePersonUpdate,
  updateCompTradingBody,
  updateOpenAcct,
  type TradingBody,
} from '@/api/tradingBody'
import { freshRecords } from './core/records'
import { tradeParties } from './tradeParties/store'

beforeEach(() => {
  freshRecords()
  callAs('U3')
})

const changed = async (id: string, change: Partial<TradingBody>) => ({
  ...(await qryBodyDetail(id)),
  ...change,
  kvrsFileDtoList: [],
})

test('only another name or account asks for a new letter, and an open account is used on meanwhile', async () => {
  expect(await updateCompTradingBody(await changed('T205', { shortName: '顺驰装饰' }))).toEqual({ isSignFLg: 'N' })
  // The account number is part of the text that letterOf compares, while the short name above is
  // not.
  const another = await changed('T201', { accountNo: '6222021102009201999' })
  expect(await updateOpenAcct(another)).toMatchObject({ isSignFLg: 'Y' })
  expect(await qryBodyDetail('T201')).toMatchObject({ contractSignStatus: 'P', incomeSts: '01' })
  const { allList = [] } = await traderListQuery({})
  expect(allList.map(({ id }) => id)).toContain('T201')
})

test.each([
  ['Y', '02'],
  ['N', '-1'],
] as const)('a failed account that is corrected and wanted: %s, has state %s', async (isOpenElec, incomeSts) => {
  await updateCompTradingBody(await changed('T204', { isOpenElec }))
  expect(await qryBodyDetail('T204')).toMatchObject({ incomeSts })
})

test('a person signs for the name that he was given last, unless he has signed already', async () => {
  const entered = { name: '顾小文', idCard: '310105198503162412', isOpenElec: 'N' } as TradePerson
  await tradePersonAdd(entered)
  const party = [...tradeParties.values()].at(-1)!
  await tradePersonUpdate({ ...entered, id: party.id, name: '顾晓雯' })
  expect(party.signer.authName).toBe('顾晓雯')
  // From here on changePerson takes changeParty, so the new name is stored and the signed link
  // stays.
  party.signer.signStatus = 'S'
  await tradePersonUpdate({ ...entered, id: party.id })
  expect(await qryTradePersonDetail(party.id)).toMatchObject({ name: '顾小文', contractSignStatus: 'S' })
})
