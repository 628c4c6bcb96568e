/*
 * Runs the template-driven form as a page would: `openForm` mounts it with a template and a
 * record, `given` replaces its props, `reports` collects what it tells the page, and `row` and
 * `tap` act as the user. `noSubmit` reads the values without checks, `submit` rejects while
 * something is missing. Backend answers are swapped through `answerInstead` or `sendWith`, so that
 * late, empty and refused replies can be played. Two tests mount the form themselves, with a
 * record edited in place or with two forms on a page.
 */
import { type Component, defineComponent, h, nextTick, reactive, ref, shallowRef } from 'vue'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { answerInstead, openView } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { queryCustomSign } from '@/api/agreement'
import { endpoint, sendWith } from '@/api/endpoint'
import { sentGroup, type FileRecord } from '@/api/files'
import { Refusal } from '@/api/refusal'
import { optional, required, unchecked } from '@/components/forms/rules/rules'
import { asks, select, text, tiles } from '@/components/forms/template/fields'
import type { SelectField, TextField } from '@/components/forms/template/fieldTypes'
import { tradeParty } from '@/components/forms/template/trade'
import type { AnyRecord } from '@/utils/keys'
import { useDemands } from '@/composables/useDemands'
import { type Submit, useSubmit } from '@/composables/useSubmit'
import { topPage, usePage } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { optionsOfCodes } from '@/utils/options'
import CarFormDynamic from './car-form-dynamic.vue'
import { everyField, filled } from './fixture'
import type { FormOf } from './form'
import type { AnyField, FormValues } from './formDynamicUtils'
import { openForm, row, says, tap } from './openForm'

test('defaults give way to the record, and the page hears of every change', async () => {
  const template: TextField<AnyRecord>[] = [
    text('name', '姓名', { defaultValue: '顾' }),
    text('city', '城市', { defaultValue: '上海' }),
  ]
  const { form, given, reports } = await openForm(template, { defaultFormData: { name: null } })
  // The first report holds the defaults alone. `selectBankProCity` is there though no field of the
  // template names it.
  expect(reports[0]).toEqual({ selectBankProCity: '', name: '顾', city: '上海' })
  // null in the record is a value and beats the default 顾, while the city, which the record lacks,
  // keeps 上海.
  await vi.waitFor(() => expect(reports.at(-1)).toEqual({ selectBankProCity: '', name: null, city: '上海' }))

  // Only the template is replaced, so the name stays null and the new demand must stop it. The
  // props arrive with the next drawing, hence the repeated tries.
  given.value = { formTemplate: template.map((field) => ({ ...field, required: true })) }
  await vi.waitFor(() => expect(form.submit()).rejects.toThrow(Refusal))
  await says('姓名不能为空')
  given.value = { ...given.value, defaultFormData: { name: '林' } }
  await vi.waitFor(async () => expect(await form.submit()).toMatchObject({ name: '林', city: '上海' }))

  // A record in the markup is a new one whenever the page is drawn.
  await row('姓名').getByRole('textbox').fill('林晓')
  // An object with equal content must not count as a new record, or it would overwrite 林晓, which
  // was typed since.
  given.value = { ...given.value, defaultFormData: { name: '林' } }
  await nextTick()
  expect(form.noSubmit().name).toBe('林晓')
})

const groups = endpoint<{ type: unknown }, { id: number; name: string }[]>('GET /groups')
/**
 * The last function returns either the parameters of the request or a text that tells the user why
 * nothing can be asked yet.
 */
const group: AnyField = select('group', '费用组', {
  options: asks(groups, ['name', 'id'], ({ kind }) => (kind ? { type: kind } : '请选择费用类别')),
})

