const words = ['百', '千', '万', '十万', '百万', '千万', '亿', '十亿', '百亿', '千亿']

/** Names how large an amount is by the digits before its point: 12345.6 is "万". Below a hundred there is no word. */
export function magnitude(amount: string) {
  const digits = amount.match(/^-?0*(\d*)/)![1]!.length
  return words[digits - 3] ?? ''
}
