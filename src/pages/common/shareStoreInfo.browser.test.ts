/*
 * Checks what WeChat receives when a store or a choice of several cars is shared, and how the page
 * recovers from failures. One table drives both kinds of share through the same steps, as they
 * differ in address, share type, picture and title. Each case sends first to a friend as a mini
 * program and then to Moments as a web link, both built from the same path. The second test lets
 * the store, the share ID and WeChat itself fail in turn.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { tap } from '@tests/form'
import { gainShareId, qryShare, type ShareLink } from '@/api/share'
import { webPage } from '@/utils/share'
import { weixin } from '@/platform/weixin'
import { useUserStore } from '@/store/user'

const route = '/pages/common/shareStoreInfo'
const several = `${route}?shortCode=FX1&selectNum=3`
const says = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()
const text = page.getByRole('textbox')

/** A phone with WeChat, which takes all that is shared. */
function haveWeixin() {
  vi.spyOn(weixin, 'isSetUp').mockReturnValue(true)
  return vi.spyOn(weixin, 'share').mockResolvedValue({})
}

/**
 * The first entry has no picture and has to be passed over. Of the two addresses in the second,
 * the store is shared with the whole picture and several cars with the small one.
 */
const photos = [
  { fileType: '215', filePathVoList: [] },
  { fileType: '210', filePathVoList: [{ filePath: 'a', ossFilePathList: ['/small.png', '/whole.png'] }] },
]
const logo = import.meta.env.VITE_LOGO

// Without photos a store falls back to the avatar of the user, and several cars to the logo. The 3
// in the title comes from selectNum in the address.
test.each([
  ['the store', route, photos, '/whole.png', /^安行名车.*公司-今日好车，欢迎选购$/],
  ['a store without photos', route, [], '/me.png', /-今日好车，欢迎选购$/],
  ['several cars', several, photos, '/small.png', '陈立向您推荐3辆好车，精选品质，价格实惠-安行名车'],
  ['several cars without photos', several, [], logo, /^陈立向您推荐3辆好车/],
])('%s goes to WeChat with its picture and text', async (_, address, kvrsFileDtoList, imageUrl, title) => {
  const share = haveWeixin()
  const issued = vi.fn<(link: ShareLink) => void>()
  // The comma expression notes the request and then answers it, so the requests can be compared
  // below.
  answerInstead(gainShareId, (link) => (issued(link), { shareId: 'S 1' }))
  const store = { shareInfoFlag: true, mercShortName: '安行名车', kvrsFileDtoList }
  // The store answers 300 ms late. The picture and title expected below still have to come from
  // it, so a share sent too early with fallbacks would fail the test.
  answerInstead(qryShare, () => new Promise((answer) => setTimeout(answer, 300, store)))
  await openApp(address)
  useUserStore().avatar = '/me.png'

  // From here on the name page means this string and hides the imported one in the whole callback,
  // even above this line. Use the locators made outside, such as text, or rename it first.
  const [shareType, shortCode, page] =
    address === route ? ['SHOP', '', 'shopPage'] : (['MORE_CAR', 'FX1', 'multiCar'] as const)
  const shareUrl = `pages/applet/${page}?`
  const path = `${shareUrl}shareId=S%201`
  await tap('微信好友')
  await vi.waitFor(() => expect(share).toHaveBeenCalledOnce())
  // Exactly one request is expected, though the page has been opened and tapped by now.
  expect(issued.mock.calls).toEqual([[{ shareType, shortCode, shareSource: 'MERC_APP', shareUrl }]])
  expect(share.mock.lastCall![0]).toMatchObject({
    type: 5,
    imageUrl,
    title: expect.stringMatching(title),
    miniProgram: { path, webUrl: webPage(path) },
  })

  await text.fill('周末到店有礼')
  await tap('朋友圈')
  await vi.waitFor(() => expect(share).toHaveBeenCalledTimes(2))
  expect(share.mock.lastCall![0]).toMatchObject({ type: 0, imageUrl, title: '周末到店有礼', href: webPage(path) })
})

test('after a failure the store can be read again, and the next tap asks for the share again', async () => {
  const share = haveWeixin()
  let isDown = true
  answerInstead(qryShare, () => (isDown ? refuse('系统繁忙') : { shareInfoFlag: true }))
  answerInstead(gainShareId, () => (isDown ? refuse('系统繁忙') : { shareId: 'S1' }))
  await openApp(route)
  // The failed first requests have to be over, so that the tap below makes a new one instead of
  // joining them.
  await callsDone()
  await tap('朋友圈')
  await says('系统繁忙')
  await callsDone()
  expect(share).not.toHaveBeenCalled()
  isDown = false
  await tap('重新加载')
  await expect.element(text).toHaveValue(expect.stringMatching(/欢迎选购$/))
  // WeChat's own message can only appear once a share ID was issued, so seeing it also proves that
  // the second request succeeded.
  share.mockRejectedValueOnce(new Error('微信未安装'))
  await tap('朋友圈')
  await says('微信未安装')
})
