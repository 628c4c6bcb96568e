export interface PageSettings {
  /** text of the title bar; "Trelvo" when absent */
  title?: string
  /** the page draws its own header */
  customBar?: boolean
  /** pulling the page down refreshes it; "circle" shows a disc over the page in place of the text above it */
  refresh?: true | 'circle'
  /** button at the right end of the title bar */
  button?: { text: string } | { icon: 'share' | 'settings' | 'more' }
  background?: string
  /** the phone's back key leaves the app */
  quit?: boolean
  /** the page is nothing without the one below it, to which a reload leads back */
  answers?: true
  /** one of the three pages of the tab bar */
  tab?: boolean
}

/** A page that isn't built yet may be given anything. */
type AnyQuery = Record<string, string>

/** One page with the type of its query: `page<{ carOrderNo: string }>({ title: '订单详情' })`. */
export const page = <Query extends object = AnyQuery>(settings: PageSettings): PageSettings & { query?: Query } =>
  settings
