import { buyerType, isOwner, ownerFields, ownersLicence, whenNotOwner } from '@/components/forms/parties/buyerFields'
import { ownerFlgClass } from '@/components/forms/rules/buyerRules'
import buyerInfo from '@/components/forms/template/buyerInfo'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { picked, readsIdCard, readsLicence, select, text } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'

const ifOnline: FieldSettings = { showWhen: ({ sellSignMethod }) => sellSignMethod === 'ONLINE' }
const ifLegalSigns: FieldSettings = { showWhen: ({ legalSignFlg }) => legalSignFlg !== 'N' }

const missing = { required: true, missing: '请先选择开户银行和开户行城市' }

/** A company that buys a car. */
export const compForm: FormTemplateField[] = [
  buyerType,
  {
    type: 'tiles',
    tiles: [
      {
        fileType: fileTypes.buyerBusinessLicence,
        label: '营业执照',
        ...readsLicence({ unitName: 'compName', socialCreditCode: 'buyerCompCode', address: 'address' }),
      },
      {
        fileType: fileTypes.buyerLegalIdFront,
        label: '法人身份证人像面',
        ...ifOnline,
        ...readsIdCard('', { name: 'legalNm', idCardNo: 'legalIdCard' }),
      },
      { fileType: fileTypes.buyerLegalIdBack, label: '法人身份证国徽面', ...ifOnline },
    ],
  },
  text('compName', '公司名称'),
  text('buyerCompCode', '统一社会信用代码'),
  text('accountNo', '银行账号', { inputType: 'number' }),
  ...picked(buyerInfo, {
    acctBnk: {},
    accountCity: { name: 'selectBankProCity' },
    acctBrBnk: {
      placeholder: '请选择',
      params: [
        { name: 'bankName', valueKey: 'acctBnk', ...missing },
        { name: 'params', valueKey: 'selectBankProCity', ...missing },
      ],
    },
  }),
  select('legalSignFlg', '是否使用法人签约', { options: ownerFlgClass, disabled: true }),
  text('legalNm', '法人名称', ifLegalSigns),
  text('legalIdCard', '法人证件号', ifLegalSigns),
  text('legalPhone', '法人联系电话', {
    ...ifLegalSigns,
    inputType: 'phone',
    maxLength: 11,
    placeholder: '请输入手机号用于电子签约',
  }),
  isOwner,
  ...ownerFields,
  {
    type: 'tiles',
    tiles: [
      ownersLicence,
      {
        fileType: fileTypes.newOwnerIdFront,
        label: '过户人身份证人像面',
        ...whenNotOwner,
        ...readsIdCard('', { name: 'ownerNm', idCardNo: 'ownerIdCard' }),
      },
      { fileType: fileTypes.newOwnerIdBack, label: '过户人身份证国徽面', ...whenNotOwner },
    ],
  },
  text('address', '联系地址'),
  text('compPhone', '公司电话', { inputType: 'phone' }),
]
