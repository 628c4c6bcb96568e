import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { defineComponent, h, reactive } from 'vue'
import { answerInstead, openView } from '@tests/app'
import { type BankBranch, brBankListQuery } from '@/api/bank'
import { livingPages, openAddress, offer, onAnswer } from '@/platform/pages'

const bankInCity = { bankName: '招商银行', params: '江苏省--南京市' }
const branch = { name: '招商银行股份有限公司南京鼓楼区支行', code: '308100400005' }

async function openFrom(route: string, query?: object) {
  const forms = reactive<Record<string, object>>({ formData: {}, personForm: {} })
  const answers: unknown[] = []
  const Opener = defineComponent(() => {
    offer(forms)
    onAnswer('acctBrBnk', (result) => answers.push(result))
    return () => h('p', '收款人')
  })
  await openView(Opener)
  await openAddress(route, { ...query })
  return { forms, answers }
}

const search = (text: string) => page.getByPlaceholder('请输入支行名称').fill(text)
const isBack = () => expect.element(page.getByText('收款人')).toBeVisible()

test.each([
  [{ flag: 1 }, { formData: { settleAccountSubbranchNm: branch.name, settleAccountSubbranchLbnkNo: branch.code } }, []],
  [{}, { personForm: { sellerRecBrBank: branch.name, sellerRecBrBankNo: branch.code } }, []],
  [
    { flag: 2, toPageKey: 'acctBrBnk' },
    {},
    [
      {
        toPageKey: 'acctBrBnk',
        value: { acctBrBnk: branch.name, acctBrBnkNo: branch.code },
        showValue: branch.name,
      },
    ],
  ],
  [{ flag: 3, toPageKey: 'acctBrBnk' }, {}, []],
])('a branch of a bank in a city goes to the opener (%o)', async (query, written, answered) => {
  const { forms, answers } = await openFrom('/pages/openingBank/index', { ...bankInCity, ...query })
  await expect.element(page.getByText('招商银行股份有限公司南京玄武区支行')).toBeVisible()
  await search('鼓楼')
  await expect.element(page.getByText('招商银行股份有限公司南京玄武区支行')).not.toBeInTheDocument()
  await page.getByText(branch.name).click()
  await isBack()
  expect(forms).toEqual({ formData: {}, personForm: {}, ...written })
  expect(answers).toEqual(answered)
})

test('a free search fills in bank and city too', async () => {
  const { forms } = await openFrom('/pages/openingBank/fastSelectBank')
  await search(branch.name)
  await page.getByText(branch.name).click()
  await isBack()
  const place = { selectBankProCity: '江苏省--南京市' }
  expect(forms).toEqual({
    formData: {
      ...place,
      acctBrBnk: branch.name,
      acctBrBnkNo: branch.code,
      accountProvince: '江苏省',
      accountCity: '南京市',
      recBnkNm: '招商银行',
    },
    personForm: {
      ...place,
      sellerRecBrBank: branch.name,
      sellerRecBrBankNo: branch.code,
      settleAccountProvince: '江苏省',
      settleAccountCity: '南京市',
      sellerRecBank: '招商银行',
    },
  })
  expect(livingPages).toHaveLength(1)
})

test('a free search asks once the text stands still, and shows a hundred branches but not more', async () => {
  const asked: unknown[] = []
  answerInstead(brBankListQuery, (query) => {
    asked.push('unionBankName' in query && query.unionBankName)
    const count = asked.length === 1 ? 100 : 101
    return Array.from({ length: count }, (_, index) => ({ unionBankName: `第${index + 1}支行` }) as BankBranch)
  })
  await openFrom('/pages/openingBank/fastSelectBank')
  const hint = page.getByText('请输入开户银行支行的具体信息，以便您更快的找到')
  await expect.element(hint).toBeVisible()
  await search('建')
  await search('建设')
  await expect.element(page.getByText('第100支行')).toBeInTheDocument()
  await search('建')
  await expect.element(hint).toBeVisible()
  await search('')
  await new Promise((resolve) => setTimeout(resolve, 600))
  await expect.element(hint).toBeVisible()
  expect(asked).toEqual(['建设', '建'])
})
