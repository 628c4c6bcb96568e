/*
 * Describes the form for a contract with the buyer: the car, the customer, and then the signing
 * fields shared with other contracts. Of those shared fields only templateCode is altered, so that
 * the templates on offer depend on the amount and the ownership in this form. Without an ownership
 * the query falls back to DELETGATE_SELL.
 */
import { contractTmpl } from '@/api/orderOptions'
import type { PreSaleContractForm } from '@/api/preSaleContract'
import { asks, changed, documentNo, opens, text, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { partyValues } from '@/components/forms/template/trade'
import { contractFields } from '@/components/signing/contract-record/contractFields'
import { contractFor } from '@/dict/contractTypes'
import { fileTypes } from '@/dict/fileTypes'
import { boughtAs } from '@/dict/purchaseType'

/**
 * Used twice, for the shared signing fields and again in the query for templates, so that both
 * speak of the same kind of contract.
 */
const templates = { contractBusiType: contractFor.preSale, presalseFlag: 'Y', purcTyp: boughtAs.own } as const

/**
 * No kind at all counts as an identity card. The field idCardNo is listed twice below under
 * opposite conditions, so exactly one of them shows: IDCARD or nothing gets the strict check,
 * PASSPORT gets the general document number.
 */
const hasIdCard = ({ perCerType }: PreSaleContractForm) => !perCerType || perCerType === 'IDCARD'

/** The contract with the buyer of a pre-sale, which starts from the pre-sale. */
export const contractTemplate: Field<PreSaleContractForm>[] = [
  text('vinNo', 'VIN', { inputType: 'vinNo', disabled: true, placeholder: '请输入完整vin码或后6位' }),
  text('carBrandModel', '车型信息', { regExp: '^.{0,100}$', errorMsg: '车型信息不能超过100字' }),
  text('carEstSellAmt', '预估售价', { inputType: 'money', decimalPlaces: 4 }),
  text('remark', '备注', { inputType: 'textarea' }),
  title('客户信息'),
  text('name', '姓名', { required: true }),
  text('phone', '手机号', { inputType: 'phone', required: true, errorMsg: '请输入正确的手机号' }),
  text('idCardNo', '身份证号', {
    inputType: 'idCardNo',
    required: true,
    errorMsg: '请输入正确的身份证号',
    showWhen: hasIdCard,
  }),
  documentNo('idCardNo', '证件号', { required: true, showWhen: (buyer) => !hasIdCard(buyer) }),
  text('cusSource', '来源', { regExp: '^.{0,10}$', errorMsg: '来源不能超过10字' }),
  title('签约信息'),
  opens('traderId', '销售方', '/pages/carProcurement/selectDeal', {
    showValueKey: 'traderName',
    takes: partyValues,
    required: true,
    // The ownership is passed on under the name type. Unlike the query for templates, this one has
    // no fallback, so an unset ownership leaves type undefined.
    query: ({ ownerAccProperty: type }) => ({ type }),
  }),
  ...changed<PreSaleContractForm>(contractFields(templates, fileTypes.preSaleContract), {
    templateCode: {
      options: asks(
        contractTmpl,
        ['templatename', 'templateCode'],
        ({ sellAmt, ownerAccProperty }: PreSaleContractForm) => ({
          ...templates,
          sellAmt,
          ownerAccProperty: ownerAccProperty || 'DELETGATE_SELL',
        }),
      ),
    },
  }),
]
