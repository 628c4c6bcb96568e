/*
 * Decides what becomes of a person chosen on the staff page. The query that opened the page
 * selects an entry through its `when`, and the entry either hands values back to the page that
 * asked or describes a change to confirm and send. Values go back bare for a single field, wrapped
 * in formData for a whole page, or as the payload of an event. The caption comes from a separate
 * table read with the same query, so a new purpose without a row there is called 销售助理.
 */
import {
  carBookAssignSeller,
  recheckAssign,
  type StaffMember,
  updateOrdBookUser,
  updateOrdPurcOperator,
  updateOrdPurcUser,
  updateOrdSellOperator,
  updatePurc,
} from '@/api/staff'
import type { QueryOf } from '@/routes'
import type { PickerAnswer } from '@/utils/pickerAnswers'

/**
 * Everything below is chosen by this query alone, so a page that opens the staff list says through
 * it what it wants back.
 */
type PickerQuery = QueryOf<'pages/preSellAdd/operList'>

/** A number of eleven digits without its middle. */
export const maskPhone = (phone = '') => phone.replace(/(\d{3})\d{4}(\d{4})/, '$1****$2')

/** Fields that take the person's name and id. */
const person =
  (nameField: string, idField: string) =>
  ({ name, carUsrId }: StaffMember) => ({ [nameField]: name, [idField]: carUsrId })

/**
 * Like person, but wrapped: with salePerson and salesperson, the choice of 周敏 with the id U11
 * gives { formData: { salePerson: '周敏', salesperson: 'U11' } }.
 */
const form = (nameField: string, idField: string) => (chosen: StaffMember) => ({
  formData: person(nameField, idField)(chosen),
})

/** Gives a role of an order to the chosen person. */
const reassign = (
  type: string,
  role: string,
  send: (person: StaffMember, order: Record<'carOrderNo' | 'carCtrlOrdNo', string>) => Promise<unknown>,
  done = '修改成功',
): PickerAnswer<StaffMember> => ({
  when: { type },
  // A number missing from the query becomes an empty string. Both numbers are passed on and each
  // request picks its own: batchPurcPerson uses carCtrlOrdNo, the others use carOrderNo.
  change: (chosen, { carOrderNo = '', carCtrlOrdNo = '' }) => ({
    title: `修改${role}`,
    question: `修改${role}可能影响您的数据权限，确定要将${role}修改为【${chosen.name}】吗？`,
    // Wrapped in a function, so building the question doesn't change the order yet; the request
    // leaves when send is called.
    send: () => send(chosen, { carOrderNo, carCtrlOrdNo }),
    done,
  }),
})

/**
 * The order counts where a query fits several entries. A query with purcPerson as both type and
 * toPageKey must meet the entry for the field before the one for the type, or its values would
 * arrive wrapped in formData. The entry for car-select-user stands ahead of both groups because
 * its queries carry a toPageKey as well, and the one for carBookOrdNo stands last because it goes
 * by a number instead of a purpose.
 */
