/*
 * Decides what stands where on the posters. posterItems picks a layout by its place in the list,
 * feeds it the values that valuesOf makes of a price tag, and drops items without content. A
 * layout is a plain function from values to items; two arrangements are made by functions that
 * take the background's name, so that posters can share them. Items are drawn in list order, so a
 * background has to come first or it would cover the rest.
 */
import { block, centred, grid, image, type PosterItem, qrCode, text } from './items'
import { type PosterValues, type PriceTag, valuesOf } from './values'

const white = '#fff'
const black = '#000000'
const darkGrey = '#333'
const grey = '#999999'
const yellow = '#FFBC3B'
const coral = '#de7658'
const darkRed = '#B5170E'

const heading = '※ 车辆配置简介'

/**
 * The eager import gives the addresses at once, so layouts needn't wait for them. Its keys are
 * paths from the project's root and not the alias, hence /src in the lookup.
 */
const pictures = import.meta.glob<string>('@/static/posters/*.svg', { eager: true, import: 'default' })
const background = (name: string) => image(pictures[`/src/static/posters/${name}.svg`]!)

type Layout = (values: PosterValues) => PosterItem[]

/**
 * Eight facts, two in a row and 5 apart, end at y 92, just above the code at 95.
 */
const priceInTheMiddle =
  (name: string): Layout =>
  (car) => [
    background(name),
    text(car.headline, 10, 17, 7, white),
    text(car.subLine, 10, 26, 3, white),
    centred(car.price, 50, 55, 16, yellow),
    centred(car.downPayment, 50, 68.5, 6, white),
    ...grid(car.eightFacts, { y: 77, perRow: 2, steps: [42, 5], size: 3 }),
    qrCode(car.link, 37, 95, 26),
    text(heading, 10, 127, 4.5, black),
    ...grid(car.highlights, { y: 133, perRow: 3, steps: [28, 6.5], size: 3.5 }),
    text(car.vin, 10, 161, 4, grey),
  ]

/**
 * A width of 78 ends the headline at x 81, before the code that starts at 85.
 */
const priceAtTheFoot =
  (name: string, headlineSize: number): Layout =>
  (car) => [
    background(name),
    text(car.headline, 3, 17, headlineSize, white, 78),
    text(car.subLine, 3, 29.5, 3, white, 78),
    qrCode(car.link, 85, 20, 13),
    ...grid(car.eightFacts, { y: 48, perRow: 2, steps: [45, 6], size: 3 }),
    text(heading, 10, 82, 4.5, black),
    ...grid(car.highlights, { y: 92, perRow: 3, steps: [28, 8], size: 3.5 }),
    text(car.vin, 10, 125, 4, grey),
    text(car.price, 3, 160, 15, white),
  ]

/**
 * The centred headline, 58 wide, reaches from x 21 to 79 and so stays clear of the code at 83. The
 * options fill up to six lines, the last at y 124.5, above the highlights.
 */
const description: Layout = (car) => [
  background('priceTemp_6'),
  qrCode(car.link, 83, 4, 13),
  text(car.vin, 8, 8, 3.5, grey),
  centred(car.headline, 50, 15, 4.5, darkGrey, 58),
  centred(car.subLine, 50, 20, 3, grey, 58),
  centred(car.price, 53, 32, 12, coral),
  centred(car.downPayment, 50, 42, 4, white),
  ...grid(car.sevenFacts, { y: 48, perRow: 2, steps: [42, 5], size: 3 }),
  ...block(car.description, { x: 10, y: 77, gap: 4, size: 3, length: 29, lines: 3 }),
  ...block(car.options, { x: 10, y: 104.5, gap: 4, size: 3 }),
  ...grid(car.highlights, { y: 132.5, perRow: 3, steps: [28, 6.5], size: 3.5 }),
  centred(car.company, 50, 162, 5, darkGrey),
]

/**
 * The test of names finds the headline and the line below it by their y of 34 and 43, so whoever
 * moves them must change it too.
 */
const largeTag: Layout = (car) => [
  background('priceTemp_3'),
  qrCode(car.link, 77, 10, 13),
  text(car.headline, 10, 34, 7, darkRed),
  text(car.subLine, 10, 43, 3, darkRed),
  centred(car.price, 50, 89, 11, darkRed),
  text(heading, 10, 123, 4.5, black),
  ...grid(car.highlights, { y: 133, perRow: 3, steps: [28, 6.5], size: 3.5 }),
  text(car.vin, 10, 160, 4, grey),
]

/**
 * Without a background the code stands on the white with which draw fills the canvas.
 */
const codeAlone: Layout = (car) => [qrCode(car.link, 26, 60, 50)]

/** The figures of a cost poster, each centred in its cell. */
const cells = (figures: [content: string, x: number][], y: number, size: number, width: number) =>
  figures.map(([content, x]) => centred(content, x, y, size, darkGrey, width))

/** What cost posters have in common. */
const costs = (car: PosterValues, exhaustAt: number, contactAt: number) => [
  centred(car.headline, 50, 15, 10, yellow),
  text(car.subLine, 12, 67.5, 3, darkGrey),
  text(car.registration, 14, 84.5, 2.5, darkGrey, 18),
  ...cells(
    [
      [car.mileage, 43],
      [car.exhaust, exhaustAt],
      [car.color, 80],
    ],
    84.5,
    2.5,
    15,
  ),
  ...block(car.options, { x: 12, y: 98, gap: 3, size: 2, length: 38, lines: 3 }),
  ...block(car.description, { x: 12, y: 115, gap: 3, size: 2, length: 38, lines: 3 }),
  text(car.contact, contactAt, 156, 3, darkGrey, 98 - contactAt),
]

/**
 * The cells need a width of their own: by default the one at x 93 would get only 2 * 7 - 12 = 2
 * units. The && keeps a missing purchase price missing, where the template alone would make a text
 * of it.
 */
const costsOfSale: Layout = (car) => [
  background('priceTemp_7'),
  centred(car.priceNumber, 60, 39, 12, white, 40),
  ...cells(
    [
      [car.purchasePrice && `${car.purchasePrice}万元`, 22],
      [car.repairs, 46],
      [car.taxes, 70.5],
      [car.services, 93],
    ],
    45.8,
    2,
    10,
  ),
  ...costs(car, 60, 85),
]

/**
 * The purchase price is the large figure here, so three cells are left. With contactAt 81 the
 * contact gets 98 - 81 = 17 units.
 */
const costsOfPurchase: Layout = (car) => [
  background('priceTemp_8'),
  centred(car.purchasePrice, 56, 39, 12, white, 40),
  ...cells(
    [
      [car.repairs, 25.5],
      [car.taxes, 55],
      [car.services, 84.5],
    ],
    46.5,
    2,
    10,
  ),
  ...costs(car, 61, 81),
]

/** In the order in which they are shown. */
const layouts: Layout[] = [
  priceInTheMiddle('priceTemp_1'),
  description,
  priceAtTheFoot('priceTemp_4', 8),
  largeTag,
  priceAtTheFoot('priceTemp_5', 9),
  priceInTheMiddle('priceTemp_2'),
  codeAlone,
  costsOfSale,
  costsOfPurchase,
]

/**
 * Places run from 0 to posterCount - 1; posterItems throws for one beyond them.
 */
export const posterCount = layouts.length

/** What one of the posters shows of a car. A text that is missing takes no place. */
export const posterItems = (place: number, tag: PriceTag) =>
  layouts[place]!(valuesOf(tag)).filter(({ content }) => content)
