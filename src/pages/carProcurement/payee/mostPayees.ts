/** How many payees a car may have. `configFlag` is the company's answer about persons who sell one. */
export function mostPayees(sellerTyp: string, configFlag?: string) {
  if (sellerTyp === '02') return 3
  if (sellerTyp !== '01') return 0
  return { Y: 3, N: 1 }[configFlag ?? ''] ?? 0
}
