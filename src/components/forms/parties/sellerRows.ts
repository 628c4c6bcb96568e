/*
 * Puts the shared seller fields and photo tiles in order for a contract, one list for a person and
 * one for a company. Changes are made on spread copies, so the shared definitions stay as they are
 * for other forms. The lists are keyed by the codes of sellerTyp, which lets a form look its rows
 * up by the current type.
 */
import type { SigningSeller } from '@/api/signingParty'
import type { Field } from '@/components/forms/template/fieldTypes'
import { marked, ofOwner, scanned, tiles } from './partyFields'
import { papers, seller } from './sellerFields'

/**
 * The address row stands among the owner's rows but edits sellerAddress, which is why this list
 * uses ownerIdWithAddress: that tile fills the same key from the owner's card.
 */
const person: Field<SigningSeller>[] = [
  seller.sellerTyp,
  tiles(papers.sellerIdFront, papers.sellerIdBack),
  { ...seller.sellerName, ...scanned },
  { ...seller.sellerIdCrad, ...scanned },
  seller.sellerTel,
  seller.ownerFlg,
  ...ofOwner<SigningSeller>(
    tiles({ ...papers.ownerLicence, label: '营业执照' }, papers.ownerIdWithAddress, papers.ownerIdBack),
    { ...seller.ownerNm, ...marked, ...scanned },
    { ...seller.ownerIdCard, ...marked, ...scanned },
    { ...seller.sellerAddress, ...marked, ...scanned },
    tiles(papers.consent),
  ),
]

/**
 * The company's licence already fills sellerAddress, so the owner's card is the tile without an
 * address here; the other one would write the owner's address over it.
 */
const company: Field<SigningSeller>[] = [
  { ...seller.sellerTyp, label: '售车人类型' },
  tiles(papers.sellerLicence),
  { ...seller.sellerName, ...scanned },
  { ...seller.sellerCompCode, ...scanned },
  { ...seller.sellerTel, ...scanned },
  seller.legalSignFlg,
  { ...seller.legalNm, ...marked, ...scanned },
  { ...seller.legalIdCard, ...marked, ...scanned },
  { ...seller.legalPhone, ...marked },
  seller.ownerFlg,
  ...ofOwner<SigningSeller>(
    tiles(papers.ownerIdFront, papers.ownerIdBack),
    { ...seller.ownerNm, ...marked },
    { ...seller.ownerIdCard, ...marked },
    { ...seller.sellerAddress, ...marked },
    tiles(papers.consent),
  ),
]

/** Who sells a car, a person or a company, as he is entered for a contract. */
export const sellerRows = { '01': person, '02': company }
