/*
 * Mounts the form in a browser and checks both what a person sees and what `handleClick` resolves
 * to or rejects with. Each test goes through `open`, which mounts the form, gives it a description
 * and waits until that is drawn; only then can fields be looked up or clicked. `record` serves
 * both as input and as expected output, so a value that changes on its way through the form shows
 * up as a difference.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { defineComponent, h, shallowRef } from 'vue'
import { openView } from '@tests/app'
import { getFormId } from '@/api/appForm'
import { useAnswer } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import CarForm from './car-form.vue'
import { designedForm, type ServerForm } from './serverForm'

const record = {
  salesman: '陈立',
  salesmanCarUsrId: 'U1',
  customerNeed: '家用代步',
  accessoryFee: '3200.50',
  transferTimes: '2',
  payWay: '按揭',
  plateCity: '苏州',
  warranty: ['有'],
  gifts: ['脚垫', '贴膜'],
  payDay: '2026年12月20日',
  handover: '2026年12月18日14时30分',
  trial: ['2026-12-10 10:00:00', '2026-12-10 11:30:00'],
  remark: '客户要求交车前更换左前轮胎，并做一次全车抛光。',
  formFileRespVoList: [
    { fileType: 'saleProof', filePathVoList: [{ filePath: 'a.pdf', ossFilePathList: ['/files/a.pdf'] }] },
  ],
}

/** The sale remark of the sample company, which has a field of every kind, unless another form is given. */
async function open(given: object = {}, designed?: ServerForm) {
  const form = shallowRef<InstanceType<typeof CarForm>>()
  // The form is mounted without fields first and gets them afterwards, so it has to cope with a
  // description that arrives late.
  const description = shallowRef<ServerForm>({})
  // A shallow ref notices only a new object: a test that changes props must replace `props.value`
  // as a whole.
  const props = shallowRef(given)
  await openView(
    defineComponent(
      () => () =>
        h(
          'div',
          { style: 'padding: 10px' },
          h(CarForm, { ref: form, formFieldsData: description.value, ...props.value }),
        ),
    ),
  )
  description.value = designed ?? designedForm(await getFormId({ bizSceneCode: 'SELL_REMARK_PARM' }))
  // Any form passed as `designed` needs a visible 备注 too, or this wait fails before the test
  // begins.
  await expect.element(page.getByText('备注').first()).toBeVisible()
  return { form: form.value!, props }
}

/**
 * The element is looked up at the moment of the call, so the field must already be drawn.
 */
const input = (key: string) => page.elementLocator(document.querySelector(`[name=${key}]`)!)

test('A recorded form is handed back as it came, with its files to send', async () => {
  // The lists arrive as bracketed text, '[脚垫, 贴膜]' for example, and are expected back as real
  // lists, ['脚垫', '贴膜'].
  const asText = { warranty: '[有]', gifts: '[脚垫, 贴膜]', trial: `[${record.trial.join(', ')}]` }
  const { form } = await open({ defaultFormData: { ...record, ...asText } })
  // The page shows the moment in digits, while the record handed back still says
  // 2026年12月18日14时30分.
  await expect.element(page.getByText('2026-12-18 14:30:00')).toBeVisible()
  await expect.element(page.getByRole('checkbox', { name: '贴膜' })).toBeChecked()
  expect(await form.handleClick()).toEqual({
    ...record,
    formFileDtoList: record.formFileRespVoList,
  })
})

test('An answer that is no longer offered can be seen and stays', async () => {
  // It begins with a readable date but goes on, so a form that kept only the date would lose the
  // rest of the answer.
  const payDay = '2026-12-20前付5万，余款月底'
  const earlier = { ...record, payWay: '分期', warranty: ['两年'], gifts: ['脚垫', '香薰'], payDay }
  const { form } = await open({ defaultFormData: earlier })
  for (const answer of ['分期', payDay]) await expect.element(page.getByText(answer)).toBeVisible()
  await expect.element(page.getByRole('radio', { name: '两年' })).toBeChecked()
  await expect.element(page.getByRole('checkbox', { name: '香薰' })).toBeChecked()
  expect(await form.handleClick()).toMatchObject(earlier)
})

test('Who only reads sees no default for an answer', async () => {
  // Only payWay is recorded, so a ticked radio or a filled transferTimes could come from nothing
  // but a default.
  await open({ disabled: true, defaultFormData: { payWay: '按揭' } })
  await expect.element(page.getByText('按揭')).toBeVisible()
  // This looks once, without retrying, and therefore has to follow the wait for 按揭.
  expect(page.getByRole('radio', { checked: true }).elements()).toEqual([])
  await expect.element(input('transferTimes')).toHaveValue('')
})

