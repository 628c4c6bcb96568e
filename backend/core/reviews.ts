/** Something that the platform itself has to decide. */
export interface Review {
  /** how often somebody has looked for the decision */
  looks?: number
}

/** Whether it has been decided: by the second time that somebody looks. */
export function isDecided(review: Review) {
  review.looks = (review.looks ?? 0) + 1
  return review.looks > 1
}

/** Whoever wants to see something sent back writes so into a name or a remark. */
export const isSentBack = (...texts: (string | undefined)[]) => texts.some((text) => text?.includes('退回'))
