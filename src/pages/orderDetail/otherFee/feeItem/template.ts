/*
 * Describes the form for one fee as a list of fields and derives from it a shorter list for a fee
 * entered for several cars at once. Conditions and queries read the current record, so what one
 * field takes back from its page steers the others: a chosen group sets `expenseGroup`, and that
 * brings in the reconditioning company and both times. The shorter list picks its fields by name,
 * so a change to one of those reaches both forms unless it is overridden there.
 */
import { getMaintainCompList } from '@/api/fee'
import type { EnteredFee, FeeItem, OpenedFee } from '@/api/feeApplication'
import { chosenCar } from '@/components/forms/template/chosen'
import type { DateField, Field } from '@/components/forms/template/fieldTypes'
import { asks, date, type More, opens, papers, picked, select, text, title } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'

/** A fee as its page edits it. */
export interface FeeForm extends Partial<FeeItem>, Pick<OpenedFee, 'selectedCarList'> {
  /** entered for several cars where one was to be chosen */
  several?: EnteredFee
}

const ofCar = { showWhen: ({ feeTyp }: FeeForm) => feeTyp === 'CAR_EXPENSES' }
/**
 * `expenseGroup` is not typed in anywhere: it arrives with a chosen group or a chosen fee item, so
 * both have to pass it on.
 */
const ofWork = { showWhen: ({ expenseGroup }: FeeForm) => expenseGroup === 'CAR_MAINTENCE' }

/**
 * A date field in all but its type, which is set after the spread so that it wins over what `date`
 * gives.
 */
const time = (name: DateField<FeeForm>['name'], label: string, more?: More<DateField<FeeForm>>): Field<FeeForm> => ({
  ...date(name, label, more),
  type: 'time-picker',
})
const remark = { inputType: 'textarea', maxLength: 2000 } as const

const noCatalogue = '[catalogTyp] 不能为空'

/** The fields of one fee. */
export const feeItemTemplate: Field<FeeForm>[] = [
  title('车辆', ofCar),
  opens('carBrand', '关联车辆', '/pages/orderDetail/otherFee/selectCar', {
    required: true,
    placeholder: '请选择关联车辆',
    // When a fee comes back with the cars, it was entered for all of them and is kept whole under
    // `several`. Otherwise one car was meant, and the first of the list is taken.
    takes: ({ cars, fee }) => (fee ? { several: { cars, fee } } : chosenCar(cars[0])),
    handOver: ({ selectedCarList }) => ({ selectedCarList }),
    ...ofCar,
  }),
  select('mtCompNm', '整备单位', { options: asks(getMaintainCompList, ['text', 'text']), ...ofWork }),
  title('费用信息'),
  opens('expenseGroupId', '费用项分组', '/pages/orderDetail/otherFee/selectFeeGroup', {
    showValueKey: 'expenseGroupName',
    clear: true,
    placeholder: '请选择费用项分组',
    // The id is turned into a string, as the record keeps it that way.
    takes: ({ id, groupName, expenseGroup }) => ({
      expenseGroupName: groupName,
      expenseGroupId: String(id),
      expenseGroup,
    }),
    // Without a catalogue there is nothing to ask the groups by, so the message is given in place
    // of a query. `feeRecord` sets the catalogue from `feeTyp`: DAILY_EXPENSES gives DAILY_FEE,
    // anything else CAR_FEE.
    query: ({ catalogTyp, sceneTyp }) => (catalogTyp ? { catalogTyp, sceneTyp } : noCatalogue),
    clearValueKey: ['groupSubType', 'feeName'],
    // A fee that already has a code, such as the settlement or the share of a partner, is not
    // sorted into a group.
    showWhen: ({ feeCode }) => !feeCode,
  }),
  opens('feeName', '费用项', '/pages/orderDetail/otherFee/selectFeeItem', {
    required: true,
    placeholder: '请选择费用项',
    // An item brings its group along, so it may be chosen before the group, and the two can't
    // disagree. An item of CAR_MAINTENCE makes the times appear as well.
    takes: ({ id, feeNm, expenseGroupName, expenseGroupId, expenseGroup }) => ({
      feeName: feeNm,
      feeItem: String(id),
      expenseGroupName,
      expenseGroupId,
      expenseGroup,
    }),
    // The group narrows the items down but is not demanded: before one is chosen its id is simply
    // undefined in the query.
    query: ({ catalogTyp, expenseGroupId, groupSubType }) =>
      catalogTyp ? { catalogTyp, expenseGroupId, groupSubType } : noCatalogue,
  }),
  text('feeAmount', '费用项金额', { inputType: 'money', required: true }),
  time('payApplyBeginTime', '开始时间', { ...ofWork, isClear: true }),
  time('payApplyEndTime', '结束时间', { ...ofWork, isClear: true }),
  papers(fileTypes.feeProof, '费用项凭据', { name: 'feeItemFile', max: 50, showWhen: ({ sceneTyp }) => !sceneTyp }),
  text('payApplyRemarks', '费用项备注', remark),
  text('internalRemark', '费用项备注(对内)', { ...remark, defaultShow: false }),
  time('costGenerationTime', '费用项发生时间'),
]

/** One fee for several cars at once, which have been chosen before. */
export const feeOfSeveralCars: Field<FeeForm>[] = [
  ...picked(feeItemTemplate, { carBrand: { disabled: true, isToBack: true, showWhen: undefined } }),
  title('费用信息'),
  ...picked(feeItemTemplate, {
    expenseGroupId: {},
    feeName: {},
    feeAmount: {},
    payApplyRemarks: {},
    internalRemark: {},
    costGenerationTime: {},
  }),
]
