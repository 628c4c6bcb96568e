import buyerInfo from '@/components/forms/template/buyerInfo'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { photo, picked, readsIdCard, title } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'
import { idTypeOptions } from '@/dict/general'

const always = { showBy: undefined }
const company = { showBy: 'sellType', showAtValue: 'C' }
const inHand = (fileType: string, idType: string) =>
  photo('buyerIdCardBack', '手持证件照', fileType, { showBy: idType, showAtValue: '^(TWCARD|KMCARD)$' })

/** Who buys the car, and in whose name it is registered. */
export const buyerRows: FormTemplateField[] = [
  title('买方信息'),
  ...picked(buyerInfo, {
    sellType: { clearValueKey: undefined },
    perCerType: always,
    buyerIdCardFace: {},
    buyerIdCardBack: {},
  }),
  inHand(fileTypes.buyerInHand, 'perCerType'),
  ...picked(buyerInfo, {
    perName: {},
    perIdCard: {},
    perPhone: { inputType: undefined },
    compPicture: {},
    compName: {},
    buyerCompCode: {},
    accountNo: {},
    acctBnk: {},
    accountCity: { name: 'selectBankProCity' },
    acctBrBnk: {},
    legalSignFlg: {},
    legalNm: company,
    legalIdCard: company,
    legalPhone: company,
    ownerFlg: {},
    ownerCerType: { options: idTypeOptions },
    address: { ...always, label: '联系地址', errorMsg: '请输联系地址' },
    compPhone: {},
    ownerNm: {},
    ownerIdCard: {},
    ownerIdCardFace: readsIdCard('ownerCerType', { name: 'ownerNm', idCardNo: 'ownerIdCard' }),
    ownerIdCardBack: {},
  }),
  inHand(fileTypes.newOwnerInHand, 'ownerCerType'),
]
