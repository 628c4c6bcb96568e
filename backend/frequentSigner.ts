/*
 * Keeps the signers that a company uses again and again, and answers the calls that list, show,
 * add, edit and remove them. Showing, editing and removing look the signer up among the caller's
 * own first, and adding and editing end in the same step that stores the form.
 */
import {
  PubBizRelationAdd,
  PubBizRelationDetail,
  PubBizRelationEdit,
  PubBizRelationList,
  PubBizRelationRemove,
  type SignerForm,
} from '@/api/frequentSigner'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { holds, pageOf } from './core/lists'
import { allOwn, findOwn, newNumber, Records, without } from './core/records'
import type { Caller } from './core/sessions'
import { sampleSigners } from './sample/frequentSigners'

const signers = new Records('id', sampleSigners)

const signerOf = (id: string, caller: Caller) => findOwn(signers, id, caller) ?? refuse('签约人不存在')

answer(PubBizRelationList, ({ name, ...page }, caller) => {
  const found = allOwn(signers, caller).filter((signer) => holds(name, signer.name))
  return pageOf(found.map((signer) => without(signer, 'compId')).toReversed(), page)
})

answer(PubBizRelationDetail, (id, caller) => without(signerOf(id, caller), 'compId'))

/**
 * The form is spread first, so the id and compId set here win over any that it carries. An edit
 * passes the id of the signer just looked up.
 */
function keep(id: string, form: SignerForm, { company }: Caller) {
  if (!form.name || !form.certNo || !form.phone) refuse('请完善签约人信息')
  signers.add({ ...without(form, 'submitName'), carFiles: readGroups(form.submitName), id, compId: company.id })
}

answer(PubBizRelationAdd, (form, caller) => keep(newNumber('QY'), form, caller))
answer(PubBizRelationEdit, (form, caller) => keep(signerOf(form.id, caller).id, form, caller))
answer(PubBizRelationRemove, ({ id }, caller) => void signers.delete(signerOf(id, caller).id))
