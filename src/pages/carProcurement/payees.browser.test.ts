/*
 * Runs the payee list and the payee form in a browser, from the first tap to what is stored. The
 * tests act through labels and buttons as a user would, then read the result back through the API
 * with `stored`. Most of them work on the one order `orderNo`, and the type in the address says
 * whether a person ("01") or a company ("02") sells the car. Where timing or a setting matters, a
 * test replaces an answer or writes to the store behind the open page.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { answerInstead, openApp } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { confirmDialog, nextTap, open, opens, photograph, row, tap, type } from '@tests/form'
import { recListQuery } from '@/api/feePayee'
import { detailPayee, editPayee, insertPayee, multipleAcctConfig, receListPayee } from '@/api/payee'
import { cardBin } from '@/api/recognition'
import { navigateTo } from '@/platform/pages'
import type { FileRecord } from '@/api/files'

const orderNo = 'b9f0c2d4-1a2b-4c3d-8e4f-5a6b7c8d9e0f'
const list = '/pages/carProcurement/payeeList'
/**
 * Takes the last match, as the same words can stand in the page more than once.
 */
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const value = (label: string) => expect.element(row(label).getByRole('textbox'))
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })

/**
 * The list only supplies the ids; the details are fetched one by one. `Promise.all` keeps the
 * order of the list, so `[0]` is its first payee.
 */
async function stored() {
  const { content } = await receListPayee({ orderNo })
  return Promise.all(content.map(({ id }) => detailPayee(id)))
}

async function openForm() {
  await tap('新增')
  await opens('pages/carProcurement/morePayee')
}

/**
 * Clicks twice on purpose: a payee must still be stored only once, which the first test checks
 * with its empty `others`.
 */
async function send() {
  await nextTap()
  await button('提交').dblClick()
}

/**
 * Finds the button by the choice it shows, so this only works while the form still stands at the
 * simple information.
 */
async function chooseComplete() {
  await button('售车人本人收款-简易信息').click()
  await button('完整信息').click()
  await tap('确定')
}

test('the seller is paid on a card of his own', async () => {
  await openApp(`${list}?uuid=${orderNo}&type=01`)
  await openForm()
  await chooseComplete()
  // Nothing is filled in yet, so the first check to speak is the one for the name.
  await send()
  await says('请输入收款人姓名')
  await photograph('收款人身份证人像面')
  await value('收款人姓名').toHaveValue('顾晓雯')
  await photograph('收款人身份证国徽面')
  await says('2036-05-12')
  await type('银行卡绑定手机号', '13916620418')

  // Not a debit card. With complete information the look-up empties such a number, and sending
  // must fail on it even when the look-up is still under way.
  await type('收款银行卡号(一类卡)', '6222300011123456')
  await send()
  await says('请使用一类借记卡')
  await value('收款银行卡号(一类卡)').toHaveValue('')
  // Pasting the same number takes another way into the form, but must end in the same check and
  // leave the box empty.
  await page.getByPlaceholder('粘贴后自动填写').fill('户名 顾晓雯 账号 6222300011123456')
  await value('收款银行卡号(一类卡)').toHaveValue('')
  await page.getByPlaceholder('粘贴后自动填写').fill('户名 顾晓雯 账号 6222021001123456789')
  await send()
  await says('顾晓雯（中国工商银行 6789)')
  const [payee, ...others] = await stored()
  expect(others).toEqual([])
  expect(payee).toMatchObject({ expires: '2036-05-12', isOpenElecAccount: 'Y' })
  // Both sides of the card are sent, in the order of their tiles.
  expect(payee!.kvrsFileDtoList!.map(({ fileType }) => fileType)).toEqual(['pos', 'opp'])

  await tap(/^顾晓雯/)
  // The number was never typed: it came from the photographed front and has to survive storing and
  // reopening.
  await value('收款人身份证号').toHaveValue('310105198503162412')
  await page.getByText('删除', { exact: true }).click()
  await says('是否删除该收款人')
  await confirmDialog()
  await says('暂无收款人')
})

test('a photographed card is sent with its bank, which is still being looked up', async () => {
  // Presses the submit button before it answers, so the form is sent while the bank is still
  // unknown. If sending didn't wait for `finished`, the list would show the payee without a bank.
  answerInstead(cardBin, async () => {
    await nextTap()
    await button('提交').click()
    return { issuingBankNm: '中国工商银行' }
  })
  await openApp(`${list}?uuid=${orderNo}&type=01`)
  await openForm()
  await type('收款人户名', '顾晓雯')
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('拍照识别')
  await says('（中国工商银行 6789)')
})

test('a company is paid through an electronic account', async () => {
  await openApp(`${list}?uuid=${orderNo}&type=02`)
  await openForm()
  // Neither bank nor city is chosen yet, so each of the two rows has to say what must come first.
  open('开户行城市')
  await says('请选择开户银行')
  open('开户银行支行')
  await says('请先选择开户银行和开户行城市')
  // The quick choice sets bank and city together; confirming the city afterwards must leave the
  // branch open.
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
  // This photograph supplies the two validity dates, which the electronic section checks.
  await photograph('法人身份证国徽面')
  await type('联系手机号', '13916620418')
  await send()
  await tap(/^上海恒驰/)
  await value('统一社会信用代码').toHaveValue('91310117MA1J20008M')
  // The delete button is looked for inside the tile of the licence, since other tiles may have one
  // as well.
  const licence = page.getByText('营业执照照片').element().parentElement!
  licence.querySelector<HTMLElement>('[aria-label="删除"]')!.click()
  // Deleting a photo empties the fields its slot `describes`. The name isn't among them, so the
  // company is still called the same when it is stored below.
  await value('统一社会信用代码').toHaveValue('')
  await send()
  await says('修改成功')
  expect(await stored()).toMatchObject([
    {
      level: '',
      name: '上海恒驰汽车贸易有限公司',
      bank: '中国工商银行',
      branch: '',
      businessLicense: '',
      legalIdCardBack: expect.stringMatching(/./),
    },
  ])
})

