/** The ends of an account's number tell accounts apart. It is written in groups of four. */
export const maskAccount = (number: string) =>
  number
    .replace(/^(.{4})(.*)(?=.{4}$)/, (_, start: string, middle: string) => start + '*'.repeat(middle.length))
    .replace(/.{4}/g, '$& ')
