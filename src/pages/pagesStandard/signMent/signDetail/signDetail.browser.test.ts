/*
 * Walks through the detail page of a signing in its states: in progress, signed and cancelled.
 * Each test takes a sample from the backend's store, opens it through the list and then uses the
 * page as a dealer would. Because the test holds the same object that the store does, it can
 * change the sample beforehand and read its status afterwards. Answers of single requests are
 * replaced where a failure or a certain car is needed.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { type Signing, signings } from '@backend/signings/store'
import { answerInstead, openApp } from '@tests/app'
import { confirmDialog, opens, tap } from '@tests/form'
import { signAll } from '@tests/steps/signing'
import { querySigningDetails } from '@/api/signing'
import { type AgreementCar, selectStdOrdCarInfo } from '@/api/standardAgreement'
import { contractCollInfo } from '@/api/standardCollection'
import { navigateBack, topPage } from '@/platform/pages'

const desk = 'pages/pagesStandard/signMent'
const card = ({ bizNo }: Signing) => page.getByRole('article').filter({ hasText: bizNo })
/**
 * Polls, because the title changes only after the page has its answer.
 */
const titled = (title: string) => expect.poll(() => topPage.value!.title).toBe(title)

/** Opens a sample signing from the list. */
async function openSigning(isIt: (signing: Signing) => boolean, change: Partial<Signing> = {}) {
  await openApp(`/${desk}/signList/index`, { as: 'standard' })
  // The stored object itself is changed, after the list was opened and before the card is clicked,
  // so the detail page is the one that meets the change. With no match the `!` hides an undefined,
  // and `Object.assign` throws here.
  const signing = Object.assign(signings.find(isIt)!, change)
  await card(signing).click()
  await opens(`${desk}/signDetail/index`)
  return signing
}

test('the dealer signs from here and the seller by his link, and the list learns of it', async () => {
  // Status 'P' with typ '03' is a purchase still waiting for signatures, which is why the seller
  // is to be notified.
  const signing = await openSigning(({ sts, typ }) => sts === 'P' && typ === '03')
  await expect.element(page.getByText('分享合同链接或二维码通知售车人签署合同')).toBeVisible()
  await signAll()
  await tap(/^签约快照/)
  await opens(`${desk}/signAdd/signSnapshoot`)
  await navigateBack()
  await titled('签约成功')
  // The list was opened before anyone signed, so its card must be brought up to date on the way
  // back.
  await navigateBack()
  await expect.element(card(signing).getByText('签约成功')).toBeVisible()
})

test('a signing is cancelled after a question that names its money, and started again', async () => {
  const signing = await openSigning(({ sts, typ }) => sts === 'P' && typ === '04')
  const question = page.getByText(
    '已使用该协议创建了一笔电子账户收款，取消该协议将一并取消基于该协议的收款，请再次确认',
  )
  await tap('取消签约')
  await expect.element(question).toBeVisible()
  // Declining first shows that the question can be left and comes again. The status is still 'P'
  // while the second question is open.
  await tap('暂不取消')
  await tap('取消签约')
  await expect.element(question).toBeVisible()
  expect(signing.sts).toBe('P')
  // Reading the details is refused before the cancel is confirmed, so the title has to change
  // without a fresh answer.
  answerInstead(querySigningDetails, () => refuse('系统繁忙'))
  await tap('确定')
  await titled('签约取消')
  expect(signing.sts).toBe('C')

  await tap('重新发起')
  await opens(`${desk}/signAdd/index`)
  // Only the id and the order number are handed on: the form reads the rest of the stored signing
  // by its id.
  expect(topPage.value!.query).toEqual({ id: signing.id, carOrderNo: signing.carOrderNo })
  await navigateBack()
  await expect.element(card(signing).getByText('签约取消')).toBeVisible()
})

test('a contract is started again only for a car that is known to be traded', async () => {
  let car: Partial<AgreementCar> | undefined
  // `car` is looked up at each request, so assigning it later changes the next answer. While it is
  // undefined the request is refused.
  answerInstead(selectStdOrdCarInfo, () => (car as AgreementCar) ?? refuse('系统繁忙'))
  await openSigning(({ sts }) => sts === 'C', { typ: '04' })
  const again = page.getByRole('button', { name: '重新发起' })
  await expect.element(page.getByText('部分信息加载失败，相关操作暂不可用')).toBeVisible()
  await expect.element(again).not.toBeInTheDocument()
  car = { inventorySts: 'OUTBOUND', carStatus: 'SOLD' }
  await tap('重新加载')
  await expect.element(again).toBeVisible()

  // Changed while the button is still visible. Coming back from the snapshot page has to ask for
  // the car again for the button to go.
  car = { inventorySts: 'ABOLISH' }
  await tap(/^签约快照/)
  await opens(`${desk}/signAdd/signSnapshoot`)
  await navigateBack()
  await expect.element(again).not.toBeInTheDocument()
})

// Each row gives typ, method, the buttons in order and how the question begins. An amount that has
// moved comes first in the question, as with 100,000.00 paid. When none has moved that part is
// empty and filtered out, so the third row begins with the general text. The fourth row has its
// collection read refused, which must be told and not taken for zero.
test.each<[typ: string, method: string, names: string[], question: RegExp, isUnread?: true]>([
  ['03', 'C01', ['作废协议', '重新签约'], /^已付100,000.00元，作废后需追回。/],
  ['04', 'C01', ['作废协议', '重新签约'], /^已收80,000.00元，作废后需退还。/],
  ['03', 'C02', ['作废协议'], /^点击确认后/],
  ['04', 'C02', ['作废协议'], /^款项未能读取，作废前请核对。/, true],
])(
  'what was signed (%s, %s) allows %j, and money that has moved is told of',
  async (typ, method, names, question, isUnread) => {
    if (isUnread) answerInstead(contractCollInfo, () => refuse('无权限'))
    await openSigning((one) => one.sts === 'S' && one.modTyp === method && one.typ === typ)
    const bar = () =>
      [...document.querySelectorAll('.car-bottom-view button')].map((button) => button.textContent!.trim())
    // Compares the whole bar, so a button too many fails as well: what was signed on paper must
    // not offer to sign again.
    await expect.poll(bar).toEqual(names)
    await tap('作废协议')
    await expect.element(page.getByText(question)).toBeVisible()
    await confirmDialog()
    await titled('签约取消')
  },
)

test.each([
  ['entered', /^售车人/, { disable: 'true', traderPersonId: expect.any(String) }],
  ['missing', '可补录', {}],
])('a seller who is %s', async (state, name, more) => {
  const isEntered = state === 'entered'
  // Picks a purchase with a stored seller for the first row and one without for the second.
  const isIt = ({ typ, traderPersonId }: Signing) => typ === '03' && Boolean(traderPersonId) === isEntered
  const { id, carOrderNo, bizNo } = await openSigning(isIt, { modTyp: 'C02' })
  await tap(name)
  await opens(`${desk}/sellPerson/index`)
  // The seller's page gets `disable` only together with a `traderPersonId`; without one it opens
  // for entry.
  expect(topPage.value!.query).toEqual({ id, carOrderNo, bizNo, modTyp: 'C02', ...more })
})
