import type { FieldRules } from '@/components/forms/rules/rules'
import type { OptionItem } from '@/dict/types'
import type { Address } from '@/routes'
import type { AccountKeys } from './accountKeys'

export type FieldType =
  | 'title'
  | 'text'
  | 'select'
  | 'select-search'
  | 'select-multiple'
  /** "Y" or "N" */
  | 'switch'
  | 'to-page'
  /** page field for the trade party, complete by itself */
  | 'to-trade-page'
  | 'date-picker'
  | 'time-picker'
  /** two numbers, from and to */
  | 'section'
  | 'car-color'
  | 'select-bank'
  /** of a bank's branch */
  | 'select-city'
  /** province, city and district */
  | 'select-region'
  /** files in a labelled row */
  | 'file'
  /** files on their own, the label as caption */
  | 'aloneFile'
  /** a row of file fields */
  | 'group'
  /** further signers of a contract */
  | 'customSign'
  /** photos, each kind in a tile */
  | 'tiles'
  /** drawn by the page, in the slot of its name */
  | 'own'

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
  | 'phone'
  | 'number'
  | 'idCardNo'
  | 'bankCardNo'
  /** two dates, for a section */
  | 'date'

/** A parameter of a request or a page, taken from the form's values. */
export interface ParamBinding {
  name: string
  /** key of the value; empty when only the default is meant */
  valueKey: string
  /** nothing is asked or opened without it */
  required?: boolean
  /** said then, in place of the standard message */
  missing?: string
  defaultValue?: unknown
  /** pages only: a record, which is handed over on opening */
  toJSON?: boolean
}

/** How the options of a field are loaded. */
interface OptionRequest {
  requestUrl: string
  method: 'get' | 'post'
  params?: ParamBinding[]
  /** the management back end answers */
  isPC?: boolean
  /** key of the rows in the reply's data; the data itself when absent */
  responseFiled?: string
}

/** A place for photos, written in the former way. */
export interface FormerPhotoSlot extends Pick<
  FieldSettings,
  'ocrType' | 'ocrData' | 'orcMap' | 'mayRead' | 'max' | 'showWhen'
> {
  fileType: string
  label: string
  disabled?: boolean
  type?: 'list' | 'video'
  pathKey?: string
  describes?: string[]
  required?: boolean
  name?: string
  defaultShow?: boolean
  reads?: object
}

/** Patterns are regular expressions as text; they match anywhere in a value unless they anchor themselves. */
export interface FieldSettings {
  /** key of the value; files go by `fileType` instead */
  name?: string
  label?: string
  placeholder?: string
  disabled?: boolean
  /** tells whether the field is locked for now */
  lockedWhen?: (values: Record<string, unknown>) => boolean
  /** put into an empty field when the form starts */
  defaultValue?: unknown

  /** marked as required, and checked unless there is a rule */
  required?: boolean
  /** no star tells that it is required */
  unmarked?: boolean
  /** what is checked, in place of all other settings; its message also stands below the field */
  rule?: FieldRules
  /** key of another value that makes the field required: when it fits `requiredAtValue`, or is empty without one */
  requiredBy?: string
  requiredAtValue?: string
  /** key of another value that shows the field: when it fits `showAtValue`, or is empty without one */
  showBy?: string
  showAtValue?: string | boolean
  /** without `showBy`: shown when all of these hold; a value between slashes is a pattern */
  showList?: { key: string; value: unknown }[]
  /** tells in place of `showBy` and `showList` whether the field is shown */
  showWhen?: (values: Record<string, unknown>) => boolean
  /** false hides the field unless the company's configuration shows it */
  defaultShow?: boolean
  /** sent as null while hidden */
  isClear?: boolean
  /** said in place of the standard messages */
  errorMsg?: string
  /** pattern of a value that isn't empty; some input types have their own */
  regExp?: string

