import type { TradeParty } from '@/api/orderOptions'
import { allOwn, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'

interface Department extends Owned {
  deptId: string
  deptName: string
  deptBizType?: 'STORE'
}

export const departments = new Records<Department>('deptId', () => [
  { compId: 'C1001', deptId: 'D10', deptName: '采购部' },
  { compId: 'C1001', deptId: 'D11', deptName: '采购一组' },
  { compId: 'C1001', deptId: 'D12', deptName: '销售部' },
  { compId: 'C1001', deptId: 'D13', deptName: '整备部' },
  { compId: 'C1001', deptId: 'D14', deptName: '财务部' },
  { compId: 'C1001', deptId: 'D15', deptName: '浦东旗舰店', deptBizType: 'STORE' },
  { compId: 'C1001', deptId: 'D16', deptName: '嘉定展厅', deptBizType: 'STORE' },
  { compId: 'C1002', deptId: 'D20', deptName: '综合部' },
  { compId: 'C1002', deptId: 'D21', deptName: '吴中店', deptBizType: 'STORE' },
])

interface Source extends Owned {
  id: string
  sourceName: string
  sourceType: 'CAR_SOURCE' | 'CUSTOMER_SOURCE'
  /** "1" in use */
  status: '0' | '1'
}

export const sources = new Records<Source>('id', () => [
  { compId: 'C1001', id: '101', sourceType: 'CAR_SOURCE', status: '1', sourceName: '个人车主' },
  { compId: 'C1001', id: '102', sourceType: 'CAR_SOURCE', status: '1', sourceName: '4S店置换' },
  { compId: 'C1001', id: '103', sourceType: 'CAR_SOURCE', status: '1', sourceName: '同行调车' },
  { compId: 'C1001', id: '104', sourceType: 'CAR_SOURCE', status: '1', sourceName: '拍卖平台' },
  { compId: 'C1001', id: '105', sourceType: 'CAR_SOURCE', status: '0', sourceName: '租赁公司退役车' },
  { compId: 'C1001', id: '111', sourceType: 'CUSTOMER_SOURCE', status: '1', sourceName: '自然到店' },
  { compId: 'C1001', id: '112', sourceType: 'CUSTOMER_SOURCE', status: '1', sourceName: '老客户介绍' },
  { compId: 'C1001', id: '113', sourceType: 'CUSTOMER_SOURCE', status: '1', sourceName: '短视频直播' },
  { compId: 'C1001', id: '114', sourceType: 'CUSTOMER_SOURCE', status: '1', sourceName: '网络咨询' },
  { compId: 'C1002', id: '201', sourceType: 'CAR_SOURCE', status: '1', sourceName: '个人车主' },
  { compId: 'C1002', id: '211', sourceType: 'CUSTOMER_SOURCE', status: '1', sourceName: '自然到店' },
])

export const tradeModes = [
  { code: 'PUBLIC', desc: '经销模式' },
  { code: 'PRIVATE', desc: '经纪模式' },
  { code: 'PERSONAL', desc: '个人模式' },
  { code: 'DELETGATE_SELL', desc: '寄售模式' },
  { code: 'CUSTOM_PRIV', desc: '自定义模式' },
]

/** Where a car stands (`inventorySts`). */
export const stockStatuses: Record<string, string> = {
  ON_ROAD: '车辆在途',
  STORAGE: '车辆入库',
  LENDOUT: '车辆借出',
  OUTBOUND: '车辆出库',
  NOT_MARK: '未标记',
  SELLER_STORAGE: '卖方库中',
  RETURN_STORAGE: '车辆退库',
  CAR_HOSTLING: '车辆整备',
  ABOLISH: '车辆废弃',
}

interface Party extends TradeParty, Owned {
  /** "1" may trade */
  bodyStatus: '0' | '1'
  /** money can neither come to it nor leave it electronically */
  lacksAccount?: true
}

const body = (compId: string, id: string, name: string, legal: [string, string, string], socialCreditCode: string) => {
  const [legalBehalf, behalfCardNo, behalfPhone] = legal
  const fields = { socialCreditCode, legalBehalf, behalfCardNo, behalfPhone }
  return { compId, id, name, traderName: name, traderTyp: 'C', bodyStatus: '1', ...fields } satisfies Party
}

const person = (compId: string, id: string, [name, idCard, phone]: [string, string, string]) =>
  ({ compId, id, name, traderName: name, traderTyp: 'P', bodyStatus: '1', idCard, phone }) satisfies Party

const chen: [string, string, string] = ['陈立', '310115198604120003', '13800000001']
const zhou: [string, string, string] = ['周敏', '310104199108230006', '13800000011']
const shen: [string, string, string] = ['沈佳', '320508198812050003', '13800000003']

/** Trading bodies and trade persons, in whose names the cars are bought and sold. */
export const tradeParties = new Records<Party>('id', () => [
  body('C1001', 'T101', '安行名车（上海）有限公司', chen, '91310115MA1K000016'),
  body('C1001', 'T102', '上海安行二手车经纪有限公司', zhou, '91310114MA1K00002T'),
  { ...body('C1001', 'T103', '上海安行汽车服务有限公司', chen, '91310112MA1K000044'), bodyStatus: '0' },
  person('C1001', 'T111', chen),
  person('C1001', 'T112', zhou),
  body('C1002', 'T201', '苏州顺驰二手车经纪有限公司', shen, '91320506MA1K000034'),
  { ...body('C1002', 'T202', '苏州顺驰汽车服务有限公司', shen, '91320506MA1K00005A'), lacksAccount: true },
  person('C1002', 'T211', shen),
])

/** The bodies of a company that money can come to. */
export const receivingBodies = (caller: Caller) =>
  allOwn(tradeParties, caller)
    .filter(({ traderTyp }) => traderTyp === 'C')
    .map(({ id: bodyId, name: bodyName, lacksAccount }) => ({ bodyId, bodyName, isElectronic: !lacksAccount }))

interface ContractTemplate {
  templateCode: string
  templatename: string
  contractBusiType: string
  /** the only trade mode that it suits */
  ownerAccProperty?: string
}

export const contractTemplates = new Records<ContractTemplate>('templateCode', () => [
  { contractBusiType: '03', templateCode: 'M0301', templatename: '二手车收购合同' },
  { contractBusiType: '03', templateCode: 'M0302', templatename: '二手车收购合同（含置换）' },
  { contractBusiType: '03', templateCode: 'M0303', templatename: '车辆寄售合同', ownerAccProperty: 'DELETGATE_SELL' },
  { contractBusiType: '04', templateCode: 'M0401', templatename: '二手车销售合同' },
  { contractBusiType: '04', templateCode: 'M0402', templatename: '二手车销售合同（按揭）' },
  { contractBusiType: '041', templateCode: 'M0411', templatename: '二手车销售定金合同' },
  { contractBusiType: '14', templateCode: 'M1401', templatename: '合同解除协议' },
  { contractBusiType: '21', templateCode: 'M2101', templatename: '二手车收购补充协议' },
  { contractBusiType: '21', templateCode: 'M2102', templatename: '二手车收购补充协议（含担保）' },
  { contractBusiType: '22', templateCode: 'M2201', templatename: '车辆代管协议' },
  { contractBusiType: '19', templateCode: 'M1901', templatename: '车辆集采合同' },
  { contractBusiType: '19', templateCode: 'M1902', templatename: '车辆集采合同（分期交车）' },
  { contractBusiType: '191', templateCode: 'M1911', templatename: '批量采购补充协议' },
  { contractBusiType: '191', templateCode: 'M1912', templatename: '批量采购补充协议（含担保）' },
  { contractBusiType: '31', templateCode: 'M3101', templatename: '采购价格变更协议' },
  { contractBusiType: '33', templateCode: 'M3301', templatename: '二手车批量销售合同' },
  { contractBusiType: '33', templateCode: 'M3302', templatename: '二手车批量销售合同（分批交车）' },
  { contractBusiType: '34', templateCode: 'M3401', templatename: '车辆预售合同' },
  { contractBusiType: '34', templateCode: 'M3402', templatename: '车辆预售合同（含置换）' },
  { contractBusiType: '35', templateCode: 'M3501', templatename: '合伙购车协议' },
  { contractBusiType: '35', templateCode: 'M3502', templatename: '合伙购车协议（含担保）' },
  { contractBusiType: '39', templateCode: 'M3901', templatename: '预采定金协议' },
])
