/*
 * Builds the rows of a form for a contract that is signed online or on paper. The signing method,
 * online by default, decides which rows show: the template with its further fields, or the upload
 * of files. The further fields need a chosen template first, and each of the two selects names the
 * values below it that depend on its choice and are to be cleared.
 */
import type { SignMethod } from '@/api/agreement'
import type { RemarkValues } from '@/api/order'
import { contractTmpl, type TemplateQuery } from '@/api/orderOptions'
import { asks, designed, papers, select } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { purcSignMethodClass } from '@/dict/general'

interface SignedContract {
  signMethod?: SignMethod
  templateCode?: string
  contractFormParms?: RemarkValues | ''
}

/**
 * While signMethod is undefined, neither this condition nor onPaper holds, so both groups of rows
 * stay hidden.
 */
const online = { showWhen: ({ signMethod }: SignedContract) => signMethod === 'ONLINE' }
const onPaper = { showWhen: ({ signMethod }: SignedContract) => signMethod === 'OFFLINE' }

/** Fields of a contract that is made from one of these templates, or comes as files of this type. */
export const contractFields = (templates: TemplateQuery, fileType: string): Field<SignedContract>[] => [
  select('signMethod', '签约方式', {
    options: purcSignMethodClass,
    defaultValue: 'ONLINE',
    required: true,
    clearValueKey: ['templateCode', 'contractFormParms'],
  }),
  select('templateCode', '电子合同', {
    ...online,
    options: asks(contractTmpl, ['templatename', 'templateCode'], templates),
    required: true,
    clearValueKey: ['contractFormParms'],
  }),
  {
    ...designed<SignedContract>('contractFormParms', '电子合同补充字段', 'LOAN_CONTRACT_PARM', ({ templateCode }) =>
      templateCode ? { templateCode } : '[电子合同] 不能为空',
    ),
    ...online,
    errorMsg: '请输入电子合同补充字段',
  },
  papers(fileType, '合同文件上传', { required: true, ...onPaper }),
]
