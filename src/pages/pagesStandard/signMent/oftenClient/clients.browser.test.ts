/*
 * Runs the list and the form of frequent clients in a browser: clients are deleted, picked, added
 * from photos, changed in kind and read again after a failure. Where the stock of the back end
 * matters, it is read through frqtCustList. Where the exact request matters, catchSaved takes the
 * place of the saving call and records what was sent, so nothing is stored then.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { chooseFiles, sampleFile } from '@tests/files'
import { choose, nextTap, opens, photograph, row, tap, type } from '@tests/form'
import { frqtCustList, qryFrqtCust, saveTraPubFrqtCust } from '@/api/frequentCustomer'
import { ask } from '@/platform/pages'
import { newClient } from './clientRecord'

const list = '/pages/pagesStandard/signMent/oftenClient/list'
const form = '/pages/pagesStandard/signMent/oftenClient/addOften'
const standard = { as: 'standard' } as const

const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const value = (label: string) => expect.element(row(label).getByRole('textbox'))
const card = (name: string) => page.getByRole('article').filter({ hasText: name })
const stored = async () => (await frqtCustList({ pageNum: 1, pageSize: 1000 })).content

/**
 * Matches any path that isn't empty, since the path of an uploaded photo isn't known beforehand.
 */
const photo: unknown = expect.stringMatching(/./)

/** Keeps what is sent, and takes it without a word. */
function catchSaved() {
  const saved = vi.fn<(sent: unknown) => void>()
  // The comma expression records the request first and then answers with an empty object.
  answerInstead(saveTraPubFrqtCust, (sent) => (saved(sent), {}))
  return saved
}

test('one client is deleted, another one picked', async () => {
  // The clipboard is replaced, so that the copied text can be checked without asking the browser
  // for leave.
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  await openApp('/pages/index/index', standard)
  // Not awaited yet: the answer comes when a client is picked at the end of the test.
  const answer = ask(list)

  await card('秦雨桐').getByText('删除').click()
  await tap('确定')
  await expect.element(card('秦雨桐')).not.toBeInTheDocument()
  expect((await stored()).map(({ id }) => id)).toEqual(['KH2002', 'KH2001'])

  await card('钱志远').getByText('复制').click()
  expect(copied).toHaveBeenCalledWith('6222021102009876543')
  await card('钱志远').click()
  expect(await answer).toMatchObject({ id: 'KH2001' })
})

test('a person is added from photos of his papers', async () => {
  await openApp(list, standard)
  await page.getByText('新增', { exact: true }).click()
  await opens('pages/pagesStandard/signMent/oftenClient/addOften')
  await tap('提交')
  await says('请输入姓名')
  await photograph('购车人身份证人像面')
  await value('身份证号').toHaveValue('310105198503162412')
  await photograph('购车人身份证国徽面')
  await says('2036-05-12')
  // The length is right, yet this number must be refused. The next one is typed with spaces and
  // has to be accepted.
  await type('联系电话', '12916620418')
  await tap('提交')
  await says('请输入正确的手机号')
  await type('联系电话', '139 1662 0418')

  // Thirteen digits that make no card number. Besides the message, the field is emptied, so the
  // next number isn't appended to this one.
  await type('收款银行卡号', '1234567890123')
  await tap('提交')
  await says('银行卡号不正确')
  await value('收款银行卡号').toHaveValue('')
  await type('收款银行卡号', '6222 0210 0112 3456 789')
  await nextTap()
  // Two clicks in a row must save one client: next to the new one, exactly three others are found
  // below.
  await page.getByRole('button', { name: '提交' }).dblClick()

  await says('6222 **** **** ***6 789')
  const [client, ...others] = await stored()
  // The bank was never entered; it came with the card number.
  expect(client).toMatchObject({ name: '顾晓雯', acctBnk: '中国工商银行', idCardPos: photo, idCardOpp: photo })
  expect(others).toHaveLength(3)
})

test('the card of a company brings its bank once it is photographed', async () => {
  await openApp(form, standard)
  await choose('类型', '公司')
  // A bank that was typed has to give way to the one that belongs to the photographed card.
  await type('银行卡开户行', '招商银行')
  // The photo is laid ready before the tap that asks for it.
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('拍照识别')
  await value('银行卡开户行').toHaveValue('中国工商银行')
})

/**
 * Twenty digits that are no card number. For a company they must be saved just as they were typed.
 */