test('What is missing is said beside its field; what is entered is handed over', async () => {
  // Takes the place of the staff list: it answers as soon as it is set up, so one click on 点击选择 is
  // enough to choose a person.
  setView(
    'pages/preSellAdd/operList',
    defineComponent(() => {
      void useAnswer<'pages/preSellAdd/operList'>()({ name: '王一帆', carUsrId: 'U2', deptId: 'D1' })
      return () => h('p')
    }),
  )
  const { form } = await open()
  // The promise rejects with one message only; the other missing answers are looked for on the
  // page.
  await expect(form.handleClick()).rejects.toThrow('请输入销售顾问')
  for (const missing of ['请输入付款方式', '客户确认单不能为空'])
    await expect.element(page.getByText(missing)).toBeVisible()

  await page.getByText('点击选择').click()
  await expect.element(page.getByText('王一帆')).toBeVisible()
  await input('accessoryFee').fill('12a')
  await expect.element(page.getByText('请输入正确的金额')).toBeVisible()
  // A lone slash passes as an amount, although 12a does not.
  await input('accessoryFee').fill('/')
  // The labels follow the order of the fields: `first()` reaches 尾款日期 only once 付款方式 has its
  // answer and no longer offers 请选择. Both pickers are confirmed where they stand, which is why
  // payDay is later compared by its shape and not by a fixed day.
  for (const label of ['付款方式', '尾款日期']) {
    await page.getByRole('button', { name: '请选择' }).first().click()
    await page.getByRole('button', { name: '确定' }).click()
    await expect.element(page.getByText(`请输入${label}`)).not.toBeInTheDocument()
  }
  await page.getByRole('radio', { name: '有' }).click()
  await page.getByRole('checkbox', { name: '加满油' }).click()

  await expect(form.handleClick()).rejects.toThrow('客户确认单不能为空')
  // The single file is expected back in the grouped shape of a record, with `fileUrl` inside
  // `ossFilePathList`.
  form.addWxFile({ fileType: 'saleProof', filePath: 'b.pdf', fileUrl: '/files/b.pdf' })
  expect(await form.handleClick()).toMatchObject({
    salesman: '王一帆',
    salesmanCarUsrId: 'U2',
    accessoryFee: '/',
    payWay: '全款',
    payDay: expect.stringMatching(/^\d{4}年\d\d月\d\d日$/),
    warranty: ['有'],
    gifts: ['加满油'],
    formFileDtoList: [
      { fileType: 'saleProof', filePathVoList: [{ filePath: 'b.pdf', ossFilePathList: ['/files/b.pdf'] }] },
    ],
  })
})

test('A form that is locked shows its values and opens nothing', async () => {
  const { props } = await open({ defaultFormData: record })
  await input('customerNeed').fill('商务接待')
  // The copy is a new object that still says 家用代步. Locking the form with it must not overwrite the
  // 商务接待 just entered.
  props.value = { defaultFormData: { ...record }, disabled: true }
  await expect.element(input('customerNeed')).toHaveValue('商务接待')
  // Forced clicks skip the wait for an element to be ready for clicking, which a locked field
  // might never be.
  for (const text of ['陈立', '按揭', '苏州', '2026-12-20'])
    await page.getByText(text, { exact: true }).click({ force: true })
  await expect.element(page.getByText('确定')).not.toBeInTheDocument()
  await expect.element(input('customerNeed')).toBeDisabled()
  // A plain DOM query doesn't retry by itself, so the count is polled until the six locked choices
  // are drawn.
  await vi.waitFor(() =>
    expect(document.querySelectorAll('.van-radio--disabled, .van-checkbox--disabled')).toHaveLength(6),
  )
})

test('A choice that is locked and required can be made once its answer is no longer offered', async () => {
  // Both choices share the label 备注 because `open` waits for that text.
  const [label, showLabel, required, disabled] = ['备注', true, true, true]
  // The key is put before each option's label, so that 质保一年 and 免检一年 can be told apart by name.
  const choice = (key: string, defaultValue: string) => ({
    __vModel__: key,
    __config__: { tag: 'el-radio-group', label, showLabel, required, defaultValue },
    __slot__: { options: ['一年', '两年'].map((value) => ({ label: key + value, value })) },
    disabled,
  })
  // 三年 is not among the options, so 质保 starts empty and stays open to a choice; 一年 is, so 免检
  // starts with it and remains locked.
  const { form } = await open({}, { fields: [choice('质保', '三年'), choice('免检', '一年')] })
  // The second click replaces the first, which shows that 质保 doesn't lock after one choice. The
  // click on 免检两年 must change nothing.
  for (const name of ['质保一年', '质保两年', '免检两年'])
    await page.getByRole('radio', { name }).click({ force: true })
  expect(await form.handleClick()).toMatchObject({ 质保: ['两年'], 免检: ['一年'] })
})
