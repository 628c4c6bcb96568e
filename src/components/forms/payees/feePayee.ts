import type { FeePayee } from '@/api/feePayee'
import { filesOf } from '@/api/files'
import type { Payee } from '@/api/payee'
import { fileTypes } from '@/dict/fileTypes'
import { emptyTexts } from '@/utils/emptyTexts'
import { groupsFor, joinGroups } from '@/utils/files/fileGroups'
import { codeEntry } from '@/utils/options'
import { electronicAccountOf, emptyPayee, storedPayee } from './payeeRecord'

type Level = 'SIMPLE' | 'COMPLETE' | 'COMP'

/** Papers of a person and of a company; a person of whom little is known has collection codes in their place. */
export const paperTypes: string[] = [
  fileTypes.payeeIdFront,
  fileTypes.payeeIdBack,
  fileTypes.payeeBusinessLicence,
  fileTypes.payeeLegalIdFront,
  fileTypes.payeeLegalIdBack,
]

const limits: Record<string, Level[]> = {
  COMPLETE: ['COMPLETE'],
  SIMPLE: ['SIMPLE'],
  SIM_AND_COM: ['SIMPLE', 'COMPLETE', 'COMP'],
}

/** How much may be known of a payee, by the company's setting `PAYEE_TYPE`. A new one is of the first level. */
export const levelsFor = (payeeType?: string): Level[] => codeEntry(limits, payeeType) ?? ['COMPLETE', 'SIMPLE', 'COMP']

export const newFeePayee = (payeeType?: string): FeePayee => ({
  ...emptyPayee(),
  level: levelsFor(payeeType)[0]!,
  // Nobody is asked for these, but they go with each payee.
  ...emptyTexts(['payAmount', 'feeItem', 'carBrand', 'carOrderNo']),
  kvrsFileDtoList: groupsFor(paperTypes, []),
})

/** Whose payee a new one is; one of nobody's is a frequent payee. */
export function ownerOf({ type, bizNo }: { type?: string; bizNo?: string }) {
  if (type === 'part') return { type: 'PARTNER' }
  return type === 'CTRL_PURC' ? { type, bizNo } : {}
}

/** Files of another level stay with him. */
export const storedFeePayee = (payee: FeePayee): FeePayee => ({
  ...storedPayee(payee),
  kvrsFileDtoList: joinGroups(groupsFor(paperTypes, []), payee.kvrsFileDtoList),
})

/**
 * The payee as he was entered, with all his files, whatever is shown of them.
 * @param ofPartner all his papers are named, also those that he has none of
 */
export const sentFeePayee = (
  entered: FeePayee,
  { kvrsFileDtoList = [] }: Pick<Payee, 'kvrsFileDtoList'>,
  ofPartner?: boolean,
): FeePayee => ({
  ...entered,
  isOpenElecAccount: electronicAccountOf(entered),
  kvrsFileDtoList:
    entered.level === 'SIMPLE' && !ofPartner
      ? kvrsFileDtoList.filter((group) => !paperTypes.includes(group.fileType) || filesOf(group).length)
      : kvrsFileDtoList,
})

/** Who was paid without a name. */
export const nameless = '默认收款人'

export const hasFiles = ({ kvrsFileDtoList }: Payee) => kvrsFileDtoList?.some((group) => filesOf(group).length)
