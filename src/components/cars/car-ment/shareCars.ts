/*
 * Leads from one or several chosen cars to the page that shares them, asking the API on the way
 * whether the store and the photos are ready. A single car passes two checks in turn, and either
 * can end in a dialog. Several cars pass one check, and missing photos stop them with a toast.
 */
import { userCompInfoQuery } from '@/api/company'
import { orNothing } from '@/api/refusal'
import { carPicVerify, moreCarPicVerify, qryShare } from '@/api/share'
import { showModal } from '@/platform/dialog'
import { navigateTo } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useUserStore } from '@/store/user'

const storePage = '/pages/common/shareStoreInfo'
const confirmColor = '#1F51FD'

export const shareStore = () => navigateTo(storePage)

/** Shares one car, once the store is described; photos for outsiders are only recommended. */
export async function shareCar(carOrderNo: string) {
  // Not awaited, so sharing goes on while the id is still being fetched.
  fillCarUserId()
  const { shareInfoFlag } = await qryShare()
  if (!shareInfoFlag) {
    const { confirm } = await showModal({ content: '为提升客户效率，请补全店铺信息', confirmColor })
    return confirm && navigateTo('/pages/shareSet/index')
  }
  const { status } = await carPicVerify({ carOrderNo })
  // A status other than NEED and UNNEED leads nowhere.
  if (status !== 'NEED') return status === 'UNNEED' && navigateTo('/pages/common/shareCarInfo', { carOrderNo })
  const { confirm } = await showModal({
    content: '为提升客户效率，请为了在分享后便于客户快速了解车辆信息，建议您先补充车辆对外照片',
    confirmText: '补充对外照片',
    confirmColor,
    cancelText: '直接分享',
  })
  // The cancel button reads 直接分享 here, so cancelling shares the car without more photos.
  return navigateTo(confirm ? '/pages/carMent/footer/replenishData' : '/pages/common/shareCarInfo', { carOrderNo })
}

/** The share page names the user who shares. */
function fillCarUserId() {
  const user = useUserStore()
  // An id already in the user store is kept and not asked for again.
  if (user.carUserId) return
  void orNothing(userCompInfoQuery().then(({ carUsrId }) => (user.carUserId = carUsrId)))
}

/** Shares several cars as one page of the store. */
export async function shareCars(carOrderNoList: string[]) {
  const selectNum = carOrderNoList.length
  const { status, shortCode } = await moreCarPicVerify({ carOrderNoList })
  if (status === 'NEED')
    return toast('您选择的部分车辆的对外照片缺失，为确保客户体验和效率，请补全对外照片后再进行分享')
  return navigateTo(storePage, { shortCode, selectNum })
}
