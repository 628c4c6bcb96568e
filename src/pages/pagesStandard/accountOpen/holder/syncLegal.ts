import { fileTypes } from '@/dict/fileTypes'
import { showModal } from '@/platform/dialog'
import { toast } from '@/platform/toast'
import { groupOf, putFiles } from '@/utils/files/fileGroups'
import type { Holder } from './holderRecord'

/** Its identity card, front and back, under the types of a legal person and of a contact. */
const sides = [
  [fileTypes.bodyLegalIdFront, fileTypes.bodyContactIdFront],
  [fileTypes.bodyLegalIdBack, fileTypes.bodyContactIdBack],
] as const

/** Makes the legal person of a body its contact, with his identity card. */
export async function syncLegal(body: Holder) {
  const { legalBehalf, behalfCardType, behalfCardNo, behalfPhone } = body
  if (!legalBehalf || !behalfCardNo || !behalfPhone) return toast('请完善法人信息后再同步！')
  const { confirm } = await showModal({ title: '提示', content: '确定要将法人信息同步到联系人信息吗？' })
  if (!confirm) return
  Object.assign(body, {
    contactName: legalBehalf,
    contactCardType: behalfCardType,
    contactCardId: behalfCardNo,
    contactPhone: behalfPhone,
  })
  for (const [legal, contact] of sides) {
    const files = body.kvrsFileDtoList
    body.kvrsFileDtoList = putFiles(files, contact, groupOf(files, legal).filePathVoList)
  }
  void toast('同步成功', { icon: 'success' })
}
