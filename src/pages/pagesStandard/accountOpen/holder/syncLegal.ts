import { showModal } from '@/platform/dialog'
import { toast } from '@/platform/toast'
import { copySlot } from '@/utils/files/slotLists'
import type { Holder } from './holderKinds'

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
  copySlot('1002', '1004')
  copySlot('1003', '1005')
  void toast('同步成功', { icon: 'success' })
}
