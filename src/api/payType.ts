import { endpoint, type ResponseEnvelope } from './endpoint'
import { Refusal } from './refusal'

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

/** It tells a refusal in words of its own. */
type Reply = ResponseEnvelope<PaymentType[] | null> & { errorMsg?: string }

export const paymentTypQuery = endpoint<{ category: Category }, Reply>('POST /customer/config/paymentTyp/query', {
  whole: true,
})

/** The names of the company's payment types by their codes, or with the mode "array" as options. */
export async function getPaymentTypeMap(category: Category, mode: 'array'): Promise<PaymentTypeOption[]>
export async function getPaymentTypeMap(category: Category): Promise<Record<string, string>>
export async function getPaymentTypeMap(category: Category, mode?: 'array') {
  const { code, data, errorMsg } = await paymentTypQuery({ category })
  if (code !== '000000') throw new Refusal(errorMsg || '获取款项类型配置失败')
  const types = Array.isArray(data) ? data : []
  return mode === 'array'
    ? types.map(({ paymentTypeName, paymentTypeCode }) => ({ text: paymentTypeName, value: paymentTypeCode }))
    : Object.fromEntries(types.map(({ paymentTypeName, paymentTypeCode }) => [paymentTypeCode, paymentTypeName]))
}
