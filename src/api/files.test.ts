/*
 * Passes one nested body through asSent, covering file groups that shrink to paths and values that
 * stay unchanged.
 */
import { expect, test } from 'vitest'
import { asSent } from './files'

test('requests carry the stored paths of files, however deep these lie', () => {
  const kept = { fileType: '142', filePathVoList: [{ filePath: 'a.jpg', ossFilePathList: ['small', 'large'] }] }
  const sent = { fileType: '142', filePathList: ['a.jpg'] }
  // Has no filePathVoList, so its filePathList is used and comes out the same.
  const earlier = { fileType: '103', filePathList: ['b.jpg'] }
  // Not a plain object; rebuilt from its entries, a Date would become {}.
  const when = new Date(0)
  expect(
    asSent({
      price: 1,
      when,
      none: null,
      kvrsFileDtoList: [kept, earlier],
      buyer: { kvrsFileDtoList: [kept] },
      ordFiles: [kept],
    }),
  ).toEqual({
    price: 1,
    when,
    none: null,
    kvrsFileDtoList: [sent, earlier],
    buyer: { kvrsFileDtoList: [sent] },
    ordFiles: [kept],
  })
})
