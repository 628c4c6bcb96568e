/*
 * Keeps the certification status for a settings row and decides where a tap on it leads. The
 * status is read each time the page is shown, and the title follows from it. A tap asks anew and
 * acts on that answer, not on the status already displayed.
 */
import { computed, ref } from 'vue'
import { UsrInfoQry } from '@/api/qualification'
import { orNothing } from '@/api/refusal'
import { useSubmit } from '@/composables/useSubmit'
import { navigateTo, onShow } from '@/platform/pages'
import { toast } from '@/platform/toast'

const titles: Record<string, string> = {
  0: '资质认证(未认证)',
  1: '资质认证(认证中)',
  2: '资质认证(已认证)',
  3: '资质认证(认证回退)',
}

/** The dealer's certification as a row of the settings. */
export function useCertification() {
  const status = ref('')
  // Until a known status has arrived, the row has its plain title.
  const title = computed(() => titles[status.value] ?? '资质认证')
  const isReturned = computed(() => status.value === '3')
  const { submit } = useSubmit()

  onShow(async () => {
    // Without an answer the title stays.
    const newest = (await orNothing(UsrInfoQry()))?.authStatus ?? ''
    // A refused request gives '' and an unknown code isn't a key either, so both leave the last
    // known status in place.
    if (newest in titles) status.value = newest
  })

  const open = () =>
    submit({
      reads: true,
      send: () => UsrInfoQry(),
      after({ authStatus }) {
        if (authStatus === '1') return toast('资质认证中，请等待审核结果')
        if (authStatus === '2') return navigateTo('/pages/qualityCer/index', { authStatus })
        if (authStatus === '0' || authStatus === '3') return navigateTo('/pages/qualityCer/index')
      },
    })

  return { title, isReturned, open }
}
