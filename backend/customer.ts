/*
 * Adds, edits, reads and lists the customers of the caller's company, for two forms that call some
 * fields by different names. What a form sends goes through `changesIn`, which turns it into the
 * names of the stored record, then through `check`, and only then into `customerBook`. On the way
 * out `shown` puts the contact person's names beside the stored ones, so that either form can read
 * the answer.
 */
import {
  type ContactPerson,
  type CrmCustomer,
  customerAdd,
  customerDetail,
  customerEdit,
  customerList,
} from '@/api/customer'
import { answer, refuse } from './core/answer'
import { holds, newestFirst, pageOf } from './core/lists'
import { allOwn, newNumber, without } from './core/records'
import { now } from './core/time'
import { customerBook, customerOf, type BookedCustomer } from './intentions/customers'

type Form = Partial<CrmCustomer & ContactPerson>

/**
 * The way back is written out in `changesIn`, where '2' becomes C and whatever else differs
 * becomes P, so another type has to be added in both places.
 */
const types: Record<string, string> = { P: '1', C: '2' }

/** What the form of a contact person calls by names of its own. */
const asContact = ({ custTyp, custAddr, custSourceRemark }: Partial<CrmCustomer>) => ({
  custType: types[custTyp ?? ''],
  address: custAddr,
  sourceRemark: custSourceRemark,
})

/** Both forms send the whole record, so that only the name that their field has tells of a change. */
function changesIn(form: Form, stored: Partial<BookedCustomer>) {
  // The stored record in the contact form's names is what the form is compared with. If P is
  // stored and a form sends custTyp 'C' along with the old custType '1', the '1' equals the stored
  // value and is passed over, so C stands. With custTyp 'P' and custType '2' it is the '2' that
  // differs, and its C overrides the P.
  const contact = asContact(stored)
  // A name that the form lacks takes the stored value and so counts as unchanged.
  const { custType = contact.custType, address = contact.address, sourceRemark = contact.sourceRemark } = form
  return {
    ...without(form, 'custType', 'address', 'sourceRemark'),
    ...(custType !== contact.custType && { custTyp: custType === '2' ? 'C' : 'P' }),
    ...(address !== contact.address && { custAddr: address }),
    ...(sourceRemark !== contact.sourceRemark && { custSourceRemark: sourceRemark }),
  }
}

const shown = (customer: BookedCustomer) => ({ ...without(customer, 'compId'), ...asContact(customer) })

function check({ custTyp, custNm, custPhone }: Partial<CrmCustomer>) {
  if (!custTyp) refuse('请选择客户类型')
  if (!custNm) refuse('请输入客户姓名')
  if (custPhone && !/^1\d{10}$/.test(custPhone)) refuse('请输入正确的联系电话')
}

answer(customerAdd, (form, { user, company }) => {
  // Nothing is stored yet, so each contact name that is filled in counts as a change.
  const changes = changesIn(form, {})
  check(changes)
  const own = { compId: company.id, custNo: newNumber('KH'), createByName: user.name, createTime: now() }
  // `own` comes last so that no form can choose the company, the number or the creator.
  return shown(customerBook.add({ ...(changes as BookedCustomer), ...own }))
})

answer(customerEdit, (form, caller) => {
  const customer = customerOf(form.custNo, caller)
  const changes = changesIn(form, customer)
  // The merged record is checked, because a form may leave out what is stored already.
  check({ ...customer, ...changes })
  // The company is set again after the changes, or a compId in the form would move the customer to
  // another one.
  return shown(customerBook.add({ ...customer, ...changes, compId: customer.compId, updateTime: now() }))
})

answer(customerDetail, (custNo, caller) => shown(customerOf(custNo, caller)))

answer(customerList, ({ searchValue, ...page }, caller) => {
  const found = allOwn(customerBook, caller).filter(({ custNm, custPhone }) => holds(searchValue, custNm, custPhone))
  const { content, totalElements } = pageOf(newestFirst(found, 'createTime'), page)
  return { content: content.map(shown), totalElements }
})
