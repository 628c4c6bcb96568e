import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { photo, readsIdCard, select, text } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'
import { idTypeClass } from '@/dict/general'

const ofPerson = { showBy: 'type', showAtValue: 'P' }
const ofCompany = { showBy: 'type', showAtValue: 'C' }
const required = { required: true }

/** A person or company that often signs. */
export const signerFields: FormTemplateField[] = [
  select('type', '类型', { ...required, options: { C: '公司', P: '个人' }, defaultValue: 'C', clear: false }),
  select('cerType', '证件类型', { ...required, ...ofPerson, options: idTypeClass, errorMsg: '请选择证件类型' }),
  photo('idCardFace', '身份证正面', fileTypes.legalIdFront, {
    ...readsIdCard('cerType', { name: 'name', idCardNo: 'certNo', address: 'address' }),
    showList: [
      { key: 'type', value: 'P' },
      { key: 'cerType', value: 'IDCARD' },
    ],
  }),
  text('name', '名称', required),
  text('certNo', '证件号', required),
  text('phone', '手机号', { ...required, ...ofPerson }),
  text('legalName', '法人姓名', { ...required, ...ofCompany }),
  text('legalCardNo', '法人身份证号', { ...required, ...ofCompany }),
  text('phone', '法人手机号', { ...required, ...ofCompany }),
]
