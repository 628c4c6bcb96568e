import type { DraftTyp } from '@/api/draft'
import { page } from './page'

/** A form that the company designed itself. */
interface DesignedForm {
  /** code of the scene; none for the fields of a contract template */
  val?: string
  templateCode?: string
  /** "true" shows the values only */
  dis?: string
  /** name under which the opener waits for the values */
  toPageKey?: string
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
  toPageKey?: string
}

interface StaffChoice {
  /** what the person is chosen for */
  type?: string
  toPageKey?: string
  /** the order, group purchase or pre-sale that gets another person */
  carOrderNo?: string
  carCtrlOrdNo?: string
  carBookOrdNo?: string
}

/** What pages of all subjects open: pickers, forms, viewers, searches and filters. */
export const common = {
  'pages/uiDemo/uiDemo': page({ title: 'UI模板', button: { text: '更多' } }),
  'pages/uiDemo/uiDemo3': page({ title: '流水组件 Demo' }),
  'pages/uiDemo/uiDemo4': page({ title: '流水组件 Demo' }),
  'pages/uiDemo/uiDemo2': page({ title: 'UI模块' }),
  'pages/carProcurement/vinOnCar': page<{ vinNo: string; modelIdList: string; toPageKey?: string }>({
    title: '车型确认',
  }),
  'pages/carProcurement/draftList': page<{ draftTyp: DraftTyp; relationBizNo?: string }>({
    title: '草稿箱',
    answers: true,
  }),
  'pages/carProcurement/selectDeal': page<TradePartyChoice>({ title: '选择交易方', answers: true }),
  'pages/sign/index': page<{ src: string; title: string }>({ title: '签约' }),
  'pages/vehicle/self': page<{ shareId?: string }>({ title: '选择车型', answers: true }),
  'pages/vehicle/index': page<{ toPageKey?: string; type?: string; carModelId?: string }>({ title: '选择车型' }),
  'pages/assessVehicle/index': page<{ /** the former choice, as JSON */ params?: string }>({ title: '选择车型' }),
  'pages/agreement/index': page<{ url: string; type?: 'report' }>({ title: '查看合同', button: { icon: 'share' } }),
  'pages/creditApply/uploadImg': page<{ flag: string; refName?: string }>({ title: '图片上传', background: '#F6F6F6' }),
  'pages/financeApply/carImg': page<{}>({ title: '图片预览', background: '#F6F6F6', answers: true }),
  'pages/financeApply/carVideo': page<{}>({
    title: '视频预览',
    button: { text: '保存视频' },
    background: '#F6F6F6',
    answers: true,
  }),
  'pages/openingBank/index': page<{ bankName: string; params: string; flag?: string; toPageKey?: string }>({
    title: '开户行支行',
    answers: true,
  }),
  'pages/openingBank/fastSelectBank': page<{}>({ title: '选择开户行支行', answers: true }),
  'pages/fromH5/index': page<DesignedForm>({}),
  'pages/common/imageList': page<{ type: string; disabled?: string }>({ title: '照片管理' }),
  'pages/common/selectPages': page<{}>({ title: '', answers: true }),
  'pages/common/certificateExample': page<{}>({ title: '身份证上传要求与示例' }),
  'pages/carFilesPreview/carFilesPreview': page<{}>({ title: '文件预览', answers: true }),
  'pages/carFilesPreviewXml/carFilesPreviewXml': page<{ url: string }>({ title: '文件预览' }),
  'pages/preSellAdd/selectDepartment': page<{ selectedDeptId?: string }>({ title: '部门列表', answers: true }),
  'pages/preSellAdd/operList': page<StaffChoice>({ title: '业务员' }),
  'pages/purcSellAudit/selectMember': page<StaffChoice>({ title: '选择人员', answers: true }),
  'pages/searchPage/searchPage': page<{ searchType: string }>({ title: '搜索', answers: true }),
  'pages/queryPages/index': page<{ queyType: string }>({ title: '筛选', answers: true }),
  'pages/carIntelligentRecognition/index': page<{}>({ title: '粘贴识别', answers: true }),
  'pages/carVinListRecognition/index': page<{}>({ title: '批量识别', answers: true }),
}
