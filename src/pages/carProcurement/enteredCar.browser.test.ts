/*
 * Tests how the purchase form fills itself from an entered car and what it keeps of the user's own
 * entries. A car gets in by its VIN, typed or photographed, by a choice from the list, by an order
 * in the address or by a draft. The tests prepare orders in the test back end, let the form take
 * over a car, and then look at the fields or at the draft that 保存并返回 leaves, whose JSON also shows
 * what has no visible row.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { describe } from '@backend/cars/applications'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { callerOf } from '@backend/core/sessions'
import { startFlow } from '@backend/core/workflow'
import { drafts } from '@backend/sample/drafts'
import { paper } from '@backend/sample/photos'
import { prePurchases } from '@backend/sample/prePurchases'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { choose, enter, opens, photograph, row, tap, type } from '@tests/form'
import { formConfigQuery } from '@/api/appForm'
import { filesOf, type StoredFile } from '@/api/files'
import { qryReplaceCarInfo } from '@/api/orderForm'
import { quickEnterDetail } from '@/api/quickEnter'
import { vehicleLicense } from '@/api/recognition'
import { fileTypes } from '@/dict/fileTypes'
import { navigateTo } from '@/platform/pages'

/**
 * Hands out the stored order for the tests to change, so that the form is later answered with the
 * new values. Where no order of C1001 has the status, the result is undefined despite the
 * exclamation mark.
 */
const orderAt = (status: string) => orders.find(({ ordSts, compId }) => ordSts === status && compId === 'C1001')!
const value = (label: string) => expect.element(row(label).getByRole('textbox'))
/**
 * For rows that show their value as plain text, where value would find no textbox. Prices appear
 * here as formatted, 200000 as 200,000.
 */
const shows = (label: string, text: string) => expect.element(row(label).getByText(text).first()).toBeVisible()

test('an entered car changes neither the price nor the trade that the user has decided on', async () => {
  await openApp('/pages/carProcurement/index')
  // The car was entered for another kind of trade and another partner than the user picks next. As
  // the VIN is typed last, its details arrive when the user's choices are already made.
  const car = Object.assign(orderAt('00'), { ownerAccProperty: 'PUBLIC', traderId: 'T101', traderName: '安行名车' })
  await choose('交易模式', '经纪模式')
  await choose('经纪方', '上海安行二手车经纪有限公司')
  await enter('采购合同价(元)', '200000')
  await type('VIN码', car.vinNo)
  await value('车牌号码').toHaveValue(car.carNo!)
  await shows('采购合同价(元)', '200,000')
  await shows('交易模式', '经纪模式')
  await shows('经纪方', '上海安行二手车经纪有限公司')
  await expect.element(row('交易方').getByText('安行名车')).not.toBeInTheDocument()
})

test('an affiliated purchase keeps its mode, whatever the company presets or the car was entered for', async () => {
  // The preset and the car both say PRIVATE, so the PUBLIC that is expected in the draft can come
  // from neither of them.
  const formJson = JSON.stringify([{ name: 'ownerAccProperty', defaultValue: 'PRIVATE' }])
  answerInstead(formConfigQuery, () => ({ formJson }))
  await openApp('/pages/index/index')
  const car = Object.assign(orderAt('00'), { ownerAccProperty: 'PRIVATE' })
  await navigateTo('/pages/carProcurement/index', { type: '02' })
  await expect.element(row('VIN码')).toBeVisible()
  await type('VIN码', car.vinNo)
  await value('车牌号码').toHaveValue(car.carNo!)
  await tap('保存并返回')
  await opens('pages/index/index')
  // A new draft is the last entry in drafts, so this reads the one that was just saved.
  expect(JSON.parse([...drafts.values()].at(-1)!.jsonStr)).toMatchObject({ purcTyp: '02', ownerAccProperty: 'PUBLIC' })
})

/** Photographs the licence of a car that nobody has entered. */
async function readLicence() {
  await photograph('行驶证')
  await opens('pages/carProcurement/vinOnCar')
  await tap(/3系 2021款 325Li/)
  // Waits until the licence has been taken over. Otherwise its values could still arrive after
  // those of the car that a test enters next.
  await value('车牌号码').toHaveValue('沪A6K518')
}

test.each([
  ['typed', (vinNo: string) => type('VIN码', vinNo)],
  [
    'photographed',
    async (vinNo: string) => {
      // The recognition answers with the VIN of the order picked in the test, whatever the photo
      // shows, so both cases lead to the same car.
      answerInstead(vehicleLicense, () => ({ vinNo }))
      await photograph('VIN码照片')
      await tap('确定')
    },
  ],
])('the licence of another car gives way to what is known of the entered one, whose VIN is %s', async (_how, tell) => {
  await openApp('/pages/carProcurement/index')
  // The order says 5.1 and the user enters 3.2. The plate and the brand have to come from the
  // order in spite of the licence, the mileage from the user.
  const { vinNo, carNo, carBrand } = Object.assign(orderAt('00'), { mileage: '5.1' })
  await enter('表显里程(万公里)', '3.2')
  await readLicence()
  await tell(vinNo)
  await value('车牌号码').toHaveValue(carNo!)
  await shows('品牌车型', carBrand)
  await shows('表显里程(万公里)', '3.2')
})

