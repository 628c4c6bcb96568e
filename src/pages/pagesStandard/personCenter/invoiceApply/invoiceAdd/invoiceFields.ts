/*
 * Builds the rows of the invoice form from the chosen kind of invoice and the number of orders.
 * The kind is passed as a plain value, so the rows have to be built again when the user changes
 * it. Company name and tax number are locked but still required, so a missing one stops the form
 * although it can't be typed here.
 */
import type { InvoiceRequest } from '@/api/invoice'
import { required } from '@/components/forms/rules/rules'
import type { Field, TextField } from '@/components/forms/template/fieldTypes'
import { type More, type MoreOfRuled, select, text, title } from '@/components/forms/template/fields'
import { invoiceKinds, titleTypes } from '@/dict/invoice'

type Line = TextField<InvoiceRequest>

/**
 * What a caller passes is spread last, so it can replace the placeholder made from the label.
 */
const optional = (name: Line['name'], label: string, more?: More<Line>): Line =>
  text(name, label, { placeholder: `请填写${label}`, ...more })

/**
 * For the label 银行账户 both the placeholder and the message read 请填写银行账户.
 */
const needed = (name: Line['name'], label: string, more?: MoreOfRuled<Line>) =>
  optional(name, label, { rule: required(`请填写${label}`), ...more })

/**
 * What an invoice says; a special one needs all about the company.
 * @param count number of its orders
 */
export function invoiceFields(invoiceCategory: string, count: string): Field<InvoiceRequest>[] {
  // Kind 01 makes bank, account, address and phone of the company required; with any other kind
  // the same four rows are shown but may stay empty.
  const aboutCompany = invoiceCategory === '01' ? needed : optional
  return [
    title('发票信息'),
    select('invoiceCategory', '发票类型', { options: invoiceKinds, clear: false, rule: required('请选择发票类型') }),
    select('headType', '抬头类型', { options: titleTypes, disabled: true, rule: required('请选择抬头类型') }),
    needed('compName', '发票抬头', {
      disabled: true,
      labelIcon: 'help-filled',
      labelExplain: '更改信息请联系Trelvo工作人员',
    }),
    needed('socialCreditCode', '单位税号', { disabled: true }),
    aboutCompany('openAccName', '开户银行', { inputType: 'textarea' }),
    aboutCompany('accountNo', '银行账户'),
    aboutCompany('detailAddress', '注册地址', { inputType: 'textarea' }),
    aboutCompany('compPhone', '注册电话'),
    text('remarks', '备注说明(内容将会打印在发票上)', { inputType: 'textarea', placeholder: '请填写备注说明' }),
    text('invoiceContent', '发票内容', { disabled: true }),
    { type: 'own', name: 'invoiceAmount', labelTip: `共选择${count}个订单进行发票开具` },
    title('接收方式'),
    needed('emailAddress', '电子邮箱'),
  ]
}
