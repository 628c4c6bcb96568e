/*
 * Checks the functions that turn stored purchases and drafts into what the form edits and what is
 * sent, without a page or a back end. Stored records pass through `editedPurchase`, drafts through
 * `reopenedPurchase` or `reopenedDraft`, and `applicationOf` gives what is submitted. The last
 * test covers how two people's changes are merged. Small records at the top are spread into the
 * cases, and most checks name just the values that matter.
 */
import { expect, test } from 'vitest'
import type { FileRecord } from '@/api/files'
import { choiceOf } from '@/components/forms/template/choiceOf'
import type { Field } from '@/components/forms/template/fieldTypes'
import { withOwnChanges } from '@/utils/changes'
import { comparedPurchase } from './compared'
import { withOwnFiles } from './nestedFiles'
import {
  applicationOf,
  reopenedDraft,
  editedPurchase,
  type EditedPurchase,
  isCurrent,
  reopenedPurchase,
  sellerMistake,
} from './record'

/**
 * The path tells in the checks whose files ended up where.
 */
const files = (filePath: string) => [{ fileType: '113', filePathVoList: [{ filePath, ossFilePathList: [] }] }]
const begun = { task: 'updateSub' as const, bizNo: 'JC1', purchaser: 'U1', purcPerson: '陈立' }
const car = { carInputMethod: 'SG' as const, purcPrice: '98000.5' }

test('parts of a stored purchase that nobody opened are sent with their files', () => {
  // Files lie at four places under the names used for reading; each must turn up under the name
  // used for sending, also in the remark inside a car.
  const stored = {
    ...begun,
    sellerInfo: { kvrsFileRespVos: files('seller') },
    carCtrlPurcRemarkFormParms: { formFileRespVoList: files('remark') },
    carInfoList: [{ ...car, kvrsFileRespVos: files('car'), purcRemarkFormParms: { formFileRespVoList: files('key') } }],
  }
  expect(applicationOf(withOwnFiles(stored))).toMatchObject({
    sellerInfo: { kvrsFileDtoList: files('seller') },
    carCtrlPurcRemarkFormParms: { formFileDtoList: files('remark') },
    carInfoList: [{ kvrsFileDtoList: files('car'), purcRemarkFormParms: { formFileDtoList: files('key') } }],
  })
})

test('older drafts hold their files as they were sent, beside those that were read', () => {
  // The older form lists paths as plain texts, which the type no longer knows, hence the cast.
  const sent = [{ fileType: '113', filePathList: ['contract'] }] as unknown as FileRecord[]
  const draft: EditedPurchase = {
    ...begun,
    kvrsFileDtoList: sent,
    kvrsFileRespVos: files('contract'),
    carCtrlPurcRemarkFormParms: { formFileDtoList: sent },
    // On its page a file was hidden that isn't to be sent.
    carInfoList: [{ ...car, kvrsFileRespVos: files('hidden'), kvrsFileDtoList: [] }],
  }
  // Files to be sent win over those that were read. `??=` fills in only what is null or undefined,
  // so the empty list of the car stays empty and its hidden file isn't sent.
  expect(reopenedPurchase(draft)).toMatchObject({
    kvrsFileDtoList: sent,
    carCtrlPurcRemarkFormParms: { formFileRespVoList: sent },
    carInfoList: [{ kvrsFileDtoList: [] }],
    carInfoMoney: '共1辆·¥98,000.50',
  })
})

