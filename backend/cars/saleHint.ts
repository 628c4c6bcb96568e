/** What the user is to do next in a sale that goes on. A quick one has no contract, and doesn't say whether it is signed. */
export function saleHint(left: number, isSigned?: boolean, isLeftToCompany = false) {
  if (isSigned === false) return `请${isLeftToCompany ? '' : '联系购车人'}完成签约${left ? '并收取车款' : ''}。`
  return (isSigned ? '合同已签署，' : '') + (left ? '请向购车人收取车款。' : '请等待车款确认到账。')
}