test('another car that is chosen begins without the papers of the one before', async () => {
  await openApp('/pages/carProcurement/index')
  // This car has no plate, no engine number and no files, so anything left over from the licence
  // would show up in the fields below.
  const { vinNo, carBrand } = Object.assign(orderAt('00'), { carNo: '', engineNo: '', ordCarFiles: [] })
  await readLicence()
  await tap('选择车辆')
  await opens('pages/carFastEnter/list')
  await page.getByText(vinNo).click()
  await opens('pages/carProcurement/index')
  await shows('品牌车型', carBrand)
  // The checks for empty fields would pass too early if answers were still on their way.
  await callsDone()
  await value('VIN码').toHaveValue(vinNo)
  await value('车牌号码').toHaveValue('')
  await value('发动机号').toHaveValue('')
  await expect.element(page.getByRole('button', { name: '删除' })).not.toBeInTheDocument()
})

test.each<[string, (vinNo: string, carNo: string) => Promise<unknown>]>([
  [
    'that is typed',
    async (vinNo, carNo) => {
      await type('VIN码', vinNo)
      await value('车牌号码').toHaveValue(carNo)
    },
  ],
  [
    'that is chosen, also where it can’t be read',
    async (vinNo) => {
      // With this call refused the form can't read the details of the chosen car. The papers of
      // the owner before have to go all the same.
      answerInstead(quickEnterDetail, () => refuse('系统繁忙'))
      await tap('选择车辆')
      await opens('pages/carFastEnter/list')
      await page.getByText(vinNo).click()
      await opens('pages/carProcurement/index')
    },
  ],
])('the papers of its owner go with an entered car, which gives way to one %s', async (_how, tell) => {
  await openApp('/pages/carProcurement/index')
  // Needs two different orders with status 00: one is entered first, with papers of its owner, and
  // the other then takes its place without any.
  const [one, other] = orders.filter(({ ordSts, compId }) => ordSts === '00' && compId === 'C1001')
  Object.assign(one!, { ordCarFiles: [paper(fileTypes.ownerIdFront), paper(fileTypes.transferMandate)] })
  Object.assign(other!, { ordCarFiles: [] })
  await type('VIN码', one!.vinNo)
  await value('车牌号码').toHaveValue(one!.carNo!)
  await callsDone()
  await tell(other!.vinNo, other!.carNo!)
  await callsDone()
  await tap('保存并返回')
  await opens('pages/index/index')
  const { kvrsFileDtoList } = JSON.parse([...drafts.values()].at(-1)!.jsonStr)
  // Apart from entries with the path '1', no file may be left, neither the owner's identity card
  // nor the mandate of the first car.
  expect(kvrsFileDtoList.flatMap(filesOf).filter(({ filePath }: StoredFile) => filePath !== '1')).toEqual([])
})

test('an entered car that is bought brings along what its order doesn’t tell, but for a price that has to be named', async () => {
  await openApp('/pages/index/index')
  const entry = { purcPrice: 0, engineNo: 'B48B20C1026', carVehicleType: '小型轿车' }
  const order = Object.assign(orderAt('00'), entry)
  // The vehicle type is given twice: 中型客车 through describe and 小型轿车 in the entry. The form must
  // show the first, while the engine number has to come along from the entry.
  describe(order, { carVehicleType: '中型客车' })
  const { carId, carOrderNo } = order
  await navigateTo('/pages/carProcurement/index', { type: '03', carId, carOrderNo })
  await value('发动机号').toHaveValue('B48B20C1026')
  await value('行驶证车辆类型').toHaveValue('中型客车')
  // The purcPrice of 0 must not pass for a price, so the field still asks for one.
  await shows('采购合同价(元)', '请输入')
})

