import type { ContractSigner } from '@/api/agreement'
import type { Endpoint } from '@/api/endpoint'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import type { FieldRules } from '@/components/forms/rules/rules'
import type { IconName } from '@/components/parts/car-icon/icons'
import type { Reading } from '@/composables/useRecognition'
import type { OptionItem } from '@/dict/types'
import type { Address } from '@/routes'
import type { KeyOf } from '@/utils/keys'
import type { AccountKeys } from './accountKeys'

type Text = string | number

/** What every row of a form may have. `R` is the record that the form fills in. */
interface Row<R> {
  label?: string
  showWhen?: (values: R) => boolean
  /** false hides the row unless the company's configuration shows it, true lets that hide it */
  defaultShow?: boolean
  disabled?: boolean
  lockedWhen?: (values: R) => boolean
  /** a line below */
  labelTip?: string
}

/** What every field may have. */
interface Common<R> extends Row<R> {
  /** marked as required, and checked unless there is a rule */
  required?: boolean | ((values: R) => boolean)
  /** when a field that is always required, or that the company requires, can be; always when absent */
  mayRequire?: (values: R) => boolean
  /** no star tells that it is required */
  unmarked?: boolean
  /** what is checked, in place of the standard checks; its message also stands below the field */
  rule?: FieldRules
  /** said in place of the standard messages */
  errorMsg?: string
  placeholder?: string
  /** icon after the label; a tap says `labelExplain` or opens `labelPage` */
  labelIcon?: IconName
  labelExplain?: string
  labelPage?: Address
  /** sent as null while hidden */
  isClear?: boolean
  /** all values that an answer gives, where these are several: of two people's answers one holds whole */
  together?: readonly KeyOf<R>[]
}

/** A rule takes the place of the standard checks: a field that has one says nothing else, and has no other pattern. */
export type CheckedOnce = { rule?: undefined } | { errorMsg?: undefined; regExp?: undefined }

/** A field that holds one value of the record. */
interface Valued<R, V> extends Common<R> {
  name: KeyOf<R, V>
  /** put into an empty field when the form starts */
  defaultValue?: unknown
  /** offers to clear the value */
  clear?: boolean
  /** values that a new choice sets to null */
  clearValueKey?: KeyOf<R>[]
  /** what else follows from a new choice */
  changes?: (values: R) => Partial<R>
}

export interface TitleField<R> extends Row<R> {
  type: 'title'
  /** label of a button beside it, whose taps are told like a choice of this name */
  button?: string
  name?: string
}

export type InputType =
  | 'money'
  /** a number that is entered like an amount */
  | 'figure'
  | 'textarea'
  | 'digit'
  | 'vinNo'
  /** letters are put into capitals */
  | 'capitals'
  /** letters, put into capitals, and digits */
  | 'code'
  /** a mobile phone; without a `rule` of the field's own anything else is refused */
  | 'phone'
  /** a mobile phone or a landline: nothing is checked */
  | 'anyPhone'
  | 'number'
  | 'idCardNo'
  /** the number of a paper or an account: blanks fall out, letters stay */
  | 'unspaced'
  | 'bankCardNo'

export interface TextField<R> extends Valued<R, Text> {
  type: 'text'
  inputType?: InputType
  maxLength?: number
  /** pattern of a value that isn't empty, anywhere in it unless it anchors itself; some input types have their own */
  regExp?: string
  /** of an amount; 2 when absent */
  decimalPlaces?: number
  /** largest amount or figure */
  maxValue?: number
  /** an amount that is the number 0 is shown too */
  showsZero?: boolean
  /** title of the keypad */
  sheetTitle?: string
  /** the read-only row offers to copy the value */
  showCopy?: boolean
  /** the text may be read from a picture */
  reads?: Reading<R>
  /** type under which that picture is kept */
  keptAs?: string
  /** where the record holds the account whose bank this is */
  account?: Pick<AccountKeys, 'number' | 'bank'>
  /** a full VIN looks up the car's model; "best": without letting the user pick one of several */
  vinToCarBrand?: boolean | 'best'
}

/** Options that the back end lists. */
export interface AskedOptions<R> {
  endpoint: Endpoint<never, unknown>
  /** keys of a row that hold an option's label and value */
  keys: [label: string, value: string]
  /** what is asked; a text says what must be given first */
  query?: (values: R) => object | string
}