test('options follow the value that they depend on', async () => {
  const { form } = await openForm([text('kind', '费用类别'), group])
  await row('费用组').getByRole('button').click()
  await expect.element(page.getByText('请选择费用类别')).toBeVisible()

  // Keeps the open reply of each type, so that the test decides when and in what order answers
  // arrive. Calling the one for 人 with 10 answers with ten rows, 人0 to 人9, whose ids are 0 to 9.
  const replies: Record<string, (count: number) => void> = {}
  const send = vi.fn((_method: string, _path: string, parameters: object) => {
    const { type } = parameters as { type: string }
    const list = (count: number) => Array.from({ length: count }, (_, id) => ({ id, name: `${type}${id}` }))
    return new Promise((resolve) => (replies[type] = (count) => resolve({ data: list(count) })))
  })
  sendWith(send)
  form.changeValue('kind', '车')
  await vi.waitFor(() => expect(replies.车).toBeDefined())
  // The kind changes while the request for 车 is still open, and the group is set before its
  // options are known.
  form.setFormDataValue({ kind: '人', group: '9' })
  await vi.waitFor(() => expect(replies.人).toBeDefined())
  replies.人!(10)
  await expect.element(row('费用组').getByRole('button', { name: '人9' })).toBeVisible()
  // The answer to the outdated question comes last and with two rows. It must not replace the ten,
  // whose list has a search box.
  replies.车!(2)
  await row('费用组').getByRole('button').first().click()
  await expect.element(page.getByPlaceholder('请输入搜索的关键词')).toBeVisible()
  await tap('取消')

  // An answer without rows is final until the value changes or the user taps.
  form.changeValue('kind', '无')
  await vi.waitFor(() => expect(replies.无).toBeDefined())
  // The old group stays while the answer is open; it is the empty answer below that clears it.
  expect(form.noSubmit().group).toBe('9')
  replies.无!(0)
  await vi.waitFor(() => expect(form.noSubmit().group).toBe(''))
  // The options don't depend on the remark, so its change must not repeat the request.
  form.changeValue('remark', '1')
  await vi.waitFor(() => expect(form.noSubmit().remark).toBe('1'))
  expect(send).toHaveBeenCalledTimes(4)
  await row('费用组').getByRole('button').first().click()
  expect(send).toHaveBeenCalledTimes(5)

  // Neither does a refusal come back with each letter that is typed elsewhere.
  send.mockRejectedValueOnce({ msg: '系统繁忙' })
  form.changeValue('kind', '其他')
  await vi.waitFor(() => expect(send).toHaveBeenCalledTimes(6))
  form.changeValue('remark', '2')
  await vi.waitFor(() => expect(form.noSubmit().remark).toBe('2'))
  expect(send).toHaveBeenCalledTimes(6)
})

test('of several choices those without an option neither count nor come back', async () => {
  const options = ['备胎', '脚垫'].map((label) => ({ label, value: label }))
  // 说明书 has no option. Were it counted, it would fill one of the two places, and 备胎 and 脚垫 could
  // not both be chosen.
  const extras: AnyField = { type: 'select-multiple', name: 'extras', label: '随车物品', options, maxCount: 2 }
  const { form } = await openForm([extras], { defaultFormData: { extras: ['说明书', '备胎'] } })
  expect(form.noSubmit().extras).toEqual(['说明书', '备胎'])
  await row('随车物品').getByRole('button', { name: '备胎' }).click()
  await page.getByRole('checkbox', { name: '脚垫' }).click()
  await tap('确定')
  await vi.waitFor(() => expect(form.noSubmit().extras).toEqual(['备胎', '脚垫']))
})

test('a new choice clears what depended on the old one', async () => {
  // The values run from '0' to '9'. The first field begins at '1' and the second forbids '0', so a
  // sheet that is confirmed without a move gives '1' in both.
  const options = Array.from({ length: 10 }, (_, value) => ({ value: String(value), label: `第${value}项` }))
  const choice: SelectField<AnyRecord> = { type: 'select', name: 'few', label: '少', clearValueKey: ['name'] }
  const { form } = await openForm([
    { ...choice, options: options.slice(1) },
    { ...choice, options, name: 'many', label: '多', mayNotSelect: ['0'] },
  ])
  for (const label of ['少', '多']) {
    form.changeValue('name', '顾晓雯')
    await row(label).getByRole('button').click()
    await tap('确定')
    await vi.waitFor(() => expect(form.noSubmit().name).toBe(null))
  }
  expect(form.noSubmit()).toMatchObject({ few: '1', many: '1' })
})

