import type { Payee } from '@/api/payee'
import { bankOfCard, cardNo, identityCard, person, place } from '@/components/forms/payees/payeeFields'
import { ofCar, section } from '@/components/forms/payees/payeeRows'
import { failureOf, identityNumber, required } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { select, text, tiles } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'
import type { Codes } from '@/dict/types'

const isPerson = ({ kind }: Payee) => kind === '02'
const isOffline = ({ kind }: Payee) => kind === '04'
const isCompany = ({ kind }: Payee) => kind === '05'
/** Also while nobody has said what he is. */
export const mayBePerson = ({ kind = '' }: Payee) => !['03', '04', '05'].includes(kind)

/** Whom a person and a company may have paid for a car. */
export const kindOfSeller: Codes = { '01': '02', '02': '05' }

export const kinds: Codes = { '02': '个人', '05': '公司' }

/** @param offered the only one that can be chosen */
const kindRow = (label: string, offered?: string) =>
  select<Payee>('kind', label, {
    options: kinds,
    maySelect: offered ? [offered] : undefined,
    ...ofCar.kind,
    clear: false,
  })

/** The licence of a company has the place of the front of a card. */
export const photoTypes = identityCard.map(({ fileType }) => fileType)

const { name, issued, expires, accountNo, phone } = ofCar
const idCardNo = { rule: required('请输入收款人身份证号', identityNumber) }

/** A payee with all that is known of him. */
export const informationRows = (sellerTyp = ''): Field<Payee>[] => [
  kindRow('收款人类型', kindOfSeller[sellerTyp]),
  { type: 'own', name: 'advice', showWhen: isPerson },
  { ...tiles<Payee>(identityCard.map((slot) => ({ ...slot, required: false }))), showWhen: isPerson },
  { type: 'tiles', tiles: [{ fileType: fileTypes.payeeIdFront, label: '营业执照' }], showWhen: isCompany },
  ...person({
    name,
    idCardNo,
    issued,
    expires,
    accountNo,
    bank: { rule: required('请输入开户银行') },
    phone: { ...phone, showWhen: isPerson },
  }),
]

/** What is there stays as it is, unless it would be refused. */
function locked(row: Field<Payee>, stored: Payee): Field<Payee> {
  const value = 'name' in row && stored[row.name as keyof Payee]
  return { ...row, disabled: Boolean(value) && !('rule' in row && row.rule && failureOf(row.rule, value)) }
}

const facts = person({ name, idCardNo, accountNo, bank: { required: true }, phone })

/**
 * What a payment needs to know of a payee.
 * @param stored one of whom only what is missing is added
 */
export const paymentRows = (sellerTyp?: string, stored?: Payee): Field<Payee>[] => [
  kindRow('收款账户类型', sellerTyp === '02' ? '05' : '02'),
  ...section(
    mayBePerson,
    stored
      ? [tiles(identityCard.map((slot) => ({ ...slot, reads: undefined }))), ...facts.map((row) => locked(row, stored))]
      : [tiles(identityCard), ...facts],
  ),
  ...section(isOffline, [text('name', '收款人户名', name), cardNo('收款银行卡号'), bankOfCard]),
  ...section(isCompany, [
    text('name', '收款人户名', name),
    text('accountNo', '收款银行卡号', { inputType: 'number', ...accountNo }),
    ...place,
  ]),
]
