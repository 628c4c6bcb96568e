/*
 * Drives the forms for trading bodies in a real browser against the sample backend, and checks
 * what is sent and what is stored. Most tests open a body, edit it by the labels of its rows and
 * confirm. Some change tradeParties while the form is open, to play a colleague or a signature
 * that arrives meanwhile. Where the request itself matters, answerInstead replaces the answer of
 * one call and a mock keeps the body that was sent.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { tradeParties } from '@backend/tradeParties/store'
import { answerInstead, openApp } from '@tests/app'
import { choose, open, opens, row, tap, type } from '@tests/form'
import { qryBodyDetail, settleAcctSubmit } from '@/api/electronicAccount'
import { type TradingBody, updateCompTradingBody, updateOpenAcct } from '@/api/tradingBody'
import { navigateBack, navigateTo, topPage, userBack } from '@/platform/pages'

const folder = 'pages/pagesStandard/accountOpen'
const standard = { as: 'standard' } as const
/**
 * The query is appended to an existing parameter, so it has to begin with '&'.
 */
const openBody = (id: string, query = '') => openApp(`/${folder}/dealBody?tradeBodyId=${id}${query}`, standard)

/**
 * A text may match several elements; taking the last keeps the locator down to one.
 */
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const value = (label: string) => row(label).getByRole('textbox')
const button = (name: string) => page.getByRole('button', { name, exact: true })

type Sent = TradingBody
/**
 * Turns the list of files into an object from file type to paths, so that a test can name the
 * types it cares about. A missing list gives an empty object.
 */
const filesIn = ({ kvrsFileDtoList = [] }: Sent) =>
  Object.fromEntries(kvrsFileDtoList.map(({ fileType, filePathList }) => [fileType, filePathList]))

test('what is corrected outlasts a letter that is signed meanwhile, and a refusal', async () => {
  await openApp('/pages/index/index', standard)
  const { signer, form } = tradeParties.get('T204')!
  signer.signStatus = 'P'
  // A stored file that the correction doesn't touch; it has to come back in the request.
  form.kvrsFileDtoList!.push({ fileType: '1012', filePathVoList: [{ filePath: 'kept', ossFilePathList: [] }] })
  await navigateTo(`/${folder}/dealBody`, { tradeBodyId: 'T204' })
  await says('提示:当前交易账户正在签约中')
  await type('简称', '昆山商行')
  await tap('去签约')
  await opens(`${folder}/authorizationSign`)
  // The signature and its letter reach the store while the form waits beneath the signing page. On
  // return the form must take over both, yet keep the short name that was typed before.
  signer.signStatus = 'S'
  form.kvrsFileDtoList!.push({ fileType: '166', filePathVoList: [{ filePath: 'letter', ossFilePathList: [] }] })
  await navigateBack()
  await expect.element(button('去签约')).not.toBeInTheDocument()
  await expect.element(value('简称')).toHaveValue('昆山商行')

  const sent = vi.fn<(body: Sent) => void>()
  // The comma expression notes the body first and then refuses, so the request can be examined
  // although it failed.
  answerInstead(updateCompTradingBody, (body) => (sent(body), refuse('系统繁忙')))
  await tap('确定')
  await says('系统繁忙')
  // The form still shows the date with dashes after the refusal, because only a copy is turned
  // into digits for sending.
  await says('2019-05-16')
  const [body] = sent.mock.lastCall!
  // '2019-05-16' travels as '20190516', while the endless term '长期' has no digits to convert and
  // goes as it is.
  expect(body).toMatchObject({ shortName: '昆山商行', businessTermSt: '20190516', businessTermEd: '长期' })
  expect(filesIn(body)).toMatchObject({
    '1012': ['kept'],
    '166': ['letter'],
    '1006': ['sample/paper/licence.jpg'],
    '1001': [],
  })
})

test('a wrong name is corrected before anybody signs for it', async () => {
  await openBody('T206', '&mode=view')
  await tap('修改')
  await type('主体名称', '苏州顺驰名车有限公司')
  await tap('确定')
  await opens(`${folder}/authorizationSign`)
  // The signer has to carry the corrected name already when the signing page opens.
  expect(tradeParties.get('T206')!.signer.authName).toBe('苏州顺驰名车有限公司')
})

