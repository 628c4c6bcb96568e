/** What the back ends call the fields of a payee, by the names that they have in the app. */
type Names = Record<string, string>

/** Who is paid for a car. */
const carNames = {
  kind: 'sellerRecAcctType',
  companyChoice: 'sellerRecAcctTypes',
  level: 'recAcctInfoType',
  name: 'sellerRecName',
  idCardNo: 'sellerRecIdCardNo',
  issued: 'sellerRecIdCardStDate',
  expires: 'sellerRecIdCardEdDate',
  accountNo: 'sellerRecAcct',
  bank: 'sellerRecBank',
  province: 'settleAccountProvince',
  city: 'settleAccountCity',
  branch: 'sellerRecBrBank',
  branchNo: 'sellerRecBrBankNo',
  phone: 'sellerRecPhone',
} as const

/** Who is paid fees and partner shares. */
const feeNames = {
  level: 'recAcctInfoType',
  name: 'recName',
  idCardNo: 'recIdCardNo',
  issued: 'recIdCardStDate',
  expires: 'recIdCardEdDate',
  accountNo: 'recCardNo',
  bank: 'recBnkNm',
  province: 'accountProvince',
  city: 'accountCity',
  branch: 'acctBrBnk',
  branchNo: 'acctBrBnkNo',
  phone: 'recPhone',
} as const

/** Either of them in a list, or in the answer to a question. */
const listNames = {
  kind: 'recAcctType',
  level: 'recAcctInfoType',
  name: 'recName',
  accountNo: 'acctNo',
  bank: 'acctBnk',
} as const

/** The payee of a payment, among its own fields. */
const paymentNames = {
  payeeKind: listNames.kind,
  payeeLevel: listNames.level,
  payeeName: listNames.name,
  payeeAccountNo: 'recBankNo',
  payeeBank: 'recBankName',
} as const

type Renamed<R, N extends Names> = { [Key in keyof R as Key extends keyof N ? N[Key] : Key]: R[Key] }
type Reversed<N extends Names> = { [Key in keyof N as N[Key]]: Key & string }

const renamed = (record: object, names: Map<string, string>) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [names.get(name) ?? name, value]))

function border<const N extends Names>(names: N) {
  const sent = new Map(Object.entries(names))
  const own = new Map(Object.entries(names).map(([name, wire]) => [wire, name]))
  return {
    /** The record as it travels. What isn't a payee's own stays as it is. */
    sent: <R extends object>(record: R) => renamed(record, sent) as Renamed<R, N>,
    read: <R extends object>(record: R) => renamed(record, own) as Renamed<R, Reversed<N>>,
  }
}

export const ofCar = border(carNames)
export const ofFees = border(feeNames)
export const listed = border(listNames)
export const ofPayment = border(paymentNames)

export type OfCar<R> = Renamed<R, typeof carNames>
export type OfFees<R> = Renamed<R, typeof feeNames>
export type Listed<R> = Renamed<R, typeof listNames>
export type OfPayment<R> = Renamed<R, typeof paymentNames>
