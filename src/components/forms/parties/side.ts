import type { OrderKey } from '@/api/order'
import type { SigningBuyer, SigningSeller } from '@/api/signingParty'
import type { Field } from '@/components/forms/template/fieldTypes'
import { fileTypes } from '@/dict/fileTypes'
import type { QueryOf } from '@/routes'
import { type FileRecord, filesOf } from '@/api/files'
import { isSame } from '@/utils/changes'

/** Who signs a contract with the company. */
export type Party = SigningSeller & SigningBuyer
type StoredParty = Omit<Party, 'kvrsFileDtoList'> & { kvrsFileRespVos?: FileRecord[] }
export type PartyQuery = Partial<QueryOf<'pages/pagesStandard/signMent/sellPerson/index'>>

/** What is different between the seller and the buyer of a car. */
export interface Side {
  /** field that tells a person from a company */
  type: 'sellerTyp' | 'sellType'
  company: string
  /** fields by the type */
  rows: Record<string, Field<Party>[]>
  /** his name and the number of his papers */
  identity: (party: Party) => unknown[]
  /** a new party: what is known of himself, whatever the car, and what belongs to this car and its sale */
  own: Party
  ofCar: Party
  fileTypes: string[]
  /** where the papers of a frequent client go; those of a company's legal representative have places of their own */
  papers: Record<string, string>
  /** gives nothing where no party can be stored yet */
  read: (query: PartyQuery) => Promise<StoredParty> | undefined
  /** gives the one that the order has now */
  ofOrder: (order: OrderKey) => Promise<{ id?: string } | undefined>
  readClient: (id: string) => Promise<StoredParty | undefined>
  save: (query: PartyQuery, party: Party, files: FileRecord[]) => Promise<{ id: string }>
  saveClient: (party: Party, files: FileRecord[]) => Promise<unknown>
}

const ofLegalPerson = { idCardPos: fileTypes.legalIdFront, idCardOpp: fileTypes.legalIdBack }

/** What a party takes over from a frequent client. The car and its sale stay as they are. */
export const ownOf = ({ own }: Side, client: StoredParty): Party =>
  Object.fromEntries(Object.entries(own).map(([name, none]) => [name, client[name as keyof StoredParty] ?? none]))

/** Whether somebody else has taken the place of a party, who shares neither name nor number with him. */
export const isAnother = ({ identity }: Side, now: Party, before: Party) =>
  !identity(now).some((value, place) => isSame(value, identity(before)[place]))

/** The papers of a frequent client in the places that the form has for them. */
export function papersOf({ type, company, papers }: Side, client: StoredParty): FileRecord[] {
  const places: Record<string, string> = client[type] === company ? { ...papers, ...ofLegalPerson } : papers
  return (client.kvrsFileRespVos ?? []).map((group) => ({
    fileType: places[group.fileType] ?? group.fileType,
    filePathVoList: filesOf(group),
  }))
}
