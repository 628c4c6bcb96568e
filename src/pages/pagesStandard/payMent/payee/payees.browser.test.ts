/*
 * Follows payees through the pages where they are listed, picked, entered and edited, with the
 * sample backend behind them. Answers of single calls are replaced where a test needs a refusal or
 * a fixed record, and the stored payees are then compared with what the page showed. Which page is
 * on top matters: after a tap that leads elsewhere, opens waits for the new page before the next
 * step looks for its fields.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { payees } from '@backend/payments/payees'
import { payments } from '@backend/standard/payments'
import { paper } from '@backend/sample/photos'
import { signings } from '@backend/signings/store'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { nextTap, open, opens, photograph, row, tap, type } from '@tests/form'
import { qryFrqtCust, saveTraPubFrqtCust } from '@/api/frequentCustomer'
import { multipleAcctConfig, receListPayee } from '@/api/payee'
import { cardBin, identityCard } from '@/api/recognition'
import { querySellerOne } from '@/api/signingParty'
import { fileTypes } from '@/dict/fileTypes'
import { navigateBack, navigateTo, topPage } from '@/platform/pages'

const desk = 'pages/pagesStandard/payMent'
const standard = { as: 'standard' } as const
/**
 * The last match is taken because the same text can occur more than once on the page.
 */
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const value = (label: string) => expect.element(row(label).getByRole('textbox'))

test('a payee is completed before a payment can go to him', async () => {
  await openApp(`/${desk}/payAdd/index?ordNo=FK2002`, standard)
  await expect.element(row('关联协议')).toHaveTextContent(/合同/)
  open('收款人')
  await opens(`${desk}/payAdd/feeList/payeeList`)
  // A company is listed here but can't be chosen, which its text explains.
  await expect.element(page.getByRole('button', { name: /迅达.*暂不支持公司收款/ })).toBeDisabled()

  await tap(/马兰.*收款人信息不完善/)
  // What is stored and valid is locked, so only the missing parts, here the two photos, are left
  // to add.
  await value('收款人姓名').toBeDisabled()
  await photograph('收款人身份证人像面')
  // Submitting with only the front photo must fail on the back, which shows that each side is
  // demanded separately.
  await tap('提交')
  await says('请上传收款人身份证国徽面')
  await photograph('收款人身份证国徽面')
  await tap('提交')
  await says('修改成功')
  const { orderNo, sellerRecName, kvrsFileDtoList } = payees.find(({ sellerRecAcct }) =>
    sellerRecAcct.endsWith('6677'),
  )!
  // The completed payee has to be stored under the car order of the payment, not under the
  // payment's own number.
  expect({ orderNo, sellerRecName }).toEqual({ orderNo: payments.get('FK2002')!.carOrderNo, sellerRecName: '马兰' })
  expect(kvrsFileDtoList).toMatchObject([{ fileType: 'pos' }, { fileType: 'opp' }])

  await tap('马兰（招商银行 6677)')
  await opens(`${desk}/payAdd/index`)
  await expect.element(row('收款人')).toHaveTextContent('马兰（招商银行 6677)')
})

test('a payee who was added for a payment is corrected before it', async () => {
  await openApp('/pages/index/index', standard)
  // The car order and agreement numbers are renamed to what the list page takes as its query, and
  // are put back under their own names when a payment is added further down.
  const { carOrderNo: uuid, agreementNo: bizNo, ...payment } = payments.get('FK2002')!
  const added = { compId: 'C1002', orderNo: uuid, sellerRecAcctType: '02', sellerRecIdCardNo: '310104198203160027' }
  const payee = payees.add({
    ...added,
    id: 'SK1',
    sellerRecName: '黄志强',
    sellerRecAcct: '6222021001123456780',
    sellerRecBank: '中国工商银行',
    sellerRecIdCardStDate: '2016-05-12',
    sellerRecIdCardEdDate: '长期',
    sellerRecPhone: '13916620418',
  })
  await navigateTo(`/${desk}/payAdd/feeList/payeeList`, { uuid, bizNo, type: '01' })
  await says('黄志强（中国工商银行 6780)')
  // Of all the payees shown, just one offers editing; the edit that follows proves it is the one
  // added above.
  expect(page.getByRole('button', { name: '编辑' }).elements()).toHaveLength(1)
  await tap('编辑')
  await opens(`${desk}/payee/morePayee`)
  await type('收款银行卡号(一类卡)', '6222021001123456789')
  await tap('直接提交')
  await says('黄志强（中国工商银行 6789)')

  await tap('编辑')
  await type('收款银行卡号(一类卡)', '6222021001123450000')
  // This payment refers to the payee by recId while his form is already open. The page still
  // offers the submission, so it is the backend that has to refuse it.
  payments.add({ ...payment, carOrderNo: uuid, agreementNo: bizNo, ordNo: 'FK1', recId: 'SK1', paySts: 'OC' })
  await tap('直接提交')
  await says('该收款人不能修改，请刷新后查看')
  // The first correction was kept and the refused one left no trace: the account ends in 6789, not
  // 0000.
  expect(payee.sellerRecAcct).toBe('6222021001123456789')
  await navigateBack()
  await expect.element(page.getByRole('button', { name: '编辑' })).not.toBeInTheDocument()
})

