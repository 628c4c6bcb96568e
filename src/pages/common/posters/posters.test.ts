/*
 * Checks the contents of the posters as plain data, without drawing them. The tests vary single
 * fields of one price tag, let posterItems lay it out and pick items by place, y or alignment, so
 * they depend on the numbers in the layouts as well as on the texts.
 */
import { expect, test } from 'vitest'
import { block } from './items'
import { posterCount, posterItems } from './layouts'
import type { PriceTag } from './values'

/**
 * The price is blurred while firstPrice is exact, and the costs name neither repairs nor services;
 * several tests rest on this.
 */
const tag = {
  car: { carBrand: '宝马 3系 2021款 325Li', vinNo: 'LBV5S3102MSH12345', carMercNm: '安行名车' },
  costs: { inventPurcPrice: 10.8, inventTaxFee: 0 },
  highlights: ['天窗', '真皮座椅', '倒车影像', '定速巡航', '座椅加热', '自动泊车', '抬头显示'],
  price: '1X万',
  firstPrice: '12.50万',
  company: '安行',
  link: 'https://example.com/#/car',
} satisfies PriceTag

const textsOf = (place: number, changes: Partial<PriceTag> = {}) =>
  posterItems(place, { ...tag, ...changes }).map(({ content }) => content)

test('the posters come in their order, each over its own background', () => {
  const pictures = import.meta.glob('@/static/posters/*.svg', { eager: true, import: 'default' })
  const grounds = Array.from({ length: posterCount }, (_, place) => {
    // The seventh poster has no background: its first item is the QR code, no picture matches that
    // link, and so undefined is expected.
    const ground = posterItems(place, tag)[0]!.content
    return Object.keys(pictures)
      .find((name) => pictures[name] === ground)
      ?.match(/\d/)![0]
  })
  expect(grounds).toEqual(['1', '6', '4', '3', '5', '2', undefined, '7', '8'])
})

// A name without a model year, or with nothing before it, stays whole in the lower line. The
// digits in A12345 don't count as a year.
test.each([
  ['宝马 3系 2021款 325Li', '宝马 3系', '2021款 325Li'],
  ['奔驰 C级 改款2022 C260', '奔驰 C级', '改款2022 C260'],
  ['2021款 325Li', undefined, '2021款 325Li'],
  ['大众 迈腾', undefined, '大众 迈腾'],
  ['大众 A12345 迈腾', undefined, '大众 A12345 迈腾'],
])('the name %s is parted before its model year', (carBrand, headline, subLine) => {
  const lines = posterItems(3, { ...tag, car: { ...tag.car, carBrand } }).filter(
    (item) => item.type === 'text' && (item.y === 34 || item.y === 43),
  )
  expect(lines.map(({ content }) => content)).toEqual([headline, subLine].filter(Boolean))
})

// The down payment is 30 % of the digits that are known: 12.50 gives 3.75, while 12.X counts as 12
// and gives 3.6. Without a number there is none.
test.each([
  ['12.50万', '12.5万', '首付约3.75万左右'],
  ['9.00万', '9万', '首付约2.7万左右'],
  ['100万', '100万', '首付约30万左右'],
  ['12.X万', '12.X万', '首付约3.6万左右'],
  ['10.0X万', '10.0X万', '首付约3万左右'],
  ['面议', '面议', undefined],
  [undefined, undefined, undefined],
])('the price %s shows as %s, with "%s"', (price, shown, downPayment) => {
  // Price and down payment are the only centred texts of this poster.
  const texts = posterItems(0, { ...tag, price, firstPrice: price }).flatMap((item) =>
    item.type === 'text' && item.align ? item.content : [],
  )
  expect(texts).toEqual([shown, downPayment].filter(Boolean))
})

test('a blurred price isn’t given away by the down payment', () => {
  expect(textsOf(0)).toContain('1X万')
  expect(textsOf(0).join()).not.toContain('首付')
  expect(textsOf(7)).toContain('1X')
})

test('what is missing shows as a dash, or not at all', () => {
  // The VIN keeps its first and last six characters around five stars. One of just six characters
  // is left out, since it would show whole.
  expect(textsOf(0)).toEqual(expect.arrayContaining(['LBV5S3*****H12345', '表显里程：-万公里', '变速箱：-']))
  expect(textsOf(0, { car: { ...tag.car, vinNo: 'LBV5S3' } }).join()).not.toContain('LBV5S3')
  expect(textsOf(0, { car: { ...tag.car, carBrand: undefined } })).toContain('LBV5S3*****H12345')
  // The cost cells stand at y 45.8. A fee of 0 shows, while the missing repairs and services take
  // no place.
  const costs = posterItems(7, tag).flatMap((item) => (item.type === 'text' && item.y === 45.8 ? item.content : []))
  expect(costs).toEqual(['10.8万元', '0'])
})

test('no poster tells what only the staff may know of a car', () => {
  const car = { ...tag.car, carDescription: '左前大梁修复过，对外不说' }
  const textsWith = (carDescriptionOut?: string) =>
    Array.from({ length: posterCount }, (_, place) => textsOf(place, { car: { ...car, carDescriptionOut } })).join()
  expect(textsWith()).not.toContain('大梁')
  expect(textsWith('一手车')).toContain('一手车')
})

test('highlights stand in rows of three, with one tick each', () => {
  const ticked = posterItems(2, tag).flatMap((item) =>
    item.content.startsWith('✅') ? `${item.content} ${item.x} ${item.y}` : [],
  )
  expect(ticked).toHaveLength(7)
  // The third stands at x 10 + 2 * 28 = 66; the seventh opens the third row, at y 92 + 2 * 8 =
  // 108.
  expect([ticked[0], ticked[2], ticked[6]]).toEqual(['✅ 天窗 10 92', '✅ 倒车影像 66 92', '✅ 抬头显示 10 108'])
})

test('a text that is too long for its lines ends in dots', () => {
  const place = { x: 12, y: 98, gap: 3, size: 2, length: 38, lines: 3 }
  const lines = (length: number) => block('车'.repeat(length), place).map(({ content, y }) => [content, y])
  const whole = '车'.repeat(38)
  expect(lines(0)).toEqual([])
  expect(lines(3 * 38)).toEqual([
    [whole, 98],
    [whole, 101],
    [whole, 104],
  ])
  // 115 characters need four lines, so the third gives up its last three for the dots: 38 - 3 =
  // 35.
  expect(lines(3 * 38 + 1)[2]).toEqual([`${'车'.repeat(35)}......`, 104])
})
