/*
 * Keeps the remark items that a company defines for each scene. Lookups go through findOwn or
 * allOwn with the caller, and editing and deleting first fetch the item with itemOf, which refuses
 * an unknown id.
 */
import { addRemark, delDetail, editRemark, remarkDetail, remarkList, selectRemarkList } from '@/api/property'
import { answer, refuse } from './core/answer'
import { hasValues, pageOf } from './core/lists'
import { allOwn, findOwn, newNumber } from './core/records'
import type { Caller } from './core/sessions'
import { properties } from './sample/properties'

const listOf = ({ sceneTyp }: { sceneTyp: string }, caller: Caller) =>
  allOwn(properties, caller).filter(hasValues({ sceneTyp }))

const itemOf = (id: string, caller: Caller) => findOwn(properties, id, caller) ?? refuse('备注项不存在')

answer(selectRemarkList, listOf)
answer(remarkList, (input, caller) => pageOf(listOf(input, caller), input))
answer(remarkDetail, itemOf)

answer(addRemark, ({ name, sceneTyp }, { company }) => {
  if (!name) refuse('请输入备注项名称')
  // The caller's compId makes the item one of the company's own.
  properties.add({ id: newNumber('BZX'), compId: company.id, name, sceneTyp })
})

answer(editRemark, ({ id, name }, caller) => {
  // The item is looked up before the name is checked, and an empty name throws before anything is
  // assigned.
  itemOf(id, caller).name = name || refuse('请输入备注项名称')
})

answer(delDetail, (id, caller) => void properties.delete(itemOf(id, caller).id))