test('a frequent client takes the seller’s place, and is kept only once he is paid', async () => {
  const client = {
    id: 'KH2003',
    orderNo: 'OD1',
    sellerRecAcctType: 'P',
    sellerRecName: '秦雨桐',
    sellerRecIdCardNo: '320508199512250046',
    sellerRecIdCardStDate: '2016-05-12',
    sellerRecIdCardEdDate: '长期',
    sellerRecAcct: '6222021001123456789',
    sellerRecBank: '中国工商银行',
  }
  const company = { ...client, sellerRecAcctType: 'C', sellerRecName: '苏州迅达汽车贸易有限公司' }
  let isCompany = true
  // The flag is read at the time of each call, so changing it later in the test makes the next
  // choice answer with the person instead of the company.
  answerInstead(qryFrqtCust, () => ({ ordRecipientInfoRspVo: isCompany ? company : client }))
  const kept = vi.fn<(sent: unknown) => void>()
  // Records what was sent and then refuses, so the test sees both the content of the request and
  // how the page copes with its failure.
  answerInstead(saveTraPubFrqtCust, (sent) => (kept(sent), refuse('系统繁忙')))

  await openApp('/pages/index/index', standard)
  const { carOrderNo } = signings.find(({ typ, traderPersonId }) => typ === '03' && Boolean(traderPersonId))!
  const signing = { carOrderNo, carBrand: '大众', typ: '03', type: 'C01' } as const
  await navigateTo('/pages/pagesStandard/signMent/signAdd/index', signing)
  await expect.element(row('收款人')).toHaveTextContent('不完善')
  await expect.element(row('售车人')).toHaveTextContent('马骏')
  open('收款人')
  await opens(`${desk}/payee/payeeList`)
  // The key in the query is what the new payee must be stored under; the client's own order number
  // OD1 must not survive.
  const key = topPage.value!.query.uuid!
  await tap('新增')
  await opens(`${desk}/payee/morePayee`)
  await tap('同步售车人信息')
  await value('收款人姓名').toHaveValue('顾晓雯')
  await says('2036-05-12')

  await tap(/^常用客户$/)
  await opens('pages/pagesStandard/signMent/oftenClient/list')
  await page.getByRole('article').first().click()
  // A company is refused as payee here, and the name filled in before must remain untouched.
  await says(/收款人类型只能是个人/)
  await value('收款人姓名').toHaveValue('顾晓雯')
  isCompany = false
  await tap(/^常用客户$/)
  await opens('pages/pagesStandard/signMent/oftenClient/list')
  await page.getByRole('article').first().click()
  await value('收款人姓名').toHaveValue('秦雨桐')
  await tap('保存为常用客户并提交')
  // The client has no phone number, so the first submission stops here and nothing is stored or
  // kept yet.
  await says('请输入银行卡绑定手机号')
  await type('银行卡绑定手机号', '13916620418')
  await nextTap()
  // A double click must count once: the checks below expect exactly one stored payee and exactly
  // one request to keep the client.
  await page.getByRole('button', { name: '保存为常用客户并提交' }).dblClick()

  await says('秦雨桐（中国工商银行 6222021001123456789)')
  // Keeping the client fails, yet the payee is already in the list, so this failure must not undo
  // or hide the stored payee.
  await says('系统繁忙')
  // The expected payee is the client without his id, with P translated to 02, the key of the page
  // and the phone number typed above.
  const { id: _, ...payee } = { ...client, orderNo: key, sellerRecAcctType: '02', sellerRecPhone: '13916620418' }
  expect(payees.filter(({ orderNo }) => orderNo === key)).toEqual([expect.objectContaining(payee)])
  // Both photo groups are sent although the client came without photos, because the conversion
  // makes a group for each photo type.
  const kvrsFileDtoList = ['pos', 'opp'].map((fileType) => ({ fileType, filePathList: [] }))
  const recipientInsertReqVo = { ...payee, kvrsFileDtoList }
  expect(kept.mock.calls).toEqual([[{ perTyp: '03', recipientInsertReqVo, kvrsFileDtoList }]])

  await tap('删除')
  await says('暂无收款人')
})

