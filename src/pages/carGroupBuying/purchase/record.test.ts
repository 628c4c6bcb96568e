import { expect, test } from 'vitest'
import { applicationOf, type EditedPurchase, reopenedPurchase, sellerMistake } from './record'

const read = (path: string) => [{ fileType: '113', filePathVoList: [{ filePath: path, ossFilePathList: [] }] }]
const sent = (path: string) => [{ fileType: '113', filePathList: [path] }]
const begun = { task: 'updateSub' as const, bizNo: 'JC1', purchaser: 'U1', purcPerson: '陈立' }
const car = { carInputMethod: 'SG' as const, purcPrice: '98000.5' }

test('parts of a stored purchase that nobody opened are sent with their files', () => {
  const purchase: EditedPurchase = {
    ...begun,
    sellerInfo: { kvrsFileRespVos: read('seller') },
    carCtrlPurcRemarkFormParms: { formFileRespVoList: read('remark') },
    carInfoList: [
      { ...car, kvrsFileRespVos: read('car'), purcRemarkFormParms: { formFileRespVoList: read('key') } },
      // On its page a file was hidden that isn't to be sent.
      { ...car, kvrsFileRespVos: read('hidden'), kvrsFileDtoList: [] },
    ],
  }
  expect(applicationOf(purchase)).toMatchObject({
    sellerInfo: { kvrsFileDtoList: sent('seller') },
    carCtrlPurcRemarkFormParms: { formFileDtoList: sent('remark') },
    carInfoList: [
      { kvrsFileDtoList: sent('car'), purcRemarkFormParms: { formFileDtoList: sent('key') } },
      { kvrsFileDtoList: [] },
    ],
  })
})

test('a draft that holds its files only as they are sent shows them again', () => {
  const draft: EditedPurchase = {
    ...begun,
    kvrsFileDtoList: sent('contract'),
    kvrsFileRespVos: [],
    carInfoList: [{ ...car, kvrsFileDtoList: sent('car') }],
  }
  expect(reopenedPurchase(draft)).toMatchObject({
    kvrsFileRespVos: read('contract'),
    carInfoList: [{ kvrsFileRespVos: read('car') }],
    carInfoMoney: '共1辆·¥98,000.50',
  })
})

test('a seller entered for a paper contract must be complete to sign by link', () => {
  const onPaper = { sellerTyp: '01', sellerName: '顾晓雯', signMod: '01' }
  const mistake = (signMod: '01' | '02', more = {}) =>
    sellerMistake({ ...begun, signMod, sellerInfo: { ...onPaper, ...more } })
  expect(mistake('01')).toBeUndefined()
  expect(mistake('02')).toBe('请选择证件类型')
  expect(mistake('02', { signMod: '02' })).toBeUndefined()
})
