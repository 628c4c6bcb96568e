/*
 * Lists the rows of the form for a company that buys a car, from its papers over its bank account
 * and legal person to the new owner. A photo can fill text rows further down through `reads`,
 * which maps what is read to the form's own field names. Rows with showWhen come and go with other
 * values of the same form, such as how the contract is signed.
 */
import type { Buyer } from '@/api/sale'
import { buyerType, isOwner, ownerFields, ownersLicence } from '@/components/forms/parties/buyerFields'
import { legalPerson, whenNotOwner } from '@/components/forms/parties/partyFields'
import { optional, required } from '@/components/forms/rules/rules'
import { branchValues, buyerAccount } from '@/components/forms/template/accountKeys'
import { documentNo, opens, select, text, tiles } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { ownerFlgClass } from '@/dict/buyer'
import { fileTypes } from '@/dict/fileTypes'

/**
 * Everything is optional because a form may be filled only in part. sellSignMethod is added since
 * the legal person's photos depend on it.
 */
type CompanyBuyer = Partial<Buyer> & { sellSignMethod?: string }

/**
 * Without a sign method the photos stay hidden; 'ONLINE' alone shows them.
 */
const ifOnline = { showWhen: ({ sellSignMethod }: CompanyBuyer) => sellSignMethod === 'ONLINE' }
/**
 * The other way round: only an explicit 'N' hides these rows, so they show while the flag is still
 * undefined. Spread last, it also replaces any showWhen that a row of legalPerson brings along.
 */
const ifLegalSigns = { showWhen: ({ legalSignFlg }: CompanyBuyer) => legalSignFlg !== 'N' }

/** A company that buys a car. */
export const compForm: Field<CompanyBuyer>[] = [
  buyerType,
  tiles([
    {
      fileType: fileTypes.buyerBusinessLicence,
      label: '营业执照',
      reads: {
        document: 'businessLicense',
        fills: { unitName: 'compName', socialCreditCode: 'buyerCompCode', address: 'address' },
      },
    },
    {
      fileType: fileTypes.buyerLegalIdFront,
      label: '法人身份证人像面',
      ...ifOnline,
      reads: { document: 'idCardFace', fills: { name: 'legalNm', idCardNo: 'legalIdCard' } },
    },
    { fileType: fileTypes.buyerLegalIdBack, label: '法人身份证国徽面', ...ifOnline },
  ]),
  text('compName', '公司名称', { rule: required('请输入公司名称') }),
  documentNo('buyerCompCode', '统一社会信用代码', { rule: required('请输入统一社会信用代码') }),
  text('accountNo', '银行账号', { inputType: 'number', rule: optional('请输入银行账号') }),
  { type: 'select-bank', name: 'acctBnk', label: '开户银行', rule: optional('请输入开户银行') },
  { type: 'select-city', name: 'selectBankProCity', label: '开户行城市', rule: optional('请输入开户行城市') },
  opens('acctBrBnk', '开户银行支行', '/pages/openingBank/index', {
    // Branches are looked up by bank and city together. While either is missing, this gives a
    // sentence on what to choose first instead of a query.
    query: ({ acctBnk: bankName, selectBankProCity: params }) =>
      bankName && params ? { bankName, params } : '请先选择开户银行和开户行城市',
    // branchValues puts the answer under the names in buyerAccount, so a chosen branch can fill
    // the buyer's account.
    takes: (branch) => branchValues(buyerAccount, branch),
    rule: optional('请输入开户行支行'),
  }),
  select('legalSignFlg', '是否使用法人签约', {
    options: ownerFlgClass,
    disabled: true,
    rule: required('请选择是否使用法人签约'),
  }),
  ...Object.values(legalPerson).map((row): Field<CompanyBuyer> => ({ ...row, ...ifLegalSigns })),
  { ...isOwner, rule: required('请选择') },
  ...ownerFields,
  tiles([
    ownersLicence,
    {
      fileType: fileTypes.newOwnerIdFront,
      label: '过户人身份证人像面',
      ...whenNotOwner,
      reads: { document: 'idCardFace', fills: { name: 'ownerNm', idCardNo: 'ownerIdCard' } },
    },
    { fileType: fileTypes.newOwnerIdBack, label: '过户人身份证国徽面', ...whenNotOwner },
  ]),
  text('address', '联系地址', { inputType: 'textarea', rule: required('请输入公司地址') }),
  text('compPhone', '公司电话', { inputType: 'phone', rule: required('请输入公司电话') }),
]
