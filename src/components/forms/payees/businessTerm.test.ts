/*
 * Checks businessTerm against licences that give both ends in one text or apart, and against those
 * that give no usable term.
 */
import { expect, test } from 'vitest'
import { businessTerm } from './businessTerm'

test.each([
  [{ validity: '2018年6月2日 至 长期' }, ['2018-06-02', '长期']],
  [{ validity: '2018/6/2至2038-06-01' }, ['2018-6-2', '2038-06-01']],
  [{ validity: '2018年06月02日至永久' }, ['2018-06-02', '长期']],
  [{ validityStartDate: '20180602', validity: '20380601' }, ['2018-06-02', '2038-06-01']],
  [{ validityStartDate: '20180602', validity: '长期' }, ['2018-06-02', '长期']],
  [{ validity: '长期' }, []],
  [{ validity: '2018年至2020年至2038年' }, []],
  [{}, []],
])('the term of a licence that says %o', (licence, [businessTermStart, businessTermEnd]) => {
  // An empty expected list leaves the start undefined, and the result must then be {} without
  // either key.
  expect(businessTerm(licence)).toEqual(businessTermStart ? { businessTermStart, businessTermEnd } : {})
})
