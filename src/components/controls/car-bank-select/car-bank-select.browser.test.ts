/*
 * Joins the selects for bank, city and branch in a small form and checks how each depends on the
 * one before. The form is reactive and shared with the test: the selects write into it, and a test
 * reads it or sets a field directly. A change of bank empties city and branch, which the form does
 * itself in onChange. The last test has a slow reply overtaken by that for another bank.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { defineComponent, h, reactive } from 'vue'
import { answerInstead, openView } from '@tests/app'
import { bankCityNameListQuery } from '@/api/bank'
import { branchValues } from '@/components/forms/template/accountKeys'
import BankBranchSelect from './bank-branch-select.vue'
import BankCitySelect from './bank-city-select.vue'
import BankSelect from './bank-select.vue'

/**
 * Tells branchValues under which names this form keeps its values.
 */
const keys = { bank: 'recBnkNm', province: '', city: '', branch: 'acctBrBnk', branchNo: 'acctBrBnkNo' }
const emptyPlace = { selectBankProCity: '', acctBrBnk: '', acctBrBnkNo: '' }

/**
 * What is given overrides the empty fields, so a test can start with a bank or a city already
 * chosen. changes collects what the city select reports.
 */
function openForm(given: object = {}, management = false) {
  const form = reactive({ recBnkNm: '', ...emptyPlace, ...given })
  const changes: unknown[] = []
  const Form = defineComponent(() => {
    return () => [
      h(BankSelect, {
        management,
        value: form.recBnkNm,
        'onUpdate:value': (name) => (form.recBnkNm = name!),
        // City and branch belong to the old bank, so all three fields are emptied together.
        onChange: () => Object.assign(form, emptyPlace),
      }),
      h(BankCitySelect, {
        management,
        bankName: form.recBnkNm,
        value: form.selectBankProCity,
        'onUpdate:value': (place) => (form.selectBankProCity = place!),
        onChange: (place) => changes.push(place),
      }),
      h(BankBranchSelect, {
        bankName: form.recBnkNm,
        cityInfo: form.selectBankProCity,
        value: form.acctBrBnk,
        onPick: (branch) => Object.assign(form, branchValues(keys, branch)),
      }),
    ]
  })
  // Handed back once the view is open; form is the live object, not a snapshot.
  return openView(Form).then(() => ({ form, changes }))
}

/**
 * Takes the last match, since a name may stand in the form and in an open sheet at once.
 */
const tap = (text: string) => page.getByText(text, { exact: true }).last().click()
const option = (name: string) => page.getByRole('button', { name, exact: true })
const confirm = () => page.getByRole('button', { name: '确定' }).click()

test.each([false, true])(
  'bank, city and branch are chosen one after the other (management: %s)',
  async (management) => {
    const { form, changes } = await openForm({}, management)
    // Out of order on purpose: without a bank, city and branch each answer with a hint at what to
    // choose first.
    await tap('请选择城市')
    await expect.element(page.getByText('请先选择开户银行')).toBeVisible()
    await tap('请选择支行')
    await expect.element(page.getByText('请先选择开户银行和开户行城市')).toBeVisible()

    await tap('请选择开户行')
    await option('上海银行').click()
    await confirm()
    await tap('请选择城市')
    // Confirmed without picking anything, so the place offered first is taken. Its value joins
    // province and city with two dashes.
    await confirm()
    await expect.poll(() => changes).toEqual([{ province: '上海市', city: '上海市', value: '上海市--上海市' }])

    // Picking a branch has to fill in both its name and its number.
    const branch = { acctBrBnk: '上海银行股份有限公司上海黄浦区支行', acctBrBnkNo: '313100200002' }
    await tap('请选择支行')
    await tap(branch.acctBrBnk)
    await expect.element(page.getByText(branch.acctBrBnk)).toBeVisible()
    expect(form).toMatchObject({ recBnkNm: '上海银行', selectBankProCity: '上海市--上海市', ...branch })
  },
)

test('only another bank empties what belongs to the old one', async () => {
  const { form } = await openForm({ recBnkNm: '交通银行', selectBankProCity: '江苏省--南京市' })
  await tap('交通银行')
  // Confirming the bank that is already chosen must not count as a change, so the city stays.
  await confirm()
  await expect.element(page.getByText('江苏省--南京市')).toBeVisible()
  await page.getByText('交通银行').first().click()
  await option('中信银行').click()
  await confirm()
  await expect.poll(() => form).toMatchObject({ recBnkNm: '中信银行', selectBankProCity: '' })
})

test('the cities are those of the bank chosen last, whichever reply comes first', async () => {
  let replySlowly = () => {}
  const place = (name: string) => ({ proCitys: [{ provinceName: name, cityNms: [name] }] })
  answerInstead(bankCityNameListQuery, async ({ bankName }) => {
    // Only the first bank's reply is held, until the test calls replySlowly; the other bank is
    // answered at once.
    if (bankName === '交通银行') await new Promise<void>((resolve) => (replySlowly = resolve))
    return place(bankName === '交通银行' ? '天津市' : '重庆市')
  })
  const { form } = await openForm({ recBnkNm: '交通银行' })
  form.recBnkNm = '中信银行'
  await tap('请选择城市')
  await expect.element(option('重庆市').first()).toBeVisible()
  // The late list arrives while the sheet is open. Confirming must still give a city of the second
  // bank.
  replySlowly()
  await confirm()
  await expect.poll(() => form.selectBankProCity).toBe('重庆市--重庆市')
})
