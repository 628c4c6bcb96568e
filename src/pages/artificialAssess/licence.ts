import type { FileRecord } from '@/api/files'

/** Some orders keep the driving licence as "114" in place of "142". */
export const withLicence = (groups: FileRecord[] = []) => [
  ...groups,
  ...groups.filter(({ fileType }) => fileType === '114').map((group) => ({ ...group, fileType: '142' })),
]