test('a form that stays open after a change can be changed once more, or left without a question', async () => {
  // The replaced answer writes the name to the store, so a later reading of the body finds it. It
  // returns null, thus no contract to sign.
  answerInstead(updateCompTradingBody, ({ shortName }) => {
    tradeParties.get('T205')!.form.shortName = shortName
    return null
  })
  await openApp('/pages/index/index', standard)
  await navigateTo(`/${folder}/dealBody`, { tradeBodyId: 'T205', mode: 'view' })
  await tap('修改')
  for (const name of ['顺驰装饰', '顺驰汽装']) {
    await type('简称', name)
    await tap('确定')
    // The store is polled before the message, since the message of the first round could still be
    // visible in the second.
    await expect.poll(() => tradeParties.get('T205')!.form.shortName).toBe(name)
    await says('修改成功')
  }
  // Leaves only when the request is over, so that the way back is judged by unsaved changes alone.
  await expect.poll(() => topPage.value!.sending).toBe(false)
  await userBack()
  await opens('pages/index/index')
})

test('of an open account only the way of the money changes', async () => {
  const sent = vi.fn<(body: Sent) => void>()
  answerInstead(
    updateOpenAcct,
    (body) => (sent(body), { isSignFLg: 'Y' as const, contractSignUrl: 'https://sign.example.com' }),
  )
  await openApp('/pages/index/index', standard)
  // Puts a landline number into a row that expects a mobile one. That row is locked here and its
  // rule switched off, so the old value must not hold up the change of the account.
  tradeParties.get('T201')!.form.contactPhone = '051265880000'
  await navigateTo(`/${folder}/dealBody`, { tradeBodyId: 'T201', mode: 'view' })
  await tap('修改')
  await expect.element(value('主体名称')).toBeDisabled()
  await choose('结算行开户行', '招商银行')
  // Another bank empties the city too, and without a city no branch can be chosen.
  await expect.element(row('开户行城市')).toHaveTextContent('请选择')
  open('开户行支行')
  await says('请先选择开户银行和开户行城市')
  await type('结算账号', '121908765410802')
  await tap('确定')
  await says('请输入开户行城市')
  open('开户行城市')
  // Confirms the picker without moving it, which gives its first entry, 北京市.
  await row('开户行城市').getByRole('button', { name: '确定' }).click()
  open('开户行支行')
  await opens('pages/openingBank/index')
  await page
    .getByText(/^招商银行股份有限公司北京/)
    .first()
    .click()
  await opens(`${folder}/dealBody`)
  await tap('确定')
  await opens(`${folder}/authorizationSign`)
  // Exactly one call also proves that the earlier tap on 确定, with the city missing, sent nothing.
  expect(sent).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({
      bankName: '招商银行',
      accountCity: '北京市',
      openBankCode: expect.stringMatching(/^308/) as unknown,
      accountNo: '121908765410802',
    }),
  )
})

test('an account that a colleague moves to another bank meanwhile keeps its own branch', async () => {
  await openBody('T201', '&mode=view')
  await tap('修改')
  open('开户行支行')
  await opens('pages/openingBank/index')
  // Picks a branch for the old bank, which must not end up beside the new bank that the colleague
  // sets below.
  await page.getByText(/昆山/).first().click()
  await expect.element(row('开户行支行')).toHaveTextContent('昆山')
  const { form } = tradeParties.get('T201')!
  const moved = {
    accountNo: '121908765410802',
    bankName: '招商银行',
    openAccBank: '招商银行股份有限公司苏州分行',
    openBankCode: '308305012345',
  }
  // Changes the store behind the open form, so the form now rests on an outdated record.
  Object.assign(form, moved)
  await tap('确定')
  await says('交易主体已有变化，请在最新内容上修改')
  await expect.element(row('开户行支行')).toHaveTextContent(moved.openAccBank)
  // The first tap only brought the newer content into the form; this one sends it.
  await tap('确定')
  await opens('pages/index/index')
  expect(tradeParties.get('T201')!.form).toMatchObject(moved)
})

