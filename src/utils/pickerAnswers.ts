type Query = Partial<Record<string, string>>
type Fields = Record<string, unknown>

/** What the form field that opened a picker is answered, under its name. */
export interface ToPageResult {
  toPageKey: string
  /** values for the form */
  value: Fields
  /** what the field shows */
  showValue: string
}

/** A change that the back end makes once the user has agreed. */
export interface Change {
  title: string
  question: string
  send: () => Promise<unknown>
  done?: string
}

/** One way to answer a choice. A picker tries its rows in order; the first that fits the page's query answers. */
export type PickerAnswer<Choice> = {
  /** query values that the row needs: one, one of several, or any at all; without them it always fits */
  when?: Record<string, string | string[] | true>
} & (
  | {
      /** values for the form whose field opened the picker */
      toField: (choice: Choice) => Fields
    }
  | {
      /** values for the records that the page below offers, by the record's name; in a list by row number */
      write: (choice: Choice, query: Query) => Record<string, Fields>
    }
  | {
      /** name of an answer that has a form of its own */
      event: string
      /** the choice itself when absent */
      payload?: (choice: Choice, query: Query) => unknown
    }
  | { change: (choice: Choice, query: Query) => Change }
)

const fits = (value = '', wanted: string | string[] | true) =>
  wanted === true ? value !== '' : [wanted].flat().includes(value)

export const answerFor = <Choice>(answers: PickerAnswer<Choice>[], query: Query) =>
  answers.find(({ when = {} }) => Object.entries(when).every(([name, wanted]) => fits(query[name], wanted)))
