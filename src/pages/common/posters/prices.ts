import { replyEntries } from '@/utils/replyEntries'

const isExact = (price: string) => /^[\d.,]+[万元]*$/.test(price)

/** How much a text like "12.X万" tells of the price. */
const precision = (price: string) => (isExact(price) ? 99 : price.replace(/\D/g, '').length)

/** The texts of a car's price. Posters show the first, the exact one, until another is drawn. */
export const priceTexts = (texts?: Record<string, string>) =>
  replyEntries(texts, ([, a], [, b]) => precision(b) - precision(a)).map(([, price]) => price)
