import { expect, test } from 'vitest'
import { withChanges } from './carChanges'

const car = { vinNo: 'V', carBrand: '别克 GL8', carModelId: 'M1', microStoreSts: 'SOLDOUT' }
const stored = (fileType: string, ...paths: string[]) => ({
  fileType,
  filePathVoList: paths.map((filePath) => ({ filePath, ossFilePathList: [] })),
})
const sent = (fileType: string, ...filePathList: string[]) => ({ fileType, filePathList })

test('correcting a car undoes nothing that others have done to it meanwhile', () => {
  const found = { ...car, inventorySts: 'STORAGE', exhibitionPrice: '21.9', carNo: '苏E1', carProp: undefined }
  const now = { ...found, inventorySts: 'OUTBOUND', exhibitionPrice: '23.5', carNo: '苏E2' }
  const photos = [sent('OUT', 'a'), sent('INT', 'b'), sent('108')]
  const result = withChanges(
    { ...now, kvrsFileDtoList: [stored('OUT', 'a', 'new'), stored('INT', 'b'), stored('108', 'paper')] },
    { ...found, kvrsFileDtoList: photos },
    { ...found, carNo: '苏E3', carProp: '', kvrsFileDtoList: [sent('OUT', 'a'), sent('INT'), sent('108')] },
  )
  expect(result).toMatchObject({ inventorySts: 'OUTBOUND', exhibitionPrice: '23.5', carNo: '苏E3' })
  expect(result.kvrsFileDtoList).toEqual([sent('108', 'paper'), sent('OUT', 'a', 'new'), sent('INT')])
})
