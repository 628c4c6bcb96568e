/*
 * Makes the sample trading parties of both companies, bodies as well as private persons. body and
 * person each build the form for their kind, take address or bank branch from the company's entry
 * in places, and hand the form to party, which adds the state, a letter and the signer. States
 * that differ from the usual one are given in the list at the end.
 */
import { newLetter } from '../tradeParties/letter'
import type { Party, PartyForm } from '../tradeParties/store'
import { branches } from './banks'
import { papersAs } from './photos'

/** Name, identity card and phone. */
type Person = [name: string, idCard: string, phone: string]

const chen: Person = ['陈立', '310115198604120003', '13800000001']
const zhou: Person = ['周敏', '310104199108230006', '13800000011']
const shen: Person = ['沈佳', '320508198812050003', '13800000003']
const gu: Person = ['顾婷', '320506199405160027', '13800000032']
const wu: Person = ['吴海波', '320583198907210018', '13800000031']

/** Where each company has its parties and their accounts. */
const places = {
  C1001: { province: '上海市', city: '上海市', district: '浦东新区', street: '张杨路1588号', phone: '02152340001' },
  C1002: { province: '江苏省', city: '苏州市', district: '吴中区', street: '东吴南路128号', phone: '051268880002' },
}
/**
 * Taken from the keys of places, so a company without an entry there doesn't compile.
 */
type CompId = keyof typeof places

/**
 * Serves both the search for a branch and the forms, which keeps the bank's name and its branch in
 * agreement.
 */
const bank = '中国工商银行'

/**
 * Finds the first branch of the bank in the company's city whose name contains the district. There
 * has to be one: reading its name would throw otherwise, so a new place needs a matching branch in
 * the list of banks.
 */
function accountIn(compId: CompId) {
  const { province, city, district } = places[compId]
  const branch = branches.find(
    ({ bankName, cityName, unionBankName }) =>
      bankName === bank && cityName === city && unionBankName.includes(district),
  )!
  return { accountProvince: province, accountCity: city, branch: branch.unionBankName, branchNo: branch.unionBankId }
}

const papersOfBody = { 1006: 'licence', 1002: '143', 1003: '144', 1004: '143', 1005: '144' }

/** How far a party has come: its letter and its account. */
type State = Partial<Pick<Party, 'account' | 'status'>> & { isSigning?: true }

/**
 * An empty state means account '01', status '1' and a signed letter. Only account '-1' sets
 * isOpenElec to 'N', and a form that brings its own isOpenElec would win, as it is spread last.
 */
function party(compId: CompId, id: string, name: string, traderTyp: Party['traderTyp'], form: PartyForm, state: State) {
  const { isSigning, account = '01', status = '1' } = state
  const signer = { ...newLetter(name), signStatus: isSigning ? 'P' : 'S' }
  const isOpenElec = account === '-1' ? 'N' : 'Y'
  return {
    compId,
    id,
    name,
    traderTyp,
    account,
    status,
    signer,
    elecCustId: `DZ${id}`,
    form: { isOpenElec, ...form },
  } satisfies Party
}

/**
 * The legal person is the contact as well. What is in more replaces the defaults because it comes
 * last: T204 gets another district and address that way, but its account remains at the branch
 * found for the company's own district.
 */
function body(
  compId: CompId,
  id: string,
  name: string,
  [legalBehalf, behalfCardNo, behalfPhone]: Person,
  socialCreditCode: string,
  { more, ...state }: State & { more?: PartyForm } = {},
) {
  const { province, city, district, street, phone } = places[compId]
  // What is left in place is the account's province and city, which have the same names in both
  // kinds of form; the branch has to be renamed for each.
  const { branch, branchNo, ...place } = accountIn(compId)
  const form: PartyForm = {
    shortName: name.replace(/^(上海|苏州|昆山)|（上海）|有限公司/g, ''),
    socialCreditCode,
    businessTermSt: '20190516',
    businessTermEd: '长期',
    compProvince: province,
    compCity: city,
    compDistrict: district,
    detailAddress: street,
    compPhone: phone,
    compFirmTyp: 'C',
    legalBehalf,
    behalfCardType: '0',
    behalfCardNo,
    behalfPhone,
    authLegalFlg: 'Y',
    contactName: legalBehalf,
    contactCardType: '0',
    contactCardId: behalfCardNo,
    contactPhone: behalfPhone,
    bankName: bank,
    ...place,
    openAccBank: branch,
    openBankCode: branchNo,
    accountNo: `11022300${id.slice(1)}0012345`,
    accountType: '00',
    isCompFlg: 'Y',
    kvrsFileDtoList: papersAs(papersOfBody),
    ...more,
  }
  return party(compId, id, name, 'C', form, state)
}

/**
 * Same account data as for a body, under the field names of the form for persons.
 */
function person(compId: CompId, id: string, [name, idCard, accountPhone]: Person, state: State) {
  const { branch, branchNo, ...place } = accountIn(compId)
  const form: PartyForm = {
    idCard,
    accountPhone,
    accountBnkNm: bank,
    ...place,
    accountSubLbnkNm: branch,
    accountSubLbnkNo: branchNo,
    bankCardNo: `6222021102009${id.slice(1)}543`,
    kvrsFileDtoList: papersAs({ 164: '143', 165: '144' }),
  }
  return party(compId, id, name, 'P', form, state)
}

/** Somebody else than the legal person acts for the body, whose letters can be read. */
const represented: PartyForm = { isCompFlg: 'N', authLegalFlg: 'N', authName: gu[0], authCardNo: gu[1] }

/**
 * A function, so that a call builds the parties and their letters anew. Between them they cover
 * the accounts '01' to '04' and '-1'; T103 is the one with status '0' and T206 the one whose
 * letter is still being signed.
 */
export const sampleParties = (): Party[] => [
  body('C1001', 'T101', '安行名车（上海）有限公司', chen, '91310115MA1K000016'),
  body('C1001', 'T102', '上海安行二手车经纪有限公司', zhou, '91310114MA1K00002T'),
  body('C1001', 'T103', '上海安行汽车服务有限公司', chen, '91310112MA1K000044', { status: '0' }),
  person('C1001', 'T111', chen, {}),
  person('C1001', 'T112', zhou, { account: '-1' }),
  body('C1002', 'T201', '苏州顺驰二手车经纪有限公司', shen, '91320506MA1K000034'),
  body('C1002', 'T202', '苏州顺驰汽车服务有限公司', shen, '91320506MA1K00005A', { account: '04', more: represented }),
  body('C1002', 'T203', '苏州顺驰汽车销售有限公司', gu, '91320506MA1K00006B', { account: '02' }),
  body('C1002', 'T204', '昆山顺驰二手车商行', wu, '92320583MA1K00007C', {
    account: '03',
    more: { compFirmTyp: 'I', compDistrict: '昆山市', detailAddress: '前进中路266号' },
  }),
  body('C1002', 'T205', '苏州顺驰汽车装饰有限公司', shen, '91320506MA1K00008D', { account: '-1' }),
  body('C1002', 'T206', '苏州顺驰名车汇有限公司', gu, '91320506MA1K00009E', { account: '04', isSigning: true }),
  person('C1002', 'T211', shen, { account: '-1' }),
  person('C1002', 'T212', gu, {}),
  person('C1002', 'T213', wu, { account: '03' }),
]