test('whoever buys a car from whom stays when the car is read once more, or another one takes its place', async () => {
  await openApp('/pages/index/index')
  const { carOrderNo, signSaleVo } = prePurchases.find((order) => order.signSaleVo?.sellerTyp === '01')!
  const order = Object.assign(orders.get(carOrderNo)!, { purcPersonId: 'U2' })
  describe(order, { purcSignMethod: 'OFFLINE', otherPurcFee: '300', saleInvoicePrice: '92000' })
  const exchange = { purcReplaceCarOrderNo: 'OD1', purcReplaceVinNo: 'LSVAA49J132047371', replaceCarPurcDdtAmt: 20_000 }
  // The answer names these fields differently from the form: carPurcReplaceFlg is found in the
  // draft as carReplaceFlg, purcReplaceCarOrderNo as replaceCarOrderNo.
  answerInstead(qryReplaceCarInfo, () => ({ carPurcReplaceFlg: 'Y', ...exchange }))
  // The first car may have the same status and company, so it is left out by identity. The loop
  // below needs two different cars.
  const other = orders.find((one) => one.ordSts === '00' && one.compId === 'C1001' && one !== order)!
  Object.assign(other, { purcPrice: 90_000, ordCarFiles: [paper(fileTypes.drivingLicence)] })
  await navigateTo('/pages/carProcurement/index', { type: '03', carId: order.carId, carOrderNo })
  await type('售车人联系电话', '13800003333')
  for (const { vinNo, carNo } of [order, other]) {
    // Emptied first, so that typing the VIN is a change even for the car that the form already
    // holds. The first round reads the same car again, the second replaces it.
    await type('VIN码', '')
    await type('VIN码', vinNo)
    await callsDone()
    await value('车牌号码').toHaveValue(carNo!)
  }
  await tap('保存并返回')
  await opens('pages/index/index')
  const { kvrsFileDtoList, ...purchase } = JSON.parse([...drafts.values()].at(-1)!.jsonStr)
  // Only carId and purcPrice follow the second car. The seller with the new phone number, the
  // buyer, the way of signing, the fees and the exchange stay as the first order had them, with
  // purcPersonId now called purchaser.
  expect(purchase).toMatchObject({
    signSaleVo: { ...signSaleVo, sellerTel: '13800003333' },
    purchaser: 'U2',
    purcSignMethod: 'OFFLINE',
    otherPurcFee: '300',
    saleInvoicePrice: '92000',
    carReplaceFlg: 'Y',
    replaceCarOrderNo: 'OD1',
    replaceCarPurcDdtAmt: 20_000,
    carId: other.carId,
    purcPrice: 90_000,
  })
  const files: string[] = kvrsFileDtoList.flatMap(filesOf).map(({ filePath }: StoredFile) => filePath)
  // The driving licence comes with the second car, while both sides of the seller's identity card
  // stay with the purchase. The comparison also holds the files to this order.
  const papers = [fileTypes.drivingLicence, fileTypes.sellerIdFront, fileTypes.sellerIdBack]
  expect(files.filter((path) => path.startsWith('sample'))).toEqual(papers.map((type) => `sample/paper/${type}.jpg`))
})

test('the draft of a returned purchase keeps its car', async () => {
  await openApp('/pages/index/index')
  const { carId, carOrderNo, carNo } = orderAt('042')
  const choosing = page.getByRole('button', { name: '选择车辆', exact: true })
  await navigateTo('/pages/carProcurement/index', { carId, carOrderNo, back: 'back' })
  await value('车牌号码').toHaveValue(carNo!)
  await tap('保存并返回')
  await opens('pages/index/index')
  await navigateTo('/pages/carProcurement/index')
  // An empty form lets the user choose a car. The button has to vanish once the draft is used,
  // because that purchase keeps its car.
  await expect.element(choosing).toBeVisible()
  await tap('草稿箱')
  await page.getByRole('button', { name: '使用' }).first().click()
  await opens('pages/carProcurement/index')
  await value('车牌号码').toHaveValue(carNo!)
  await expect.element(choosing).not.toBeInTheDocument()
})

test('a draft of a returned purchase goes on after another return, and gives way to what others have submitted', async () => {
  await openApp('/pages/index/index')
  const order = orderAt('042')
  const { carOrderNo, compId } = order
  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  await tap('修改提交')
  await opens('pages/carProcurement/index')
  await type('售车人联系电话', '13800003333')
  await tap('保存并返回')
  await opens('pages/orderDetail/index')
  // Starts from an empty form and takes the first draft in the box, which has to be the one saved
  // before.
  const useDraft = async () => {
    await navigateTo('/pages/carProcurement/index')
    await tap('草稿箱')
    await page.getByRole('button', { name: '使用' }).first().click()
  }
  // Another user starts a flow for the same order. The draft must still open, which the phone
  // number typed before proves.
  startFlow('70', callerOf('U2', compId), { carOrderNo, taskSummarize: '采购价80,000.00元' })
  await useDraft()
  await value('售车人联系电话').toHaveValue('13800003333')
  await tap('保存并返回')
  await opens('pages/orderDetail/index')

  // Now the status itself moves on from 042 to 041. The draft is no longer used: a message
  // appears, and the detail page of the order opens in place of the form.
  order.ordSts = '041'
  await useDraft()
  await expect.element(page.getByText('采购已有变化，请在最新内容上修改')).toBeVisible()
  await opens('pages/orderDetail/index')
})

test('the draft of another car doesn’t take the order of a returned one', async () => {
  await openApp('/pages/index/index')
  const { carId, carOrderNo } = orderAt('042')
  const draft = drafts.find(({ draftTyp }) => draftTyp === '01')!
  // The form first holds the returned order, so its carOrderNo and back mark are in place when the
  // draft of another car is loaded over them.
  await navigateTo('/pages/carProcurement/index', { carId, carOrderNo, back: 'back' })
  await tap('草稿箱')
  await page.getByRole('button', { name: '使用' }).first().click()
  await value('VIN码').toHaveValue(JSON.parse(draft.jsonStr).vinNo)
  await tap('保存并返回')
  await opens('pages/index/index')
  // The form is saved into the same draft, found by its id. With purcBack empty it no longer
  // counts as the draft of a returned purchase.
  expect(JSON.parse(drafts.get(draft.id)!.jsonStr)).toMatchObject({ purcBack: '' })
})