test('only a cancelled purchase leaves its contract behind', () => {
  // Type '400' marks the contract: 'again' drops it and keeps the file of type '113', while
  // 'updateSub' keeps both.
  const kvrsFileDtoList = [{ fileType: '400', filePathVoList: [] }, ...files('other')]
  const kept = { bizNo: 'JC1', carCtrlOrdNo: 'JC1', recInfoIdList: ['CY1'], purchaser: 'U1', purcPerson: '陈立' }
  const signed = { contractPath: 'signed.pdf', ctrlPurcContractSuccSignFlg: 'Y', kvrsFileDtoList }
  const stored = { ...kept, ...signed, carCtrlSts: 'PURC_CANCEL' }
  const none = { contractPath: undefined, ctrlPurcContractSuccSignFlg: undefined, kvrsFileDtoList: files('other') }
  expect(applicationOf(editedPurchase(stored, 'again'))).toMatchObject({ ...kept, ...none })
  expect(applicationOf(editedPurchase(stored, 'updateSub'))).toMatchObject({ ...kept, ...signed })
})

test('a sum that comes as the number 0 is one, also in a draft', () => {
  const stored = {
    ...begun,
    carCtrlOrdNo: 'JC1',
    carCtrlSts: 'PURC_BACK',
    carInfoList: [car],
    batchPurcServicePrice: 0,
  }
  // One car at 98000.5 gives '98000.50', and the number 0 becomes '0.00' instead of counting as
  // missing.
  const sums = { sumPurcPrice: '98000.50', batchPurcServicePrice: '0.00' }
  expect(editedPurchase(stored)).toMatchObject(sums)
  expect(reopenedPurchase(stored)).toMatchObject(sums)
})

test('an older draft is what the state of its purchase tells', () => {
  const stored = { ...begun, carCtrlOrdNo: 'JC1', contractPath: 'signed.pdf' }
  const signed = { fileType: '400', filePathVoList: [{ filePath: 'signed', ossFilePathList: [] }] }
  const draft = {
    ...stored,
    task: undefined as never,
    ctrlPurcProcessInsId: null as never,
    kvrsFileRespVos: [...files('other'), signed],
  }
  // Gives false when the draft no longer fits the state of the purchase, and otherwise the draft
  // as the form would open it.
  const reopened = (carCtrlSts: string) => {
    const edited = editedPurchase({ ...stored, carCtrlSts })
    return isCurrent({ ...draft, carCtrlSts }, edited) && reopenedDraft(edited, draft)
  }
  expect(reopened('PURC_BACK')).toMatchObject({ task: 'updateSub', contractPath: 'signed.pdf' })
  expect(reopened('PURC_SIGN')).toMatchObject({ task: 'purcEdit', pageType: 'purcEdit' })
  expect(reopened('PURC_CANCEL')).toMatchObject({
    task: 'again',
    contractPath: undefined,
    kvrsFileDtoList: files('other'),
  })
  expect(reopened('PURC_PAY')).toBe(false)
})

test('a seller entered for a paper contract must be complete to sign by link', () => {
  const onPaper = { sellerTyp: '01', sellerName: '顾晓雯', signMod: '01' }
  // The way of signing is given twice: once for the purchase, and once in the seller as it was
  // when the seller was entered.
  const mistake = (signMod: '01' | '02', more = {}) =>
    sellerMistake({ ...begun, signMod, sellerInfo: { ...onPaper, ...more } })
  expect(mistake('01')).toBeUndefined()
  expect(mistake('02')).toBe('请选择证件类型')
  // The identity document type is missing here too, but this seller was entered for signing by
  // link, so nothing is reported.
  expect(mistake('02', { signMod: '02' })).toBeUndefined()
})

test('of two people who choose another model for a car one gets his, whole', () => {
  // Merged value by value, the car would become a 大众 迈腾 with body type '2', since only the
  // colleague changed that. `choices` keeps together what one choice sets, so the own model stays
  // whole with '1'.
  const of = (carBrand: string, carBodyType: string) => ({ carInfoList: [{ uuid: 'a', carBrand, carBodyType }] })
  const { rows, numbered } = comparedPurchase
  const choices = rows.flatMap((row) => choiceOf(row as Field<object>))
  const own = of('大众 迈腾', '1')
  expect(withOwnChanges(of('宝马 3系', '1'), own, of('宝马 X3', '2'), { choices, numbered })).toEqual(own)
})
