/*
 * Checks what dealerRecord makes of a dealer in both directions: `storedDealer` turns a stored
 * record into form values, and `sentDealer` turns form values into what is submitted. Most tables
 * vary a few fields over one entered dealer or one small record and match only the parts that
 * depend on them. The licence case goes the whole way round, from the record to the form and back.
 */
import { expect, test } from 'vitest'
import { type Dealer, newDealer, sentDealer, storedDealer } from './dealerRecord'

/**
 * Applicant, legal person and account holder are three different people, so a value taken from the
 * wrong one shows up.
 */
const entered: Dealer = {
  ...newDealer(),
  carMercNm: '安行名车',
  busLicNo: '91310115MA1K000016',
  legalNm: '陈立',
  legalIdCard: '310115198604120003',
  applyNm: '沈佳',
  idNo: '320508198812050003',
  mobileNo: '13800000003',
  settleAccountNm: '顾晓雯',
  settleAccountIdCard: '310105198503162412',
}
const holder = (settleAccountNm: string, settleAccountIdCard: string) => ({ settleAccountNm, settleAccountIdCard })

test.each([
  ['a company with its own account', 'C', '00', holder('安行名车', '')],
  ['a sole trader with an account of the firm', 'I', '00', holder('安行名车', '')],
  ['a company that is paid through its legal person', 'C', '10', holder('陈立', '310115198604120003')],
  ['a sole trader who is paid himself', 'I', '10', holder('陈立', '310115198604120003')],
  ['a sole trader who names somebody', 'I', '11', holder('顾晓雯', '310105198503162412')],
])('the account of %s', (_, carMercType, settleAccountType, account) => {
  // The entered holder must give way for '00' and '10', and stay for '11'.
  const { accountInfoDto } = sentDealer({ ...entered, carMercType, settleAccountType })
  expect(accountInfoDto).toMatchObject({ settleAccountType, ...account })
})

test.each([
  ['', '沈佳'],
  ['沈佳二手车', '沈佳二手车'],
])('a person who calls the store "%s" is the dealer himself', (carMercNm, name) => {
  const person = { ...entered, carMercType: 'P', carMercNm }
  // The copy proves that `sentDealer` fills in a new object and leaves the form's own values
  // alone.
  const before = { ...person }
  expect(sentDealer(person)).toMatchObject({
    busLicNo: '320508198812050003',
    mercInfoDto: { carMercNm: name, busLicNo: '320508198812050003' },
    legalInfoDto: { legalNm: '沈佳', legalIdCard: '320508198812050003', legalPhone: '13800000003' },
    accountInfoDto: { settleAccountType: '10', ...holder('沈佳', '320508198812050003') },
  })
  expect(person).toEqual(before)
})

test.each([
  ['20190516', '长期', '2019-05-16', '长期'],
  ['20190516', '20390515', '2019-05-16', '2039-05-15'],
  ['', ' ', '', ' '],
])('a licence from "%s" to "%s" is sent as it came', (businessTermSt, businessTermEd, start, end) => {
  // '20190516' becomes '2019-05-16' for the form and goes back as digits, while '长期' and a blank
  // must survive both conversions unchanged.
  const dealer = storedDealer({ status: '3', mercInfoDto: { businessTermSt, businessTermEd } })
  expect(dealer).toMatchObject({ businessTermSt: start, businessTermEd: end })
  expect(sentDealer(dealer).mercInfoDto).toMatchObject({ businessTermSt, businessTermEd })
})

test.each([
  [['江苏省', '苏州市', '姑苏区'], '江苏省-苏州市-姑苏区', '江苏省--苏州市'],
  [['广东省', '东莞市', ''], '广东省-东莞市', '广东省--东莞市'],
  [['广东省', undefined, undefined], '', ''],
])('places of %s', ([province, city, district], region, selectBankProCity) => {
  // A city without a district gives a region of two parts; a province alone gives no text at all.
  const dealer = storedDealer({
    status: '0',
    mercInfoDto: { carMercProvince: province, carMercCity: city, carMercDistrict: district },
    accountInfoDto: { settleAccountProvince: province, settleAccountCity: city },
  })
  expect(dealer).toMatchObject({ region, selectBankProCity })
})
