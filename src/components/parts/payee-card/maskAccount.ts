/** The ends of a number tell one from another. */
export const maskMiddle = (number: string) =>
  number.replace(/^(.{4})(.*)(?=.{4}$)/, (_, start: string, middle: string) => start + '*'.repeat(middle.length))

/** The number of an account is written in groups of four. */
export const maskAccount = (number: string) => maskMiddle(number).replace(/.{4}/g, '$& ')
