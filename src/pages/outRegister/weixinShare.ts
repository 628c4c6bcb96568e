interface ShareData {
  title: string
  desc: string
  link: string
  imgUrl: string
}

/** The web interface of WeChat's built-in browser, as far as the app uses it. */
interface WeixinBrowser {
  ready(callback: () => void): void
  updateAppMessageShareData(share: ShareData): void
  updateTimelineShareData(share: ShareData): void
}

/** What WeChat shares of the shown page, to a chat and to the moments. Other browsers have no such interface. */
export function setWeixinShare(share: ShareData) {
  const { wx } = window as { wx?: WeixinBrowser }
  wx?.ready(() => {
    wx.updateAppMessageShareData(share)
    wx.updateTimelineShareData(share)
  })
}
