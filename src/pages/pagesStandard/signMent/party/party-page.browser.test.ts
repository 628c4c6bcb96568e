import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse, replaceAnswer } from '@backend/core/answer'
import { licenseOfCompany, portraitSide } from '@backend/sample/recognition'
import { parties, type Party } from '@backend/signings/parties'
import { openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { choose, photograph, row, tap, type } from '@tests/form'
import { frqtCustList, qryFrqtCust, saveTraPubFrqtCust } from '@/api/frequentCustomer'
import { queryBuyerOne, saveSeller } from '@/api/signingParty'
import { ask } from '@/platform/pages'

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
  return { saved }
}

async function pickClient(name: string) {
  await tap(/^常用客户$/)
  await page.getByRole('article').filter({ hasText: name }).click()
}

const filesOf = (id: string) => parties.get(id)!.files.map(({ fileType }) => fileType)

test('a person sells the car of somebody else', async () => {
  const { saved } = await openParty('sellPerson', {})
  await tap('直接提交')
  await shown('请输入售车人名称')
  await photograph('售车人身份证人像面')
  await value('售车人名称').toHaveValue(portraitSide.name!)
  await type('售车人联系电话', '13916620418')
  await choose('售车人是否为车主', '否')
  await photograph('营业执照')
  await value('车主名称').toHaveValue(licenseOfCompany.unitName)
  await tap('直接提交')

  const { id } = (await saved)!
  expect(parties.get(id)!.record).toMatchObject({
    sellerTyp: '01',
    sellerIdCrad: portraitSide.idCardNo,
    ownerNm: licenseOfCompany.unitName,
    legalSignFlg: '',
  })
  expect(filesOf(id)).toEqual(['143', '154'])
})

test('a refused company stays as it was entered, and is no client before it is the seller', async () => {
  const { saved } = await openParty('sellPerson', {})
  const [known, count] = [await clients(), parties.size]
  await choose('类型', '公司')
  await photograph('营业执照')
  await value('售车人证件号码').toHaveValue(licenseOfCompany.socialCreditCode)
  await type('售车人联系电话', '02152347788')
  await type('法人名称', '顾晓雯')

  const takeSeller = replaceAnswer(saveSeller, () => refuse('该车辆已签约'))
  await tap('保存为常用客户并提交')
  await shown('该车辆已签约')
  expect([await clients(), parties.size]).toEqual([known, count])
  takeSeller()
  const takeClient = replaceAnswer(saveTraPubFrqtCust, () => refuse('常用客户已满'))
  await tap('保存为常用客户并提交')
  await shown('常用客户已满')
  takeClient()

  await value('法人名称').toHaveValue('顾晓雯')
  await tap('保存为常用客户并提交')
  const { id } = (await saved)!
  expect(parties.size).toBe(count + 1)
  expect(parties.get(id)!.record).toMatchObject({ legalSignFlg: 'Y', legalNm: '顾晓雯' })
  expect(filesOf(id)).toEqual(['152'])
  expect(await clients()).toEqual([licenseOfCompany.unitName, ...known])
})

test('of two picked clients the last one buys, at the price that was agreed', async () => {
  const { id } = stored('04')
  const { saved } = await openParty('collPerson', { traderPersonId: id })
  let answerLate: (() => void) | undefined
  const readAll = replaceAnswer(qryFrqtCust, async () => {
    await new Promise<void>((resolve) => (answerLate = resolve))
    return { signBuyRspVo: { sellType: 'P', perName: '钱志远' } }
  })
  await pickClient('钱志远')
  await expect.poll(() => answerLate).toBeDefined()
  readAll()
  await pickClient('恒达商贸')
  await value('公司名称').toHaveValue('苏州工业园区恒达商贸有限公司')
  answerLate!()
  await callsDone()
  await type('公司名称', '恒达商贸')
  await pickClient('恒达商贸')
  await value('公司名称').toHaveValue('苏州工业园区恒达商贸有限公司')
  await tap('直接提交')
  const buyer = (await saved)!.id
  expect(parties.get(buyer)!.record).toMatchObject({
    id,
    sellType: 'C',
    perName: '',
    legalSignFlg: 'Y',
    sellAmt: '88000',
  })
  expect(filesOf(buyer)).toEqual(['153', '222', '223'])
})

test('a buyer who is only looked at waits for his data', async () => {
  const { id, record } = stored('04')
  const readAll = replaceAnswer(queryBuyerOne, () => refuse('系统繁忙'))
  await openParty('collPerson', { traderPersonId: id, disable: 'true' })
  await shown('系统繁忙')
  expect(page.getByRole('group').query()).toBeNull()
  readAll()
  await tap('重新加载')
  await value('姓名').toHaveValue(record.perName!)
  await value('姓名').toBeDisabled()
  expect(page.getByText('常用客户').query()).toBeNull()
  expect(page.getByText('直接提交').query()).toBeNull()
})
