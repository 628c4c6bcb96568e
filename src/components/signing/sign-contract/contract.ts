import type { OrderContract, SignerLink } from '@/api/orderRecord'
import { papers } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import type { Statuses } from '@/dict/statuses'
import { navigateTo } from '@/platform/pages'
import type { FileRecord } from '@/api/files'
import { isFileTypeWithPath } from '@/utils/files/fileGroups'

interface Shown extends Partial<OrderContract> {
  files?: FileRecord[]
  /** it has been signed, but another one has to be in its place */
  isOld?: boolean
}

const states: Statuses = {
  S: ['签约成功', 'primary-border'],
  P: ['未签约', 'warning-border'],
  none: ['未签约', 'canceled-border'],
}

const openDocument = ({ contractOssUrl: url }: Shown) => url && navigateTo('/pages/agreement/index', { url })

/** What is told of a contract whose paper has this file type. */
export const rowsOf = (fileType: string): RecordRow<Shown>[] => [
  {
    label: '签约状态',
    value({ contractStatus = '', isOld }) {
      if (isOld) return 'P'
      return contractStatus in states ? contractStatus : 'none'
    },
    statuses: states,
    icon: '',
    shown: ({ files }) => !isFileTypeWithPath(files, fileType),
    tap: openDocument,
  },
  {
    label: '电子合同',
    link: true,
    shown: ({ contractStatus, contractOssUrl }) => contractStatus === 'S' && Boolean(contractOssUrl),
    tap: openDocument,
  },
  { label: '合同文件', value: 'files', files: fileType, optional: true },
]

/** What is said to whoever passes a link on. */
export const titleFor = (signer = '') => `分享合同链接或二维码通知${signer}签署合同`

/** A link to share, with the signer's kind and name where there are several. One who signs elsewhere has no title. */
export interface SharedLink {
  signer?: string
  title?: string
  url?: string
  /** he has signed, and needs no link any more */
  isSigned?: boolean
}

/** A signer with the link to share, if he gets his by text message. */
export const linkOf = ({
  signerTypeName,
  authName,
  smsFlag,
  signSealUrl: url,
  signStatus,
}: SignerLink): SharedLink => ({
  signer: [signerTypeName, authName].filter(Boolean).join(' '),
  isSigned: signStatus === 'S',
  ...(smsFlag && { title: titleFor(signerTypeName), url }),
})

/** The links to share: one for the named signer, or one for each who gets his by text message. */
export function linksOf({ smsSignUrl, signerUrlList }: Partial<OrderContract>, signer?: string): SharedLink[] {
  if (signer) {
    const named = signerUrlList?.find(({ signSealUrl }) => signSealUrl === smsSignUrl)
    return [{ title: titleFor(signer), url: smsSignUrl, isSigned: named?.signStatus === 'S' }]
  }
  return (signerUrlList ?? []).filter(({ smsFlag }) => smsFlag).map(linkOf)
}

/** The photos of a signed paper, as its form gives them. */
export interface SignedPaper {
  kvrsFileDtoList: FileRecord[]
}

/** The field for them. */
export const paperField = (label: string, fileType: string, errorMsg?: string): Field<SignedPaper>[] => [
  papers(fileType, label, { max: 9, required: true, errorMsg }),
]
