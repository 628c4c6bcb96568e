/*
 * Checks the helpers that sort files by their path and keep them in groups by type. Stored files
 * are built through `uploadedFile`, so expected and actual groups have the same shape. The group
 * helpers return new records, which lets one test chain them and still compare the starting record
 * at the end.
 */
import { expect, test } from 'vitest'
import type { FileRecord } from '@/api/files'
import {
  addFile,
  fileKind,
  fullSize,
  groupOf,
  groupsFor,
  isFileTypeWithPath,
  isPDF,
  isXML,
  joinGroups,
  putFiles,
  removeFile,
  thumbnail,
  uploadedFile,
} from './fileGroups'

// Endings match in any case. A document's ending may be followed by a query, a video's must close
// the path, so "clip.MP4?sign=1" counts as an image.
test.each([
  ['a.PDF', 'document', true, false],
  ['a/b.xml?sign=1', 'document', false, true],
  ['a.docx', 'document', false, false],
  ['a.xls', 'document', false, false],
  ['a.pdf.png', 'image', false, false],
  ['clip.MP4', 'video', false, false],
  ['clip.MP4?sign=1', 'image', false, false],
  ['', 'image', false, false],
])('the kind of "%s"', (path, kind, pdf, xml) => {
  expect([fileKind(path), isPDF(path), isXML(path)]).toEqual([kind, pdf, xml])
})

const file = (filePath: string) => uploadedFile({ filePath, picPaths: [`${filePath}1`] })
const group = (fileType: string, ...names: string[]): FileRecord => ({ fileType, filePathVoList: names.map(file) })

test('files join and leave the group of their type, and the record as it was stays untouched', () => {
  const before = [group('113', 'a')]
  const after = addFile(addFile(addFile(before, '142', file('b')), '113', file('c')), '142', file('c'))
  expect(after).toEqual([group('113', 'a', 'c'), group('142', 'b', 'c')])
  expect(before).toEqual([group('113', 'a')])

  const emptied = removeFile(removeFile(after, '142', file('b')), '142', file('c'))
  expect(emptied).toEqual([group('113', 'a', 'c'), group('142')])
  // The types are asked for as numbers although the groups hold texts, and an emptied group counts
  // as having no file.
  expect([142, 113].map((fileType) => isFileTypeWithPath(emptied, fileType))).toEqual([false, true])
  expect(removeFile(undefined, '142', file('b'))).toEqual([])
  expect(putFiles(after, '113', [])).toEqual([group('113'), group('142', 'b', 'c')])
})

test('a form finds its files however they were kept, and begins with a group for each type', () => {
  const sent = { fileType: '113', filePathList: ['a'] } as unknown as FileRecord
  const numbered = { ...group('142', 'b'), fileType: 142 } as unknown as FileRecord
  const unseen = { filePath: 'a', ossFilePathList: [] }
  // The result follows the order of the types asked for and drops 999. The group stored under the
  // number 142 is found and comes back with the text "142". Paths without addresses become files
  // with an empty address list.
  expect(groupsFor(['142', '108', '113'], [sent, numbered, group('999', 'c')])).toEqual([
    group('142', 'b'),
    group('108'),
    { fileType: '113', filePathVoList: [unseen] },
  ])
  expect(groupOf(null, '142')).toEqual(group('142'))
})

test('files of two records join without doubles', () => {
  // Doubles are judged within a type: the second a of 113 is skipped, while the a of 142 stays.
  expect(joinGroups([group('113', 'a')], [group('113', 'b', 'a'), group('142', 'a')])).toEqual([
    group('113', 'a', 'b'),
    group('142', 'a'),
  ])
})

test('a file from a chat has one address for both sizes', () => {
  expect([['small', 'large'], ['only'], undefined].map((sizes) => [thumbnail(sizes), fullSize(sizes)])).toEqual([
    ['small', 'large'],
    ['only', 'only'],
    ['', ''],
  ])
})
