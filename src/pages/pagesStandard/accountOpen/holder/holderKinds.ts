import {
  type AccountState,
  accountPlat,
  accountPrivate,
  addCompTradingBody,
  editOpenAcct,
  type HolderChange,
  qryBodyDetail,
  qryTradePersonDetail,
  tradeBodyStatusUpt,
  tradePersonAdd,
  tradePersonStatusUpt,
  tradePersonUpdate,
  updateCompTradingBody,
  updateOpenAcct,
} from '@/api/tradingBody'
import type { Field } from '@/components/forms/template/fieldTypes'
import { fileTypes } from '@/dict/fileTypes'
import { emptyTexts } from '@/utils/emptyTexts'
import { accountOfBody, accountOfPerson } from './accountRows'
import { bodyRows } from './bodyRows'
import type { Holder, HolderForm } from './holderRecord'
import { personRows } from './personRows'

/** What can be changed: nothing, the account alone where it is open already, or everything. */
export type Edits = 'nothing' | 'account' | 'all'

/** What is different between the companies and the persons through whom the money flows. */
export interface HolderKind {
  name: string
  /** as what a new one starts */
  start: () => Holder
  rows: Field<Holder>[]
  /** rows and photos of the account */
  accountRows: Field<Holder>[]
  accountPhotos: string[]
  fileTypes: string[]
  /** file type under which the letter is kept as photos */
  letterPhotos: string
  showsLetters: (holder: Holder) => boolean
  accountOf: (holder: Holder) => AccountState | undefined
  read: (id: string) => Promise<Holder>
  add: (form: HolderForm) => Promise<{ contractSignUrl: string }>
  /** sends what was edited */
  change: Record<Exclude<Edits, 'nothing'>, (form: HolderForm) => Promise<HolderChange>>
  openAccount: (id: string) => Promise<unknown>
  setStatus: (id: string, status: string) => Promise<unknown>
}

/** Of the second account, and of the owners, no form knows; they are kept with what they are. */
const newBody = {
  isOpenElec: 'N' as const,
  behalfCardType: '0',
  authCardType: '0',
  authLegalFlg: '' as const,
  ownerAccPropertyList: [],
  ...emptyTexts(['compName', 'socialCreditCode', 'businessTermSt', 'businessTermEd', 'legalBehalf', 'behalfCardNo']),
  ...emptyTexts(['selectBankProCity', 'openAccBank', 'openBankCode', 'accountType']),
  ...emptyTexts(['authName', 'authMobileNo', 'authCardNo']),
  ...emptyTexts([
    'tradeAccountProvince',
    'tradeAccountCity',
    'tradeBankProCity',
    'tradeOpenAccBank',
    'tradeOpenBankCode',
  ]),
  ...emptyTexts(['tradePersonName', 'tradePersonCardNo']),
}

export const body: HolderKind = {
  name: '交易主体',
  start: () => ({ ...newBody }),
  rows: bodyRows,
  accountRows: accountOfBody,
  accountPhotos: [fileTypes.bodyBankLicence],
  fileTypes: [
    '1001',
    fileTypes.bodyLegalIdFront,
    fileTypes.bodyLegalIdBack,
    fileTypes.bodyContactIdFront,
    fileTypes.bodyContactIdBack,
    fileTypes.bodyBusinessLicence,
    fileTypes.bodyBankLicence,
    '1009',
    fileTypes.bodyOtherPhotos,
    '1011',
    '1012',
    '1014',
    '1015',
    fileTypes.bodyLetter,
  ],
  letterPhotos: fileTypes.bodyLetter,
  showsLetters: ({ isCompFlg }) => isCompFlg === 'N',
  accountOf: ({ incomeSts }) => incomeSts,
  read: qryBodyDetail,
  add: addCompTradingBody,
  change: { all: updateCompTradingBody, account: updateOpenAcct },
  openAccount: (tradeBodyId) => accountPlat({ tradeBodyId }),
  setStatus: (tradeBodyId, status) => tradeBodyStatusUpt({ tradeBodyId, status }),
}

export const person: HolderKind = {
  name: '交易人',
  start: () => ({ compName: '', isOpenElec: 'N', selectBankProCity: '' }),
  rows: personRows,
  accountRows: accountOfPerson,
  accountPhotos: [],
  fileTypes: [fileTypes.holderIdFront, fileTypes.holderIdBack, fileTypes.holderLetter, '1010'],
  letterPhotos: fileTypes.holderLetter,
  showsLetters: () => true,
  accountOf: ({ elecSts }) => elecSts,
  read: qryTradePersonDetail,
  add: tradePersonAdd,
  change: {
    async all(form) {
      await tradePersonUpdate(form)
      return { isSignFLg: 'N' }
    },
    account: editOpenAcct,
  },
  openAccount: (id) => accountPrivate({ id }),
  setStatus: (id, status) => tradePersonStatusUpt({ id, status }),
}
