import type { Endpoint } from '@/api/endpoint'
import { yesNo } from '@/dict/general'
import type { AnswerOf, Given, HandedOver, QueryOf, Route } from '@/routes'
import type { KeyOf } from '@/utils/keys'
import { type Choices, optionsOf } from '@/utils/options'
import type {
  AskedOptions,
  CheckedOnce,
  DateField,
  Field,
  FileField,
  MultipleField,
  PageField,
  SelectField,
  TextField,
  TilesField,
  TitleField,
} from './fieldTypes'

// Fields in short. The list in which they stand tells them their record: `const rows: Field<Customer>[] = [text(…)]`.

/** What may be said of a field beside its name and label. */
export type More<F> = Omit<F, 'type' | 'name' | 'label'> & CheckedOnce

/** The same where a rule is given already. */
export type MoreOfRuled<F> = Omit<More<F>, 'errorMsg' | 'regExp'>

export const title = <R>(label: string, more?: More<TitleField<R>>): TitleField<R> => ({
  type: 'title',
  label,
  ...more,
})

export const text = <R>(name: TextField<R>['name'], label: string, more?: More<TextField<R>>): TextField<R> => ({
  type: 'text',
  name,
  label,
  ...more,
})

/** The number of an identity card, a licence or another paper. */
export const documentNo: typeof text = (name, label, more) => text(name, label, { inputType: 'unspaced', ...more })

type Offered<R, F> = Omit<More<F>, 'options'> & { options?: Choices | AskedOptions<NoInfer<R>> }

const isAsked = <R>(options: Choices | AskedOptions<R>): options is AskedOptions<R> => 'endpoint' in options

const offer = <R>(options?: Choices | AskedOptions<R>) =>
  options && { options: isAsked(options) ? options : optionsOf(options) }

export const select = <R>(
  name: SelectField<R>['name'],
  label: string,
  { options, ...more }: Offered<R, SelectField<R>> = {},
): SelectField<R> => ({ type: 'select', name, label, ...offer(options), ...more })

export const selectSeveral = <R>(
  name: MultipleField<R>['name'],
  label: string,
  { options, ...more }: Offered<R, MultipleField<R>> = {},
): MultipleField<R> => ({ type: 'select-multiple', name, label, ...offer(options), ...more })

/** For a select that always has an answer. */
export const yesOrNo = { options: yesNo, clear: false }

export const date = <R>(name: DateField<R>['name'], label: string, more?: More<DateField<R>>): DateField<R> => ({
  type: 'date-picker',
  name,
  label,
  ...more,
})

export const tiles = <R>(tiles: TilesField<R>['tiles']): TilesField<R> => ({ type: 'tiles', tiles })

/** Options that the back end lists, with the keys of their label and value. */
export const asks = <R, In, Row>(
  endpoint: Endpoint<In, Row[], never, unknown>,
  keys: [keyof Row & string, keyof Row & string],
  query: Partial<NoInfer<In>> | ((values: R) => Partial<NoInfer<In>> | string) = {},
): AskedOptions<R> => ({
  endpoint: endpoint as Endpoint<never, unknown>,
  keys,
  query: typeof query === 'function' ? (query as (values: R) => object | string) : () => query as object,
})

/** What a page answers must be taken. */
type Taking<R, Answer> = [Answer] extends [never]
  ? object
  : { takes: (answer: Answer, values: NoInfer<R>) => Partial<NoInfer<R>> }

type Opening<R, P extends Route> = Omit<More<PageField<R>>, 'takes' | 'url' | 'query' | 'handOver'> & {
  /** what the page is asked; a text says what must be given first */
  query?: Partial<Given<QueryOf<P>>> | ((values: R) => Partial<Given<QueryOf<P>>> | string)
  /** records for the page */
  handOver?: (values: R) => Partial<HandedOver<P>>
} & Taking<R, AnswerOf<P>>

