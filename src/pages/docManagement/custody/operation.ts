/*
 * Builds the form for an operation on papers or keys, with its starting values, from who asks and
 * who has them. Three cases follow: nobody has them, the user has them, or somebody else does.
 */
import { type DocumentRequest, materialConfig } from '@/api/document'
import type { Field } from '@/components/forms/template/fieldTypes'
import { asks, colleague, photo, select, text, title } from '@/components/forms/template/fields'
import { operationTypeList } from '@/dict/documents'
import { fileTypes } from '@/dict/fileTypes'

interface Person {
  id: string
  name: string
}

/**
 * What somebody can ask for who wants papers or keys to change hands. What another person has he can only get for
 * himself.
 */
export function operationBy(user: Person, holder: Person) {
  // An empty ID means that nobody has the items. Then no current holder is sent and the choice of
  // operations is not narrowed.
  const isHeld = Boolean(holder.id)
  // The loose comparison also matches a number with its text, such as 7 and '7'.
  const isMine = holder.id == user.id
  // Needs both tests. In this case the user is filled in as the next responsible person and the
  // field is locked.
  const getsIt = isHeld && !isMine

  const start: Partial<DocumentRequest> = {
    applyRemark: '',
    ...(isHeld && { currResponUserId: holder.id, currResponUserName: holder.name }),
    ...(getsIt && { targetResponUserId: user.id, targetResponUserName: user.name }),
  }

  const fields: Field<DocumentRequest>[] = [
    title('操作信息'),
    select('operType', '操作类型', {
      required: true,
      options: operationTypeList,
      ...(isHeld && { maySelect: isMine ? ['RETURN', 'TRANSFER', 'LOST', 'DELIVER'] : ['CHECKED_OUT', 'RETRIEVE'] }),
    }),
    colleague('targetResponUserId', '责任人', ['targetResponUserName', 'targetResponUserId'], {
      placeholder: '请选择责任人',
      required: true,
      disabled: getsIt,
      // Hidden until an operation is chosen, and for a delivery, which names no colleague.
      showWhen: ({ operType }) => Boolean(operType) && operType !== 'DELIVER',
    }),
    select('materialLocation', '位置', {
      options: asks(materialConfig, ['value', 'key'], { materialConfigType: 'MATERIAL_LOC_CONFIG' }),
      required: true,
      // An operation outside this list, such as CHECKED_OUT or LOST, asks for no location.
      showWhen: ({ operType }) => ['RETURN', 'TRANSFER', 'PUT_IN', 'DELIVER'].includes(operType),
    }),
    text('applyRemark', '申请说明', { inputType: 'textarea', errorMsg: '请输入申请说明' }),
    photo('applyRemarkFile', '申请图片', fileTypes.documentPhotos, { max: 10 }),
  ]
  return { start, fields }
}
