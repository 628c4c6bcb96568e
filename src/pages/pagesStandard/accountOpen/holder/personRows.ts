import { required } from '@/components/forms/rules/rules'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { readsIdCard, select, text, title } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'
import { yesNo } from '@/dict/general'
import { accountOfPerson, complete } from './accountRows'

const scanned = { placeholder: '扫描证件一键识别' }

export const personRows: FormTemplateField[] = [
  title('交易人信息'),
  {
    type: 'tiles',
    tiles: [
      {
        fileType: fileTypes.holderIdFront,
        label: '售车人身份证人像面',
        ...readsIdCard('', { name: 'name', idCardNo: 'idCard' }),
      },
      { fileType: fileTypes.holderIdBack, label: '售车人身份证国徽面' },
    ],
  },
  text('name', '交易人姓名', { ...scanned, rule: required('请输入交易人姓名') }),
  text('idCard', '交易人身份证号', { ...scanned, rule: required('请输入交易人身份证') }),
  text('accountPhone', '交易人手机号', { inputType: 'phone', rule: required('请输入交易人手机号') }),
  select('isOpenElec', '是否开通电子账户', { options: yesNo, clear: false, required: true }),
  ...complete(accountOfPerson).map((row): FormTemplateField => ({ ...row, showBy: 'isOpenElec', showAtValue: 'Y' })),
]
