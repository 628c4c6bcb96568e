/*
 * Tests the car form for adding and for editing, from the photo to the record that is sent.
 * Recognition fills fields, the user corrects some of them, and the record must carry both along
 * with whatever the form does not show. Where the content of the record matters, sentTo catches it
 * in place of the endpoint; the picker test lets the car reach the store, because the list has to
 * show it afterwards. Cars to edit are looked up in the store by their properties, not by a fixed
 * number.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { modelsOfVin, vinOfSeveral } from '@backend/sample/carModels'
import { registrationNo } from '@backend/sample/recognition'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { chooseFiles, sampleFile } from '@tests/files'
import { choose, enter, opens, photograph, photographOnPage, row, tap, type } from '@tests/form'
import { addCarInfo, carInfoUpdate, queryDetail, type StdCarRecord } from '@/api/carInfo'
import { asSent, filesOf } from '@/api/files'
import { navigateTo, userBack } from '@/platform/pages'
import { groupOf } from '@/utils/files/fileGroups'

const route = 'pages/pagesStandard/carInfoMent/carAdd/index'
const photoPage = 'pages/pagesStandard/carInfoMent/common/imageList'
const textOf = (label: string) => row(label).getByRole('textbox')

/**
 * The returned array is filled later, at each call, so read it only after the form has been
 * submitted. The endpoint answers with nothing, and the store stays unchanged.
 */
function sentTo(endpoint: typeof addCarInfo) {
  const sent: StdCarRecord[] = []
  answerInstead(endpoint, (record) => void sent.push(record))
  return sent
}

test('a photo of the licence describes a new car, which is then in the list', async () => {
  await openApp(`/${route}`, { as: 'standard' })
  const sent = sentTo(addCarInfo)
  await photograph('行驶证照片')
  await expect.element(textOf('VIN码')).toHaveValue(vinOfSeveral)
  // This VIN fits several models; the form is expected to take the first, with its id and guide
  // price.
  const { modelName: carBrand, carModelId, modelGuidePrice: carGuidePrice } = modelsOfVin[vinOfSeveral]![0]!
  await expect.element(row('品牌车型').getByText(carBrand)).toBeVisible()
  await type('发动机号', 'b48-9021')
  await enter('销售标价', '15.8')
  await choose('交强险', '是')
  await tap('提交')
  await opens('pages/pagesStandard/carInfoMent/carList/index')
  expect(sent[0]).toMatchObject({ carBrand, carModelId, carGuidePrice, firstLicDt: '2021-06-18' })
  // The engine number was typed as b48-9021 and has to be sent in capitals.
  expect(sent[0]).toMatchObject({ engineNo: 'B48-9021', networkPrice: '15.8', carCompulsoryInsureFlg: 'Y' })
  // Neither status was entered: a new car starts with these two.
  expect(sent[0]).toMatchObject({ inventorySts: 'NOT_MARK', microStoreSts: 'PUTAWAY' })
  expect(groupOf(sent[0]!.kvrsFileDtoList, '142').filePathVoList).toHaveLength(1)
})

test('a picker that has opened the form is shown again once the car is added, whose licence was photographed beside the VIN', async () => {
  await openApp('/pages/pagesStandard/signMent/signAdd/selectCar', { as: 'standard' })
  await navigateTo(`/${route}`, { back: 'list', navigate: 'back' })
  // The files have to be ready before the tap that opens the chooser.
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('拍照识别')
  await expect.element(textOf('VIN码')).toHaveValue(vinOfSeveral)
  // The VIN may show before the other calls have ended, and the photo must be part of the record
  // when it is submitted.
  await callsDone()
  await tap('提交')
  await opens('pages/pagesStandard/signMent/signAdd/selectCar')
  // A map keeps the order of insertion, so the last order is the car just added.
  const { carBrand, ordCarFiles } = [...orders.values()].at(-1)!
  expect(groupOf(ordCarFiles, '142').filePathVoList).toHaveLength(1)
  await expect.element(page.getByText(carBrand).first()).toBeVisible()
})

test('an edited car keeps what the form has no place for, and a corrected number', async () => {
  await openApp('/pages/mine/mine', { as: 'standard' })
  const typesOf = (files: { fileType: string }[] = []) => files.map(({ fileType }) => fileType)
  const lacksPlace = (types: string[]) => types.includes('143') && !types.includes('108')
  // Type 143 stands for files that the form has no place for; 108 must be missing, so that the
  // photo taken below surely adds a group.
  const { carOrderNo } = orders.find((car) => car.compId === 'C1002' && lacksPlace(typesOf(car.ordCarFiles)))!
  // The files are split off because they are compared by type, apart from the other fields.
  const { kvrsFileDtoList, ...stored } = await queryDetail({ carOrderNo })
  await navigateTo(`/${route}`, { carOrderNo })
  const sent = sentTo(carInfoUpdate as typeof addCarInfo)

  await tap('证件照片')
  await opens(photoPage)
  await photographOnPage('机动车登记证')
  await userBack()
  await opens(route)
  await expect.element(textOf('机动车登记证编号')).toHaveValue(registrationNo)
  // Corrects the recognised number. The second visit to the photo page, without a new photo, must
  // not bring the recognised one back.
  await type('机动车登记证编号', '310021847207')
  await tap('证件照片')
  await opens(photoPage)
  await userBack()
  await opens(route)
  await callsDone()
  await tap('提交')
  await expect.poll(() => sent.length).toBe(1)
  expect(sent[0]).toMatchObject({ ...asSent(stored), registrationNo: '310021847207', carBizScene: 'CAR_UPT' })
  // Groups without a file are left out of the comparison, and both sides are sorted, as the order
  // of the groups does not matter.
  const sentFiles = sent[0]!.kvrsFileDtoList?.filter((group) => filesOf(group).length)
  expect(typesOf(sentFiles).toSorted()).toEqual([...typesOf(kvrsFileDtoList), '108'].toSorted())
  await expect.element(page.getByText('提交成功')).toBeVisible()
})

test.each([
  ['a bought car', 'manager', 'C1001', '09', true],
  ['a car that was merely entered', 'manager', 'C1001', '00', false],
  ['a car of the standard edition', 'standard', 'C1002', '09', false],
] as const)('the purchase price of %s', async (_, as, company, status, isAgreed) => {
  await openApp('/pages/mine/mine', { as })
  const { carOrderNo } = orders.find(({ compId, ordSts }) => compId === company && ordSts === status)!
  await navigateTo(`/${route}`, { carOrderNo })
  const price = row('采购价').getByRole('button').first()
  await expect.element(price).toBeVisible()
  // This check does not retry, so the price has to be visible before its state is read.
  expect(price.element().ariaDisabled === 'true').toBe(isAgreed)
})
