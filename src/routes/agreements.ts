import { page } from './page'

interface AgreedOrder {
  carOrderNo: string
  purcTyp: string
  ordSts: string
}

/** Supplementary agreements of an order. */
export const agreements = {
  'pages/orderDetail/supplementAgreement/index': page<AgreedOrder>({ title: '补充合同', button: { text: '新增' } }),
  'pages/orderDetail/supplementAgreement/contractSigning': page({ title: '补充合同签约' }),
  'pages/orderDetail/supplementAgreement/auditDetail': page({ title: '审核详情' }),
  'pages/orderDetail/supplementAgreement/signDetail': page({ title: '签约详情' }),
  'pages/orderDetail/supplementAgreement/selectSginPreson': page({ title: '选择签约人' }),
  'pages/orderDetail/supplementAgreement/addSignPerson': page({ title: '签约人信息' }),
  'pages/orderDetail/supplementAgreement/selectContract': page({ title: '需要解除的合同' }),
  'pages/orderDetail/replenPurcSign/index': page({ title: '补签采购电子合同' }),
  'pages/orderDetail/replenPurcSign/signDetail': page<{ carOrderNo: string; purcTyp?: string; ordSts?: string }>({
    title: '补签采购电子合同',
  }),
}
