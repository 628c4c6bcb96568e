/*
 * Works the form for payees in a browser, for persons and companies, with new entries and changed
 * ones. openForm starts it on top of the index page with a query that decides what it shows; the
 * tests then fill it by photographs, choices and typing. What comes out is read back from the
 * sample backend through newest, or caught on its way in a handler for payApplyInsert.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { orders } from '@backend/cars/store'
import { paper } from '@backend/sample/photos'
import { answerInstead, openApp } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { choose, open, opens, photograph, row, tap, type } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { detailQueryNew, type FullOrderRecord } from '@/api/fullRecord'
import { detailPayee, payApplyInsert, receListPayee } from '@/api/payee'
import { navigateTo } from '@/platform/pages'
import type { QueryOf } from '@/routes'

/** Of its seller, 吴晓燕, all is known. */
const orderNo = orderNumber('1011')
/**
 * With type 01 the form is about a person; the tests that leave the type out get a company account
 * with a branch.
 */
const ofOrder = { orderNo, type: '01', add: 'add' } as const
const button = (name: string) => page.getByRole('button', { name, exact: true })
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const value = (label: string) => expect.element(row(label).getByRole('textbox'))

async function openForm(query: QueryOf<'pages/orderDetail/payCollPerson'>) {
  await openApp('/pages/index/index')
  await navigateTo('/pages/orderDetail/payCollPerson', query)
}

/**
 * The button bears the current choice as its text, so this works while the form still shows
 * 售车人本人收款-简易信息. An empty type keeps the person and changes the level alone.
 */
async function choosePerson(type: string, level: string) {
  await button('售车人本人收款-简易信息').click()
  if (type) await button(type).click()
  await button(level).click()
  await tap('确定')
}

/**
 * Counts on the payee under test standing last in the order's list, and then reads him whole by
 * his id.
 */
async function newest() {
  const { content } = await receListPayee({ orderNo })
  return detailPayee(content.at(-1)!.id)
}

test('somebody else is paid, as the photos of his cards tell', async () => {
  await openForm(ofOrder)
  await choosePerson('委托他人收款', '完整信息')
  await tap('提交')
  await says('请输入收款人姓名')
  await photograph('收款人身份证人像面')
  await value('收款人姓名').toHaveValue('顾晓雯')
  await photograph('收款人身份证国徽面')
  await says('2036-05-12')
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('拍照识别')
  await value('银行卡开户行').toHaveValue('中国工商银行')
  await type('银行卡绑定手机号', '13916620418')
  await tap('提交')
  await says('新增成功')
  await opens('pages/index/index')
  const payee = await newest()
  // Nobody typed the account number; it came from the photo of the card, together with the bank.
  expect(payee).toMatchObject({
    orderNo,
    kind: '02',
    level: 'COMPLETE',
    accountNo: '6222021001123456789',
    isOpenElecAccount: 'Y',
  })
  expect(payee.kvrsFileDtoList!.map(({ fileType }) => fileType)).toEqual(['pos', 'opp'])
})

test('the seller is filled in from the papers of his own order', async () => {
  // Papers are handed out for this one order number. If the form asked for another order it would
  // get an empty list, and no name would be filled in.
  answerInstead(detailQueryNew, ({ carOrderNo }) => {
    const traderPersonFiles = carOrderNo === orderNo ? [paper('143'), paper('144')] : []
    return { ordPurcInfoVo: { traderPersonFiles } } as unknown as FullOrderRecord
  })
  await openForm(ofOrder)
  await choosePerson('', '完整信息')
  // This name is not the one the sample order gives for its seller, so it must have been read off
  // the papers.
  await value('收款人姓名').toHaveValue('顾晓雯')
  await says('2036-05-12')
})

