/*
 * Checks which photo is missed first for each kind of dealer. Every case takes a new dealer,
 * overlays its own values, groups the given photos by type and compares the message of the first
 * unmet demand.
 */
import { expect, test } from 'vitest'
import { photoDemands, photoTypes } from './dealerPhotos'
import { groupsFor } from '@/utils/files/fileGroups'
import { newDealer } from './dealerRecord'

/**
 * The two numbers differ only in the case of the final X and must count as the same person, so no
 * mandate is asked for.
 */
const company = {
  carMercType: 'C',
  settleAccountType: '00',
  idNo: '31011519860412000X',
  legalIdCard: '31011519860412000x',
}
const soleTrader = { ...company, carMercType: 'I', settleAccountType: '10' }
const person = { ...company, carMercType: 'P', settleAccountType: '', legalIdCard: '' }
const firm = ['201', '202', '203', '210', '211']

// Undefined means nothing is missing. Where licence and mandate are both absent, the licence comes
// first in photoTypes and its message wins.
test.each([
  ['a person', person, ['202', '203'], undefined],
  ['a person without the back of his card', person, ['201', '202'], '请完善图片信息'],
  ['a company', company, [...firm, '204'], undefined],
  ['a company without a proof of its account', company, firm, '请上传开户证明材料'],
  ['a sole trader', soleTrader, firm, undefined],
  ['a sole trader without his store', soleTrader, ['201', '202', '203', '210'], '请完善图片信息'],
  ['somebody who applies for another', { ...soleTrader, idNo: '3' }, firm, '请上传业务操作员授权委托书'],
  ['the same without a licence', { ...soleTrader, idNo: '3' }, firm.slice(1), '请完善图片信息'],
  ['a payee who is named', { ...soleTrader, settleAccountType: '11' }, firm, '请上传结算授权函'],
])('photos of %s', (_, dealer, given, message) => {
  const photos = given.map((fileType) => ({ fileType, filePathVoList: [{ filePath: 'photo', ossFilePathList: [] }] }))
  const demands = photoDemands({ ...newDealer(), ...dealer, mercFiles: groupsFor(photoTypes, photos) })
  expect(demands.find(([, met]) => !met)?.[2]).toBe(message)
})
