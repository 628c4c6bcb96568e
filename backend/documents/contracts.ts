import { Hono } from 'hono'
import { textPdf } from './pdf'

const sample = (contractId: string) => [
  [
    '二手车买卖合同',
    `合同编号：${contractId}`,
    '甲方（卖方）：李建国',
    '乙方（买方）：上海安行二手车经纪有限公司',
    '',
    '一、车辆信息',
    '品牌型号：大众 帕萨特 2021款 330TSI 豪华版',
    '车牌号码：沪A·12345',
    '车架号码：LSVCH2A40MN012345',
    '',
    '二、成交价款',
    '车辆成交价为人民币 158,000.00 元（大写：壹拾伍万捌仟元整）。',
    '乙方在车辆过户完成后三个工作日内付清全部价款。',
    '',
    '三、车辆状况',
    '甲方保证车辆来源合法，无抵押、无查封，无重大事故、',
    '火烧及水淹记录。',
  ],
  ['四、签署', '本合同一式两份，双方签字后生效。', '', '甲方（签字）：', '', '乙方（盖章）：', '', '日期：'],
]

export const contractAddress = (contractId: string) =>
  `/merchant/test-api/kvrs/car/contract/preview?contractId=${contractId}`

/** Contracts as documents, which are opened by their address, without a token. */
export const contractRoutes = new Hono().get('/preview', (c) => {
  const contractId = c.req.query('contractId')
  if (!contractId) return c.notFound()
  return c.body(textPdf(sample(contractId)), 200, { 'Content-Type': 'application/pdf' })
})
