/*
 * Checks the summary of a stored draft, given as JSON text, for car fees, daily expenses, empty or
 * null lists and text that can't be parsed.
 */
import { expect, test } from 'vitest'
import { feeSummary } from './feeSummary'

/**
 * Names restart at 费用1 with each call, so two entries can share a name, and the summary keeps
 * both.
 */
const fees = (...amounts: unknown[]) => ({
  expFeeItemVos: amounts.map((feeAmount, index) => ({ feeName: `费用${index + 1}`, feeAmount })),
})
const car = { vinNo: 'LSVAA4187E2123456', carBrand: '帕萨特' }

// An empty amount adds nothing: 100, '' and '20.5' make 120.50.
test.each([
  ['CAR_EXPENSES', [{ ...car, ...fees(100, '', '20.5') }], '费用1、费用2、费用3', [car.vinNo, '帕萨特'], '120.50'],
  ['CAR_EXPENSES', [fees(0.1), fees(0.2, 0.3), fees()], '费用1、费用1、费用2', ['车辆数量：3辆'], '0.60'],
  ['CAR_EXPENSES', [], '', ['车辆数量：0辆'], '0.00'],
  ['CAR_EXPENSES', null, '', ['车辆数量：0辆'], '0.00'],
  ['DAILY_EXPENSES', [fees('36000'), { expFeeItemVos: null }], '费用1', ['日常费用'], '36,000.00'],
])('%s of %j', (feeTyp, feeApplyInfoList, names, lines, amount) => {
  const draft = { feeTyp, feeApplyInfoList, feeItemGroupFeeReqVoList: null, feeItemGroupCarReqVoList: null }
  expect(feeSummary(JSON.stringify(draft))).toEqual({ names, lines, amount })
})

test('a damaged draft has no summary', () => {
  expect(feeSummary('{"feeTyp":')).toBeUndefined()
})
