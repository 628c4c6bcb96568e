/*
 * Checks what a choice on the staff page leads to, from the query that opened the page to the
 * values handed back or the question asked. Requests are not sent; only the shape of the answers,
 * the wording and the captions are compared.
 */
import { expect, test } from 'vitest'
import { answerFor } from '@/utils/pickerAnswers'
import { maskPhone, staffAnswers, titleOf } from './staffAnswers'

const zhou = { carUsrId: 'U11', name: '周敏', phone: '13800000011', deptId: 'D10' }

// The first row carries both a type and a toPageKey and would fit two entries. It expects the bare
// pair without formData, so the entry for the field has to win.
test.each([
  [
    'a field of the group purchase',
    { type: 'purcPerson', toPageKey: 'purcPerson' },
    { purcPerson: '周敏', purchaser: 'U11' },
  ],
  ['a field of the sale', { toPageKey: 'salesperson' }, { salePerson: '周敏', salesperson: 'U11' }],
  ['a page of the sale', { type: 'salePerson' }, { formData: { salePerson: '周敏', salesperson: 'U11' } }],
  ['a filter', { type: 'query' }, { formData: { sellerUsrName: '周敏', sellerUsrId: 'U11' } }],
  ['a form of the server', { type: 'car-select-user', toPageKey: 'owner' }, { toPageKey: 'owner', value: zhou }],
])('%s gets the chosen person', (_, query, expected) => {
  const answer = answerFor(staffAnswers, query)!
  // Each answer is called in its own way: toField takes just the person, write takes the query
  // too, and undefined leaves the turn to payload.
  const given = 'toField' in answer ? answer.toField(zhou) : 'write' in answer ? answer.write(zhou, query) : undefined
  expect(given ?? ('payload' in answer && answer.payload!(zhou, query))).toEqual(expected)
})

// The last row has no type: its number alone selects the entry, and its caption is the fallback
// 销售助理, although the question speaks of a 销售员.
test.each([
  [{ type: 'updatePurcOperator', carOrderNo: 'CO1' }, '采购助理', '修改采购助理'],
  [{ type: 'updatePurchaser', carOrderNo: 'CO1' }, '采购员', '修改采购员'],
  [{ type: 'allotRecheck', carOrderNo: 'CO1' }, '复检员', '分配复检员'],
  [{ carBookOrdNo: 'YS1' }, '销售助理', '分配销售员'],
])('%o asks before it changes the order', (query, title, question) => {
  const answer = answerFor(staffAnswers, query)
  expect(titleOf(query)).toBe(title)
  expect(answer && 'change' in answer && answer.change(zhou, query).title).toBe(question)
})

test('an unknown purpose changes nothing', () => {
  // A carOrderNo doesn't select anything by itself; without a known type no order may be touched.
  expect(answerFor(staffAnswers, { type: 'unknown', carOrderNo: 'CO1' })).toBeUndefined()
})

test('a phone number hides its middle, whatever stands around it', () => {
  // The 86 in front is too short to start a match, so 13800000011 is split into 138, 0000 and
  // 0011, and the text around it stays.
  expect(maskPhone('+86 13800000011转2')).toBe('+86 138****0011转2')
  expect(maskPhone()).toBe('')
})