/** A field that opens a page. What that answers becomes values of the form, and what `showValueKey` holds is shown. */
export const opens = <R, P extends Route>(
  name: PageField<R>['name'],
  label: string,
  route: `/${P}`,
  { query = {}, ...more }: Opening<R, P>,
): PageField<R> => ({
  type: 'to-page',
  name,
  label,
  url: route,
  placeholder: '请选择',
  showValueKey: name as KeyOf<R>,
  query: typeof query === 'function' ? query : () => query,
  ...more,
})

/** A member of the staff, whose name and number the form keeps under these keys. */
export const colleague = <R>(
  name: PageField<R>['name'],
  label: string,
  [nameKey, numberKey]: [KeyOf<R, string>, KeyOf<R, string>],
  more?: Partial<More<PageField<R>>>,
): PageField<R> => ({
  ...opens<R, 'pages/preSellAdd/operList'>(name, label, '/pages/preSellAdd/operList', {
    query: { title: label },
    showValueKey: nameKey as KeyOf<R>,
    takes: (person) => ({ [nameKey]: person.name, [numberKey]: person.carUsrId }) as Partial<R>,
    together: [nameKey, numberKey] as KeyOf<R>[],
  }),
  ...more,
})

/** What the page of a designed form is asked, beside its scene. */
type Scene = Partial<Given<QueryOf<'pages/fromH5/index'>>>

/** A form that the company has designed for a scene, filled in on a page of its own. */
export const designed = <R>(
  name: PageField<R>['name'],
  label: string,
  scene: string,
  query: (values: R) => Scene | string = () => ({}),
): PageField<R> => ({
  ...opens<R, 'pages/fromH5/index'>(name, label, '/pages/fromH5/index', {
    query(values) {
      const asked = query(values)
      return typeof asked === 'string' ? asked : { val: scene, ...asked }
    },
    handOver: (values) => ({ formData: values[name as keyof R] }) as Partial<HandedOver<'pages/fromH5/index'>>,
    takes: (values) => ({ [name]: values }) as Partial<R>,
  }),
  placeholder: '请输入',
  showValueKey: undefined,
  filledText: '已输入',
})

/** The fields of its own that a contract may have, by the key of its template. Some contracts have no scene. */
export const designedContract = <R>(
  name: PageField<R>['name'],
  scene: string,
  templateKey: KeyOf<R, string>,
  query?: (values: R) => Scene,
): PageField<R> =>
  designed<R>(name, '电子合同补充字段', scene, (values) => {
    const templateCode = values[templateKey as keyof R] as string | undefined
    return templateCode ? { templateCode, ...query?.(values) } : '请选择电子合同'
  })

/** One picture. */
export const photo = <R>(
  name: string,
  label: string,
  fileType: string,
  more?: Partial<More<FileField<R>>>,
): FileField<R> => ({ type: 'file', name, label, fileType, max: 1, ...more })

/** Documents, which may also come from a chat. */
export const papers = <R>(
  fileType: string,
  label: string,
  more?: Partial<Omit<FileField<R>, 'type' | 'label'>>,
): FileField<R> => ({
  type: 'file',
  fileType,
  label,
  max: 10,
  sourceType: 'camera,album,wx-file',
  ...more,
})

/** What may be different about a field, whatever its kind. */
export type Change<R> = Partial<
  Omit<
    More<TextField<R>> & More<SelectField<R>> & More<PageField<R>> & More<DateField<R>> & { label: string },
    'options' | 'takes'
  >
> & { options?: SelectField<R>['options'] } & CheckedOnce

/** Changes of fields by their names. */
export type Changes<R> = { [K in KeyOf<R>]?: Change<R> }

const changeOf = <R>(changes: Changes<R>, field: Field<R>) =>
  'name' in field && field.name ? changes[field.name as KeyOf<R>] : undefined

/** The rows with what is different about some of them here. */
export const changed = <R>(rows: Field<R>[], changes: Changes<R>) =>
  rows.map((row) => ({ ...row, ...changeOf(changes, row) }) as Field<R>)

/** The named rows in this order, each with what is different about it here. */
export const picked = <R>(rows: Field<R>[], changes: Changes<R>) =>
  Object.entries(changes).map(
    ([name, change]) =>
      ({ ...rows.find((row) => 'name' in row && row.name === name)!, ...(change as Change<R>) }) as Field<R>,
  )
