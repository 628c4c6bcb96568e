import type { FrequentCustomerRow } from '@/api/frequentCustomer'
import type { SigningCar, SigningFilter, SigningForm, SigningMethod } from '@/api/signing'
import { filterPage, page } from './page'

interface NewSigning {
  type?: SigningMethod
  /** a signing that is started anew */
  id?: string
  carOrderNo?: string
  carBrand?: string
  /** "03" purchase, "04" sale */
  typ?: string
}

interface Party {
  carOrderNo: string
  /** the party that is stored; none for a new one */
  traderPersonId?: string
  modTyp?: string
  /** the signing that it is entered for */
  id?: string
  /** "true": to read only */
  disable?: 'true'
}

/** Who was entered, as the back end knows him. */
interface SavedParty {
  id: string
}

/** What the template of a contract asks for. */
type TemplateAnswers = Pick<SigningForm, 'conStdFormParams' | 'contractFormParms'>

interface TemplateQuery {
  templateCode: string
  modTyp: string
  carOrderNo?: string
  /** "true": its car may have been corrected since the answers were given */
  unconfirmed?: 'true'
  /** "true": to read only */
  disabled?: 'true'
}

/** The signing desk. */
export const signing = {
  'pages/pagesStandard/signMent/signList/index': page({
    title: '签约管理',
    refresh: true,
    button: { text: '新增签约' },
  }),
  'pages/pagesStandard/signMent/signList/queryPages': filterPage<SigningFilter>({
    title: '签约筛选',
  }),
  'pages/pagesStandard/signMent/signAdd/index': page<NewSigning>({ title: '合同签约' }),
  'pages/pagesStandard/signMent/signAdd/selectCar': page<{ typ?: string; toSign?: 'true' }, SigningCar>({
    title: '关联车辆',
    button: { text: '新增车辆' },
  }),
  'pages/pagesStandard/signMent/sellPerson/index': page<Party & { bizNo?: string }, SavedParty>({
    title: '售车人信息',
    button: { text: '常用客户' },
  }),
  'pages/pagesStandard/signMent/collPerson/index': page<Party, SavedParty>({
    title: '购车人信息',
    button: { text: '常用客户' },
  }),
  'pages/pagesStandard/signMent/signDetail/index': page<{ id: string }>({ title: '签约详情' }),
  'pages/pagesStandard/signMent/oftenClient/list': page<{}, FrequentCustomerRow>({
    title: '常用客户',
    button: { text: '新增' },
  }),
  'pages/pagesStandard/signMent/oftenClient/addOften': page<{ id?: string }>({ title: '常用客户' }),
  'pages/pagesStandard/signMent/signAdd/otherSignParams': page<TemplateQuery, TemplateAnswers, TemplateAnswers>({
    title: '其他签约所需信息',
  }),
  'pages/pagesStandard/signMent/signAdd/signSnapshoot': page<{ id: string; carOrderNo: string; disabled: 'true' }>({
    title: '签约快照',
  }),
}
