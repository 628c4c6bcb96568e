/*
 * Gives splitTerm licences with the term in one text, in two fields or without a start, and checks
 * the licence itself, which is changed in place.
 */
import { expect, test } from 'vitest'
import { splitTerm } from './clientRows'

test.each([
  [{ validityStartDate: '', validity: '2018年6月2日 至 2038年6月1日' }, ['2018-06-02', '2038-06-01']],
  [{ validityStartDate: '20180602', validity: '长期' }, ['2018-06-02', '长期']],
  [{ validityStartDate: '', validity: '长期' }, ['', '长期']],
])('the term of a licence that says %o', (licence, [validityStartDate, validity]) => {
  splitTerm(licence)
  expect(licence).toEqual({ validityStartDate, validity })
})