const accountWithoutCard = '31050161360000001828'

test('a company keeps what was entered for a person, and its account when its kind is changed by mistake', async () => {
  const saved = catchSaved()
  await openApp(form, standard)
  await photograph('购车人身份证人像面')
  await value('身份证号').toHaveValue('310105198503162412')
  await choose('类型', '公司')
  await photograph('营业执照')
  await value('公司名称').toHaveValue('上海恒驰汽车贸易有限公司')
  await photograph('法人身份证人像面')
  await value('法人姓名').toHaveValue('顾晓雯')
  await photograph('法人身份证国徽面')
  // The licence has no end date but "长期", which the form shows as a ticked box.
  await expect.element(row('证件有效期到期日').getByRole('checkbox')).toBeChecked()
  await type('收款银行卡号', accountWithoutCard)
  await choose('类型', '个人')
  // Whatever the change of kind has set off is awaited, so that a late answer which spoils the
  // account would be noticed.
  await callsDone()
  await choose('类型', '公司')
  await tap('提交')
  await says('保存成功')
  await opens('pages/index/index')
  // The whole list of calls is compared, so a second save would fail the test. The person's number
  // and his photo under 220 are sent although the client is a company by now; his name isn't, as
  // the licence has written over it. Nothing was photographed for 221, which goes along as an
  // empty list.
  expect(saved.mock.calls).toEqual([
    [
      expect.objectContaining({
        perTyp: '04',
        frqtCustSaveReqVo: {
          ...newClient(),
          compTyp: 'C',
          name: '上海恒驰汽车贸易有限公司',
          idCard: '310105198503162412',
          compCode: '91310117MA1J20008M',
          idCardStDate: '2018-06-20',
          idCardEdDate: '长期',
          legalNm: '顾晓雯',
          legalIdCard: '310105198503162412',
          acctNo: accountWithoutCard,
        },
        kvrsFileDtoList: [
          { fileType: '219', filePathList: [photo] },
          { fileType: '220', filePathList: [photo] },
          { fileType: '221', filePathList: [] },
          { fileType: '202', filePathList: [photo] },
          { fileType: '203', filePathList: [photo] },
        ],
      }),
    ],
  ])
})

test('a client who could not be read is read again, and sent back with all that came', async () => {
  const saved = catchSaved()
  const client = {
    ...newClient(),
    id: 'KH2002',
    orderNo: 'OD1',
    compTyp: 'C',
    name: '恒达商贸',
    compCode: '91320594MA1P20018T',
    acctNo: '6222021102009876543',
    acctBnk: '中国工商银行',
    sellerRecBrBank: '静安支行',
    sellerRecBrBankNo: '102290000001',
  }
  // Each path repeats the name that the back end gives the paper, so the request shows where it
  // went: idCardPos ends up under 202, not 220, because the client is a company.
  const file = (fileType: string) => ({ fileType, filePathVoList: [{ filePath: fileType, ossFilePathList: [] }] })
  const kvrsFileRespVos = ['businessLicense', 'idCardPos', 'idCardOpp'].map(file)
  // Looked up at each call, so the same replacement fails at first and answers later.
  let isDown = true
  answerInstead(qryFrqtCust, () => (isDown ? refuse('系统繁忙') : { pubFrqtCustRspVo: { ...client, kvrsFileRespVos } }))
  await openApp(`${form}?id=KH2002`, standard)
  await says('重新加载')
  await expect.element(page.getByRole('button', { name: '提交' })).not.toBeInTheDocument()

  isDown = false
  await tap('重新加载')
  await value('公司名称').toHaveValue('恒达商贸')
  await type('公司名称', '恒达贸易')
  await tap('提交')
  await says('保存成功')
  await opens('pages/index/index')
  // The form has no rows for orderNo and the branch, yet they must come back unchanged. The branch
  // stays because the bank does.
  expect(saved).toHaveBeenCalledWith(
    expect.objectContaining({
      frqtCustSaveReqVo: { ...client, name: '恒达贸易' },
      kvrsFileDtoList: [
        { fileType: '219', filePathList: ['businessLicense'] },
        { fileType: '220', filePathList: [] },
        { fileType: '221', filePathList: [] },
        { fileType: '202', filePathList: ['idCardPos'] },
        { fileType: '203', filePathList: ['idCardOpp'] },
      ],
    }),
  )
})
