/*
 * Opens real forms in a browser and types into them, then reads the outcome from the form's
 * values, the page or the callbacks. Some tests compose text through the browser's debugging
 * protocol, as an input method would. The VIN tests follow a look-up from the typed text to the
 * model in the record, either with the sample data or with replies that sendWith puts under the
 * test's control.
 */
import { defineComponent, h } from 'vue'
import { expect, test, vi } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { modelsOfVin, vinOfOne, vinOfSeveral } from '@backend/sample/carModels'
import { nextTap } from '@tests/form'
import { sendWith } from '@/api/endpoint'
import { text } from '@/components/forms/template/fields'
import { navigateTo, topPage, userBack } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import type { AnyField } from './formDynamicUtils'
import { openForm, row, tap } from './openForm'

test('typing into a field redraws no other', async () => {
  let drawn = 0
  const other: AnyField = {
    type: 'text',
    name: 'other',
    // The getter counts how often the label is read, which drawing the field has to do.
    get label() {
      drawn++
      return '备注'
    },
  }
  await openForm([text('name', '姓名'), other])
  const before = drawn
  await row('姓名').getByRole('textbox').fill('顾晓雯')
  expect(drawn).toBe(before)
})

test('the return key leads on, and a mistake comes into sight', async () => {
  const names = Array.from({ length: 40 }, (_, number) => `第${number + 1}项`)
  // Numbers start at 0, so number > 29 makes 第31项 the first required field, far below the two that
  // get filled.
  const { form } = await openForm(names.map((name, number) => text(name, name, { required: number > 29 })))
  await row('第1项').getByRole('textbox').click()
  // 乙 can only land in the second field if the return key has moved the focus there.
  await userEvent.keyboard('甲{Enter}乙')
  expect(form.noSubmit()).toMatchObject({ 第1项: '甲', 第2项: '乙' })

  await expect(form.submit()).rejects.toThrow('第31项不能为空')
  // The field must lie wholly within the window and leave the lowest 65 pixels free.
  const { top, bottom } = row('第31项').element().getBoundingClientRect()
  const heightOfBar = 65
  expect(top).toBeGreaterThan(0)
  expect(bottom).toBeLessThan(innerHeight - heightOfBar)
})

test('a text that may be emptied by a button is typed anew at once', async () => {
  const { form } = await openForm([text('name', '合伙方', { clear: true }), text('city', '城市')])
  const clear = page.getByRole('button', { name: '清除' })
  await row('城市').getByRole('textbox').fill('上海')
  await expect.element(clear).not.toBeInTheDocument()
  await row('合伙方').getByRole('textbox').fill('顾晓雯')
  // The input method still has its own plans for the last letters.
  await cdp().send('Input.imeSetComposition', { text: 'xian', selectionStart: 4, selectionEnd: 4 })
  await clear.click()
  await expect.element(clear).not.toBeInTheDocument()
  // Nothing clicks the field first, so these letters arrive only if clearing leaves the focus in
  // it.
  await userEvent.keyboard('Lin')
  // The exact match shows that neither the old name nor the unfinished 'xian' comes back.
  expect(form.noSubmit().name).toBe('Lin')
})

test('VINs are kept in capitals and the page sees no other', async () => {
  const vin = { inputType: 'vinNo' } as const
  const { reports, form } = await openForm([text('replaced', '置换车', vin), text('vinNo', 'VIN码', vin)])
  // This value is set by code rather than typed, and must be capitalised all the same.
  form.changeValue('replaced', 'lfv')
  await row('VIN码').getByRole('textbox').fill('lsv')
  await vi.waitFor(() => expect(reports.at(-1)?.vinNo).toBe('LSV'))
  // The reports are copies taken at each call, so a lower-case value that was passed on even
  // briefly would still be found here.
  expect(reports.filter(({ vinNo, replaced }) => vinNo === 'lsv' || replaced === 'lfv')).toEqual([])
  // Two letters are needed: if capitalising moved the caret to the end after the first, the result
  // would be 'ALSVB'.
  await userEvent.keyboard('{Home}ab')
  await expect.element(row('VIN码').getByRole('textbox')).toHaveValue('ABLSV')
})

test('a full VIN finds the model; of several the user picks one', async () => {
  const template: AnyField[] = [text('vin', 'VIN码', { vinToCarBrand: true, inputType: 'vinNo' })]
  const { form } = await openForm(template)
  const vin = row('VIN码').getByRole('textbox')
  // The look-up turns the VIN into capitals before it asks, so lower case finds the same model.
  await vin.fill(vinOfOne.toLowerCase())
  await vi.waitFor(() => expect(form.noSubmit().carBrand).toMatch(/^大众 迈腾 2018款/))

  // Several models open a page to pick from. Going back leaves the VIN without a model, and only
  // then does a confirmed entry of the same VIN ask again.
  await vin.fill(vinOfSeveral)
  await expect.element(page.getByText('筛选出4款车型')).toBeVisible()
  await userBack()
  // Nothing was picked, so the user may ask once more.
  await userEvent.type(vin, '{Enter}')
  await page.getByRole('button', { name: /330Li/ }).click()
  await expect.poll(() => form.noSubmit()).toMatchObject({ carModelId: '10009', carGuidePrice: '40.99' })
})

