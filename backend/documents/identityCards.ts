/*
 * Serves small SVG drawings by file name. Each is put together once, when the module loads: text
 * makes the lines of a card, card places a card's content, and drawing wraps one or two cards in a
 * picture. A request then only looks the finished string up.
 */
import { Hono } from 'hono'

/**
 * The words go into the markup unescaped, so they must not contain characters such as "<" or "&".
 * The y is the baseline of the text, not its top.
 */
const text = (x: number, y: number, words: string, size = 15) =>
  `<text x="${x}" y="${y}" font-size="${size}">${words}</text>`

/**
 * Shapes are painted in the order of the list, so the grey ground of the photo has to come before
 * the head and shoulders.
 */
const portrait = [
  text(24, 48, '姓名　示例'),
  text(24, 78, '性别　男　　民族　汉'),
  text(24, 108, '出生　1990 年 1 月 1 日'),
  text(24, 138, '住址　示例市示例区示例路 1 号'),
  text(24, 186, '公民身份号码　000000199001010000'),
  '<path fill="#c3ccd8" d="M246 34h76v92h-76z"/><circle cx="284" cy="70" r="16" fill="#8794a6"/>',
  '<path fill="#8794a6" d="M256 126c0-20 12-32 28-32s28 12 28 32z"/>',
].join('')

const emblem = [
  '<circle cx="52" cy="54" r="28" fill="#d23c3c"/>',
  '<path fill="#f5cf5b" d="m52 34 5 13h14l-11 9 4 14-12-8-12 8 4-14-11-9h14z"/>',
  text(100, 52, '中华人民共和国', 24),
  text(110, 92, '居 民 身 份 证', 28),
  text(24, 156, '签发机关　示例市公安局'),
  text(24, 186, '有效期限　2020.01.01-2040.01.01'),
].join('')

/**
 * The heading is centred on x 170, half of the card's width of 340, which the text helper can't do
 * as it starts at the left.
 */
const licence = [
  '<path fill="none" stroke="#c9a24b" stroke-width="3" d="M12 12h316v190H12z"/>',
  '<circle cx="170" cy="40" r="15" fill="#d23c3c"/>',
  '<path fill="#f5cf5b" d="m170 30 3 7h8l-6 5 2 8-7-5-7 5 2-8-6-5h8z"/>',
  '<text x="170" y="86" text-anchor="middle" font-size="26">营 业 执 照</text>',
  text(30, 118, '统一社会信用代码　91000000MA00000000', 13),
  text(30, 142, '名　　称　示例汽车有限公司', 13),
  text(30, 166, '法定代表人　示例', 13),
  text(30, 190, '营业期限　2019.05.16 至 长期', 13),
].join('')

/**
 * Painted from back to front: sky, ground, building, sign, windows. Sky and ground are 150 and 64
 * high and so fill the card's 214.
 */
const store = [
  '<path fill="#dfe9f3" d="M0 0h340v150H0z"/><path fill="#aab4c0" d="M0 150h340v64H0z"/>',
  '<path fill="#f4f6f9" d="M40 60h260v110H40z"/><path fill="#0271fd" d="M32 44h276v34H32z"/>',
  '<path fill="#8fb4d9" d="M56 92h66v78H56zM136 92h66v78h-66zM216 92h66v78h-66z"/>',
  '<text x="170" y="68" text-anchor="middle" font-size="20" fill="#fff">二手车展厅</text>',
].join('')

/**
 * Moves the content along with its frame, so coordinates inside a card count from the card's own
 * corner. The y comes on top of a margin of 10.
 */
const card = (content: string, y = 0) =>
  `<g transform="translate(10 ${10 + y})"><rect width="340" height="214" rx="14" fill="#e4eff7" stroke="#b9cbdb"/>${content}</g>`

/**
 * The width is fixed at 360, a card of 340 with 10 on either side; the height has to fit the cards
 * that are passed in.
 */
const drawing = (height: number, cards: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 ${height}" font-family="sans-serif" fill="#2c3a4b"><path fill="#fff" d="M0 0h360v${height}H0z"/>${cards}</svg>`

/**
 * One card needs 10 + 214 + 10 = 234. With two, the first ends at 224, the second is moved by 226
 * and so reaches from 236 to 450, and 460 leaves the same margin below.
 */
const pictures: Record<string, string> = {
  'both.svg': drawing(460, card(portrait) + card(emblem, 226)),
  'portrait.svg': drawing(234, card(portrait)),
  'emblem.svg': drawing(234, card(emblem)),
  'licence.svg': drawing(234, card(licence)),
  'store.svg': drawing(234, card(store)),
}

/** Drawings in place of photos: the examples that come with a deployment, and papers of the samples. */
export const identityCardRoutes = new Hono().get('/:file', (c) => {
  // The keys include the extension, so "both" without ".svg" finds nothing and is answered with
  // 404.
  const picture = pictures[c.req.param('file')]
  return picture ? c.body(picture, 200, { 'Content-Type': 'image/svg+xml' }) : c.notFound()
})