test('a tap on the label of a choice opens it, unless it is locked', async () => {
  const field: AnyField = select('sign', '签约', { options: optionsOfCodes({ 线上: '电子签约' }) })
  const { given } = await openForm([field])
  const sheet = page.getByText('电子签约')
  await row('签约').getByText('签约', { exact: true }).click()
  await expect.element(sheet).toBeVisible()
  await tap('取消')
  await expect.element(sheet).not.toBeVisible()
  given.value = { formTemplate: [field], disabled: true }
  await nextTick()
  await row('签约').getByText('签约', { exact: true }).click()
  await nextTick()
  await expect.element(sheet).not.toBeVisible()
})

test('a page may take a choice back', async () => {
  const options = ['电子', '线下'].map((label) => ({ label, value: label }))
  const { form } = await openForm([{ type: 'select', name: 'sign', label: '签约', options, defaultValue: '线下' }], {
    // The comparison comes first: a report that arrives before `openForm` has returned would find
    // `form` unassigned. The default 线下 doesn't get past it.
    onFormDataChange: ({ sign }) => sign === '电子' && form.changeValue('sign', '线下'),
  })
  await row('签约').getByRole('button').click()
  await page.getByText('电子').click()
  await tap('确定')
  // The row has to show the value that the page put back, not the one just confirmed in the sheet.
  await expect.element(row('签约').getByRole('button', { name: '线下' })).toBeVisible()
})

test('a page field opens its page and takes the answer', async () => {
  const mode: AnyField = text('ownerAccProperty', '交易模式')
  // A copy of the shared field with two additions: a button that clears it, and `traderTyp`, which
  // is emptied with a new choice.
  const { form } = await openForm([mode, { ...tradeParty, clear: true, clearValueKey: ['traderTyp'] } as AnyField])
  await row('交易方').getByRole('button').click()
  // The field needs the trade mode before its page can open; until then it names what is missing.
  await expect.element(page.getByText('[交易模式] 不能为空')).toBeVisible()
  await row('交易模式').getByRole('textbox').fill('PUBLIC')
  await row('交易方').getByRole('button').click()
  await page.getByText('安行名车（上海）有限公司').click()
  await expect.element(row('交易方').getByText('安行名车（上海）有限公司')).toBeVisible()
  expect(form.noSubmit()).toMatchObject({ traderId: 'T101', traderTyp: null })
  await row('交易方').getByRole('button', { name: '清除' }).click()
  expect(form.noSubmit()).toMatchObject({ traderId: '', traderName: '' })
})

test('a locked page field opens only to read', async () => {
  const opened = defineComponent(() => () => h('p', JSON.stringify(usePage().query)))
  setView('pages/uiDemo/uiDemo3', opened)
  const field: AnyField = { type: 'to-page', name: 'fee', label: '费用', url: '/pages/uiDemo/uiDemo3?a=1' }
  const { given } = await openForm([field], { disabled: true, defaultFormData: { fee: [1] } })
  // `force` skips the driver's wait for an element that can be clicked; the page on top must stay
  // the same.
  await row('费用').getByText('已完善').click({ force: true })
  expect(topPage.value?.route.route).toBe('pages/uiDemo/uiDemo')
  given.value = { ...given.value, formTemplate: [{ ...field, disabledIsTo: true }] }
  await nextTick()
  await row('费用').getByText('已完善').click()
  // The query of the field's own address is kept, and the lock is passed on beside it.
  await expect.poll(() => topPage.value?.query).toEqual({ a: '1', disabled: 'true', dis: 'true' })
})

test('another bank empties what belonged to the old one', async () => {
  const template: AnyField[] = [
    { type: 'select-bank', name: 'acctBnk', label: '开户银行' },
    { type: 'select-city', name: 'accountCity', label: '开户行城市' },
  ]
  const { form } = await openForm(template)
  await row('开户行城市').getByRole('button').click()
  await expect.element(page.getByText('请选择开户银行')).toBeVisible()
  const place = { accountProvince: '江苏省', accountCity: '苏州市', acctBrBnk: '园区支行', acctBrBnkNo: '102' }
  form.setFormDataValue({ acctBnk: '招商银行', selectBankProCity: '江苏省--苏州市', ...place })
  await row('开户银行').getByText('招商银行').click()
  await page.getByText('中国工商银行').click()
  await tap('确定')
  await vi.waitFor(() => expect(form.noSubmit()).toMatchObject({ acctBnk: '中国工商银行', acctBrBnk: '' }))
  await row('开户行城市').getByRole('button').click()
  await tap('确定')
  const { selectBankProCity, accountProvince, accountCity } = form.noSubmit()
  // One text for the city field, two for the record: 江苏省 and 苏州市 would be joined to 江苏省--苏州市.
  expect(selectBankProCity).toBe(`${accountProvince}--${accountCity}`)
  expect(accountCity).toBeTruthy()
})

