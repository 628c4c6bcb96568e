import type { CarDocuments, DocumentItem } from '@/api/document'

/** The papers and keys of a car, or one for each type that the company manages. */
export const itemsOf = ({ configVal, materialItems }: CarDocuments = {}): DocumentItem[] =>
  configVal ? configVal.split(',').map((materialType) => ({ materialType })) : (materialItems ?? [])

/** What was chosen, as it is now. What somebody has applied for meanwhile can't be chosen any more. */
export const chosenNow = (chosen: DocumentItem[], items: DocumentItem[]) =>
  chosen.flatMap(({ materialType }) =>
    items.filter((item) => item.materialType === materialType && item.status !== 'PENDING'),
  )

/** Everybody who has some of the items. What nobody has counts as held by one without a number. */
export function holdersOf(items: DocumentItem[]) {
  const names = new Map(items.map(({ responUserId, responUserName }) => [responUserId || '', responUserName || '']))
  return [...names].map(([responUserId, responUserName]) => ({ responUserId, responUserName }))
}
