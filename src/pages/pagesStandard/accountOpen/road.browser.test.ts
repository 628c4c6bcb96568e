/*
 * Walks two long roads through the running app, each of which leaves traces that a later page must
 * show. The first enters a company, signs its letter, opens its account and ends where a trading
 * body is chosen; the second takes a menu from a role and looks at the home page as another user.
 * Signing and opening are answered outside the app by a request to the address that the page
 * embeds, after which the test goes back by itself. The steps build on each other, so none can be
 * left out or moved.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { changeUser, openApp } from '@tests/app'
import { choose, open, opens, photograph, row, tap, type } from '@tests/form'
import { navigateBack, navigateTo, topPage } from '@/platform/pages'

const folder = 'pages/pagesStandard/accountOpen'
const company = '上海恒驰汽车贸易有限公司'

/** Somebody answers a page outside the app. */
const answerPage = (address: string, name: string) =>
  fetch(address, { method: 'POST', body: new URLSearchParams({ [name]: '' }) })

const listed = () => page.getByRole('button', { name: new RegExp(company) })

/** Turns the columns of a wheel to these names. */
async function turn(label: string, ...names: string[]) {
  // The names go from the outermost column inwards, since the cities on offer depend on the
  // province.
  open(label)
  for (const name of names) await row(label).getByText(name, { exact: true }).first().click()
  await row(label).getByRole('button', { name: '确定' }).click()
}

async function enterBody() {
  await photograph('营业执照')
  // Waits for the name read from the photo, so that a late answer cannot overwrite what is typed
  // next.
  await expect.element(row('主体名称').getByRole('textbox')).toHaveValue(company)
  await type('简称', '恒驰汽贸')
  await turn('所在省市区', '上海市', '徐汇区')
  await type('通讯详细地址', '漕溪北路88号')
  await type('企业电话', '02164380001')
  await photograph('法人身份证人像面')
  await expect.element(row('法人姓名').getByRole('textbox')).toHaveValue('顾晓雯')
  await type('法人手机号', '13916620418')
  await choose('是否开通电子账户', '是')
  await choose('结算行开户行', '招商银行')
  await turn('开户行城市', '上海市')
  // The branch is picked on a page of its own, which leads back to the form by itself.
  open('开户行支行')
  await opens('pages/openingBank/index')
  await page.getByText(/徐汇区支行/).click()
  await opens(`${folder}/dealBody`)
  await type('结算账号', '121908765410802')
}

test('a trading body signs its letter, opens its account and can trade', async () => {
  await openApp('/pages/index/index', { as: 'standard' })
  await tap('账户管理')
  await opens(`${folder}/accList`)
  await tap(/主体及电子账户管理/)
  await opens(`${folder}/elecList`)
  await tap('新增交易主体')
  await opens(`${folder}/dealBody`)
  await enterBody()
  await tap('确定')

  await opens(`${folder}/authorizationSign`)
  await tap('点击签约')
  await opens('pages/sign/index')
  await answerPage(topPage.value!.query.src!, 'sign')
  // Two steps back: from the signing page to the letter, and from there to the list.
  await navigateBack()
  await navigateBack()
  await expect.element(listed()).toHaveTextContent('未开户')
  await listed().click()
  await opens(`${folder}/dealBody`)
  await tap('去开户')
  await tap('去激活')
  await opens('pages/pay/index')
  // The frame gets its address only after the page has opened, hence the poll before it is used.
  await expect.poll(() => document.querySelector('iframe')?.src).toBeTruthy()
  await answerPage(document.querySelector('iframe')!.src, 'open')
  await navigateBack()
  await expect.element(page.getByRole('button', { name: '进入电子账户' })).toBeVisible()
  await navigateBack()
  await expect.element(listed()).toHaveTextContent('开户成功')

  await navigateTo('/pages/carProcurement/selectDeal')
  await expect.element(page.getByText(company).last()).toBeVisible()
})

test('a menu that a role loses is gone from the home of whoever holds it', async () => {
  const staff = 'pages/pagesStandard/personCenter'
  await openApp('/pages/mine/mine', { as: 'standard' })
  await tap('账号授权')
  await opens(`${staff}/operatorMng/index`)
  await tap(/^吴海波/)
  await tap('去编辑')
  open('角色权限')
  await opens(`${staff}/operatorMng/roleList`)
  await page.getByRole('button', { name: '编辑' }).first().click()
  await opens(`${staff}/roleMent/addrole`)
  await tap('设置')
  await page.getByRole('checkbox', { name: '客户管理' }).click()
  await tap('确定')
  await tap('提交')
  await opens(`${staff}/operatorMng/roleList`)

  await changeUser('clerk')
  await opens('pages/index/index')
  // This menu must show first: before the menus are there, the absence of the other would prove
  // nothing.
  await expect.element(page.getByText('签约管理')).toBeVisible()
  await expect.element(page.getByText('客户管理')).not.toBeInTheDocument()
})
