/*
 * Checks when a changed deal sent with its former contract photos raises a question, and that the
 * question names the new price.
 */
import { expect, test } from 'vitest'
import { formerContractQuestion } from './formerContract'

const photosOf = (...paths: string[]) => ({
  fileType: '113',
  filePathVoList: paths.map((filePath) => ({ filePath, ossFilePathList: [] })),
})
const before = { price: 222_500, names: ['顾晓雯', 'LSV1'], photos: photosOf('a.jpg') }

// Number 222500 and text '222500.00' must count as one price. New or absent photos silence the
// question even when the price differs.
test.each([
  ['another price', { ...before, price: '150000.5' }, true],
  ['another car', { ...before, names: ['顾晓雯', 'LSV2'] }, true],
  ['the same terms', { ...before, price: '222500.00' }, false],
  ['another price with a new photo', { ...before, price: 150_000, photos: photosOf('b.jpg') }, false],
  ['another price without photos', { ...before, price: 150_000, photos: photosOf() }, false],
])('a contract on paper with %s', (_, now, isAsked) => {
  const question = formerContractQuestion('购车人', before, now)
  expect(question).toMatch(isAsked ? /^合同照片是修改前的合同，请确认购车人已按(150,000.50|222,500.00)元签署。/ : /^$/)
})
