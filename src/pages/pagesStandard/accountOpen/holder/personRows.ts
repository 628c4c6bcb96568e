/*
 * Defines the form of a trading person: card photos, name, number, phone and account. Scanning the
 * front of the card fills name and idCard, which can still be typed by hand. The account rows
 * follow the choice in isOpenElec and show only for 'Y'.
 */
import { required } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { documentNo, select, text, tiles, title } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'
import { yesNo } from '@/dict/general'
import { accountOfPerson, wantsAccount } from './accountRows'
import type { Holder } from './holderRecord'

const scanned = { placeholder: '扫描证件一键识别' }

/**
 * The account rows are copied before showWhen is added, so the exported accountOfPerson, by which
 * the editable rows are found, stays unchanged.
 */
export const personRows: Field<Holder>[] = [
  title('交易人信息'),
  tiles([
    {
      fileType: fileTypes.holderIdFront,
      label: '身份证人像面',
      reads: { document: 'idCardFace', fills: { name: 'name', idCardNo: 'idCard' } },
    },
    { fileType: fileTypes.holderIdBack, label: '身份证国徽面' },
  ]),
  text('name', '交易人姓名', { ...scanned, rule: required('请输入交易人姓名') }),
  documentNo('idCard', '交易人身份证号', { ...scanned, rule: required('请输入交易人身份证') }),
  text('accountPhone', '交易人手机号', { inputType: 'phone', rule: required('请输入交易人手机号') }),
  select('isOpenElec', '是否开通电子账户', { options: yesNo, clear: false, required: true }),
  ...accountOfPerson.map((row) => ({ ...row, showWhen: wantsAccount })),
]
