/*
 * Enters sellers and buyers on the signing pages and checks what the back end has stored
 * afterwards. openParty opens a page and hands out the promise of its answer, which brings the id
 * of the saved party once the form is submitted. Many tests are about what must not survive or
 * win: traces of the person before, answers that come late, and entries that a colleague has
 * overtaken. The function that answerInstead returns brings the usual answer back, which lets one
 * test go from failure to success.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { licenseOfCompany, portraitSide } from '@backend/sample/recognition'
import { parties, type Party } from '@backend/signings/parties'
import { signings } from '@backend/signings/store'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { choose, photograph, row, tap, type } from '@tests/form'
import { frqtCustList, qryFrqtCust, saveTraPubFrqtCust } from '@/api/frequentCustomer'
import { identityCard } from '@/api/recognition'
import { queryBuyerOne, saveBuyer, saveSeller } from '@/api/signingParty'
import { ask } from '@/platform/pages'

/**
 * Gives the stored party itself, not a copy, so tests can prepare its record before the page reads
 * it.
 */
const stored = (typ: Party['typ']) => [...parties.values()].find((party) => party.typ === typ)!
const value = (label: string) => expect.element(row(label).getByRole('textbox'))
const shown = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
const clients = async () => (await frqtCustList({ pageNum: 1, pageSize: 50 })).content.map(({ name }) => name)

/** Opens a party as somebody who wants to know who it is. */
async function openParty(side: 'sellPerson' | 'collPerson', query: { traderPersonId?: string; disable?: 'true' }) {
  await openApp('/pages/index/index', { as: 'standard' })
  const { carOrderNo, record } = stored(side === 'sellPerson' ? '03' : '04')
  record.sellAmt = '88000'
  const saved = ask(`/pages/pagesStandard/signMent/${side}/index`, { carOrderNo, modTyp: 'C01', ...query })
  // The promise is wrapped in an object. Returned bare from an async function it would be awaited,
  // and the test would wait for a form that it hasn't filled in yet.
  return { saved }
}

async function pickClient(name: string) {
  // The pattern covers the whole label, as the button "保存为常用客户并提交" contains the same words.
  await tap(/^常用客户$/)
  await page.getByRole('article').filter({ hasText: name }).click()
}

const filesOf = (id: string) => parties.get(id)!.files.map(({ fileType }) => fileType)

test('a person sells the car of somebody else', async () => {
  const { saved } = await openParty('sellPerson', {})
  await tap('直接提交')
  await shown('请输入售车人名称')
  await type('售车人联系电话', '13916620418')
  await photograph('售车人身份证人像面')
  await value('售车人名称').toHaveValue(portraitSide.name!)
  // The card was read wrongly.
  await type('售车人名称', '顾小雯')
  await type('售车人证件号码', '310105198503162420')
  await photograph('售车人身份证国徽面')
  await choose('售车人是否为车主', '否')
  // The seller isn't the owner here, so the company on the licence has to become the owner and
  // leave the seller's name alone.
  await photograph('营业执照')
  await value('车主名称').toHaveValue(licenseOfCompany.unitName)
  await tap('直接提交')

  const { id } = (await saved)!
  expect(parties.get(id)!.record).toMatchObject({
    sellerTyp: '01',
    sellerName: '顾小雯',
    sellerIdCrad: '310105198503162420',
    sellerTel: '13916620418',
    ownerNm: licenseOfCompany.unitName,
    legalSignFlg: '',
  })
  expect(filesOf(id)).toEqual(['143', '144', '154'])
})

test('a refused company stays as it was entered, and is no client before it is the seller', async () => {
  const { saved } = await openParty('sellPerson', {})
  // Taken before the first attempt, to tell later what the attempts have added.
  const [known, count] = [await clients(), parties.size]
  await choose('类型', '公司')
  await photograph('营业执照')
  await value('售车人证件号码').toHaveValue(licenseOfCompany.socialCreditCode)
  await type('售车人联系电话', '02152347788')
  await type('法人名称', '顾晓雯')

  // When the seller is refused, nothing may be left behind, neither a client nor a party.
  const takeSeller = answerInstead(saveSeller, () => refuse('该车辆已签约'))
  await tap('保存为常用客户并提交')
  await shown('该车辆已签约')
  expect([await clients(), parties.size]).toEqual([known, count])
  takeSeller()
  // Now the seller is accepted but the client is refused. The third attempt must not add the
  // seller once more, so there is one more party in the end, not two.
  const takeClient = answerInstead(saveTraPubFrqtCust, () => refuse('常用客户已满'))
  await tap('保存为常用客户并提交')
  await shown('常用客户已满')
  takeClient()

  await value('法人名称').toHaveValue('顾晓雯')
  await tap('保存为常用客户并提交')
  const { id } = (await saved)!
  expect(parties.size).toBe(count + 1)
  expect(parties.get(id)!.record).toMatchObject({ legalSignFlg: 'Y', legalNm: '顾晓雯' })
  expect(filesOf(id)).toEqual(['152'])
  // The new client stands first in the list, before those known already.
  expect(await clients()).toEqual([licenseOfCompany.unitName, ...known])
})

