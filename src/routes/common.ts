import type { Ref } from 'vue'
import type { BankBranch } from '@/api/bank'
import type { CarOrderRow } from '@/api/carOrder'
import type { ModelEntry, SeriesOnSale, VinModel } from '@/api/carModel'
import type { DraftForm, DraftTyp } from '@/api/draft'
import type { FileRecord } from '@/api/files'
import type { RemarkValues } from '@/api/order'
import type { TradeParty } from '@/api/orderOptions'
import type { CompanyInfo } from '@/api/recognition'
import type { ChosenDepartment } from '@/api/role'
import type { StaffMember } from '@/api/staff'
import type { OptionItem } from '@/dict/types'
import { filterPage, page } from './page'

/** A form that the company designed itself. */
interface DesignedForm {
  /** code of the scene; none for the fields of a contract template */
  val?: string
  templateCode?: string
  /** "true" shows the values only */
  dis?: string
  sellAmt?: string
  /** any value: the remark of the order is replaced on the back end */
  update?: string
  carOrderNo?: string
}

interface TradePartyChoice {
  /** trade mode */
  type?: string
  /** "fee": the party bears a fee */
  classify?: string
  /** party that can't be chosen, since it brokers the deal */
  brokerId?: string
  qryPerson?: string
  deptId?: string
  qryAllFlag?: string
  /** name of the deal's own party, which can't be its partner */
  traderName?: string
}

interface StaffChoice {
  /** what the person is chosen for */
  title?: string
}

/** The files of the opener's form or record, which the page changes. */
export interface OpenersFiles {
  files: Ref<FileRecord[]>
}

/** What pages of all subjects open: pickers, forms, viewers, searches and filters. */
export const common = {
  'pages/uiDemo/uiDemo': page<Record<string, string>, { usernmame: string }>({
    title: 'UI模板',
    button: { text: '更多' },
  }),
  'pages/uiDemo/uiDemo3': page({ title: '流水组件 Demo' }),
  'pages/uiDemo/uiDemo4': page({ title: '流水组件 Demo' }),
  'pages/uiDemo/uiDemo2': page({ title: 'UI模块' }),
  'pages/carProcurement/vinOnCar': page<{ vinNo: string; modelIdList: string }, VinModel>({ title: '车型确认' }),
  'pages/carProcurement/draftList': page<{ draftTyp: DraftTyp; relationBizNo?: string }, DraftForm>({
    title: '草稿箱',
  }),
  'pages/carProcurement/selectDeal': page<TradePartyChoice, TradeParty>({ title: '选择交易方' }),
  'pages/sign/index': page<
    { src: string; title: string },
    never,
    { /** it may use the camera: only the app itself can say so, no link */ signsContract?: boolean }
  >({ title: '签约' }),
  'pages/vehicle/self': page<{ shareId?: string }, SeriesOnSale>({ title: '选择车型' }),
  'pages/vehicle/index': page<{ /** a series alone is wanted */ type?: 'carSeries'; carModelId?: string }, ModelEntry>({
    title: '选择车型',
  }),
  /** Nothing in the app opens it. */
  'pages/assessVehicle/index': page<{}, ModelEntry>({ title: '选择车型' }),
  'pages/agreement/index': page<{ url: string; type?: 'report' }>({ title: '查看合同', button: { icon: 'share' } }),
  'pages/creditApply/uploadImg': page<{ fileType: string }, never, OpenersFiles>({
    title: '图片上传',
    background: '#F6F6F6',
    answers: true,
  }),
  'pages/financeApply/carImg': page<{}, never, { /** small and full size of each */ pictures: string[][] }>({
    title: '图片预览',
    background: '#F6F6F6',
    answers: true,
  }),
  'pages/financeApply/carVideo': page<{}, never, { address: string }>({
    title: '视频预览',
    button: { text: '保存视频' },
    background: '#F6F6F6',
    answers: true,
  }),
  'pages/openingBank/index': page<
    { bankName: string; /** province and city, joined by "--" */ params: string },
    BankBranch
  >({
    title: '开户行支行',
  }),
  'pages/openingBank/fastSelectBank': page<{}, BankBranch>({ title: '选择开户行支行' }),
  'pages/fromH5/index': page<
    DesignedForm,
    RemarkValues,
    { /** what was entered before */ formData?: RemarkValues | '' }
  >({
    answers: true,
  }),
  'pages/common/imageList': page<{ type: string; disabled?: string }, never, OpenersFiles>({
    title: '照片管理',
    answers: true,
  }),
  'pages/common/selectPages': page<
    { title: string },
    OptionItem,
    { /** the entries, or how to read them */ list: OptionItem[] | (() => Promise<OptionItem[]>) }
  >({ title: '' }),
  'pages/common/certificateExample': page<{}>({ title: '身份证上传要求与示例' }),
  /** Nothing in the app opens it. */
  'pages/carFilesPreview/carFilesPreview': page<{}, never, { group: FileRecord }>({ title: '文件预览', answers: true }),
  'pages/carFilesPreviewXml/carFilesPreviewXml': page<{ url: string }>({ title: '文件预览' }),
  'pages/preSellAdd/selectDepartment': page<{ selectedDeptId?: string }, ChosenDepartment>({ title: '部门列表' }),
  'pages/preSellAdd/operList': page<StaffChoice, StaffMember>({ title: '业务员' }),
  'pages/purcSellAudit/selectMember': page<StaffChoice, StaffMember>({ title: '选择人员' }),
  'pages/searchPage/searchPage': page<{ searchType: string }, string>({ title: '搜索' }),
  'pages/queryPages/index': filterPage<Record<string, string>, { queyType: string }>({ title: '筛选' }),
  'pages/carIntelligentRecognition/index': page<{}, Partial<CompanyInfo>>({ title: '粘贴识别' }),
  'pages/carVinListRecognition/index': page<{}, CarOrderRow[]>({ title: '批量识别' }),
}
