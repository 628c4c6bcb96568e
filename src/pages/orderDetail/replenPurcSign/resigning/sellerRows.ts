/*
 * Puts together the form rows for the seller in a contract that is signed anew, one list for a
 * person and one for a company. Both reuse the shared seller fields and papers, and differ in
 * labels, scanning and the legal representative. The exported record picks the list by the
 * seller's type code.
 */
import type { SigningSeller } from '@/api/signingParty'
import { legalPapers, ofOwner, scanned, tiles } from '@/components/forms/parties/partyFields'
import { papers, seller } from '@/components/forms/parties/sellerFields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { title } from '@/components/forms/template/fields'

/**
 * Later properties win in these spreads, so the labels given here replace those of the shared
 * owner fields.
 */
const person: Field<SigningSeller>[] = [
  seller.sellerTyp,
  tiles(papers.sellerIdFront, papers.sellerIdBack),
  { ...seller.sellerName, ...scanned },
  { ...seller.sellerIdCrad, ...scanned },
  seller.sellerTel,
  seller.ownerFlg,
  ...ofOwner<SigningSeller>(
    tiles(papers.ownerLicence, papers.ownerIdWithAddress, papers.ownerIdBack),
    { ...seller.ownerNm, ...scanned, label: '原车主名称' },
    { ...seller.ownerIdCard, ...scanned, label: '原车主证件号' },
    { ...seller.sellerAddress, ...scanned },
    tiles(papers.consent),
  ),
]

/**
 * Without a legal name a company is stopped at that row, since its type and name come before it.
 */
const company: Field<SigningSeller>[] = [
  { ...seller.sellerTyp, label: '售车人类型' },
  tiles({ ...papers.sellerLicence, label: '售车人营业执照' }),
  { ...seller.sellerName, ...scanned },
  { ...seller.sellerCompCode, ...scanned },
  title('企业售车人只支持法人电子签约'),
  legalPapers,
  { ...seller.legalNm, ...scanned },
  { ...seller.legalIdCard, ...scanned },
  seller.legalPhone,
  seller.ownerFlg,
  ...ofOwner<SigningSeller>(
    tiles(papers.ownerLicence, papers.ownerIdFront, papers.ownerIdBack),
    seller.ownerNm,
    seller.ownerIdCard,
    seller.sellerAddress,
    tiles(papers.consent),
  ),
]

/** Who has sold the car, a person or a company, as the contract that is signed anew names him. */
export const sellerRows: Record<string, Field<SigningSeller>[]> = { '01': person, '02': company }