test('of two picked clients the last one buys, at the price that was agreed, and takes nothing over from the buyer before', async () => {
  const { id: traderPersonId, carOrderNo, record, files } = stored('04')
  const { saved } = await openParty('collPerson', { traderPersonId })
  // Holds back the answer for the first client. answerLate is set as soon as the call has come in,
  // which the poll below waits for.
  let answerLate: (() => void) | undefined
  const readAll = answerInstead(qryFrqtCust, async () => {
    await new Promise<void>((resolve) => (answerLate = resolve))
    return { signBuyRspVo: { sellType: 'P', perName: '钱志远' } }
  })
  await pickClient('钱志远')
  await expect.poll(() => answerLate).toBeDefined()
  // From here on calls are answered as usual, while the first one is still pending.
  readAll()
  await pickClient('恒达商贸')
  await value('公司名称').toHaveValue('苏州工业园区恒达商贸有限公司')
  // The first client's data arrives after the second one has filled the form. It must be ignored,
  // which is why all calls are awaited before going on.
  answerLate!()
  await callsDone()
  // Picking the same client again has to bring his stored name back over the one that was typed.
  await type('公司名称', '恒达商贸')
  await pickClient('恒达商贸')
  await value('公司名称').toHaveValue('苏州工业园区恒达商贸有限公司')
  // The former buyer gets an owner while the form is open. The picked company replaces that buyer,
  // so neither this owner nor a personal name may be found in the record, whereas the agreed 88000
  // stays.
  const { id } = await saveBuyer({
    ordBizStandardReqVo: { carOrderNo },
    carSellApplyReqDto: { ...record, ownerNm: '韩雪' },
    kvrsFileDtoList: files,
  })
  await tap('直接提交')
  const buyer = (await saved)!.id
  expect(parties.get(buyer)!.record).toMatchObject({
    id,
    sellType: 'C',
    perName: '',
    ownerNm: '',
    legalSignFlg: 'Y',
    sellAmt: '88000',
  })
  expect(filesOf(buyer)).toEqual(['153', '222', '223'])
})

test.each([
  [
    'the form, in which a name has been typed',
    { typ: '03', who: '售车人', phone: '售车人联系电话', more: { sellerRecAcct: '6225881200556677' } },
    () => type('售车人名称', portraitSide.name!),
  ],
  [
    'the form, which a client has filled',
    { typ: '04', who: '购车人', phone: '联系电话', more: { address: '苏州市吴中区东吴北路66号', acctBnk: '招商银行' } },
    async () => {
      await pickClient('钱志远')
      await value('姓名').toHaveValue('钱志远')
    },
  ],
] as const)(
  'another person’s card takes whoever was there before out of %s',
  async (_, { typ, who, phone, more }, begin) => {
    const route = typ === '03' ? 'sellPerson' : 'collPerson'
    const { id: traderPersonId, record } = stored(typ)
    // Traces of the person before, put into the record so that the end of the test can prove them
    // gone.
    Object.assign(record, more)
    const { saved } = await openParty(route, { traderPersonId })
    // The first case types the very name that is on the card to come, so an equal name alone must
    // not keep the former phone number. The second puts a picked client in place of the stored
    // buyer.
    await begin()
    // Makes sure that there is a number to lose, or the check for an empty field would prove
    // nothing.
    await value(phone).not.toHaveValue('')
    await page.getByRole('button', { name: '删除' }).first().click()
    await photograph(`${who}身份证人像面`)
    await value(phone).toHaveValue('')
    await tap('直接提交')
    await shown(`请输入${phone}`)
    await type(phone, '13916620418')
    await tap('直接提交')
    const { id } = (await saved)!
    const now = parties.get(id)!.record as Record<string, string>
    for (const [name, former] of Object.entries(more)) expect(now[name]).not.toBe(former)
    expect(now).toMatchObject(typ === '03' ? { sellerName: portraitSide.name } : { perName: portraitSide.name })
    // The new front is the one paper left; no other may be carried over from the person before.
    expect(filesOf(id)).toEqual([typ === '03' ? '143' : '147'])
  },
)

test('a buyer’s card brings an address that the one before had, too, and leaves what was typed; a type chosen by mistake takes none of it', async () => {
  const { id: traderPersonId, record } = stored('04')
  // The stored address equals that on the new card. It must be saved nevertheless, so it isn't
  // enough to drop whatever equals the former value.
  Object.assign(record, { address: portraitSide.address, ownerFlg: 'N', ownerNm: '黄志强' })
  const { saved } = await openParty('collPerson', { traderPersonId })
  // Typed before the photo is taken, this name has to outlast the change of person.
  await type('过户人名称', '黄晓梅')
  await page.getByRole('button', { name: '删除' }).first().click()
  await photograph('购车人身份证人像面')
  await value('姓名').toHaveValue(portraitSide.name!)
  // Going to a company and back must lose neither what the card brought nor what was typed.
  await choose('购车人类型', '企业')
  await choose('购车人类型', '个人')
  await type('联系电话', '13916620418')
  await tap('直接提交')
  const { id } = (await saved)!
  const { name: perName, address } = portraitSide
  expect(parties.get(id)!.record).toMatchObject({ perName, address, ownerFlg: 'N', ownerNm: '黄晓梅' })
  expect(filesOf(id)).toEqual(['147'])
})

