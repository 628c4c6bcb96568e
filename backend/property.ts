import { addRemark, delDetail, editRemark, remarkDetail, remarkList, selectRemarkList } from '@/api/property'
import { answer, refuse } from './core/answer'
import { hasValues, newNumber, pageOf } from './core/records'
import type { Caller } from './core/sessions'
import { properties } from './sample/properties'

const listOf = ({ sceneTyp }: { sceneTyp: string }, { company }: Caller) =>
  properties.filter(hasValues({ compId: company.id, sceneTyp }))

function itemOf(id: string, { company }: Caller) {
  const item = properties.get(id)
  return item?.compId === company.id ? item : refuse('备注项不存在')
}

answer(selectRemarkList, listOf)
answer(remarkList, (input, context) => pageOf(listOf(input, context), input))
answer(remarkDetail, itemOf)

answer(addRemark, ({ name, sceneTyp }, { company }) => {
  if (!name) refuse('请输入备注项名称')
  properties.add({ id: newNumber('BZX'), compId: company.id, name, sceneTyp })
})

answer(editRemark, ({ id, name }, context) => {
  itemOf(id, context).name = name || refuse('请输入备注项名称')
})

answer(delDetail, (id, context) => void properties.delete(itemOf(id, context).id))
