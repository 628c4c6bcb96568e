/*
 * Checks how photographed papers fill in the car of a purchase, and when they must leave alone
 * what is already there. `openCar` shows the real form rows over a reactive record, with
 * `useCarData` handling the choices. The tests act on the page and then read that same record,
 * waiting with `callsDone` where a late answer could still change it.
 */
import { type Component, h, reactive } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { modelsOfVin, vinOfOne, vinOfSeveral } from '@backend/sample/carModels'
import { registrationNo } from '@backend/sample/recognition'
import { openView } from '@tests/app'
import { callsDone } from '@tests/browser'
import { chooseFiles, sampleFile } from '@tests/files'
import { opens, photograph, row, tap } from '@tests/form'
import CarFormDynamic from '@/components/forms/car-form-dynamic/car-form-dynamic.vue'
import { carRows } from '@/components/forms/cars/carRows'
import { certificateRows } from '@/components/forms/cars/certificateRows'
import { purchaseTemplate } from '@/components/forms/rules/companyPurchaseRules'
import { fileTypes } from '@/dict/fileTypes'
import { navigateBack } from '@/platform/pages'
import { groupOf } from '@/utils/files/fileGroups'
import GenerateVin from './generate-vin.vue'
import { emptyPurchase, layOver } from './record'
import { useCarData } from './useCarData'

const formTemplate = purchaseTemplate([...carRows, ...certificateRows], emptyPurchase())

/** A page with the rows of the car. */
async function openCar() {
  const record = reactive(emptyPurchase())
  await openView({
    setup() {
      // Called inside `setup`, and on the same record as the form, so that what it finds shows up
      // in the rows.
      const onChoose = useCarData(record)
      return () =>
        h(CarFormDynamic as Component, { record, formTemplate, onChoose }, { vinNo: () => h(GenerateVin, { record }) })
    },
  })
  return record
}

test('the papers tell the car, and a VIN from the car itself only takes over if it may', async () => {
  const record = await openCar()
  // Values that differ from those of the car to be found, so that a change can be told from no
  // change.
  layOver(record, { carModelId: '1', carBodyType: '9' })

  await photograph('行驶证')
  await opens('pages/carProcurement/vinOnCar')
  // The VIN fits several models, so the body type must stay until the user has picked one.
  expect(record.carBodyType).toBe('9')
  await tap(/3系 2021款 325Li/)
  await expect.element(row('车身类型').getByText('三厢车')).toBeVisible()
  expect(record).toMatchObject({ owner: '顾晓雯', vehicleLicenseOwner: '顾晓雯', firstLicDt: '2021-06-18' })

  const question = page.getByText('是否覆盖行驶证识别的VIN码')
  await photograph('VIN码照片')
  await expect.element(question).toBeVisible()
  await tap('取消')
  // Without this wait the next check could pass merely because an answer was still on its way.
  await callsDone()
  expect(record.vinNo).toBe(vinOfSeveral)
  await tap('删除')
  await photograph('VIN码照片')
  await expect.element(question).toBeVisible()
  const { carModelId, modelName: carBrand } = modelsOfVin[vinOfOne]![0]!
  // The record already has the very model that the second VIN leads to. Taking over that VIN must
  // then fill in the brand but keep the body type "9", unlike above, where the model changed.
  layOver(record, { carModelId, carBodyType: '9' })
  await tap('确定')
  await expect.poll(() => record.vinNo).toBe(vinOfOne)
  await callsDone()
  expect(record).toMatchObject({ carBrand, carBodyType: '9' })
})

test('the number of the certificate is read once, so that a mended one stays', async () => {
  const record = await openCar()
  // `count` is how many pictures the group must hold after this one: 1, then 2.
  async function addPicture(count: number) {
    // An exact match, because the label of the number's row begins with the same words.
    await page
      .getByText('机动车登记证', { exact: true })
      .element()
      .parentElement!.querySelector<HTMLElement>('.face')!
      .click()
    await opens('pages/creditApply/uploadImg')
    chooseFiles([await sampleFile('photo.jpg')])
    await tap('添加图片')
    await tap('从相册选择')
    await expect.poll(() => groupOf(record.kvrsFileDtoList, fileTypes.registration).filePathVoList).toHaveLength(count)
    await callsDone()
    await navigateBack()
  }
  await addPicture(1)
  await expect.poll(() => record.registrationNo).toBe(registrationNo)
  // The user corrects what was read; the second picture must not bring the first reading back.
  await row('机动车登记证编号').getByRole('textbox').fill('310021847207')
  await addPicture(2)
  await callsDone()
  expect(record.registrationNo).toBe('310021847207')
})
