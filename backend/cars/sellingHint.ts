/** What is to be done next for a car that is being sold, with what is still to be collected. A quick sale has no contract. */
export function sellingHint(signed: boolean | 'none', left: number) {
  if (!signed) return left ? '请联系购车人完成签约并收取车款。' : '请联系购车人完成签约。'
  const money = left ? '请向购车人收取车款。' : '请等待车款确认到账。'
  return signed === 'none' ? money : `合同已签署，${money}`
}
