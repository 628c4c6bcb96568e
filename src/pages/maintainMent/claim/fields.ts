/*
 * Describes the forms for claiming what work on a car has cost: a head, the fee lines and the
 * proofs. Line fields are picked from the template of ordinary other fees and given queries of
 * their own, so both kinds of fee keep the same fields.
 */
import type { Field } from '@/components/forms/template/fieldTypes'
import { opens, papers, picked, select, text, title } from '@/components/forms/template/fields'
import { partyValues } from '@/components/forms/template/trade'
import { settlements } from '@/dict/fees'
import { fileTypes } from '@/dict/fileTypes'
import { proofFields as proofsOfFees } from '../../orderDetail/otherFee/application/fields'
import { type FeeForm, feeItemTemplate } from '../../orderDetail/otherFee/feeItem/template'
import type { ClaimHead } from './record'

/** The car that was worked on, and who bears what it cost. */
export const headFields: Field<ClaimHead>[] = [
  title('整备信息'),
  text('carBrand', '车辆信息', { disabled: true }),
  text('vinNo', 'VIN', { disabled: true }),
  select('settleType', '结算类型', { options: settlements, required: true, placeholder: '请选择结算类型' }),
  opens('traderId', '费用归属方', '/pages/carProcurement/selectDeal', {
    query: { type: 'PUBLIC', classify: 'fee' },
    showValueKey: 'traderName',
    takes: partyValues,
    required: true,
    placeholder: '请选择费用归属方',
  }),
]

/**
 * Shared by the papers of a line and the proofs of the whole claim, so both offer camera and
 * album.
 */
const photos = { sourceType: 'camera,album' }
const catalogTyp = 'CAR_FEE'

/**
 * The template is picked from twice so that the papers stand between amount and remarks. The fee
 * name's query reads the group from the form, so its choices depend on the group chosen before.
 */
export const lineFields: Field<FeeForm>[] = [
  ...picked(feeItemTemplate, {
    expenseGroupId: { query: () => ({ catalogTyp }) },
    feeName: { query: ({ expenseGroupId, groupSubType }: FeeForm) => ({ catalogTyp, expenseGroupId, groupSubType }) },
    feeAmount: {},
  }),
  papers(fileTypes.feeProof, '费用项凭据', { max: 50, ...photos }),
  ...picked(feeItemTemplate, { payApplyRemarks: {} }),
]

export const proofFields = proofsOfFees(photos)
