/*
 * Describes the rows of the signing form as data: which fields there are, when each is shown or
 * locked, and what is asked before another page opens. The conditions look at the signing as it
 * stands, above all at its contract type (typ), its method (modTyp) and whether it has been stored
 * (id). The amount and the party come in variants for purchase and sale that write to the same
 * field, so their conditions must not overlap.
 */
import { queryContractTemplateList, type SigningForm } from '@/api/signing'
import { optional, required } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { asks, opens, select, text, title } from '@/components/forms/template/fields'
import { contractPhotos, contractTypes } from '@/dict/signing'
import type { OptionItem } from '@/dict/types'
import { car } from '../../money/moneyRows'
import { isPurchase, namesPayees } from './record'

type Condition = (signing: SigningForm) => boolean

const isSale: Condition = ({ typ }) => typ === '04'
/**
 * A signing without a method counts as electronic too, since anything but C02 passes.
 */
const isElectronic: Condition = ({ modTyp }) => modTyp !== 'C02'

/** Money that has moved for a stored signing stays with its car, and with its seller or buyer. */
const lockedWhen: Condition = ({ id }) => Boolean(id)

/**
 * Both amount rows fill contractAmt. They are shown under opposite conditions, so one of them is
 * there at any time.
 */
const amount = (label: string, showWhen: Condition): Field<SigningForm> =>
  text('contractAmt', label, { inputType: 'money', rule: required('请输入金额'), showWhen })

/** Who sells or buys the car, entered on a page of his own. */
const party = (
  label: string,
  side: 'sellPerson' | 'collPerson',
  showWhen: Condition,
  name?: string,
  readOnly?: boolean,
): Field<SigningForm> =>
  opens('traderPersonId', label, `/pages/pagesStandard/signMent/${side}/index`, {
    query({ carOrderNo, traderPersonId, modTyp, id }) {
      // A string in place of the parameters is the message for the user.
      if (!carOrderNo) return '请先选择关联的车辆'
      const asked = { carOrderNo, traderPersonId, modTyp }
      // The id and disable go along only for reading. With either of them usePartyNumber returns
      // the number it was given, without asking for the party that the order has now.
      return readOnly ? { ...asked, id, disable: 'true' as const } : asked
    },
    // The party page gives back an id of its own, which is stored here as the number of the party,
    // not as that of the signing.
    takes: ({ id }) => ({ traderPersonId: id }),
    disabledIsTo: true,
    showValueKey: undefined,
    filledText: name || '完善',
    placeholder: '不完善',
    required: isElectronic,
    rule: optional(),
    showWhen,
  })

/** @param partyName of who sells or buys the car, once it is known */
export const formRows = (initiators: OptionItem[], partyName?: string, readOnly?: boolean): Field<SigningForm>[] => [
  title('签约信息'),
  select('signInitiatorId', '签约发起方', { clear: false, options: initiators, rule: required('请选择签约发起方') }),
  { ...car, query: ({ typ }: SigningForm) => ({ typ, toSign: 'true' as const }), placeholder: '请选择', lockedWhen },
  select('typ', '合同类型', { clear: false, options: contractTypes, rule: required('请选择合同类型'), lockedWhen }),
  {
    type: 'tiles',
    showWhen: ({ modTyp }) => modTyp === 'C02',
    tiles: Object.entries(contractPhotos).map(([code, fileType]) => ({
      fileType,
      label: '合同照片',
      type: 'list',
      required: true,
      // Each contract type has its own kind of photo, and the tile of the chosen type alone is
      // shown. A sale (04) gets the one with fileType 115, for example.
      showWhen: ({ typ }) => typ === code,
    })),
  },
  select('templateCode', '电子合同模版', {
    clear: false,
    options: asks(
      queryContractTemplateList,
      ['templatename', 'templateCode'],
      ({ typ, carOrderNo, modTyp: signMode }) => (typ ? { typ, carOrderNo, signMode } : '合同类型 不能为空'),
    ),
    // Its answers also go when it isn't offered for another car.
    clearValueKey: ['conStdFormParams', 'contractFormParms'],
    // A signing may go without, though it is marked.
    required: true,
    rule: optional(),
    showWhen: (signing) => isElectronic(signing) && Boolean(signing.typ),
  }),
  amount('本次签约付款金额', isPurchase),
  amount('本次签约收款金额', (signing) => !isPurchase(signing)),
  party('售车人', 'sellPerson', isPurchase, partyName, readOnly),
  party('购车人', 'collPerson', isSale, partyName, readOnly),
  { type: 'own', name: 'recipientIds', showWhen: namesPayees },
  { type: 'own', name: 'conStdFormParams', showWhen: ({ templateCode }) => Boolean(templateCode) },
  text('remarks', readOnly ? '签约备注' : '备注', { inputType: 'textarea' }),
]
