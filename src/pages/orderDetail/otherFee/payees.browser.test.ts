/*
 * Works the list of payees and the form for one of them in a browser: adding from photos,
 * changing, deleting, and handing a payee back to whoever asked for one. What was entered is
 * checked on the page and then in what the API has stored or been sent. Where a payee is handed
 * back, the test starts at the index page and keeps the promise of `ask` while it fills in the
 * form, because that promise settles only at the end.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { payees as feePayees } from '@backend/fees/payees'
import { paper } from '@backend/sample/photos'
import { answerInstead, openApp } from '@tests/app'
import { addPhoto, choose, nextTap, opens, photograph, row, tap, type } from '@tests/form'
import { addRecInfo, deleteRecInfo, feeRecDetailQuery, recListQuery } from '@/api/feePayee'
import { ask, navigateTo } from '@/platform/pages'

const list = '/pages/orderDetail/otherFee/collList'
const form = '/pages/orderDetail/otherFee/addCollPerson'

const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const value = (label: string) => expect.element(row(label).getByRole('textbox'))
const card = (name: string) => page.getByRole('article').filter({ hasText: name })
const payees = async (name = '') => (await recListQuery({ pageNum: 1, pageSize: 100, name })).content

/**
 * Finds the payee by name and then asks for his details by id. A second match fails the test, so
 * this also shows that a double click has stored him only once.
 */
async function stored(name: string) {
  const [payee, ...others] = await payees(name)
  expect(others).toEqual([])
  return feeRecDetailQuery({ id: payee!.id })
}

/**
 * The second click must not send the form again; the tests see that from the number of payees
 * stored or calls made.
 */
async function confirmTwice() {
  await nextTap()
  await page.getByRole('button', { name: '确定' }).last().dblClick()
}

/**
 * Exactly one photo with a path that is not empty. Each expectation adds the type of the file.
 */
const file = { filePathVoList: [expect.objectContaining({ filePath: expect.stringMatching(/./) })] }

test('a person is added from photos of his papers', async () => {
  await openApp(list)
  await tap('添加收款人信息')
  await opens('pages/orderDetail/otherFee/addCollPerson')
  await photograph('收款人身份证人像面')
  await value('收款人身份证号').toHaveValue('310105198503162412')
  await photograph('收款人身份证国徽面')
  await says('2036-05-12')

  // The name is emptied to see it asked for. After that the card number is tried with 13 digits,
  // which are refused, and with 19, which pass.
  await type('收款人姓名', '')
  await tap('确定')
  await says('上传收款码后需填写收款人姓名')
  await type('收款人姓名', '顾晓雯的哥哥')
  await type('收款银行卡号(一类卡)', '1234567890123')
  await tap('确定')
  await says('银行卡号不正确')
  await type('收款银行卡号(一类卡)', '6222021001123456789')
  await confirmTwice()

  await expect.element(card('顾晓雯的哥哥')).toHaveTextContent('中国工商银行')
  expect(await stored('顾晓雯的哥哥')).toMatchObject({
    level: 'COMPLETE',
    expires: '2036-05-12',
    isOpenElecAccount: 'Y',
    kvrsFileDtoList: expect.arrayContaining([
      { fileType: 'pos', ...file },
      { fileType: 'opp', ...file },
    ]),
  })
})

test('a payee waits for his record, and one in short keeps his collection code', async () => {
  await openApp('/pages/index/index')
  // The account has a bank and a branch but no number, so that a number typed later can be seen to
  // replace them.
  const account = { accountNo: '', bank: '招商银行', branch: '园区支行', branchNo: '308305' }
  const place = { province: '江苏省', city: '苏州市' }
  const level = { level: 'SIMPLE', expectedPayMode: 'COMPLETE' } as const
  await addRecInfo({ ...account, ...place, ...level, kvrsFileDtoList: [paper('173')], name: '钱志远' })
  const { id } = await stored('钱志远')

  // One replacement serves both the failure and the retry: it refuses until the spy is told to
  // return false.
  const isDown = vi.fn(() => true)
  const record = feePayees.get(id)!
  answerInstead(feeRecDetailQuery, () => (isDown() ? refuse('系统繁忙') : record))
  await navigateTo(form, { id })
  await says('重新加载')
  // While the record is missing there may be no way to confirm, or an empty form could be saved
  // over the payee.
  await expect.element(page.getByRole('button', { name: '确定' })).not.toBeInTheDocument()
  isDown.mockReturnValue(false)
  await tap('重新加载')

  await expect.element(row('开户行支行').getByText('园区支行')).toBeVisible()
  await type('收款人姓名', '钱志高')
  // This number belongs to another bank than the stored one. The bank therefore changes, and the
  // city and the number of the branch, which belonged to the old bank, have to be emptied.
  await type('收款银行卡号(一类卡)', '6222021001123456789')
  await tap('确定')
  await says('修改成功')
  // Read through the list, because the query for details is still answered by the replacement
  // above. The photo of type 173 was not touched and must survive the change.
  expect((await payees('钱志高'))[0]).toMatchObject({
    bank: '中国工商银行',
    city: '',
    branchNo: '',
    kvrsFileDtoList: [{ fileType: '173', ...file }],
  })
})

