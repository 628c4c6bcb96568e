/*
 * Turns a tapped menu entry into a page, a toast or a dialog. Some entries open at once; the
 * others first have the dealer's qualification read through submit, and enter then decides by
 * authStatus, incomeStatus and the entry's path. The path is carried through the whole check,
 * because the same answer leads to different pages for 'sign', 'finance' and other addresses.
 */
import type { MenuEntry } from '@/api/company'
import { queryLoanCusFlag } from '@/api/loan'
import { type DealerQualification, UsrInfoQry } from '@/api/qualification'
import { orNothing } from '@/api/refusal'
import { useSubmit } from '@/composables/useSubmit'
import { showModal } from '@/platform/dialog'
import { navigateTo, openAddress } from '@/platform/pages'
import { toast, withLoading } from '@/platform/toast'
import { useUserStore } from '@/store/user'

/** Icon keys of financial services, open to certified dealers only. */
const guarded = ['car-guakao', 'car-lianhe', 'car-finance']

const openService = (src: 'sign' | 'finance') => navigateTo('/pages/pay/index', { src })

/** What a tap on an entry of the server's menu does. */
export function useMenu() {
  const user = useUserStore()
  const { submit } = useSubmit()

  // The order of the tests matters: a guarded component is checked whatever its path says. A
  // missing component becomes '', which matches none of the keys.
  function openEntry({ path, component = '' }: MenuEntry) {
    if (guarded.includes(component)) return checkService(path)
    if (path === 'sign') return user.carMercType === 'Z' ? openService('sign') : checkService(path)
    // Without a productCode the entry falls through and is opened by its path.
    if (component === 'car-coll' && user.productCode) return navigateTo('/pages/mercCollectionMent/collList/index')
    return path === 'finance' ? checkService(path) : openAddress(path)
  }

  const checkService = (path: string) =>
    submit({
      reads: true,
      send: () => withLoading('', UsrInfoQry()),
      after: (dealer) => enter(dealer, path),
    })

  return openEntry
}

/** Leads a dealer to the service, or to what still keeps him from it. */
function enter({ authStatus, incomeStatus, incomeFailedMsg }: DealerQualification, path: string) {
  if (authStatus === '1') return toast('资质认证中，请等待审核结果')
  if (authStatus === '0' || authStatus === '3')
    return offerCertification('该功能需要完成资质认证才开放，请提交资质信息')
  // From here on the certification is '2'; an unknown status does nothing.
  if (authStatus !== '2') return
  // Income status '02' leads to signing even when the tap was on 'finance' or another service, so
  // it must be tested before the path is looked at.
  if (incomeStatus === '02') return openService('sign')
  if (incomeStatus === '03' || incomeStatus === '04') return offerCertification(incomeFailedMsg)
  if (path === 'sign') return openService('sign')
  return path === 'finance' ? openFinance() : openAddress(path)
}

function offerCertification(content?: string) {
  void showModal({ content, success: ({ confirm }) => confirm && navigateTo('/pages/qualityCer/index') })
}

async function openFinance() {
  // When the query gives no customer, no page opens; a set loanCusFlag leads to the company's
  // details instead of the finance service.
  const customer = await orNothing(queryLoanCusFlag())
  if (customer) return customer.loanCusFlag ? navigateTo('/pages/perfectCompInfo/index') : openService('finance')
}
