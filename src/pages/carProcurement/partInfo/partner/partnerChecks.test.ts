/*
 * Pins down which fault is told first for a list of partners and for one new partner, with an
 * empty text for none.
 */
import { expect, test } from 'vitest'
import type { CarPartner } from '@/api/orderPartner'
import { faultOf, newPartnerDemands } from './partnerChecks'

/**
 * Valid by default: the text '0' counts as an amount, unlike the number 0.
 */
const partner = (changes: Partial<CarPartner> = {}): CarPartner => ({
  name: '周敏',
  phone: '',
  copartnerTyp: 'OUTER',
  stockPropotion: '20',
  amt: '0',
  recInfoIdList: ['1'],
  ...changes,
})
const shares = (...all: string[]) => all.map((stockPropotion) => partner({ stockPropotion }))

// The first shares add up to exactly 100 and pass; 60 and 40.01 make 100.01 and fail.
test.each([
  [shares('33.46', '35.53', '31.01'), undefined, ''],
  [shares('60', '40.01'), undefined, '合伙人股份占比总和不能大于100%'],
  [shares('1', '1', '1', '1', '1', '1'), undefined, '合伙人至多5人，请修改后重新提交'],
  [shares('10', '10'), 'COP_PAY', '合伙人统一打款只能添加一个合伙人'],
  [[], 'MERC_PAY', '请至少添加一个合伙人'],
  [[partner({ recInfoIdList: [] })], undefined, '合伙人:周敏 的收款人信息为空'],
  [[partner({ recInfoIdList: undefined })], undefined, ''],
  [[partner({ name: '', recInfoIdList: [] })], undefined, '合伙方为空'],
])('partners %# as %s: "%s"', (partners, payType, fault) => {
  expect(faultOf(partners, payType)).toBe(fault)
})

// With both amount and share empty, the amount is told, as its rule comes first.
test.each([
  [{}, ''],
  [{ stockPropotion: '12.5' }, '股份占比必须在 1% 到 100% 之间'],
  [{ phone: '12000000000' }, '请输入正确的手机号'],
  [{ amt: '', stockPropotion: '' }, '请输入出资金额'],
])('a new partner with %o: "%s"', (changes, fault) => {
  expect(newPartnerDemands(partner(changes)).find(([, met]) => !met)?.[2] ?? '').toBe(fault)
})