test('a photo is kept and read into the form', async () => {
  const photo: AnyField = {
    type: 'file',
    label: '行驶证',
    fileType: '114',
    max: 1,
    reads: { document: 'vehicleLicenseVEH', fills: { registerDate: 'firstLicDt' } },
  }
  const { form, given } = await openForm([photo, { type: 'date-picker', name: 'firstLicDt', label: '首次上牌' }])
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('添加图片')
  await tap('相册选择')
  await expect.element(row('首次上牌').getByText('2021-06-18')).toBeVisible()
  // No field of the template has type 113, yet the file must be kept, in a group of its own.
  form.addWxFile({ fileType: '113', filePath: 'contract.pdf', fileUrl: 'https://example.com/contract.pdf' })
  const files = () => form.noSubmit().kvrsFileDtoList as FileRecord[]
  const taken = files()
  expect(taken).toMatchObject([
    { fileType: '114', filePathVoList: [{ ossFilePathList: [expect.any(String), expect.any(String)] }] },
    { fileType: '113', filePathVoList: [{ filePath: 'contract.pdf' }] },
  ])

  // An older draft holds the files as they were sent.
  given.value = { ...given.value, defaultFormData: { kvrsFileDtoList: taken.map(sentGroup) } }
  // Sent groups carry paths without addresses; the form has to end up with the same full record as
  // before.
  await vi.waitFor(() => expect(files()[0]).toEqual(taken[0]))
  await page.getByRole('button', { name: '删除' }).first().click()
  // Removing the photo empties the list of its group; the group itself stays, so the other keeps
  // its place.
  await vi.waitFor(() => expect(files()).toMatchObject([{ filePathVoList: [] }, {}]))
})

test('amounts come from the keypad, and a range warns when its ends are the wrong way round', async () => {
  const { form } = await openForm([
    text('price', '采购价', { inputType: 'money', decimalPlaces: 1 }),
    { type: 'section', label: '期望价格', frontName: 'from', queenName: 'to' },
  ])
  await row('采购价').getByRole('button').click()
  // The keys are 8, point, 5 and 5. With one decimal place the last 5 is not taken, so the value
  // is 8.5, shown as 8.50.
  for (const key of '8.55') await tap(key)
  await tap('确认')
  await expect.element(row('采购价')).toHaveTextContent('¥ 8.50')
  await row('期望价格').getByLabelText('起').fill('10')
  await row('期望价格').getByLabelText('止').fill('9')
  await userEvent.tab()
  await expect.element(page.getByText('结束值必须大于开始值')).toBeVisible()
  // The range only warns: the wrong ends stay in the values.
  expect(form.noSubmit()).toMatchObject({ price: '8.5', from: '10', to: '9' })
})

test('every field shows its value, locked and to be read only', async () => {
  const texts = [
    '黑色',
    '2024-01-01 至 2024-12-31',
    '个人车主',
    '备胎、说明书',
    '中国工商银行',
    '安行名车（上海）有限公司',
  ]
  const { given } = await openForm(everyField, { defaultFormData: filled, disabled: true })
  for (const shown of texts) await says(shown)
  // Gathers the inputs of the whole form, so that a new type of field in `everyField` is covered
  // without a change here.
  const open = [...document.querySelectorAll<HTMLInputElement>('.car-form-dynamic :is(input, textarea)')]
  expect(open.filter(({ disabled }) => !disabled)).toEqual([])
  await row('是否贷款').getByRole('button').last().click({ force: true })
  await expect.element(page.getByText('取消')).not.toBeInTheDocument()

  // To be read only means more than locked: plain text takes the place of inputs, also for the
  // amount and the range.
  given.value = { ...given.value, previewMode: true }
  for (const shown of [...texts, '158,000.00', '10-12']) await says(shown)
  expect(document.querySelector('.car-form-dynamic :is(input, textarea)')).toBeNull()
})

