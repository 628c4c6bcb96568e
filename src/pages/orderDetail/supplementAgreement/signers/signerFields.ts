/*
 * Describes the form for a signer as a list of fields, whose visibility depends on the chosen
 * type. A company is the default, so its legal representative's fields show first; choosing a
 * person swaps them for the certificate type and, for an identity card, its photo. The two phone
 * fields share one key, which works because their conditions exclude each other.
 */
import type { SignerForm } from '@/api/frequentSigner'
import { documentNo, photo, select, text } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { fileTypes } from '@/dict/fileTypes'
import { idTypeClass } from '@/dict/general'

const isPerson = ({ type }: SignerForm) => type === 'P'
const ofPerson = { required: true, showWhen: isPerson }
const ofCompany = { required: true, showWhen: ({ type }: SignerForm) => type === 'C' }

/** A person or company that often signs. */
export const signerFields: Field<SignerForm>[] = [
  select('type', '类型', { required: true, options: { C: '公司', P: '个人' }, defaultValue: 'C', clear: false }),
  select('cerType', '证件类型', { ...ofPerson, options: idTypeClass, errorMsg: '请选择证件类型' }),
  photo('idCardFace', '身份证正面', fileTypes.legalIdFront, {
    reads: {
      document: 'idCardFace',
      kindKey: 'cerType',
      fills: { name: 'name', idCardNo: 'certNo', address: 'address' },
    },
    // The type is checked as well, since cerType may still be IDCARD after a switch to a company.
    showWhen: (signer) => isPerson(signer) && signer.cerType === 'IDCARD',
  }),
  text('name', '名称', { required: true }),
  documentNo('certNo', '证件号', { required: true }),
  text('phone', '手机号', { inputType: 'anyPhone', ...ofPerson }),
  text('legalName', '法人姓名', ofCompany),
  documentNo('legalCardNo', '法人身份证号', ofCompany),
  text('phone', '法人手机号', { inputType: 'anyPhone', ...ofCompany }),
]
