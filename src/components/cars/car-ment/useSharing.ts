/*
 * Turns a tap on share into a sequence of checks, dialogs and page changes. The requests run in
 * the send step of submit, and their answer decides in the after step where the user goes: to the
 * store's settings, to the page for photos, or on to sharing. The id of the user who shares is
 * fetched on the side when the user store has none.
 */
import { userCompInfoQuery } from '@/api/company'
import { orNothing } from '@/api/refusal'
import { carPicVerify, moreCarPicVerify, qryShare } from '@/api/share'
import { useSubmit } from '@/composables/useSubmit'
import { showModal } from '@/platform/dialog'
import { navigateTo } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useUserStore } from '@/store/user'

const storePage = '/pages/common/shareStoreInfo'
const confirmColor = '#1F51FD'

/** The share page names the user who shares. */
function fillCarUserId() {
  const user = useUserStore()
  // Runs beside the sharing and isn't awaited, so a slow answer doesn't hold up the checks.
  if (!user.carUserId) void orNothing(userCompInfoQuery().then(({ carUsrId }) => (user.carUserId = carUsrId)))
}

async function completeStore() {
  const { confirm } = await showModal({ content: '为提升客户效率，请补全店铺信息', confirmColor })
  if (confirm) await navigateTo('/pages/shareSet/index')
}

async function recommendPhotos(carOrderNo: string) {
  // Two answers count here, confirm and leave. When neither is set, no page opens and the car
  // isn't shared.
  const { confirm, leave } = await showModal({
    content: '为了在分享后便于客户快速了解车辆信息，建议您先补充车辆对外照片',
    showCancel: false,
    confirmText: '补充对外照片',
    confirmColor,
    leaveText: '直接分享',
  })
  if (confirm) await navigateTo('/pages/carMent/footer/replenishData', { carOrderNo })
  if (leave) await navigateTo('/pages/common/shareCarInfo', { carOrderNo })
}

export function useSharing() {
  const { submit } = useSubmit({ covered: true })

  /** Shares one car, once the store is described; photos for outsiders are only recommended. */
  function shareCar(carOrderNo: string) {
    fillCarUserId()
    return submit({
      reads: true,
      // For an incomplete store this answers undefined without checking the photos, and the step
      // after reads that as the sign to have the store completed.
      send: async () => ((await qryShare()).shareInfoFlag ? carPicVerify({ carOrderNo }) : undefined),
      after(photos) {
        if (!photos) return completeStore()
        if (photos.status === 'NEED') return recommendPhotos(carOrderNo)
        // Any status besides NEED and UNNEED opens nothing.
        return photos.status === 'UNNEED' && navigateTo('/pages/common/shareCarInfo', { carOrderNo })
      },
    })
  }

  /** Shares several cars as one page of the store. */
  const shareCars = (carOrderNoList: string[]) =>
    submit({
      reads: true,
      send: () => moreCarPicVerify({ carOrderNoList }),
      after: ({ status, shortCode }) =>
        status === 'NEED'
          ? toast('您选择的部分车辆的对外照片缺失，为确保客户体验和效率，请补全对外照片后再进行分享')
          : navigateTo(storePage, { shortCode, selectNum: carOrderNoList.length }),
    })

  return { shareCar, shareCars, shareStore: () => navigateTo(storePage) }
}