test('a company is paid through an electronic account', async () => {
  // The type and the number in the address have to turn up again in the payee that is sent.
  await openApp(`${form}?type=CTRL_PURC&bizNo=JC1`)
  await tap('确定')
  await says('请输入收款人姓名')
  await choose('收款账户类型', '企业信息')
  await tap('快速选择')
  await page.getByRole('searchbox').fill('中国工商银行苏州')
  await tap(/苏州/)
  await expect.element(row('开户行城市').getByText('江苏省--苏州市')).toBeVisible()
  await page.getByRole('switch').click()
  await photograph('营业执照照片')
  await value('统一社会信用代码').toHaveValue('91310117MA1J20008M')
  await photograph('法人身份证国徽面')
  await says('2036-05-12')
  await page.getByText('保存常用收款人').click()
  // Keeps what would be sent and stores nothing, so both calls can be compared in full.
  const added = vi.fn<(payee: unknown) => void>()
  answerInstead(addRecInfo, (payee) => added(payee))
  await confirmTwice()

  await says('新增成功')
  // One confirmation makes two calls: the payee for the business he was entered for, then the same
  // payee as a frequent one, with `type` and `bizNo` empty. A double click that got through would
  // make more than two.
  await expect.poll(() => added.mock.calls.length).toBe(2)
  const company = {
    recAcctInfoType: 'COMP',
    recName: '上海恒驰汽车贸易有限公司',
    recBnkNm: '中国工商银行',
    isOpenElecAccount: 'Y',
    businessLicense: expect.stringMatching(/./),
    recIdCardEdDate: '2036-05-12',
  }
  expect(added.mock.calls).toMatchObject([
    [{ ...company, type: 'CTRL_PURC', bizNo: 'JC1' }],
    [{ ...company, type: '', bizNo: '' }],
  ])
})

test('who gets a refund is handed back to its form', async () => {
  await openApp('/pages/index/index')
  const query = { type: 'refundAdd' } as const
  // Not awaited yet: the promise settles when the form hands the payee back, and the form is still
  // to be filled in below.
  const entered = ask(form, query)
  await opens(form.slice(1))
  await tap('确定')
  await says('请输入银行卡绑定手机号')
  await type('银行卡绑定手机号', '13916620418')
  await tap('确定')
  await says('请输入收款人姓名')
  await choose('收款账户类型', '简易信息')
  // The name was just asked for, but an account in short can do without it, so the change of type
  // has to take the message away.
  await expect.poll(() => document.querySelector('.van-field__error-message')).toBeNull()
  await addPhoto('收款码图片')
  await page.getByText('关闭').click()
  await page.getByText('保存常用收款人').click()
  await confirmTwice()
  const refunded = await entered
  // No name was ever typed, so he is stored under this one.
  expect(await stored('默认收款人')).toMatchObject({ phone: '13916620418' })

  // The payee from the first round is handed to the form, which has to show him again.
  const chosen = ask(form, query, { refunded })
  await opens(form.slice(1))
  await value('收款人姓名').toHaveValue('默认收款人')
  await tap('常用收款人')
  await card('沈国强').getByRole('button', { name: '选择' }).click()
  // `types` is '1' for a payee chosen from the frequent ones and '0' for one entered by hand.
  expect(await chosen).toMatchObject({
    types: '1',
    recName: '沈国强',
    sellerRecAcct: '6225880212345678',
    sellerRecBank: '招商银行',
  })
})

test('the usual payee is changed, another one deleted and one picked', async () => {
  await openApp('/pages/index/index')
  const picked = ask(list)
  await opens(list.slice(1))
  await card('沈国强').getByRole('radio').click()
  await says('设置成功')
  await expect.element(card('沈国强')).toHaveTextContent('已设默认')
  // There is one usual payee at a time, so the other card offers to become it.
  await expect.element(card('顾晓雯')).toHaveTextContent('设为默认')

  // Takes 300 ms, so the deletion is still under way when the second click arrives. With an
  // instant answer the test would not show that this click is held back.
  const deleted = vi.fn(() => new Promise<void>((resolve) => setTimeout(resolve, 300)))
  answerInstead(deleteRecInfo, deleted)
  await card('顾晓雯').getByText('删除').dblClick()
  await says('删除成功')
  expect(deleted).toHaveBeenCalledOnce()

  await page.getByRole('searchbox').fill('申捷')
  await page.getByRole('searchbox').click()
  await card('申捷').getByRole('button', { name: '选择' }).click()
  expect(await picked).toMatchObject({ id: 'CY1001', accountNo: '31050161360000001827' })
})
