/*
 * Checks that saving an edited car keeps what others have stored meanwhile, for plain fields as
 * well as for files.
 */
import { expect, test } from 'vitest'
import { withChanges } from './carChanges'

const car = { vinNo: 'V', carBrand: '别克 GL8', carModelId: 'M1', microStoreSts: 'SOLDOUT' }
const photos = (fileType: string, ...paths: string[]) => ({
  fileType,
  filePathVoList: paths.map((filePath) => ({ filePath, ossFilePathList: [] })),
})

test('correcting a car undoes nothing that others have done to it meanwhile', () => {
  const found = { ...car, inventorySts: 'STORAGE', exhibitionPrice: '21.9', carNo: '苏E1', carProp: undefined }
  const now = { ...found, inventorySts: 'OUTBOUND', exhibitionPrice: '23.5', carNo: '苏E2' }
  // The order is stored now, found by the user, edited by the user. Both sides changed carNo, and
  // there the user's 苏E3 wins over 苏E2.
  const result = withChanges(
    { ...now, kvrsFileDtoList: [photos('OUT', 'a', 'new'), photos('INT', 'b'), photos('108', 'paper')] },
    { ...found, kvrsFileDtoList: [photos('OUT', 'a'), photos('INT', 'b'), photos('108')] },
    { ...found, carNo: '苏E3', carProp: '', kvrsFileDtoList: [photos('OUT', 'a'), photos('INT'), photos('108')] },
  )
  expect(result).toMatchObject({ inventorySts: 'OUTBOUND', exhibitionPrice: '23.5', carNo: '苏E3' })
  // The user left OUT alone, so the new photo stays, but he emptied INT. Group 108 comes first
  // because JavaScript lists integer-like keys before others.
  expect(result.kvrsFileDtoList).toEqual([photos('108', 'paper'), photos('OUT', 'a', 'new'), photos('INT')])
})

test('a car without any files can be corrected', () => {
  const none = { ...car, inventorySts: 'STORAGE', kvrsFileDtoList: null as never }
  expect(withChanges(none, none, { ...none, carNo: '苏E3' })).toMatchObject({ carNo: '苏E3' })
})
