import { Records } from '../core/records'

/** What the companies may agree on about an order, beside what the deposit of a pre-purchase needs. */
export const agreementTypes = new Records<{ contractBusiType: string; contractBusiTypeName: string }>(
  'contractBusiType',
  () => [
    { contractBusiType: '21', contractBusiTypeName: '采购补充协议' },
    { contractBusiType: '31', contractBusiTypeName: '采购价变更协议' },
    { contractBusiType: '14', contractBusiTypeName: '合同解除协议' },
    { contractBusiType: '22', contractBusiTypeName: '车辆代管协议' },
    { contractBusiType: '39', contractBusiTypeName: '预采定金协议' },
  ],
)