export const staffAnswers: PickerAnswer<StaffMember>[] = [
  {
    when: { type: 'car-select-user' },
    event: 'car-select-user',
    // The key travels back with the whole person, so that whoever listens can tell which field
    // asked.
    payload: (value, { toPageKey }) => ({ toPageKey, value }),
  },
  { when: { type: ['query', 'sellerUsrId'] }, write: form('sellerUsrName', 'sellerUsrId') },
  { when: { type: 'presaleUsrId' }, write: form('presaleUsrName', 'presaleUsrId') },
  { when: { type: 'assign' }, write: form('assigneeUserName', 'assigneeUserId') },
  { when: { type: 'delegate' }, write: form('addSignUserName', 'addSignUserId') },

  { when: { toPageKey: 'purcPerson' }, toField: person('purcPerson', 'purchaser') },
  { when: { toPageKey: 'contactUserId' }, toField: person('contactUserName', 'contactUserId') },
  { when: { toPageKey: 'mtPersonId' }, toField: person('mtPersonName', 'mtPersonId') },
  { when: { toPageKey: 'targetResponUserId' }, toField: person('targetResponUserName', 'targetResponUserId') },
  { when: { toPageKey: ['salePerson', 'salesperson'] }, toField: person('salePerson', 'salesperson') },
  { when: { toPageKey: 'bookSellerNm' }, toField: person('bookSellerNm', 'bookSellerUserId') },

  { when: { type: 'purcPerson' }, write: form('purcPerson', 'purchaser') },
  { when: { type: 'salePerson' }, write: form('salePerson', 'salesperson') },

  reassign('batchPurcPerson', '集采采购员', ({ carUsrId }, { carCtrlOrdNo }) =>
    updatePurc({ carCtrlOrdNo, purcUserId: carUsrId }),
  ),
  reassign('updatePurchaser', '采购员', ({ carUsrId }, { carOrderNo }) =>
    updateOrdPurcUser({ carOrderNo, purcUserId: carUsrId }),
  ),
  reassign('updateBookSeller', '预售人', ({ name, carUsrId }, { carOrderNo }) =>
    updateOrdBookUser({ carOrderNo, bookSellerNm: name, bookSellerUserId: carUsrId }),
  ),
  reassign(
    'updatePurcOperator',
    '采购助理',
    ({ carUsrId }, { carOrderNo }) => updateOrdPurcOperator({ carOrderNo, purcOperatorUserId: carUsrId }),
    '修改采购助理成功',
  ),
  reassign(
    'updateSellOperator',
    '销售助理',
    ({ carUsrId }, { carOrderNo }) => updateOrdSellOperator({ carOrderNo, sellOperatorUserId: carUsrId }),
    '修改销售助理成功',
  ),
  {
    when: { type: 'allotRecheck' },
    // Written out instead of built with reassign, since it speaks of assigning rather than
    // changing and leaves out the warning about data permissions.
    change: ({ name, carUsrId }, { carOrderNo = '' }) => ({
      title: '分配复检员',
      question: `确定要将复检员修改为【${name}】吗？`,
      send: () => recheckAssign({ carOrderNo, recheckPersonId: carUsrId }),
      done: '分配成功',
    }),
  },
  {
    when: { carBookOrdNo: true },
    // An undefined phone is shown as nothing, thanks to the default in maskPhone; null would not
    // be caught by it. No message of success is given here, unlike in the other changes.
    change: ({ name, phone, carUsrId }, { carBookOrdNo = '' }) => ({
      title: '分配销售员',
      question: `确定将预售单分配给【${name}】${maskPhone(phone)}进行销售吗？`,
      send: () => carBookAssignSeller({ carBookOrdNo, carUsrId }),
    }),
  },
]

/**
 * The caption comes first, followed by the purposes it serves. These mix values of type and of
 * toPageKey: 预售人 stands for updateBookSeller, a type, as well as for bookSellerNm, a key.
 */
const titles: [title: string, ...modes: string[]][] = [
  ['采购员', 'purcPerson', 'updatePurchaser'],
  ['预售人', 'updateBookSeller', 'bookSellerNm', 'presaleUsrId'],
  ['采购助理', 'updatePurcOperator'],
  ['集采采购员', 'batchPurcPerson'],
  ['复检员', 'allotRecheck'],
  ['整备专员', 'mtPersonId'],
  ['责任人', 'targetResponUserId'],
  ['销售对接人', 'contactUserId'],
  ['转办人员', 'assign'],
  ['加签人员', 'delegate'],
]

/**
 * The first row that knows either value wins, whichever of the two it was. With the type
 * updatePurchaser that is 采购员; a query with just a carBookOrdNo fits no row and gets the fallback.
 */
export const titleOf = ({ type = '', toPageKey = '' }: Partial<PickerQuery>) =>
  titles.find(([, ...modes]) => modes.includes(type) || modes.includes(toPageKey))?.[0] ?? '销售助理'
