import type { Endpoint } from '@/api/endpoint'
import { yesNo } from '@/dict/general'
import type { AnswerOf, Given, QueryOf, Route } from '@/routes'
import { type Choices, optionsOf } from '@/utils/options'
import type { FieldSettings, FormTemplateField, ParamBinding } from './formTemplate'

/** Fields that most templates have, in short. */
export const title = (label: string): FormTemplateField => ({ type: 'title', label })

export const text = (name: string, label: string, more?: FieldSettings): FormTemplateField => ({
  type: 'text',
  name,
  label,
  ...more,
})

type SelectSettings = Omit<FieldSettings, 'options'> & { options?: Choices }

export const select = (name: string, label: string, { options, ...more }: SelectSettings = {}): FormTemplateField => ({
  type: 'select',
  name,
  label,
  ...(options && { options: optionsOf(options) }),
  ...more,
})

/** For a select that always has an answer. */
export const yesOrNo = { options: yesNo, clear: false }

export const date = (name: string, label: string, more?: FieldSettings): FormTemplateField => ({
  type: 'date-picker',
  name,
  label,
  ...more,
})

/** The named fields of a template in this order, each with what is different about it here. */
export const picked = (template: FormTemplateField[], changes: Record<string, FieldSettings>) =>
  Object.entries(changes).map(([name, change]): FormTemplateField => ({
    ...template.find((field) => field.name === name)!,
    ...change,
  }))

/** Changes of fields and photos, by their label. */
export type Changes = Record<string, FieldSettings>

/** The template with what is different about some of its fields here. */
export const changed = (template: FormTemplateField[], changes: Changes) =>
  template.map((field): FormTemplateField => ({
    ...field,
    ...changes[field.label ?? ''],
    tiles: field.tiles?.map((tile) => ({ ...tile, ...changes[tile.label] })),
  }))

/** Options that the back end lists, with the keys of their label and value. `bound` sends values of the form along. */
export const asks = <In, Row>(
  {
    method,
    path,
    options: { isPC },
  }: Pick<Endpoint<never, unknown, In, Row[]>, 'method' | 'path' | 'options' | 'wire'>,
  [label, value]: (keyof Row & string)[],
  query?: Partial<NoInfer<In>>,
  bound: (ParamBinding & { name: keyof NoInfer<In> })[] = [],
): FieldSettings => ({
  isRequestData: true,
  requestInfo: {
    requestUrl: path,
    method: method.toLowerCase() as 'get' | 'post',
    isPC,
    params: [
      ...Object.entries(query ?? {}).map(([name, defaultValue]) => ({ name, valueKey: '', defaultValue })),
      ...bound,
    ],
  },
  valueKey: { label: label!, value: value! },
})

type Values = Record<string, unknown>

/** What a page answers must be taken. */
type Taking<Answer> = [Answer] extends [never] ? object : { takes: (answer: Answer, values: Values) => Values }

/** A field that opens a page. What that answers becomes values of the form, and what `showValueKey` holds is shown. */
export const opens = <R extends Route>(
  name: string,
  label: string,
  route: `/${R}`,
  {
    query,
    params = [],
    ...more
  }: Omit<FieldSettings, 'takes'> & { query?: Partial<Given<QueryOf<R>>> } & Taking<AnswerOf<R>>,
): FormTemplateField => ({
  type: 'to-page',
  name,
  label,
  url: route,
  placeholder: '请选择',
  showValueKey: name,
  params: [
    ...Object.entries(query ?? {}).map(([name, defaultValue]) => ({ name, valueKey: '', defaultValue })),
    ...params,
  ],
  ...more,
})

/** A member of the staff, whose name and number the form keeps under these keys. */
export const colleague = (
  name: string,
  label: string,
  [nameKey, numberKey]: [string, string],
  more?: Omit<FieldSettings, 'takes'>,
): FormTemplateField =>
  opens(name, label, '/pages/preSellAdd/operList', {
    query: { title: label },
    showValueKey: nameKey,
    takes: (person) => ({ [nameKey]: person.name, [numberKey]: person.carUsrId }),
    ...more,
  })

/** A form that the company has designed for a scene, filled in on a page of its own. */
export const designed = (name: string, label: string, scene: string, params: ParamBinding[] = []): FormTemplateField =>
  opens(name, label, '/pages/fromH5/index', {
    query: { val: scene },
    params: [...params, { name: 'formData', valueKey: name, toJSON: true }],
    takes: (values) => ({ [name]: values }),
    placeholder: '请输入',
    showValueKey: undefined,
    filledText: '已输入',
  })

/** The fields of its own that a contract may have, by the key of its template. Some contracts have no scene. */
export const designedContract = (name: string, scene: string, templateKey: string, more: ParamBinding[] = []) =>
  designed(name, '电子合同补充字段', scene, [
    { name: 'templateCode', valueKey: templateKey, required: true, missing: '请选择电子合同' },
    ...more,
  ])

/** One picture. */
export const photo = (name: string, label: string, fileType: string, more?: FieldSettings): FormTemplateField => ({
  type: 'file',
  name,
  label,
  fileType,
  max: 1,
  ...more,
})

/** Documents, which may also come from a chat. */
export const papers = (fileType: string, label: string, more?: FieldSettings): FormTemplateField => ({
  type: 'file',
  fileType,
  label,
  max: 10,
  sourceType: 'camera,album,wx-file',
  ...more,
})

/** Where the values read from a document go: `fills({ idCardNo: 'perIdCard' })`. */
export const fills = (keys: Record<string, string>) =>
  Object.entries(keys).map(([ocrValueKey, valueKey]) => ({ ocrValueKey, valueKey }))

export const readsIdCard = (ocrData: string, keys: Record<string, string>) => ({
  ocrType: 'idCardFace',
  ocrData,
  orcMap: fills(keys),
})

export const readsLicence = (keys: Record<string, string>) => ({ ocrType: 'businessLicense', orcMap: fills(keys) })
