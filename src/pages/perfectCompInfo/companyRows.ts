/*
 * Lays out the form for a company's papers, first those of the company and then those of its legal
 * representative. Tiles for photos stand above the fields that they fill, so what was read from a
 * paper appears below it. Each field that is typed or picked has a rule against being left empty.
 */
import type { CompanyFinanceInfo } from '@/api/loan'
import { required } from '@/components/forms/rules/rules'
import { date, documentNo, text, tiles, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { fileTypes } from '@/dict/fileTypes'

/**
 * The same three types as in the tiles below, in the same order. Nothing ties the two lists
 * together, so a change to one doesn't reach the other.
 */
export const paperTypes = [fileTypes.dealerBusinessLicence, fileTypes.dealerIdFront, fileTypes.dealerIdBack]

/** Without it the field says this, and so does the message when it is still empty. */
const needed = (placeholder: string) => ({ placeholder, rule: required(placeholder) })

/**
 * In `fills` the left side names what was read and the right side the field that takes it:
 * `socialCreditCode` goes to `busLicNo`. No paper fills `legalPhone`, so it has to be typed.
 */
export const companyRows: Field<CompanyFinanceInfo>[] = [
  title('企业证件信息'),
  tiles([
    {
      fileType: fileTypes.dealerBusinessLicence,
      label: '三合一营业执照',
      reads: {
        document: 'businessLicense',
        fills: { unitName: 'compName', socialCreditCode: 'busLicNo', address: 'compAddress' },
      },
    },
  ]),
  text('compName', '企业全称', needed('请输入企业全称')),
  documentNo('busLicNo', '统一社会信用代码', needed('请输入统一社会信用代码')),
  text('compAddress', '注册地址', { inputType: 'textarea', ...needed('请输入注册地址') }),
  title('法人证件信息'),
  tiles([
    {
      fileType: fileTypes.dealerIdFront,
      label: '法人身份证人像面',
      reads: { document: 'idCardFace', fills: { name: 'legalNm', idCardNo: 'legalIdCard' } },
    },
    {
      fileType: fileTypes.dealerIdBack,
      label: '法人身份证国徽面',
      reads: {
        document: 'idCardBack',
        fills: { issueDate: 'legalIdCardValiDateSt', expirationDate: 'legalIdCardValiDateEd' },
      },
    },
  ]),
  text('legalNm', '法人姓名', needed('请输入法人姓名')),
  documentNo('legalIdCard', '法人证件号', needed('请输入法人证件号')),
  date('legalIdCardValiDateSt', '身份证有效期起始日', { rule: required('请输入身份证有效期起始日') }),
  date('legalIdCardValiDateEd', '身份证有效期到期日', { endless: true, rule: required('请输入身份证有效期到期日') }),
  text('legalPhone', '法人联系方式', {
    inputType: 'phone',
    unmarked: true,
    ...needed('请输入法人联系方式'),
  }),
]
