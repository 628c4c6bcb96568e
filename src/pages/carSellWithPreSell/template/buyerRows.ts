/*
 * Lists the form rows for a sale's buyer, in the order in which they appear. Most come from the
 * shared buyerInfo template through picked, where an empty object takes a field over without
 * changes. The rest adjust when a row shows, its label or its options.
 */
import { buyerInfo, buyersIdCard, buyersLicence, ownersIdCard } from '@/components/forms/template/buyerInfo'
import { picked, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { idTypeOptions } from '@/dict/general'
import type { ConsignedSale } from '../record'

/**
 * The key is present with the value undefined, so spreading it over other settings replaces a
 * condition there instead of keeping it.
 */
const always = { showWhen: undefined }
/**
 * Holds for exactly 'C': an unset sellType hides these rows too.
 */
const ofCompany = { showWhen: ({ sellType }: { sellType?: string }) => sellType === 'C' }

/** Who buys the car, and in whose name it is registered. */
export const buyerRows: Field<ConsignedSale>[] = [
  title('买方信息'),
  ...picked(buyerInfo, { sellType: { clearValueKey: undefined }, perCerType: always }),
  ...buyersIdCard,
  ...picked(buyerInfo, { perName: {}, perIdCard: {}, perPhone: { inputType: 'anyPhone' } }),
  buyersLicence,
  ...picked(buyerInfo, { compName: {}, buyerCompCode: {}, accountNo: {}, acctBnk: {} }),
  { type: 'select-city', name: 'selectBankProCity', label: '开户行城市', ...ofCompany },
  ...picked(buyerInfo, {
    acctBrBnk: {},
    legalSignFlg: {},
    legalNm: ofCompany,
    legalIdCard: ofCompany,
    legalPhone: ofCompany,
    ownerFlg: {},
    ownerCerType: { options: idTypeOptions },
    address: { ...always, label: '联系地址', errorMsg: '请输联系地址' },
    compPhone: {},
    ownerNm: {},
    ownerIdCard: {},
  }),
  ...ownersIdCard(),
]
