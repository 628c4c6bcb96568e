/*
 * Checks the renaming of payees between the app and the back end, for cars, fees, refunds and
 * other records. Only the first test goes through endpoints, with a sender that records its calls;
 * the others call the converters directly.
 */
import { expect, test } from 'vitest'
import { type Sender, sendWith } from './endpoint'
import { sentFees } from './feeApplication'
import { recordedPayee, refundedPayee, refundPayee } from './feePayee'
import { detailPayee, editPayee } from './payee'

/**
 * checkedBy is in no table of names, so it must come through reading and sending unchanged.
 */
const record = { id: 'SK1', sellerRecName: '顾晓雯', settleAccountCity: '上海市', legalName: '周敏', checkedBy: 'U1' }

test('a payee goes back under the names by which he came, with all that the app does not know', async () => {
  const sent: Parameters<Sender>[] = []
  sendWith(async (...call) => {
    sent.push(call)
    return { code: '000000', msg: '', data: record }
  })
  const payee = await detailPayee('SK1')
  expect(payee).toMatchObject({ name: '顾晓雯', city: '上海市', legalName: '周敏' })
  await editPayee({ ...payee, name: '顾晓' })
  // The first call read the payee, so the edit is the second.
  expect(sent[1]![2]).toEqual({ ...record, sellerRecName: '顾晓' })
})

test('fees keep their payees in the words of the back end, also those that came so', () => {
  const [payee, collInfo] = [
    { id: 'CY1', name: '顾晓雯' },
    { id: 'CY2', recName: '周敏' },
  ]
  // The second entry already has collInfo in the back end's words and must pass unchanged.
  const entries = [
    { payee, expFeeItemVos: [] },
    { collInfo, expFeeItemVos: [] },
  ]
  expect(sentFees({ payee, feeApplyInfoList: entries })).toEqual({
    collInfo: { id: 'CY1', recName: '顾晓雯' },
    feeApplyInfoList: [{ collInfo: { id: 'CY1', recName: '顾晓雯' }, expFeeItemVos: [] }, entries[1]],
  })
})

test('other records may name the branch of a payee otherwise', () => {
  expect(recordedPayee({ recName: '周敏', acctBrBnk: '静安支行', acctBrBnkNo: '1022' })).toMatchObject({
    branch: '静安支行',
    branchNo: '1022',
  })
  // With both branch names present, receBankBranchNm wins over acctBrBnk.
  expect(recordedPayee({ acctBrBnk: '静安支行', receBankBranchNm: '园区支行' })).toMatchObject({ branch: '园区支行' })
})

test('who gets a refund is named twice, and changed under one name', () => {
  const payee = { level: 'COMPLETE', name: '沈国强', accountNo: '6225', bank: '招商银行' } as const
  const refunded = refundPayee(payee, '0')
  // The level travels here as sellerRecAcctType, which carries the kind of a car's payee.
  expect(refunded).toMatchObject({ recName: '沈国强', sellerRecName: '沈国强', sellerRecAcctType: 'COMPLETE' })
  expect(refundedPayee(refunded)).toEqual(payee)
})
