/*
 * Supplies the menu that a company sees, chosen by its product code. Two fixed lists of groups are
 * built when the module loads, and the lookup returns one of them as it is. Callers share these
 * arrays, so changing a returned menu would change it for the next caller too.
 */
import type { MenuEntry } from '@/api/company'

/**
 * Takes the title first, although it ends up nested under meta. The component isn't a unique key:
 * 'car-assess' and 'car-market' each occur twice in the full menu.
 */
const entry = (title: string, component: string, path: string): MenuEntry => ({ path, component, meta: { title } })

/**
 * A group has no path or key of its own, just a name over its entries.
 */
interface MenuGroup {
  name: string
  children: MenuEntry[]
}

/** The menu of the full edition, in the groups in which the back end keeps it. */
const fullMenu: MenuGroup[] = [
  {
    name: '车辆业务',
    children: [
      entry('车辆采购', 'car-self', '/pages/carProcurement/index'),
      entry('车辆集采', 'car-custom', '/pages/carGroupBuying/list'),
      entry('快速录车', 'car-market', '/pages/carFastEnter/index?type=sell'),
      entry('库存管理', 'car-inventory', '/pages/carMent/list'),
      entry('资料管理', 'car-sign', '/pages/docManagement/index'),
      entry('车辆售卖', 'car-ment', '/pages/indent/orderQuery/orderQuery'),
      entry('审批', 'car-audit', '/pages/procurementPayment/list'),
    ],
  },
  {
    name: '资金管理',
    children: [
      entry('收款管理', 'car-coll', '/pages/mercCollectionMent/collList/index'),
      entry('付款管理', 'car-pay', '/pages/paymentManagement/list'),
      entry('费用申请', 'car-fee', '/pages/feeApplyMent/list'),
      entry('整备管理', 'car-maintain', '/pages/maintainMent/list'),
      entry('记账管理', 'car-keepAcc', '/pages/accountMent/index'),
      entry('钱包', 'car-acc', 'sign'),
      entry('金融服务', 'car-finance', 'finance'),
    ],
  },
  {
    name: '交易与服务',
    children: [
      entry('预售单', 'pre-sell', '/pages/preSellManager/preSellManager'),
      entry('预采单', 'car-lianhe', '/pages/prePurcMent/prePurcList/index'),
      entry('批量出售', 'car-batchSell', '/pages/carBatchSale/list'),
      entry('意向列表', 'car-intention', '/pages/purcSellMatch/index'),
      entry('以销定采', 'car-client', '/pages/salvePurc/salveList'),
      entry('车辆评估', 'car-assess', '/pages/carAssess/index'),
      entry('AI估值', 'car-assess', '/pages/artificialAssessNew/list'),
      entry('维保查询', 'car-mance', '/pages/maintenance/index'),
      entry('客户管理', 'car-ac', '/pages/acquisition/index'),
      entry('车源广场', 'car-market', '/pages/carSourceSquare/list'),
    ],
  },
]

/**
 * Half of the twelve entries lead to pages of their own under pagesStandard. The other six, such
 * as 维保查询 and 钱包, repeat entries of the full menu word for word, so a changed path has to be
 * changed in both lists. A key shared by both menus may stand for different pages: 'car-client' is
 * 账户管理 here and 以销定采 there.
 */
const standardMenu: MenuGroup[] = [
  {
    name: '车辆业务',
    children: [
      entry('车辆管理', 'car-ment', '/pages/pagesStandard/carInfoMent/home/index'),
      entry('签约管理', 'car-sign', '/pages/pagesStandard/signMent/signList/index'),
      entry('维保查询', 'car-mance', '/pages/maintenance/index'),
      entry('车辆评估', 'car-assess', '/pages/carAssess/index'),
      entry('客户管理', 'car-ac', '/pages/acquisition/index'),
      entry('车源广场', 'car-market', '/pages/carSourceSquare/list'),
    ],
  },
  {
    name: '资金管理',
    children: [
      entry('付款管理', 'car-pay', '/pages/pagesStandard/payMent/payList/index'),
      // The key "car-coll" would open the collections of the full edition.
      entry('收款管理', 'car-fee', '/pages/pagesStandard/collMent/collList/index'),
      entry('其他收款', 'car-batchSell', '/pages/pagesStandard/collMent/collAdd/otherColl'),
      entry('记账管理', 'car-keepAcc', '/pages/accountMent/index'),
      entry('账户管理', 'car-client', '/pages/pagesStandard/accountOpen/accList'),
      entry('钱包', 'car-acc', 'sign'),
    ],
  },
]

/**
 * Just the exact code 'STD' gets the standard menu. An empty, unknown or differently written code
 * falls through to the full one.
 */
export const menuOf = (productCode: string) => (productCode === 'STD' ? standardMenu : fullMenu)