test('the legal person of a body becomes its contact, with his card', async () => {
  const sent = vi.fn<(body: Sent) => void>()
  // 'N' means that nothing has to be signed, so the form ends on the index page instead of the
  // signing page.
  answerInstead(updateCompTradingBody, (body) => (sent(body), { isSignFLg: 'N' as const }))
  await openBody('T204')
  // Emptied first, so that the name found after the tap can only come from the legal person.
  await value('联系人姓名').clear()
  await tap('同步法人信息')
  await says('确定要将法人信息同步到联系人信息吗？')
  await tap('确定')
  await expect.element(value('联系人姓名')).toHaveValue('吴海波')
  await choose('是否开通电子账户', '否')
  await expect.element(row('结算账号')).not.toBeInTheDocument()

  // With the phone missing the legal person is incomplete, and copying has to be refused.
  await value('法人手机号').clear()
  const refused = page.getByText('请完善法人信息后再同步！')
  // A button beside a title drops the taps that soon follow one.
  await expect.poll(async () => (await tap('同步法人信息'), refused.query())).toBeTruthy()
  await type('法人手机号', '13916620418')
  await tap('确定')
  await expect.poll(() => sent.mock.calls.length).toBe(1)
  const [body] = sent.mock.lastCall!
  // The new phone of the legal person doesn't reach the contact, as it was typed after the
  // copying. Bank and account number go out as empty texts because the electronic account was
  // declined, while the branch code stays.
  expect(body).toMatchObject({
    behalfPhone: '13916620418',
    contactPhone: '13800000031',
    bankName: '',
    accountNo: '',
    openBankCode: expect.stringMatching(/^102/) as unknown,
  })
  // The photos of the card have to be copied along with the texts.
  expect(filesIn(body)['1004']).toEqual(filesIn(body)['1002'])
  // The way back would else end in the next test.
  await opens('pages/index/index')
})

test('an account is submitted once more with all photos, once its body has been read', async () => {
  let isDown = true
  // Reads stored only when called, after the page has opened, so its later declaration does no
  // harm.
  answerInstead(qryBodyDetail, () => (isDown ? refuse('系统繁忙') : stored))
  const sent = vi.fn<(body: Sent) => void>()
  answerInstead(settleAcctSubmit, (body) => sent(body))
  const stored = {
    tradeBodyId: 'T204',
    compName: '昆山顺驰二手车商行',
    compFirmTyp: 'I' as const,
    isOpenElec: 'Y' as const,
    legalBehalf: '吴海波',
    businessTermEd: '20390515',
    accountType: '10',
    bankName: '中国工商银行',
    accountProvince: '江苏省',
    accountCity: '苏州市',
    openAccBank: '吴中支行',
    openBankCode: '102',
    kvrsFileDtoList: [{ fileType: '1005', filePathVoList: [{ filePath: 'kept', ossFilePathList: [] }] }],
  }
  await openApp(`/${folder}/index?tradeBodyId=T204`, standard)
  await says('重新加载')
  // As long as the body couldn't be read there is no button, so an empty form can't be sent.
  await expect.element(button('确定')).not.toBeInTheDocument()
  isDown = false
  await tap('重新加载')
  await tap('确定')
  // The stored body has no accountNo, so the first attempt stops at that rule.
  await says('请输入结算账号')
  await type('结算账号', '6222021102009204543')
  await tap('确定')
  await expect.poll(() => sent.mock.calls.length).toBe(1)
  const [body] = sent.mock.lastCall!
  expect(body).toMatchObject({ openBankCode: '102', accountNo: '6222021102009204543', businessTermEd: '20390515' })
  // The match is exact: these five types and no others. Types without photos go as empty lists,
  // and the stored file comes back under its own type.
  expect(filesIn(body)).toEqual({ '1002': [], '1003': [], '1006': [], '1008': [], '1005': ['kept'] })
})
