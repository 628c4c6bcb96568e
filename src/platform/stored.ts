/** A half filled form, copied now and then so that it outlives a killed app. */
export interface FormCopy {
  data: Record<string, unknown>
  /** when it was written, in milliseconds */
  timestamp: number
  /** it was sent, and no reply came */
  isUnsure?: boolean
}

/** What belongs to the phone, whoever signs in. */
interface OfPhone {
  /** the chosen environment */
  API_ENV: string
  /** always empty: some back ends read it */
  clientid: string
  /** the push service's name for this installation, which signing in tells the back end */
  C_I_D: string
  /** whether the last check found a newer version */
  IS_UPDATE: 'Y' | 'N'
  /** path of a downloaded package that waits to be installed */
  DOWN_FILE_URL: string
}

/** What goes with the user. */
interface OfUser {
  /** token of the merchant back end */
  login_status: string
  /** token of the management back end */
  login_token: string
  /** the sign-in waits for a first password or a second proof */
  login_unfinished: boolean
  /** picture of the WeChat account that is being bound */
  user_avatar: string
  /** names of all banks */
  bankList: string[]
  /** the catalogue of car brands */
  vehicle: unknown[]
  /** departments that were chosen before */
  lastSelectedList: unknown[]
  /** photos of a valuation by their type, each with the addresses of its thumbnail and of itself */
  pre_img: { fileType: string; filePathList?: string[][] }[]
  /** how lists of orders are sorted, and whether they hold abandoned cars */
  sortBy: string
  sortOrder: string
  abandonCarIsExistedFlg: string
  /** of the group purchase that was opened last: its older list of payees, and the kind of its seller */
  COll_PERSON_LIST: object[]
  SELL_PERSON_INFO: { sellerTyp?: string }
  /** user and company that the half filled forms belong to */
  copiesOf: string
  [searches: `searchPage_searchList_${string}`]: string[]
  [field: `profile:${string}`]: unknown
  [copy: `${string}-form`]: FormCopy
}

/** Everything that the app keeps on the phone, by its key. */
export type Stored = OfPhone & OfUser

/** A new key of the phone must be named here, or it goes with the user. */
export const phoneKeys: Record<keyof OfPhone, true> = {
  API_ENV: true,
  clientid: true,
  C_I_D: true,
  IS_UPDATE: true,
  DOWN_FILE_URL: true,
}

/** Half filled forms outlive a session that ends by itself: they wait for whoever left them. */
export const isOfCopies = (key: string) => key === 'copiesOf' || key.endsWith('-form')
