/*
 * Mounts the price tags in a browser and checks the picture that they give to their parent. Refs
 * of this module play the parent: picture goes in as a prop and comes back through the update
 * event, costs change while the view is open, and given records what was passed on. The replies
 * are set with answerInstead before open, so that the view finds them from the start.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h, ref } from 'vue'
import { answerInstead, openView } from '@tests/app'
import { opens, tap } from '@tests/form'
import { type Highlights, priceTagInfo, saveCarDispList, type SharedCar } from '@/api/share'
import PriceTags from './price-tags.vue'

const car: SharedCar = { carBrand: '宝马 3系 2021款 325Li', vinNo: 'LBV5S3102MSH12345', carMercNm: '安行名车' }
const picture = ref('')
/**
 * Empty strings are recorded too, since they show that the old picture was taken back before the
 * new one came.
 */
const given: string[] = []
const costs = ref({})

const open = () => {
  picture.value = ''
  return openView(() =>
    h(PriceTags, {
      carOrderNo: '1',
      car,
      costs: costs.value,
      path: 'pages/applet/carShare?shareId=1',
      picture: picture.value,
      'onUpdate:picture': (shown: string) => given.push((picture.value = shown)),
    }),
  )
}
const poster = (place: number) => page.getByRole('button', { name: `价签${place}`, exact: true })
const shownOn = (place: number) => poster(place).element().querySelector('img')?.src
const says = (text: string) => expect.element(page.getByText(text)).toBeVisible()

/** The next picture of the chosen poster, which must be the one that is shown. */
async function nextPicture(place: number, before = '') {
  // With the earlier picture as before, the wait goes on until another has come; an empty one
  // doesn't count either.
  await expect.poll(() => picture.value && picture.value !== before).toBe(true)
  expect(picture.value).toBe(shownOn(place))
  const bitmap = await createImageBitmap(await (await fetch(picture.value)).blob())
  // The poster's 100 by 170 units at 8 pixels each.
  expect([bitmap.width, bitmap.height]).toEqual([800, 1360])
  return picture.value
}

test('the chosen poster is given on as it is shown, whatever changes it', async () => {
  let highlights: Highlights = { chooseCarDispList: ['天窗'], noChooseCarDispList: ['座椅加热'] }
  answerInstead(priceTagInfo, () => ({ ...highlights, dimPriceMap: { exact: '12.58万', hidden: '1X万' } }))
  // What is saved comes back with the next reply of priceTagInfo, as it would from a backend.
  answerInstead(saveCarDispList, (chosen) => void (highlights = chosen))
  await open()
  await poster(8).click()
  const first = await nextPicture(8)

  costs.value = { inventPurcPrice: 10.8 }
  const withCosts = await nextPicture(8, first)

  const others = shownOn(1)
  vi.spyOn(Math, 'random').mockReturnValue(0.9)
  await tap('模糊标价')
  const blurred = await nextPicture(8, withCosts)
  // The exact price can't be sent in between.
  expect(given.slice(-2)).toEqual(['', blurred])
  // Blurring leaves the posters that weren't chosen as they were; the first stands for them here.
  expect(shownOn(1)).toBe(others)

  await poster(1).click()
  const before = await nextPicture(1, blurred)
  await tap('更换配置')
  await opens('pages/carConfig/index')
  await page.getByRole('checkbox', { name: '座椅加热' }).click()
  await tap('确定')
  await opens('pages/uiDemo/uiDemo')
  await nextPicture(1, before)
})

const dimPriceMap = { exact: '12.58万' }

test.each([
  ['模糊标价', '请先完成价格标记', undefined],
  ['模糊标价', '请选择需要模糊标价的价签图片', dimPriceMap],
  ['预览', '请选择需要预览的价签图片', dimPriceMap],
])('%s without what it needs: %s', async (button, text, dimPriceMap) => {
  // Without dimPriceMap the view asks for price marks first; with it, the missing choice of a
  // poster is what stops the tap.
  answerInstead(priceTagInfo, () => ({ chooseCarDispList: [], noChooseCarDispList: [], dimPriceMap }))
  await open()
  await tap(button)
  await says(text)
})