test('a card number counts once its field is left, not while the user copies the rest from another app', async () => {
  const onChoose = vi.fn()
  await openForm([text('cardNo', '卡号', { inputType: 'bankCardNo' }), text('name', '姓名')], { onChoose })
  const input = row('卡号').getByRole('textbox')
  await input.fill('6222021001123')
  // Dispatched by hand, the two events leave the input as the document's active element, unlike
  // the click on 姓名 below.
  for (const type of ['blur', 'focus']) input.element().dispatchEvent(new FocusEvent(type))
  expect(onChoose).not.toHaveBeenCalled()
  await row('姓名').getByRole('textbox').click()
  expect(onChoose.mock.calls).toEqual([['cardNo', '6222021001123']])
  // Leaving the field again with the number unchanged must not report it a second time.
  await input.click()
  await row('姓名').getByRole('textbox').click()
  expect(onChoose).toHaveBeenCalledOnce()
})

test('a VIN that the keyboard underlines is looked up once it stands', async () => {
  const { form } = await openForm([text('vin', 'VIN码', { vinToCarBrand: true, inputType: 'vinNo' })])
  const asked = vi.fn(async () => ({ data: { carVinModelList: [{ modelName: '大众 迈腾' }] } }))
  sendWith(asked)
  await row('VIN码').getByRole('textbox').click()
  const end = vinOfOne.length
  // The whole VIN is in the input but still being composed, so the form must neither hold it nor
  // ask about it until the blur.
  await cdp().send('Input.imeSetComposition', { text: vinOfOne, selectionStart: end, selectionEnd: end })
  expect(form.noSubmit().vin).toBeFalsy()
  expect(asked).not.toHaveBeenCalled()
  ;(document.activeElement as HTMLElement).blur()
  await vi.waitFor(() => expect(form.noSubmit().carBrand).toBe('大众 迈腾'))
})

// 'best' reduces several models to one, and the other VIN has just one, so both rows reach the
// question about replacing 奥迪 A4L.
test.each([
  ['the best match', 'best', vinOfSeveral],
  ['the only match', true, vinOfOne],
] as const)('%s takes the place of another model only if it may', async (_, vinToCarBrand, vinNo) => {
  const carBrand = '奥迪 A4L'
  const { form } = await openForm([text('vin', 'VIN码', { vinToCarBrand })], { defaultFormData: { carBrand } })
  const vin = row('VIN码').getByRole('textbox')
  await vin.fill(vinNo)
  await expect.element(page.getByText('车型替换确认')).toBeVisible()
  // A refusal counts as nothing found, which is why the return key below can bring the question up
  // again.
  await tap('取消')
  expect(form.noSubmit().carBrand).toBe(carBrand)
  await nextTap()
  await userEvent.type(vin, '{Enter}')
  await tap('确认替换')
  const { modelName, carModelId, modelGuidePrice } = modelsOfVin[vinNo]![0]!
  expect(form.noSubmit()).toMatchObject({ carBrand: modelName, carModelId, carGuidePrice: modelGuidePrice })
})

test('only the last VIN decides about the model', async () => {
  const { form } = await openForm([text('vin', 'VIN码', { vinToCarBrand: true })])
  // Holds the resolver of every request in the order of asking, so the test decides when each
  // answer arrives.
  const replies: ((reply: object) => void)[] = []
  sendWith(() => new Promise((resolve) => replies.push(resolve)))
  for (const letter of ['A', 'B', 'C']) await row('VIN码').getByRole('textbox').fill(letter.repeat(17))
  // Sixteen letters send no request but still outdate the one for C. The D request is therefore
  // replies[3].
  await row('VIN码').getByRole('textbox').fill('C'.repeat(16))
  await row('VIN码').getByRole('textbox').fill('D'.repeat(17))
  // The wanted answer comes first, so each later one would overwrite 车型3 if it were not dropped.
  const order = [3, 0, 1, 2]
  for (const turn of order) replies[turn]!({ data: { carVinModelList: [{ modelName: `车型${turn}` }] } })
  await vi.waitFor(() => expect(form.noSubmit().carBrand).toBe('车型3'))

  // Nor does a late answer open a page over the one that the user has gone on to.
  await row('VIN码').getByRole('textbox').fill('E'.repeat(17))
  for (const route of ['pages/carProcurement/vinOnCar', 'pages/uiDemo/uiDemo2'])
    setView(
      route,
      defineComponent(() => () => h('p')),
    )
  await navigateTo('/pages/uiDemo/uiDemo2')
  // Two models would normally open the page for picking, which must not happen now that another
  // page is on top.
  replies[4]!({ data: { carVinModelList: [{}, {}] } })
  // Nothing is expected to happen, so there is no event to wait for, only some time to let pass.
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(topPage.value!.route.route).toBe('pages/uiDemo/uiDemo2')
})
