/*
 * Checks the helpers that decide which fields exist, which are shown or required, and what is
 * asked of the back end.
 */
import { expect, test } from 'vitest'
import { photo, text } from '@/components/forms/template/fields'
import { type AnyField, converFormTemplate, getRequiredStatus, questionOf, shownFields } from './formDynamicUtils'

test('the fields of a group come and go with it', () => {
  const items = ['114', '108'].map((fileType) => photo('', '', fileType))
  const template: AnyField[] = [
    text('vinNo', 'VIN码'),
    { type: 'group', items, showWhen: ({ vinNo }) => Boolean(vinNo) },
  ]
  expect(converFormTemplate(template)).toEqual([template[0], ...items])
  expect(shownFields(template, {})).toEqual([template[0]])
  // The text and both photos make three.
  expect(shownFields(template, { vinNo: 'L' })).toHaveLength(3)
})

test('a field may be required by the values of others', () => {
  const field: AnyField = text('name', '姓名', { required: ({ method }) => method === 'ONLINE' })
  expect(['ONLINE', 'OFFLINE'].map((method) => getRequiredStatus(field, { method }))).toEqual([true, false])
})

test('only what has a value is asked with, and a text stops the question', () => {
  const query = ({ mode, broker }: Record<string, unknown>) => (mode ? { mode, broker, ids: [] } : '请选择交易模式')
  expect(questionOf(query, {})).toBe('请选择交易模式')
  // The empty `broker` is dropped because it is falsy, while the empty list of `ids` is truthy and
  // stays. Callers can thus tell a question from a refusal by its type: object or text.
  expect(questionOf(query, { mode: 'PUBLIC', broker: '' })).toEqual({ mode: 'PUBLIC', ids: [] })
})