interface Choice<R, V> extends Valued<R, V> {
  options?: OptionItem[] | AskedOptions<R>
  /** the page loads the options itself: a tap on the field asks for them once more if they haven't come */
  askAgain?: () => unknown
  /** only these values are offered */
  maySelect?: OptionItem['value'][]
  mayNotSelect?: OptionItem['value'][]
  /** title of the sheet with the options */
  sheetTitle?: string
  /** the same option chosen once more is a new choice */
  repeats?: boolean
}

export interface SelectField<R> extends Choice<R, Text | boolean> {
  /** "select-search" offers a search however short the list is */
  type: 'select' | 'select-search'
}

export interface MultipleField<R> extends Choice<R, readonly Text[]> {
  type: 'select-multiple'
  /** most choices */
  maxCount?: number
}

/** "Y" or "N" */
export interface SwitchField<R> extends Valued<R, string> {
  type: 'switch'
}

/** A field that opens a page. */
export interface PageField<R> extends Valued<R, unknown> {
  type: 'to-page'
  url: Address
  /** what the page is asked; a text says what must be given first */
  query?: (values: R) => object | string
  /** records for the page */
  handOver?: (values: R) => object
  /** the values that follow from what the page answers */
  takes?: (answer: never, values: R) => Partial<R>
  /** key of the text that is shown */
  showValueKey?: KeyOf<R>
  /** that text is an amount in yuan */
  isAmount?: boolean
  /** shown without such a text, once there is a value */
  filledText?: string
  /** a locked field still opens its page, to read */
  disabledIsTo?: boolean
  /** a tap goes back to the page before */
  isToBack?: boolean
  /** of the shown text */
  color?: string
}

export interface DateField<R> extends Valued<R, string | readonly string[]> {
  /** "time-picker": a date with its time */
  type: 'date-picker' | 'time-picker'
  /** two dates or times in place of one */
  isRange?: boolean
  /** none later than now */
  past?: boolean
  /** the date may be "长期", which has no end */
  endless?: boolean
}

/** Two numbers, amounts or dates, from and to. */
export interface RangeField<R> extends Common<R> {
  type: 'section'
  frontName: KeyOf<R, Text>
  queenName: KeyOf<R, Text>
  inputType?: 'date' | 'money'
}

export interface ColorField<R> extends Valued<R, string> {
  type: 'car-color'
}

export interface BankField<R> extends Valued<R, string> {
  /** the bank, or the city of its branch */
  type: 'select-bank' | 'select-city'
  /** where the record holds the account; as it holds a buyer's when absent */
  account?: AccountKeys
}

/** Province, city and district. */
export interface RegionField<R> extends Valued<R, string> {
  type: 'select-region'
  /** keys under which they are kept beside the text; without one for the district only a city is chosen */
  region: { province: KeyOf<R>; city: KeyOf<R>; district?: KeyOf<R> }
}

export interface FileField<R> extends Common<R> {
  /** files in a labelled row, or on their own with the label as caption */
  type: 'file' | 'aloneFile'
  /** its name in the company's configuration */
  name?: string
  /** code of the file group that the field holds */
  fileType: string
  /** most files */
  max: number
  /** where files may come from, with commas: camera, album, wx-file, video */
  sourceType?: string
  /** caption of the empty tile */
  defaultLable?: string
  /** false takes one picture at a time; for files in a group */
  continuousCamera?: boolean
  reads?: Reading<R>
}

/** File fields in a row. */
export interface GroupField<R> extends Row<R> {
  type: 'group'
  items: FileField<R>[]
}

/** Photos, each kind in a tile. */
export interface TilesField<R> extends Row<R> {
  type: 'tiles'
  tiles: PhotoSlot<R>[]
}

/** Further signers of a contract. */
export interface SignersField<R> extends Common<R> {
  type: 'customSign'
  name: KeyOf<R, readonly ContractSigner[]>
  /** key of the contract template whose signers are asked for */
  templateCode: KeyOf<R, string>
}

/** Drawn by the page, in the slot of its name. */
export interface OwnField<R> extends Common<R> {
  type: 'own'
  name: string
}

/** One row of a form that fills in a record `R`. Rows fit into the form of every record that has their keys. */
export type Field<R> =
  | TitleField<R>
  | TextField<R>
  | SelectField<R>
  | MultipleField<R>
  | SwitchField<R>
  | PageField<R>
  | DateField<R>
  | RangeField<R>
  | ColorField<R>
  | BankField<R>
  | RegionField<R>
  | FileField<R>
  | GroupField<R>
  | TilesField<R>
  | SignersField<R>
  | OwnField<R>