test('only a form that can be filled in asks for something', async () => {
  const formTemplate: AnyField[] = [{ name: 'engineNo', label: '发动机号', type: 'text', required: true }]
  const { given } = await openForm(formTemplate)
  // The star and the hint are judged by their styles, so they are read from the pseudo-elements.
  const star = () => getComputedStyle(document.querySelector('.van-field__label')!, '::before').display
  const hint = () => getComputedStyle(document.querySelector('input, textarea')!, '::placeholder').color
  expect([star(), hint()]).toEqual(['inline-block', 'rgb(138, 144, 153)'])
  given.value = { formTemplate, disabled: true }
  await expect.poll(() => [star(), hint()]).toEqual(['none', 'rgba(0, 0, 0, 0)'])
})

test('a form may edit the record of its page, with rules and rows that the page draws', async () => {
  // The form writes straight into this object, so the page reads typed values from it without an
  // event.
  const record = reactive<Record<string, unknown>>({ kind: 'Y', engineNo: '' })
  const formTemplate: AnyField[] = [
    select('kind', '是否新车', { options: optionsOfCodes({ Y: '是', N: '否' }) }),
    text('engineNo', '发动机号', {
      inputType: 'code',
      rule: required('请输入发动机号'),
      // With kind Y the number is hidden, and its rule has to rest; the first submit below passes
      // with it empty.
      showWhen: ({ kind }) => kind === 'N',
    }),
    text('plate', '车牌号码', { rule: optional('请输入车牌号码') }),
    { type: 'own', name: 'photos' },
  ]
  const chosen = vi.fn()
  const form = shallowRef<FormOf<FormValues>>()
  const photos = () => h('p', `${record.plate}的照片`)
  await openView(() =>
    h(CarFormDynamic as Component, { ref: form, record, formTemplate, onChoose: chosen }, { photos }),
  )

  await row('车牌号码').getByRole('textbox').fill('沪A6K518')
  await says('沪A6K518的照片')
  // What can't be seen isn't asked for.
  await form.value!.submit()

  await row('是否新车').getByRole('button').first().click()
  await page.getByText('否', { exact: true }).click()
  await tap('确定')
  // The typed plate brings no such event; the choice from the sheet does, with its field and
  // value.
  expect(chosen.mock.calls).toEqual([['kind', 'N']])
  await expect(form.value!.submit()).rejects.toThrow('请输入发动机号')
  await expect.element(row('发动机号').getByText('请输入发动机号')).toBeVisible()
  await row('发动机号').getByRole('textbox').fill('b48-20c1')
  await expect.element(row('发动机号').getByText('请输入发动机号')).not.toBeInTheDocument()
  // Typed input is turned to capitals and loses its hyphen: b48-20c1 becomes B4820C1.
  expect(record).toMatchObject({ kind: 'N', engineNo: 'B4820C1', plate: '沪A6K518' })
  // A stored or photographed number keeps its own spelling.
  record.engineNo = '1234567 n20-b20a'
  // Capitals are still applied; space and hyphen stay.
  await expect.poll(() => record.engineNo).toBe('1234567 N20-B20A')
})

test('further signers of a contract who are still missing come into sight', async () => {
  // Twenty rows push the signers out of view, so that the form has to scroll to the message.
  const { form } = await openForm(
    [
      ...Array.from({ length: 20 }, (_, place) => text<AnyRecord>(`remark${place}`, `备注${place}`)),
      { type: 'customSign', name: 'signers', templateCode: 'templateCode' },
    ],
    { defaultFormData: { templateCode: 'M0302' } },
  )
  await says('车辆共有人')
  await expect(form.submit()).rejects.toThrow('请完善签约人信息')
  await expect.element(page.getByText('姓名不能为空')).toBeInViewport()
})

