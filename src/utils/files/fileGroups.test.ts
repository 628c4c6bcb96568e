import { expect, test } from 'vitest'
import {
  addFile,
  fileKind,
  fullSize,
  groupOf,
  isFileTypeWithPath,
  isPDF,
  isXML,
  previewImage,
  previewSub,
  removeFile,
  sentGroups,
  thumbnail,
  uploadedFile,
  weixinFile,
} from './fileGroups'

test.each([
  ['a.PDF', 'document', true, false],
  ['a/b.xml?sign=1', 'document', false, true],
  ['a.docx', 'document', false, false],
  ['a.pdf.png', 'image', false, false],
  ['clip.MP4', 'video', false, false],
  ['clip.MP4?sign=1', 'image', false, false],
  ['', 'image', false, false],
])('the kind of "%s"', (path, kind, pdf, xml) => {
  expect([fileKind(path), isPDF(path), isXML(path)]).toEqual([kind, pdf, xml])
})

test('files join and leave the group of their type, and the record as it was stays untouched', () => {
  const licence = uploadedFile({ filePath: 'b', picPaths: ['b1', 'b2'] })
  const contract = weixinFile({ filePath: 'c', fileUrl: 'c1' })
  const before = [{ fileType: '113', filePathVoList: [{ filePath: 'a', ossFilePathList: ['a1'] }] }]
  const after = addFile(addFile(addFile(before, '142', licence), '113', contract), '142', contract)
  expect(sentGroups(after)).toEqual([
    { fileType: '113', filePathList: ['a', 'c'] },
    { fileType: '142', filePathList: ['b', 'c'] },
  ])
  expect(groupOf(before, '113').filePathVoList).toHaveLength(1)
  expect(
    [licence, contract].map(({ ossFilePathList }) => [thumbnail(ossFilePathList), fullSize(ossFilePathList)]),
  ).toEqual([
    ['b1', 'b2'],
    ['c1', 'c1'],
  ])

  const emptied = removeFile(removeFile(after, '142', licence), '142', contract)
  expect(sentGroups(emptied)[1]).toEqual({ fileType: '142', filePathList: [] })
  expect(isFileTypeWithPath(emptied, 142)).toBe(false)
  expect(isFileTypeWithPath(emptied, 113)).toBe(true)
  expect(previewImage(emptied)).toEqual([{ fileType: '113', filePathList: [['a1'], ['c1']] }])
  expect(previewSub(emptied, [{ fileType: '113', filePathList: ['old'] }])[0]!.filePathList).toEqual(['old', 'a', 'c'])
  expect(removeFile(undefined, '142', licence)).toEqual([])
})
