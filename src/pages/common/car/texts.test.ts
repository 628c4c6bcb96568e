/*
 * Checks the captions of a car whose VIN is empty and whose registration date, mileage and address
 * are left out altogether.
 */
import { expect, test } from 'vitest'
import { linkTexts, momentsTexts } from './texts'

test('what is not known of a car leaves its place empty', () => {
  const car = { carBrand: '别克 GL8', vinNo: '', carMercNm: '安行名车', mobileNo: '13800000001' }
  expect(momentsTexts(car, '陈立')[0]).toBe(
    [
      '【车辆名称】别克 GL8 ',
      '【上牌时间】',
      '【行驶里程】万公里',
      '【车辆价格】价格面议',
      '【联系方式】13800000001',
      '【诚信车商】陈立',
    ].join('\n'),
  )
  expect([...linkTexts(car), ...momentsTexts(car, '陈立')].join()).not.toMatch(/undefined|null/)
})
