import { endpoint, type ResponseEnvelope } from './endpoint'

/** Payments or collections. */
type Category = 'PAY' | 'COLLECT'

interface PaymentType {
  paymentTypeCode: string
  paymentTypeName: string
}

interface PaymentTypeOption {
  text: string
  value: string
}

export const paymentTypQuery = endpoint<{ category: Category }, PaymentType[] | null>(
  'POST /customer/config/paymentTyp/query',
)

/** The names of the company's payment types by their codes, or with the mode "array" as options. */
export async function getPaymentTypeMap(category: Category, mode: 'array'): Promise<PaymentTypeOption[]>
export async function getPaymentTypeMap(category: Category): Promise<Record<string, string>>
export async function getPaymentTypeMap(category: Category, mode?: 'array') {
  const reply: ResponseEnvelope<PaymentType[] | null> & { errorMsg?: string } = await paymentTypQuery({ category })
  if (reply.code !== '000000') throw reply.errorMsg || '获取款项类型配置失败'
  const types = Array.isArray(reply.data) ? reply.data : []
  return mode === 'array'
    ? types.map(({ paymentTypeName, paymentTypeCode }) => ({ text: paymentTypeName, value: paymentTypeCode }))
    : Object.fromEntries(types.map(({ paymentTypeName, paymentTypeCode }) => [paymentTypeCode, paymentTypeName]))
}
