import type { Payee } from '@/api/payee'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { optional, required } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { type Changes, select, text, tiles } from '@/components/forms/template/fields'
import { payeeLevels } from '@/dict/fees'
import { businessTerm } from './businessTerm'
import { levelsFor } from './feePayee'
import {
  bankOfCard,
  cardNo,
  collectionCodes,
  company,
  companyPapers,
  electronic,
  identityCard,
  namedPlace,
  person,
  place,
} from './payeeFields'
import { companyNames } from './payeeKinds'
import { isCompany, isOfLevel } from './payeeRecord'

// What each form asks, and in which words.

/** Rows that are shown together. Only what has a rule is checked. */
export const section = (showWhen: (payee: Payee) => boolean, rows: Field<Payee>[]) =>
  rows.map((row) => ({ rule: optional(), ...row, showWhen }) as Field<Payee>)

interface Sections {
  /** about a person of whom all is known, and one of whom little is */
  complete: Field<Payee>[]
  simple: Field<Payee>[]
  company: Field<Payee>[]
  /** about a company that is paid through an electronic account */
  electronic: Field<Payee>[]
}

const sections = ({ complete, simple, company, electronic }: Sections) => [
  ...section((payee) => isOfLevel(payee, 'COMPLETE'), complete),
  ...section((payee) => isOfLevel(payee, 'SIMPLE'), simple),
  ...section(isCompany, company),
  ...section((payee) => isCompany(payee) && payee.isOpenElecAccount === 'Y', electronic),
]

const name = { rule: required('请输入收款人姓名') }
const idCardNo = { rule: required('请输入收款人身份证号') }
const accountNo = { rule: required('请输入收款银行卡号') }

// Who is paid for a car

/** What a payee is follows from all three. */
const together = ['kind', 'level', 'companyChoice'] as const
const kind = { rule: required('请选择收款账户类型'), together }
const issued = { rule: required('请输入有效期起始日') }
const expires = { rule: required('请输入有效期到期日') }
const phone = { rule: required('请输入银行卡绑定手机号') }
/** How each is checked. */
export const ofCar = { kind, name, idCardNo, issued, expires, accountNo, phone } satisfies Changes<Payee>

const debitCard = '请输入一类借记卡'
const simple = [text<Payee>('name', '收款人户名', name), cardNo('收款银行卡号'), bankOfCard, collectionCodes]

/** @param sellerTyp "02": a company sells the car, which has choices of its own */
export const carPayeeRows = (sellerTyp: string): Field<Payee>[] => [
  sellerTyp === '02'
    ? select('companyChoice', '收款账户类型', { options: companyNames, ...kind, clear: false })
    : { type: 'own', name: 'kind', ...kind },
  { type: 'own', name: 'bankInfos' },
  ...sections({
    complete: [tiles(identityCard), ...person({ name, idCardNo, issued, expires, phone }, debitCard)],
    simple,
    company: company(place, { name }),
    electronic: electronic({ issued, expires, phone }),
  }),
]

/** The term of a licence is read too. */
const papersOfOrder = (disabled: boolean) =>
  companyPapers.map((slot): PhotoSlot<Payee> => {
    if (slot.reads?.document !== 'businessLicense') return { ...slot, disabled }
    const mayRead = (licence: Parameters<typeof businessTerm>[0], payee: Payee) =>
      Boolean(Object.assign(payee, businessTerm(licence)))
    return { ...slot, disabled, reads: { ...slot.reads, mayRead } }
  })

/**
 * The same once a purchase is an order.
 * @param isKnownSeller all is known of him, and he stays the same person
 */
export function orderPayeeRows(sellerTyp: string, isKnownSeller: boolean): Field<Payee>[] {
  const locked = { disabled: isKnownSeller }
  const [front, back] = identityCard as [PhotoSlot<Payee>, PhotoSlot<Payee>]
  const card = isKnownSeller ? [{ ...front, reads: undefined }, back] : identityCard
  const kinds: Record<string, Field<Payee>[]> = {
    '01': [{ type: 'own', name: 'kind', ...kind }],
    // One that has chosen nothing yet is paid on its account.
    '02': [
      select('companyChoice', '收款账户类型', {
        options: companyNames,
        together,
        required: true,
        rule: optional(),
        clear: false,
      }),
    ],
  }
  return [
    ...(kinds[sellerTyp] ?? []),
    ...sections({
      complete: [
        tiles(card),
        ...person(
          { name: { ...name, ...locked }, idCardNo: { ...idCardNo, ...locked }, issued, expires, phone },
          debitCard,
        ),
      ],
      simple,
      company: company(namedPlace, { name }),
      electronic: electronic(
        {
          legalAddress: { required: false },
          issued: { ...issued, label: '身份证有效期起始日' },
          expires: { ...expires, label: '身份证有效期到期日' },
          phone: { ...phone, placeholder: '请输入联系电话' },
        },
        papersOfOrder(isKnownSeller),
      ),
    }),
  ]
}

// Who is paid fees

const nameAndCard = [text<Payee>('name', '收款人姓名'), cardNo('收款银行卡号(一类卡)')]
const complete = person({
  name,
  idCardNo,
  issued: { rule: required('请选择身份证有效期起始日') },
  expires: { rule: required('请选择身份证有效期到期日') },
  accountNo,
  bank: { rule: required('请输入银行卡开户行') },
  phone: { required: true },
})

/**
 * @param payeeType the company's setting `PAYEE_TYPE`
 * @param ofPartner a partner is paid by card: where the account is need not be known
 */
export function feePayeeRows(payeeType?: string, ofPartner?: boolean): Field<Payee>[] {
  const offered = levelsFor(payeeType)
  const levels = [...new Set([...offered, ...Object.keys(payeeLevels)])]
  return [
    select('level', '收款账户类型', {
      options: levels.map((value) => ({ value, label: payeeLevels[value]![0] })),
      maySelect: offered,
      together,
      required: ({ level }) => level === 'COMPLETE',
      clear: false,
    }),
    ...sections({
      complete: [tiles(identityCard.map((slot) => ({ ...slot, required: !ofPartner }))), ...complete],
      simple: [...nameAndCard, ...(ofPartner ? [bankOfCard] : [...namedPlace, collectionCodes])],
      company: company(namedPlace),
      electronic: electronic({
        phone: { placeholder: '请输入法人联系手机号', ...(ofPartner && { label: '联系电话' }) },
      }),
    }),
  ]
}
