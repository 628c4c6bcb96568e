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
type AnyRecord = Record<string, string>

/**
 * One page with the types of its query, of what it answers, and of the records that its opener hands over because they
 * are too large or too private for an address: `page<{ deptId: string }, StaffMember, { staff: StaffMember[] }>({ … })`.
 */
export const page = <Query extends object = AnyRecord, Answer = never, HandedOver extends object = {}>(
  settings: PageSettings,
): PageSettings & { query?: Query; answer?: Answer; handedOver?: HandedOver } => settings

/** A page on which the user changes a filter. */
export const filterPage = <Filter extends object, Query extends object = {}>(settings: PageSettings) =>
  page<Query, Filter, { filter: Filter }>(settings)
