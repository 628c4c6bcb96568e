/*
 * Checks the functions that stand between a stored order, the settlement form and the back end:
 * what is sent, what a seller lacks after a change to electronic signing, and which stored values
 * reach the form. They are called directly with small hand-made records.
 */
import { expect, test } from 'vitest'
import type { FileRecord } from '@/api/files'
import { sellerMistake, type SettlementForm, settlementOf, storedValues } from './record'

const group = (fileType: string, filePath: string): FileRecord => ({
  fileType,
  filePathVoList: [{ filePath, ossFilePathList: [] }],
})
const files = [
  ['113', 'new contract'],
  ['143', 'card in the form'],
  ['108', 'photo'],
] as const
const form = {
  purcSignMethod: 'OFFLINE',
  kvrsFileDtoList: files.map(([fileType, path]) => group(fileType, path)),
} as SettlementForm

// Without a seller the files pass unchanged. With one, the form's 143 and the seller's 113 are
// dropped, since each side counts only for its own types.
test('the files of the seller come from him, all others from the form', () => {
  expect(settlementOf(form).kvrsFileDtoList).toEqual(form.kvrsFileDtoList)

  const kvrsFileDtoList = [group('113', 'old contract'), group('143', 'card of the seller'), group('146', 'owner')]
  const signSaleVo = { sellerTyp: '02', legalSignFlg: 'Y', kvrsFileDtoList }
  const sent = settlementOf({ ...form, signSaleVo })
  expect(sent.kvrsFileDtoList.map(({ filePathVoList }) => filePathVoList[0]!.filePath)).toEqual([
    'new contract',
    'photo',
    'card of the seller',
    'owner',
  ])
  expect(sent.purcOfflineContractFileDtoList).toEqual([group('113', 'new contract')])
  // The stored 'Y' is overwritten, as the form says OFFLINE.
  expect(sent.signSaleVo!.legalSignFlg).toBe('N')
})

/**
 * Name, code and phone are given but no legal representative, so his name is the first mistake.
 */
const company = {
  sellerTyp: '02',
  sellerName: '苏州恒达商贸有限公司',
  sellerCompCode: '91320594MA1P400332',
  sellerTel: '051262880016',
}
const incomplete = '请输入正确的法人姓名'

// Where the seller doesn't tell what he was entered for, REPL_PURC counts as OFFLINE and he is
// checked; any other source counts as ONLINE and he isn't. An explicit value wins over the source,
// as the third case shows.
test.each([
  ['REPL_PURC', undefined, incomplete],
  ['REPL_PURC', 'ONLINE', undefined],
  ['REPL_CONSIGNMENT_SETTLEMENT', 'OFFLINE', incomplete],
  ['REPL_CONSIGNMENT_SETTLEMENT', undefined, undefined],
] as const)('%s: what a seller entered for %s lacks to sign electronically', (requestSource, entered, mistake) => {
  const signSaleVo = { ...company, purcSignMethod: entered }
  const signed = { ...form, requestSource, signSaleVo }
  expect(sellerMistake({ ...signed, purcSignMethod: 'ONLINE' })).toBe(mistake)
  expect(sellerMistake({ ...signed, purcSignMethod: 'OFFLINE' })).toBeUndefined()
})

test('only what an order knows goes into the form', () => {
  const paper = { fileType: '113', filePathVoList: [{ filePath: 'a', ossFilePathList: [] }] }
  // The price 0, the empty string and the empty object all count as unfilled. The seller goes as a
  // whole because he has no `sellerTyp`, while the contract papers move into `kvrsFileDtoList`.
  const known = storedValues({
    purcPrice: 0,
    templateCode: '',
    contractFormParms: {},
    traderId: 'T101',
    signSaleVo: { sellerName: '马骏' },
    purcOfflineContractFileRspVo: [paper],
  })
  expect(known).toEqual({ traderId: 'T101', kvrsFileDtoList: [paper] })
})
