/*
 * Checks the message with which a sale is refused, or that none comes. The cases change one of two
 * complete buyers, a person or a company, and refusalOf lays them over an empty form. It asks the
 * rules of the rows first and the demands on the application after them, so an expected message is
 * the first of both in that order.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, test } from 'vitest'
import type { FieldConfig } from '@/api/appForm'
import { firstMistake } from '@/components/forms/car-form-dynamic/submission'
import { applicationOf } from './application'
import { emptyForm, type FixedSale } from './record'
import { formRows } from './formRows'
import { demandsOn } from './submissionChecks'

// The tested code runs outside an app here, where Pinia stores work only once an instance is
// active.
setActivePinia(createPinia())

/**
 * The video is demanded only if both flags are true; with either one false, a person could do
 * without it.
 */
const configs: FieldConfig[] = [
  { name: 'mileage', isShow: true, isRequired: true },
  { name: 'volunteerBuyCarVideo', isShow: true, isRequired: true },
]
const video = [{ fileType: '172', filePathVoList: [{ filePath: '172.mp4', ossFilePathList: [] }] }]

/**
 * Neither sellType nor sellSignMethod is given, so both come from emptyForm.
 */
const person = {
  ownerAccProperty: 'PUBLIC',
  mileage: '3.2',
  perName: '顾晓雯',
  perIdCard: '310101199003070024',
  perPhone: '13917820034',
  address: '上海市黄浦区中山南路1号',
  sellAmt: '98000',
  templateCode: 'M0401',
  contractFormParms: { loanBank: '招商银行' },
  sellRemarkFormParms: { payWay: '全款' },
}
/**
 * The person's name is emptied on purpose: the plain company case passes only if nobody asks for
 * it.
 */
const company = {
  ...person,
  sellType: 'C',
  perName: '',
  compName: '上海捷运汽车租赁有限公司',
  buyerCompCode: '91310115MA1K4ABC0X',
  compPhone: '02152340001',
  legalNm: '李建国',
  legalIdCard: '310101197502140016',
  legalPhone: '13917820035',
}
/**
 * Template and contract fields are emptied as well, so a case that passes shows that paper needs
 * neither.
 */
const onPaper = { sellSignMethod: 'OFFLINE', legalSignFlg: 'N', templateCode: '', contractFormParms: '' }
/**
 * The car is one chosen in the form, as replaceVinNo isn't set. With a linked car, both demands
 * about the exchange would be met at once.
 */
const tradeIn = { carReplaceFlg: 'Y', purcReplaceVinNo: 'LSVAA49J132047371', replaceCarSellDdtAmt: '50000' }

/** What a sale is refused with. */
function refusalOf(changes: object, kvrsFileDtoList = video) {
  const sale: FixedSale = { ...emptyForm({}), ...changes, kvrsFileDtoList }
  const wishes = { configs, wantsRemark: true, asksForFields: true }
  const mistake = firstMistake(formRows(sale, wishes), sale)
  const demands = demandsOn({ ...wishes, application: applicationOf(sale) })
  // A demand is met by any truthy value, such as the template's code itself. If all are met, the
  // result is undefined, which is what cases without a message expect.
  return mistake?.message ?? demands.find(([, met]) => !met)?.[2]
}

test.each<[string, object, string?]>([
  ['a person', person],
  ['a person without a name', { ...person, perName: '' }, '请输入姓名'],
  ['a person without a kind of document', { ...person, ...onPaper, perCerType: '' }, '请选择证件类型'],
  ['a person of whom little is known, on paper', { ...person, ...onPaper, perName: '', mileage: '' }],
  ['a mileage that the company wants', { ...person, mileage: '' }, '请输入表显里程'],
  ['brokerage without a broker', { ...person, ownerAccProperty: 'PRIVATE' }, '请选择经纪方'],
  ['a company', company],
  ['a company without a name', { ...company, compName: '' }, '请输入公司名称'],
  ['a company without its legal representative', { ...company, legalNm: '' }, '请输入法人姓名'],
  ['a company that signs otherwise', { ...company, legalSignFlg: 'N', legalNm: '', templateCode: '' }],
  ['no contract', { ...person, templateCode: '' }, '请选择电子合同'],
  ['no remark', { ...person, ...onPaper, sellRemarkFormParms: '' }, '请输入销售备注'],
  ['a contract that is half filled in', { ...person, contractFormParms: '' }, '请输入电子合同补充字段'],
  ['a car in exchange', { ...person, ...tradeIn }],
  [
    'a car in exchange for nothing',
    { ...person, ...onPaper, ...tradeIn, replaceCarSellDdtAmt: '' },
    '请输入销售抵扣金额',
  ],
  ['an unknown car in exchange', { ...person, ...tradeIn, purcReplaceVinNo: '' }, '请选择置换车信息'],
])('what is said to %s', (_, sale, message) => expect(refusalOf(sale)).toBe(message))

test('only a person must say on video that he buys of his own will', () => {
  // An empty list isn't undefined, so it replaces the default video.
  expect(refusalOf(person, [])).toBe('请上传自愿购买车辆视频')
  expect(refusalOf(company, [])).toBeUndefined()
})
