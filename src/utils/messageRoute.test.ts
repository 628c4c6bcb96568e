/*
 * Runs message targets, as records and as JSON text, through the function and compares the routes
 * that come out.
 */
import { expect, test } from 'vitest'
import { messageRoute } from './messageRoute'

const detail = '/pages/orderDetail/index'

// An "&" in the value splits it only where a name and "=" follow: "&tab=2" stays a parameter,
// while the one in 安行&名车 is encoded.
test.each([
  [{ url: `${detail}?carOrderNo=`, jno: 'OD 1' }, `${detail}?carOrderNo=OD%201`],
  [{ url: `${detail}?carOrderNo=`, jno: 'OD 1&tab=2' }, `${detail}?carOrderNo=OD%201&tab=2`],
  [{ url: `${detail}?name=`, jno: '安行&名车' }, `${detail}?name=${encodeURIComponent('安行&名车')}`],
  [{ url: detail, jno: 'carOrderNo=OD1&tab=2' }, `${detail}?carOrderNo=OD1&tab=2`],
  [{ url: `${detail}?tab=2`, jno: 'carOrderNo=OD1' }, `${detail}?tab=2&carOrderNo=OD1`],
  [{ url: detail, jno: 'OD1' }, detail],
  [JSON.stringify({ url: `${detail}?carOrderNo=`, jno: 7 }), `${detail}?carOrderNo=7`],
  [`{"url":"${detail}","jno":""}`, detail],
  ['{url:', ''],
  ['null', ''],
  ['{"url":null,"jno":"123"}', ''],
])('%j opens %s', (target, route) => {
  expect(messageRoute(target)).toBe(route)
})