test('a seller of whom all is known stays the same person', async () => {
  // The id is the order number with its first two characters replaced by SK. Opened by an id and
  // without add, the form changes an existing payee and its button reads 提交修改.
  await openForm({ id: `SK${orderNo.slice(2)}`, type: '01', purcTyp: '03' })
  await value('收款人姓名').toBeDisabled()
  await value('收款人身份证号').toBeDisabled()
  await expect.element(button('售车人本人收款-完整信息')).toHaveAttribute('aria-disabled', 'true')
  for (const side of ['收款人身份证人像面', '收款人身份证国徽面']) {
    // Looks the button up afresh at each call, since the poll has to see the page as it is now.
    // Null tells that the photo is gone and a new one can be taken.
    const remove = () => page.getByText(side).element().parentElement!.querySelector<HTMLElement>('[aria-label="删除"]')
    remove()!.click()
    await expect.poll(remove).toBeNull()
    await photograph(side)
  }
  await type('银行卡绑定手机号', '13800001234')
  await tap('提交修改')
  await says('修改成功')
  const payee = await newest()
  // Both sides of the card were photographed anew, yet the name stays what it was; the phone
  // number is the new one.
  expect(payee).toMatchObject({ name: '吴晓燕', phone: '13800001234' })
  // An equal path would mean that the old photo had been sent again.
  expect(payee.kvrsFileDtoList![0]!.filePathVoList[0]!.filePath).not.toBe(paper('143').filePathVoList[0]!.filePath)
})

test('a company is paid on an account with its papers, or a person in its place without them', async () => {
  await openForm({ orderNo, add: 'add' })
  await says('开户行支行')
  // A branch belongs to a bank and a city, so the row answers with a message until both are
  // chosen.
  open('开户行支行')
  await says('请先选择开户银行和开户行城市')
  await page.getByRole('switch').click()
  await photograph('营业执照照片')
  await value('统一社会信用代码').toHaveValue('91310117MA1J20008M')
  await says('2018-06-20')
  // The licence alone is not enough: the start of the validity is still missing, and comes with
  // the photograph of the legal person's card.
  await tap('提交')
  await says('请输入有效期起始日')
  await photograph('法人身份证国徽面')
  await type('联系手机号', '13916620418')

  const sent: unknown[] = []
  // Records the payee and then refuses him, so that the form stays open and can be sent again as
  // another type of account.
  answerInstead(payApplyInsert, (payee) => {
    sent.push(payee)
    refuse('收款人已存在')
  })
  await tap('提交')
  await says('收款人已存在')
  await choose('收款账户类型', '个人收款-简易信息')
  await tap('提交')
  // The message of the first refusal may still be on the page, so the test waits for the second
  // payee to arrive instead.
  await expect.poll(() => sent).toHaveLength(2)
  const company = { sellerRecName: '上海恒驰汽车贸易有限公司', sellerTyp: '02' }
  // Name and sellerTyp are the same in both. As a person's account the second one goes out with an
  // empty businessLicense, although a licence had been photographed.
  expect(sent).toMatchObject([
    { ...company, sellerRecAcctType: '05', recAcctInfoType: '', isOpenElecAccount: 'Y', businessTermEnd: '长期' },
    { ...company, sellerRecAcctType: '06', recAcctInfoType: 'SIMPLE', isOpenElecAccount: 'N', businessLicense: '' },
  ])
})

test('a branch goes with its bank, and a credit card will not do for everybody', async () => {
  await openForm({ orderNo, add: 'add' })
  await says('开户行支行')
  await choose('银行卡开户行', '招商银行')
  await choose('开户行城市', '上海市')
  await expect.element(row('开户行城市')).toHaveTextContent('上海市')
  await choose('收款账户类型', '个人收款-简易信息')
  await type('收款银行卡号', '6222300123456789')
  // Takes the focus out of the number field. The bank then follows the card number and replaces
  // the one chosen by hand.
  await userEvent.tab()
  await value('银行卡开户行').toHaveValue('中国工商银行')
  await choose('收款账户类型', '个人收款-完整信息')
  await tap('提交')
  await says('请使用一类借记卡')
  // The city had been chosen along with the first bank. Since the card number has brought another
  // bank, it must not turn up again.
  await choose('收款账户类型', '企业收款')
  await expect.element(row('开户行城市')).not.toHaveTextContent('上海市')
})

test('nobody is added to an order that is not there', async () => {
  await openForm({ id: 'SK0', type: '01' })
  await expect.element(button('重新加载')).toBeVisible()
  await expect.element(page.getByText('提交')).not.toBeInTheDocument()
  await tap('返回')
  // An order of another company counts as not there. The form opens all the same and the refusal
  // comes upon sending; what was typed must survive it.
  const foreign = orders.find(({ compId }) => compId !== 'C1001')!.carOrderNo
  await navigateTo('/pages/orderDetail/payCollPerson', { orderNo: foreign, add: 'add' })
  await type('收款人户名', '张伟民')
  await tap('提交')
  await says('订单不存在')
  await value('收款人户名').toHaveValue('张伟民')
})