test('the branch of an account is corrected while somebody else corrects its number, then its bank', async () => {
  const known = { kind: '05', name: '上海恒驰汽车贸易有限公司', accountNo: '31050161360000001827' }
  const place = { province: '上海市', city: '上海市', branch: '', branchNo: '' }
  await openApp('/pages/index/index')
  await insertPayee({ ...known, ...place, orderNo, bank: '中国工商银行' })
  // Writes past the open page, as another user would. It starts from the newest stored record, so
  // only the given fields change.
  const correct = async (changes: object) => editPayee({ ...(await stored())[0]!, ...changes })
  await navigateTo(list, { uuid: orderNo, type: '02' })
  await tap(/^上海恒驰/)
  await tap('快速选择')
  await page.getByRole('searchbox').fill('中国工商银行苏州')
  await tap(/苏州/)
  await expect.element(row('开户行城市').getByText('江苏省--苏州市')).toBeVisible()

  // Only the number changed elsewhere. The form takes over 1828 at the end of it but keeps the
  // city that the user chose, and nothing is stored until he submits again.
  await correct({ accountNo: '31050161360000001828' })
  await tap('提交')
  await says('收款人已有变化，请在最新内容上修改')
  await value('收款银行卡号').toHaveValue('31050161360000001828')
  await expect.element(row('开户行城市').getByText('江苏省--苏州市')).toBeVisible()

  // Now the bank has changed as well. A city chosen for the former bank no longer holds, so the
  // form goes back to the stored Shanghai.
  const moved = { ...place, bank: '招商银行', accountNo: '121900000000001' }
  await correct(moved)
  await tap('提交')
  await value('收款银行卡号').toHaveValue('121900000000001')
  await expect.element(row('开户行城市').getByText('上海市--上海市')).toBeVisible()
  await tap('提交')
  await says('修改成功')
  expect(await stored()).toMatchObject([moved])
})

test('the identity card of the seller fills in who is paid, once that is chosen', async () => {
  await openApp('/pages/index/index')
  const sides = ['pos', 'opp'].map((fileType): FileRecord => ({
    fileType,
    filePathVoList: [{ filePath: `${fileType}.jpg`, ossFilePathList: [] }],
  }))
  await navigateTo(list, { uuid: orderNo, type: '01' }, { idCardImg: sides })
  await openForm()
  await button('售车人本人收款-简易信息').click()
  await button('完整信息').click()
  // Cancelling must leave the simple form as it was, with an empty name, though the photos are
  // already at hand.
  await tap('取消')
  await value('收款人户名').toHaveValue('')
  await chooseComplete()
  await value('收款人姓名').toHaveValue('顾晓雯')
  await says('2036-05-12')
})

test('a refused payee stays in the form, and one that was taken may be kept for later', async () => {
  const names = async () => (await recListQuery({ pageNum: 1, pageSize: 100 })).content.map(({ name }) => name)
  // The list is opened first so that the way back from the refused form leads to it.
  await openApp(`${list}?uuid=${orderNo}&type=01`)
  // An order of another company, which the back end answers as if it didn't exist.
  const foreign = orders.find(({ compId }) => compId !== 'C1001')!.carOrderNo
  await navigateTo('/pages/carProcurement/morePayee', { orderNo: foreign, type: '01', add: 'add' })
  await page.getByPlaceholder('粘贴后自动填写').fill('户名：张伟民\n账号：6222021001123456789\n开户行：招商银行')
  await page.getByText('保存常用收款人').click()
  await send()
  await says('订单不存在')
  await value('收款银行卡号').toHaveValue('6222021001123456789')
  // The box was ticked, but a refused payee must not end up among the frequent ones either.
  expect(await names()).not.toContain('张伟民')

  await tap('返回')
  await openForm()
  await page.getByText('保存常用收款人').click()
  await send()
  await says('请输入收款人姓名')
  await type('收款人户名', '张伟民')
  await send()
  await says('新增成功')
  // Polled, because the frequent payee may be stored only after the message has appeared.
  await expect.poll(names).toContain('张伟民')
})

test('frequent payees are copied until there are enough', async () => {
  // With "N" `mostPayees` allows a person one payee, so a single copied one fills the list and the
  // button for adding disappears.
  answerInstead(multipleAcctConfig, () => ({ configFlag: 'N' as const }))
  await openApp(`${list}?uuid=${orderNo}&type=01`)
  await tap('常用收款人')
  await page.getByRole('article').filter({ hasText: '申捷' }).getByRole('button', { name: '选择' }).click()
  await says('上海申捷汽车维修厂（中国建设银行 1827)')
  await expect.element(button('新增')).not.toBeInTheDocument()
  expect(await stored()).toMatchObject([{ kind: '05', city: '上海市' }])
})