test.each([
  ['with a photo that couldn’t be read is another one, who isn’t paid on the account before', false],
  ['after a photo of the seller himself corrects him', true],
])('a name and a number that are typed %s', async (_, isSame) => {
  const { id: traderPersonId, record } = stored('03')
  const { sellerName: name, sellerIdCrad: idCardNo, sellerTel } = record
  const sellerRecAcct = '6225881200556677'
  Object.assign(record, { sellerRecAcct })
  const { saved } = await openParty('sellPerson', { traderPersonId })
  // If the photo gives the stored name and number, what is typed afterwards corrects the same
  // person. If it can't be read, the typed name and number are taken for another one.
  answerInstead(identityCard, () => (isSame ? { name, idCardNo } : refuse('识别失败')))
  await page.getByRole('button', { name: '删除' }).first().click()
  await photograph('售车人身份证人像面')
  await type('售车人名称', '马俊')
  await type('售车人证件号码', '310104198203160035')
  await tap('直接提交')
  // Another person has no phone number yet, so the first attempt is stopped and the number has to
  // be entered again.
  if (!isSame) {
    await shown('请输入售车人联系电话')
    await type('售车人联系电话', sellerTel!)
    await tap('直接提交')
  }
  const { id } = (await saved)!
  // The account stays with a seller who was merely corrected and is emptied for another one.
  const now = { sellerName: '马俊', sellerTel, sellerRecAcct: isSame ? sellerRecAcct : '' }
  expect(parties.get(id)!.record).toMatchObject(now)
})

test('what was corrected of a seller isn’t laid over another one whom a colleague enters meanwhile', async () => {
  const { id: traderPersonId, carOrderNo, files } = stored('03')
  const { saved } = await openParty('sellPerson', { traderPersonId })
  await type('售车人联系电话', '13916620418')
  const other = { sellerTyp: '01', sellerName: '马骏', sellerIdCrad: '310104198203160027', sellerTel: '13862107733' }
  const signSaleVo = { ...parties.get(traderPersonId)!.record, ...other, id: traderPersonId }
  // Stored under the same id after the form has been read, so the form is out of date when it is
  // submitted.
  await saveSeller({ ordBizStandardReqVo: { carOrderNo }, signSaleVo, kvrsFileDtoList: files })
  await tap('直接提交')
  await shown('售车人信息已有变化，请在最新内容上修改')
  // The form now shows the colleague's entry, and the phone number typed before is gone.
  // Submitting again saves what is shown.
  await value('售车人联系电话').toHaveValue(other.sellerTel)
  await tap('直接提交')
  expect(parties.get((await saved)!.id)!.record).toMatchObject(other)
})

test('who is missing in a contract is entered once, by whoever was faster', async () => {
  // A contract that still lacks its buyer. Its id is given to the page, so the party that is saved
  // becomes the one who signs.
  const { id, carOrderNo } = signings.find((signing) => signing.typ === '04' && !signing.traderPersonId)!
  await openApp('/pages/index/index', { as: 'standard' })
  void ask('/pages/pagesStandard/signMent/collPerson/index', { carOrderNo, modTyp: 'C01', id })
  await type('姓名', '马骏')
  await type('身份证号', '310104198203160027')
  await type('联系电话', '13862107733')
  const carSellApplyReqDto = {
    sellType: 'P',
    perName: '韩雪',
    perIdCard: '320583198907210018',
    perPhone: '13916620418',
  }
  // Fills the gap in the contract while the form is being completed.
  const faster = await saveBuyer({ ordBizStandardReqVo: { carOrderNo, id }, carSellApplyReqDto, kvrsFileDtoList: [] })
  await tap('直接提交')
  await shown('购车人信息已有变化，请在最新内容上修改')
  // The first message leaves the typed name in place. The second attempt is refused because the
  // contract has its buyer by now, and that one stays.
  await value('姓名').toHaveValue('马骏')
  await tap('直接提交')
  await shown('签约人已补录，请返回查看')
  expect(signings.get(id)!.traderPersonId).toBe(faster.id)
  expect(parties.get(faster.id)!.record.perName).toBe('韩雪')
})

test('a buyer who is only looked at waits for his data', async () => {
  const { id, record } = stored('04')
  const readAll = answerInstead(queryBuyerOne, () => refuse('系统繁忙'))
  await openParty('collPerson', { traderPersonId: id, disable: 'true' })
  await shown('系统繁忙')
  // While the data is missing, not even an empty form may be shown.
  expect(page.getByRole('group').query()).toBeNull()
  readAll()
  await tap('重新加载')
  await value('姓名').toHaveValue(record.perName!)
  await value('姓名').toBeDisabled()
  // query looks once and doesn't wait, so these checks come after the name has appeared; earlier
  // they could pass merely because nothing was drawn yet.
  expect(page.getByText('常用客户').query()).toBeNull()
  expect(page.getByText('直接提交').query()).toBeNull()
})
