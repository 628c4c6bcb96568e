/*
 * Holds the lookup tables that the sample data refers to: departments, sources of cars and
 * customers, trade modes, stock statuses and contract templates. Departments and sources belong to
 * one company through compId, while the other tables are shared by both companies. Other sample
 * data points into these tables by plain codes, such as D15 in a dealer's stores or M0303 in the
 * sample consignment, so a code changed here has to be changed there too.
 */
import { contractFor } from '@/dict/contractTypes'
import { type Owned, Records } from '../core/records'

/**
 * The owning company comes from Owned. The key is deptId alone, so the two companies must not use
 * the same one.
 */
interface Department extends Owned {
  deptId: string
  deptName: string
  /**
   * Set for stores only and left out for other departments.
   */
  deptBizType?: 'STORE'
}

/**
 * The three rows marked STORE (D15, D16 and D21) are the ones that the dealers list as their
 * stores. Drafts name D10 and fee applications D11, so these two have to stay as well.
 */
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

/**
 * One list serves cars and customers alike, so a reader has to select by sourceType as well as by
 * company.
 */
interface Source extends Owned {
  id: string
  sourceName: string
  sourceType: 'CAR_SOURCE' | 'CUSTOMER_SOURCE'
  /** "1" in use */
  status: '0' | '1'
}

/**
 * A name may occur once for each company, as with 101 and 201, because id is the key. The dealers
 * list the ids with status "1" only: 105 is out of use and missing from the carSources of C1001.
 */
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

/**
 * These codes are compared as they are spelled, DELETGATE_SELL included: template M0303 carries
 * the same spelling, and brokers' commissions select their orders by PRIVATE. Correcting one place
 * alone would break the match.
 */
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

/**
 * A template belongs to a kind of contract through contractBusiType, and several templates may
 * share one kind. Without ownerAccProperty it is not tied to a trade mode.
 */
interface ContractTemplate {
  templateCode: string
  templatename: string
  contractBusiType: string
  /** the only trade mode that it suits */
  ownerAccProperty?: string
}

/**
 * The kinds come from contractFor, so that these rows follow the dictionary instead of repeating
 * its values. Purchase has three templates, but M0303 is tied to DELETGATE_SELL, which leaves
 * M0301 and M0302 for a purchase in another mode such as PUBLIC.
 */
export const contractTemplates = new Records<ContractTemplate>('templateCode', () => [
  { contractBusiType: contractFor.purchase, templateCode: 'M0301', templatename: '二手车收购合同' },
  { contractBusiType: contractFor.purchase, templateCode: 'M0302', templatename: '二手车收购合同（含置换）' },
  {
    contractBusiType: contractFor.purchase,
    templateCode: 'M0303',
    templatename: '车辆寄售合同',
    ownerAccProperty: 'DELETGATE_SELL',
  },
  { contractBusiType: contractFor.sale, templateCode: 'M0401', templatename: '二手车销售合同' },
  { contractBusiType: contractFor.sale, templateCode: 'M0402', templatename: '二手车销售合同（按揭）' },
  { contractBusiType: contractFor.saleDeposit, templateCode: 'M0411', templatename: '二手车销售定金合同' },
  { contractBusiType: contractFor.ending, templateCode: 'M1401', templatename: '合同解除协议' },
  { contractBusiType: contractFor.purchaseSupplement, templateCode: 'M2101', templatename: '二手车收购补充协议' },
  {
    contractBusiType: contractFor.purchaseSupplement,
    templateCode: 'M2102',
    templatename: '二手车收购补充协议（含担保）',
  },
  { contractBusiType: contractFor.custody, templateCode: 'M2201', templatename: '车辆代管协议' },
  { contractBusiType: contractFor.groupPurchase, templateCode: 'M1901', templatename: '车辆集采合同' },
  { contractBusiType: contractFor.groupPurchase, templateCode: 'M1902', templatename: '车辆集采合同（分期交车）' },
  { contractBusiType: contractFor.groupPurchaseSupplement, templateCode: 'M1911', templatename: '批量采购补充协议' },
  {
    contractBusiType: contractFor.groupPurchaseSupplement,
    templateCode: 'M1912',
    templatename: '批量采购补充协议（含担保）',
  },
  { contractBusiType: contractFor.newPrice, templateCode: 'M3101', templatename: '采购价格变更协议' },
  { contractBusiType: contractFor.batchSale, templateCode: 'M3301', templatename: '二手车批量销售合同' },
  { contractBusiType: contractFor.batchSale, templateCode: 'M3302', templatename: '二手车批量销售合同（分批交车）' },
  { contractBusiType: contractFor.preSale, templateCode: 'M3401', templatename: '车辆预售合同' },
  { contractBusiType: contractFor.preSale, templateCode: 'M3402', templatename: '车辆预售合同（含置换）' },
  { contractBusiType: contractFor.partnership, templateCode: 'M3501', templatename: '合伙购车协议' },
  { contractBusiType: contractFor.partnership, templateCode: 'M3502', templatename: '合伙购车协议（含担保）' },
  { contractBusiType: contractFor.purchaseDeposit, templateCode: 'M3901', templatename: '预采定金协议' },
])
