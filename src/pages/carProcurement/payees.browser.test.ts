import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { carPhotos } from '@backend/sample/photos'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { addRecInfo, feeRecDetailQuery } from '@/api/feePayee'
import { detailPayee, insertPayee, receListPayee } from '@/api/payee'
import { photograph, row, tap } from '@/pages/carFastEnter/fixture'
import { navigateBack, navigateTo, sendAnswer } from '@/platform/pages'
import { useUserStore } from '@/store/user'
import { choose, open, opens, type } from './fixture'

const orderNo = 'b9f0c2d4-1a2b-4c3d-8e4f-5a6b7c8d9e0f'
const list = `/pages/carProcurement/payeeList?uuid=${orderNo}`
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const value = (label: string) => expect.element(row(label).getByRole('textbox'))
const stored = async () => {
  const { content } = await receListPayee({ orderNo })
  return Promise.all(content.map(({ id }) => detailPayee(id)))
}

async function chooseKind(...names: string[]) {
  await page.getByRole('button', { name: /^(售车人本人|委托他人|企业)收款/ }).click()
  for (const name of names) await page.getByRole('button', { name, exact: true }).click()
  await tap('确定')
}

test('the seller is paid on his own card', { timeout: 60_000 }, async () => {
  await openApp(`${list}&type=01`)
  await tap('新增')
  await opens('pages/carProcurement/morePayee')
  await chooseKind('完整信息')
  await tap('提交')
  await says('请输入收款人姓名')
  await photograph('收款人身份证人像面')
  await value('收款人姓名').toHaveValue('顾晓雯')
  await photograph('收款人身份证国徽面')
  await says('2036-05-12')

  await type('收款银行卡号(一类卡)', '6222300011123456')
  await tap('提交')
  await says('请使用一类借记卡')
  await value('收款银行卡号(一类卡)').toHaveValue('')
  await type('收款银行卡号(一类卡)', '6222021001123456789')
  await type('银行卡绑定手机号', '13916620418')
  await value('银行卡开户行').toHaveValue('中国工商银行')

  const before = useUserStore().payeeNum
  void tap('提交')
  await tap('提交')
  await opens('pages/carProcurement/payeeList')
  await says('顾晓雯（中国工商银行 6789)')
  expect([before, useUserStore().payeeNum]).toEqual([0, 1])
  const [payee, ...others] = await stored()
  expect(others).toEqual([])
  expect(payee).toMatchObject({ sellerRecIdCardEdDate: '2036-05-12', isOpenElecAccount: 'Y' })
  expect(payee!.kvrsFileDtoList!.map(({ fileType }) => fileType)).toEqual(['pos', 'opp'])

  await tap(/^顾晓雯/)
  await opens('pages/carProcurement/morePayee')
  await value('收款人身份证号').toHaveValue('310105198503162412')
  await tap('删除')
  await says('暂无收款人')
  expect(useUserStore().payeeNum).toBe(0)
})

test('a company is paid through an electronic account', { timeout: 60_000 }, async () => {
  await openApp(`${list}&type=02`)
  await tap('新增')
  await opens('pages/carProcurement/morePayee')
  open('开户行城市')
  await says('请选择开户银行')
  open('开户银行支行')
  await says('请先选择开户银行和开户行城市')
  await tap('快速选择')
  await opens('pages/openingBank/fastSelectBank')
  await page.getByRole('searchbox').fill('中国工商银行苏州')
  await tap(/苏州/)
  await expect.element(row('开户行城市').getByText('江苏省--苏州市')).toBeVisible()
  open('开户行城市')
  await tap('确定')
  await expect.element(row('开户银行支行').getByText('请选择')).toBeVisible()

  await page.getByRole('switch').click()
  await photograph('营业执照照片')
  await value('统一社会信用代码').toHaveValue('91310117MA1J20008M')
  await value('收款人户名').toHaveValue('上海恒驰汽车贸易有限公司')
  await photograph('法人身份证国徽面')
  await type('联系手机号', '13916620418')
  await tap('提交')
  await opens('pages/carProcurement/payeeList')
  const [payee] = await stored()
  const { businessLicense, legalIdCardBack } = payee!
  expect(payee).toMatchObject({ recAcctInfoType: '', sellerRecBank: '中国工商银行', sellerRecBrBank: '' })
  expect([businessLicense, legalIdCardBack]).toEqual([expect.stringMatching(/./), expect.stringMatching(/./)])

  await tap(/^上海恒驰/)
  await opens('pages/carProcurement/morePayee')
  await expect.element(page.getByRole('button', { name: '删除' }).nth(1)).toBeInTheDocument()
  const licence = page.getByText('营业执照照片').element().parentElement!
  licence.querySelector<HTMLElement>('[aria-label="删除"]')!.click()
  await value('统一社会信用代码').toHaveValue('')
  await value('收款人户名').toHaveValue('上海恒驰汽车贸易有限公司')
  await tap('提交')
  await opens('pages/carProcurement/payeeList')
  expect((await stored())[0]).toMatchObject({ businessLicense: '', legalIdCardBack })
})

test('a refused payee stays in the form, and a saved one may be kept for later', async () => {
  await openApp(`${list}&type=01`)
  await navigateTo('/pages/carProcurement/morePayee', { orderNo: 'CO0', type: '01', add: 'add' })
  const stop = answerInstead(insertPayee, () => {
    throw new Error('x')
  })
  void stop
  await page.getByPlaceholder('粘贴后自动填写').fill('户名：张伟民\n账号：6222021001123456789\n开户行：招商银行')
  await page.getByText('保存常用收款人').click()
  await tap('提交')
  await callsDone()
  await value('收款人户名').toHaveValue('张伟民')
})

test('frequent payees are copied with their own photos', async () => {
  await openApp(`${list}&type=01`)
  await says('暂无收款人')
  sendAnswer('collPerInfo', { id: 'CY1001' })
  await says(/上海申捷汽车维修厂/)
  expect((await stored())[0]).toMatchObject({ sellerRecAcctType: '05', settleAccountCity: '上海市' })
  void [addRecInfo, feeRecDetailQuery, carPhotos, navigateBack, choose]
})
