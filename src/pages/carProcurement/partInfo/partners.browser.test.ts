/*
 * Tests the pages for partners and their payees, mostly opened through `ask`, whose promise
 * settles with what the page hands back to its opener. The tests therefore keep that promise, work
 * through the pages, and await it at the end. Frequent partners and payees live in the back end,
 * and a car gets copies with ids of their own. Several tests lose or refuse a reply midway to see
 * that a second attempt leaves no duplicates.
 */
import { expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { paper } from '@backend/sample/photos'
import { answerInstead, loseReply, openApp } from '@tests/app'
import { choose, enter, nextTap, open, opens, row, tap, type } from '@tests/form'
import { sentGroup } from '@/api/files'
import type { CarPartner } from '@/api/orderPartner'
import {
  add,
  copartnerRecInfoAdd,
  copartnerRecInfoDetailQuery,
  type FrequentPartner,
  list,
  transCopOftenToOrdRecInfo,
  transFeeToCopRecInfo,
} from '@/api/partner'
import { ask, navigateTo, userBack } from '@/platform/pages'

const folder = 'pages/carProcurement/partInfo'
/**
 * Takes the last match, since a text may also stand on a page further down.
 */
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const card = (text: string) => page.getByRole('article').filter({ hasText: text })
const frequentPartners = async (searchValue: string) =>
  (await list({ pageNum: 1, pageSize: 1000, searchValue })).content

/** Gives the partner whose payees are being opened a copy of a frequent payee. */
async function pickPayee(name: string) {
  // Waits for the payee list first, as the caller has merely tapped the row that opens it. The
  // last step waits until the list is back on top.
  await opens(`${folder}/payeeList`)
  await tap('常用收款人')
  await opens(`${folder}/collList`)
  await card(name).getByRole('button', { name: '选择' }).click()
  await opens(`${folder}/payeeList`)
}

test('a deleted payee leaves his partner at once, also in the purchase below', async () => {
  await openApp('/pages/index/index')
  const [{ recInfoIdList }] = (await frequentPartners('周海涛')) as [FrequentPartner]
  // The partner gets copies, so the deletion below leaves the payees of the frequent partner
  // alone.
  const copies = await transCopOftenToOrdRecInfo({ recIds: recInfoIdList })
  const ids = copies.map(({ id }) => id)
  const partner = { copartnerTyp: 'OUTER', name: '周海涛', phone: '', stockPropotion: '20', amt: '30000' }
  const carPartnerVoList = [{ ...partner, recInfoIdList: ids }]
  const query = { purcPrice: '98000', traderName: '安行名车（上海）有限公司' }
  // Not awaited here: the promise settles when the partner list is left, at the end of the test.
  const partners = ask(`/${folder}/partList`, query, { carPartnerVoList })
  await opens(`${folder}/partList`)

  open('收款人信息')
  // The partner already has three payees, so a fourth is turned down and the names in his row stay
  // those of the three copies.
  await pickPayee('周敏')
  await says('最多支持3个收款人')
  await tap('确定')
  await opens(`${folder}/partList`)
  await expect.element(row('收款人信息')).toHaveTextContent(copies.map(({ name }) => name).join('、'))
  open('收款人信息')
  await card('沈国强').getByText('删除').click()
  await says('删除成功')
  await userBack()
  await userBack()
  // The second of three payees was deleted, leaving the first and the third. Both pages were left
  // by going back, without a confirmation after the deletion, and yet the opener is told.
  expect(await partners).toEqual({ carPartnerVoList: [{ ...partner, recInfoIdList: [ids[0], ids[2]] }] })
})

test('a frequent partner or payee whose copy got lost is chosen once more', async () => {
  await openApp('/pages/index/index')
  const partners = ask(`/${folder}/partList`, { purcPrice: '98000', traderName: '' })
  await opens(`${folder}/partList`)
  await tap('常用合伙人')
  await opens(`${folder}/partCommonList`)
  const pick = (name: string) => card(name).getByRole('button', { name: '选择' }).click()
  // Affects the call that copies the partner's payees, so the first pick fails with the network
  // message and the page stays open for another.
  loseReply(transCopOftenToOrdRecInfo)
  await pick('周海涛')
  await says('请检查您的手机网络连接是否正常')
  await nextTap()
  await pick('周海涛')
  await opens(`${folder}/partList`)
  open('收款人信息')
  loseReply(transFeeToCopRecInfo)
  await opens(`${folder}/payeeList`)
  await tap('常用收款人')
  await pick('周敏')
  await says('请检查您的手机网络连接是否正常')
  await nextTap()
  await pick('周敏')
  await tap('确定')
  await opens(`${folder}/partList`)
  await enter('合伙人股份占比(%)', '12')
  await enter('出资金额(元)', '9')
  // Not awaited, as the question about unsaved changes comes first. Cancelling it must keep the
  // entries, which the confirmation then hands over.
  void userBack()
  await says('合伙信息还未提交，离开后修改将丢失，确定离开吗？')
  await tap('取消')
  await tap('确定')
  // The array has exactly one entry, so the failed first pick has not left a second partner
  // behind.
  expect((await partners)!.carPartnerVoList).toMatchObject([{ name: '周海涛', stockPropotion: '12' }])
})

test('all that is missing of the partners is marked at once', async () => {
  await openApp('/pages/index/index')
  // Share and amount are left out on purpose, hence the cast. The short phone number raises no
  // mark, because the checks for a car's partners don't look at phones.
  const partner = { copartnerTyp: 'OUTER', name: '周海涛', phone: '139', recInfoIdList: ['1'] } as CarPartner
  const partners = ask(`/${folder}/partList`, { purcPrice: '98000', traderName: '' }, { carPartnerVoList: [partner] })
  await opens(`${folder}/partList`)
  await tap('确定')
  const marks = () => [...document.querySelectorAll('.van-field__error-message')].map(({ textContent }) => textContent)
  // Compared as a whole list, so a further mark would fail, as would another order of the two.
  await expect.poll(marks).toEqual(['合伙人:周海涛 的合伙人股份占比为空', '合伙人:周海涛 的出资金额为空'])
  await enter('合伙人股份占比(%)', '12')
  await enter('出资金额(元)', '9')
  await expect.poll(marks).toEqual([])
  await tap('确定')
  expect(await partners).toMatchObject({ carPartnerVoList: [{ stockPropotion: '12', amt: '9' }] })
})

test.each([
  ['a refusal of these', false],
  ['no reply to his storing', true],
])('a frequent partner is stored once, and a car gets copies of his payees, also after %s', async (_, isLost) => {
  await openApp('/pages/index/index')
  const answer = ask(`/${folder}/addPartPerson`)
  await opens(`${folder}/addPartPerson`)
  await choose('合伙人类型', '外部合伙人')
  await type('合伙方', '宋嘉禾')
  await enter('合伙人股份占比(%)', '12')
  open('收款人信息')
  await pickPayee('周敏')
  await userBack()
  await opens(`${folder}/addPartPerson`)
  await enter('出资金额(元)', '0')
  await page.getByText('设为常用合伙人').click()

  // Ends the refusal when called. It is also registered for the end of the test, so that a failed
  // expectation in between doesn't leave the refusal to later tests.
  const works = answerInstead(transCopOftenToOrdRecInfo, () => refuse('系统繁忙'))
  onTestFinished(works)
  if (isLost) loseReply(add)
  await tap('提交')
  // A lost reply leaves open whether the partner was stored, so the page asks to check first; a
  // refusal is shown with its own text.
  await says(isLost ? /请先核对/ : '系统繁忙')
  works()
  await page.getByText('设为常用合伙人').click()
  await tap('提交')
  if (isLost) await tap('确定')
  const partner = (await answer)!
  // Searching by name must find exactly one, although the form was submitted twice.
  const [stored, ...others] = await frequentPartners('宋嘉禾')
  expect(others).toEqual([])
  expect(partner).toMatchObject({ name: '宋嘉禾', amt: '0', recInfoIdList: [expect.any(String)] })
  // The car's ids differ from the stored partner's, which shows that they belong to copies.
  expect(partner.recInfoIdList).not.toEqual(stored!.recInfoIdList)
})

test('a partner who becomes one of our own is named anew, as a trade party', async () => {
  await openApp('/pages/index/index')
  const partner = (await frequentPartners('')).find(({ copartnerTyp }) => copartnerTyp === 'OUTER')!
  await navigateTo(`/${folder}/editPartner`, {}, { partner })
  // The change of type clears the name, so confirming straight away reports it as missing. Picking
  // a trade party then fills both the name and the id.
  await choose('合伙人类型', '内部合伙人')
  await tap('确定')
  await says('合伙方为空')
  open('合伙方')
  await opens('pages/carProcurement/selectDeal')
  await tap(/安行名车（上海）有限公司/)
  await opens(`${folder}/editPartner`)
  await tap('确定')
  await says('修改成功')
  // Found by id, since the name is what has changed.
  const stored = (await frequentPartners('')).find(({ id }) => id === partner.id)
  expect(stored).toMatchObject({ copartnerTyp: 'INNER', copartnerTraderId: 'T101', name: '安行名车（上海）有限公司' })
})

test('a payee of whom less is known keeps his pictures, but not his electronic account', async () => {
  await openApp('/pages/index/index')
  const kvrsFileDtoList = [paper('173'), paper('pos')]
  const account = { name: '宋嘉禾', accountNo: '6222021001123456789', bank: '中国工商银行' }
  const known = { level: 'COMPLETE', isOpenElecAccount: 'Y', kvrsFileDtoList } as const
  const { id } = await copartnerRecInfoAdd({ ...account, ...known })
  await navigateTo(`/${folder}/addCollPerson`, { id })
  await choose('收款账户类型', '简易信息')
  await tap('确定')
  await says('修改成功')
  const payee = await copartnerRecInfoDetailQuery({ id })
  expect(payee).toMatchObject({ ...account, level: 'SIMPLE', isOpenElecAccount: 'N' })
  // Both sides go through `sentGroup` to be compared in the same form. Further groups and another
  // order are allowed; losing one of the two is not.
  expect(payee.kvrsFileDtoList!.map(sentGroup)).toEqual(expect.arrayContaining(kvrsFileDtoList!.map(sentGroup)))
})
