import { cardOf } from '../cars/shown'
import type { FlowType } from '../core/workflow'

const waitsAt =
  (field: 'ordSts' | 'copartnerSts', value: string): FlowType['sampleState'] =>
  (car) =>
    car[field] === value ? 'TO_AUDIT' : undefined

/** Kinds of approval by their names. What each of them does is told by its feature. */
export const namedTypes: FlowType[] = [
  { code: '50', name: '买入过户审核' },
  { code: '60', name: '卖出过户审核' },
  { code: '70', name: '车辆采购审核' },
  { code: '80', name: '车辆销售审核' },
  {
    code: '90',
    name: '费用审核',
    sampleRecord: (car, state) =>
      state === 'TO_AUDIT'
        ? { ...cardOf(car), feeName: '过户服务费', feeTyp: 'CAR_EXPENSES', carNum: 2, feeItemNum: 3 }
        : { feeName: '办公用品', feeTyp: 'DAILY_EXPENSES', carNum: 1, feeItemNum: 2 },
  },
  { code: '100', name: '采购打款审核' },
  {
    code: '110',
    name: '寄售合同变更审核',
    sampleState: ({ delegateContractFlg }) => (delegateContractFlg ? 'TO_AUDIT' : undefined),
  },
  { code: '120', name: '车辆交接确认单审核', sampleState: waitsAt('ordSts', '11') },
  { code: '130', name: '库存状态变更审核' },
  { code: '140', name: '价格标记变更审核' },
  { code: '150', name: '中介合作协议审核' },
  { code: '180', name: '车辆复检审核' },
  { code: '220', name: '车辆集采审核' },
  { code: '230', name: '集采取消审核' },
  { code: '280', name: '收款退款审核', sampleState: waitsAt('ordSts', '12') },
  { code: '310', name: '合伙信息审核', sampleState: waitsAt('copartnerSts', 'COPARTNER_AUDIT') },
  { code: '320', name: '合伙结算审核', sampleState: waitsAt('copartnerSts', 'SETTLE_COPARTNER_AUDIT') },
  { code: '330', name: '合伙打款审核' },
  { code: '350', name: '采购备注变更审核' },
  { code: '360', name: '销售备注变更审核', sampleState: waitsAt('ordSts', '15') },
  { code: '390', name: '采购取消审核' },
  { code: '400', name: '销售取消审核' },
  { code: '410', name: '预售取消审核' },
  { code: '420', name: '换车预售审核' },
  { code: '430', name: '预售合同审核' },
  { code: '450', name: '销售底价审核' },
  { code: '460', name: '寄售结算审核', sampleState: waitsAt('ordSts', '101') },
  { code: '470', name: '批量出售审核' },
  { code: '510', name: '预采合同审核' },
  { code: '520', name: '合同作废审核' },
  { code: '540', name: '集采补充协议审核' },
  { code: '560', name: '整备工单审核' },
  { code: '340', name: '合车签约审核' },
]
