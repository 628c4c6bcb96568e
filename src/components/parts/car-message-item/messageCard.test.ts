/*
 * Pins down how a card words its time and its state, including a time that can't be read and a
 * message without a readFlag, which has no state.
 */
import { expect, test } from 'vitest'
import { sentAt, stateOf } from './messageCard'

/**
 * Months count from zero, so 4 is May. The date is built in local time.
 */
const time = new Date(2024, 4, 1, 9, 30).getTime()

test.each([
  [time, '2024-05-01 09:30'],
  [`/Date(${time})/`, '2024-05-01 09:30'],
  ['2024-05-01 09:30:12', '2024-05-01 09:30'],
  ['昨天', ''],
  [undefined, ''],
])('sent at %s reads "%s"', (sent, text) => {
  expect(sentAt(sent)).toBe(text)
})

test.each([
  [{ tmplTyp: '01', readFlag: '01' }, '去处理'],
  [{ tmplTyp: '01', readFlag: '00' }, '已处理'],
  [{ tmplTyp: '02', readFlag: '01' }, '查看'],
  [{ tmplTyp: '02', readFlag: '00' }, '已查看'],
  [{ tmplTyp: '01', readFlag: '00', messageTyp: '01' }, '系统消息'],
  [{ tmplTyp: '02' }, undefined],
] as const)('%j is called %s', (message, name) => {
  expect(stateOf(message)?.name).toBe(name)
})