test('the seller takes the place of somebody else, also when his card can’t be read', async () => {
  const seller = { sellerName: '周建国', sellerIdCrad: '310104198203160027' }
  answerInstead(querySellerOne, () => ({ ...seller, kvrsFileRespVos: [paper(fileTypes.sellerIdFront)] }))
  // The seller's photo can't be recognised, so the name and number have to come from the seller's
  // own record and replace what was typed before.
  answerInstead(identityCard, () => refuse('证件无法识别'))
  await openApp(`/${desk}/payee/morePayee?orderNo=K1&type=01`, standard)
  await type('收款人姓名', '马兰')
  await type('收款人身份证号', '310105198503162412')
  await tap('同步售车人信息')
  await value('收款人姓名').toHaveValue(seller.sellerName)
  await value('收款人身份证号').toHaveValue(seller.sellerIdCrad)
})

test('the account of a company has no card to be looked up', async () => {
  const asked = vi.fn()
  // The comma expression notes the call before refusing it, so the test can tell that no lookup
  // took place at all.
  answerInstead(cardBin, () => (asked(), refuse('银行卡号不正确', 'CHNL10018')))
  await openApp(`/${desk}/payee/morePayee?uuid=K1&type=02`, standard)
  await type('收款银行卡号(一类卡)', '31050161360000001828')
  await tap('直接提交')
  await says('请输入收款人姓名')
  // The number must still be there after the refused submission; a failed card lookup could
  // otherwise have cleared it.
  await value('收款银行卡号(一类卡)').toHaveValue('31050161360000001828')
  expect(asked).not.toHaveBeenCalled()
})

const list = `/${desk}/payee/payeeList?uuid=K1`
const picker = `/${desk}/payAdd/feeList/payeeList?uuid=K1`
const onPaper = '&isxianxia=线下签约'

// Each row gives the address, the flag answered by the backend, the number of payees and whether
// 新增 is offered. For type 01 with flag Y, three payees close the list, while a single one closes
// the picker. In preview, or without a type, even an empty list offers nothing.
test.each([
  [`${list}&type=02`, 'N', 2, true],
  [`${list}&type=01`, 'Y', 3, false],
  [`${list}&type=01&dis=preview`, 'Y', 0, false],
  [list, 'Y', 0, false],
  [`${picker}&type=02${onPaper}`, 'Y', 1, false],
  [`${picker}&type=01${onPaper}`, 'N', 0, true],
  [`${picker}&type=01`, 'Y', 0, true],
  [`${picker}&type=01`, 'Y', 1, false],
] as const)('%s where %s is set and there are %i payees', async (address, configFlag, count, mayAdd) => {
  const payee = { recName: '马兰', acctBnk: '招商银行', acctNo: '6225881200556677' }
  const content = Array.from({ length: count }, (_, index) => ({ ...payee, id: `SK${index}` }))
  answerInstead(receListPayee, () => ({ content, totalElements: count }))
  answerInstead(multipleAcctConfig, () => ({ configFlag }))
  await openApp(address, standard)
  await says(count ? '没有更多了' : '暂无收款人')
  // The button may depend on answers still under way. Without this wait, a count of zero could
  // pass merely because the page was not finished.
  await callsDone()
  expect(page.getByRole('button', { name: '新增' }).elements()).toHaveLength(mayAdd ? 1 : 0)
})

test('how many payees are allowed is asked again with the list', async () => {
  const answerAgain = answerInstead(multipleAcctConfig, () => refuse('系统繁忙'))
  // Also registered for the end of the test, so the refusal is lifted even if an expectation fails
  // before the direct call below.
  onTestFinished(answerAgain)
  await openApp(`${list}&type=01`, standard)
  const add = page.getByRole('button', { name: '新增' })
  await says('系统繁忙')
  await expect.element(add).not.toBeInTheDocument()
  answerAgain()
  // Leaving and coming back makes the list load again; this time the question is answered and the
  // button appears.
  await navigateTo('/pages/index/index')
  await navigateBack()
  await expect.element(add).toBeVisible()
})