test('nothing is sent while nobody knows who signs, and whoever was entered stays', async () => {
  const restore = answerInstead(queryCustomSign, () => refuse('系统繁忙'))
  const signers = [{ signKey: 'coOwner', signatoryType: 'P', name: '周敏', idCard: '3101', phone: '139' }]
  const { form } = await openForm([{ type: 'customSign', name: 'signers', templateCode: 'templateCode' }], {
    defaultFormData: { templateCode: 'M0302', signers },
  })
  await expect.element(page.getByText('系统繁忙')).toBeVisible()
  await expect(form.submit()).rejects.toThrow(Refusal)
  expect(form.noSubmit()).toMatchObject({ signers })
  restore()
  // Between the restore and this call nothing else is done, so the submit itself has to get the
  // answer that was refused.
  expect(await form.submit()).toMatchObject({ signers })
  await says('车辆共有人')
})

test('a failed try marks all that is missing, in every form of the page, and shows the first of it', async () => {
  const forms = [0, 1].map(() => shallowRef<FormOf<FormValues>>())
  const templates: AnyField[][] = [
    [
      ...Array.from({ length: 20 }, (_, place) => text<AnyRecord>(`remark${place}`, `备注${place}`)),
      text('name', '姓名', { required: true }),
    ],
    [
      {
        type: 'group',
        items: [{ type: 'file', name: 'licence', label: '行驶证', fileType: '114', max: 1, required: true }],
      },
      text('phone', '电话', { required: true }),
      // All of these are left to the page, which asks for some.
      text('contract', '合同', { required: true, rule: unchecked }),
      text('remark', '备注', { required: true, rule: unchecked }),
      tiles([
        { fileType: '101', label: '登记证', required: true },
        { fileType: '102', label: '保险单', required: true },
      ]),
      { type: 'own', name: 'city' },
      // Its value comes from elsewhere.
      text('balance', '余额', { required: true, disabled: true }),
    ],
  ]
  const contract = ref('')
  const send = vi.fn()
  let submit: Submit
  await openView(
    defineComponent(() => {
      submit = useSubmit().submit
      // Each row names a field, whether it is met, and the message. The contract has two unmet
      // rows, of which the first shows. The one for the balance shows nowhere, as that field is
      // locked.
      const { mistakes } = useDemands(() => [
        ['contract', contract.value, '请选择合同'],
        ['contract', contract.value, '合同不符'],
        ['101', false, '请上传登记证'],
        ['city', false, '请选择城市'],
        ['balance', false, '余额不足'],
      ])
      const city = ({ mistake }: { mistake?: string }) => h('p', { class: 'mistake' }, mistake)
      return () => [
        h(CarFormDynamic as Component, { ref: forms[0], formTemplate: templates[0] }),
        h(
          CarFormDynamic as Component,
          { ref: forms[1], formTemplate: templates[1], mistakes: mistakes.value },
          { city },
        ),
      ]
    }),
  )
  const mistakes = () =>
    [...document.querySelectorAll('.car-form-dynamic :is(.van-field__error-message, .mistake)')].map(
      ({ textContent }) => textContent,
    )
  const attempt = () =>
    submit({
      form: () => forms[0]!.value,
      // Both forms are checked in one attempt: the second must run although the first already
      // fails.
      check: async () => Boolean(await forms[1]!.value!.submit()),
      send,
    })

  await attempt()
  const ofPage = ['请上传登记证', '请选择城市']
  // The messages stand in the order of the page. 保险单 and 备注 are required too, but left to the
  // page, which demands neither.
  await expect.poll(mistakes).toEqual(['姓名不能为空', '行驶证不能为空', '电话不能为空', '请选择合同', ...ofPage])
  await expect.element(row('姓名')).toBeInViewport()
  // One gap is closed in the form and one in the page's own demands; the next attempt must drop
  // just these two messages.
  forms[0]!.value!.changeValue('name', '顾')
  contract.value = '1'
  await attempt()
  await expect.poll(mistakes).toEqual(['行驶证不能为空', '电话不能为空', ...ofPage])
  expect(getComputedStyle(row('备注').getByRole('textbox').element(), '::placeholder').color).not.toBe(
    'rgb(255, 77, 79)',
  )
  expect(send).not.toHaveBeenCalled()
})