  inputType?: InputType
  maxLength?: number
  /** of an amount; 2 when absent */
  decimalPlaces?: number
  /** largest amount or figure */
  maxValue?: number
  /** an amount that is the number 0 is shown too */
  showsZero?: boolean
  /** of a title: label of a button beside it, whose taps are told like a choice */
  button?: string
  /** a line below the field */
  labelTip?: string
  /** icon after the label; a tap says `labelExplain` or opens `labelPage` */
  labelIcon?: string
  labelExplain?: string
  labelPage?: Address
  /** the read-only row offers to copy the value */
  showCopy?: boolean

  options?: OptionItem[]
  /** the page loads the options itself: a tap on the field asks for them once more if they haven't come */
  askAgain?: () => unknown
  /** the options come from the back end, as `requestInfo` says */
  isRequestData?: boolean
  requestInfo?: OptionRequest
  /** keys of a loaded row that hold an option's label and value */
  valueKey?: { label: string; value: string }
  /** only these values are offered */
  maySelect?: OptionItem['value'][]
  mayNotSelect?: OptionItem['value'][]
  /** offers to clear the choice */
  clear?: boolean
  /** values that a new choice sets to null */
  clearValueKey?: string[]
  /** the same option chosen once more is a new choice */
  repeats?: boolean
  /** title of the sheet with the options, or of the keypad */
  sheetTitle?: string
  /** most choices of a multiple choice */
  maxCount?: number

  /** page that a tap opens */
  url?: Address
  /** the values that follow from what the page answers */
  takes?: (answer: never, values: Record<string, unknown>) => Record<string, unknown>
  params?: ParamBinding[]
  /** key of the text that a page field shows */
  showValueKey?: string
  /** shown without such a text, once there is a value */
  filledText?: string
  /** a locked field still opens its page, to read */
  disabledIsTo?: boolean
  /** a tap goes back to the page before */
  isToBack?: boolean
  /** of the shown text */
  color?: string

  /** code of the file group that the field holds */
  fileType?: string
  /** most files */
  max?: number
  /** where files may come from, with commas: camera, album, wx-file, video */
  sourceType?: string
  /** caption of the empty tile */
  defaultLable?: string
  /** false takes one picture at a time; for files in a group */
  continuousCamera?: boolean
  /** kind of document that is read from the pictures */
  ocrType?: string
  /** key of the value that tells the kind of identity document */
  ocrData?: string
  /** which value that was read goes where; `ifEmpty`: not over one that is there */
  orcMap?: { ocrValueKey: string; valueKey: string; ifEmpty?: boolean }[]
  /** asked before the record takes what was read */
  mayRead?: (read: Record<string, unknown>, record: object) => boolean | Promise<boolean>
  /** type under which a picture is kept that is taken to read the text */
  keptAs?: string
  /** a full VIN looks up the car's model; "best": without letting the user pick one of several */
  vinToCarBrand?: boolean | 'best'

  /** keys of the two ends of a section */
  frontName?: string
  queenName?: string
  /** two dates or times in place of one */
  isRange?: boolean
  /** no date or time later than now */
  past?: boolean
  /** the date may be "长期", which has no end */
  endless?: boolean
  /** fields of a group */
  items?: FormTemplateField[]
  tiles?: FormerPhotoSlot[]
  /** of a bank and its city: where the record holds the account; as it holds a buyer's when absent */
  account?: AccountKeys
  /** keys under which a region is kept beside its text; without one for the district only a city is chosen */
  region?: { province: string; city: string; district?: string }
  /** key of the contract template whose signers are asked for */
  templateCode?: string
}

type FileField = { type: 'file' | 'aloneFile' } & FieldSettings & Required<Pick<FieldSettings, 'fileType' | 'max'>>
type OtherField = { type: Exclude<FieldType, FileField['type']> } & FieldSettings

/** One field of a form that is drawn from a list. */
export type FormTemplateField = FileField | OtherField
