/** A name with those below it: a province with its cities. */
export interface NamedNode {
  name: string
  below?: NamedNode[]
}

/** The columns of a wheel that stands at these names. A column without a known name stands at its first one. */
export function columnsAt(nodes: NamedNode[], names: (string | undefined)[], count: number) {
  let options = nodes
  return Array.from({ length: count }, (_, level) => {
    const current = options.find(({ name }) => name === names[level]) ?? options[0]
    const column = { names: options.map(({ name }) => name), current: current?.name ?? '' }
    options = current?.below ?? []
    return column
  })
}

/** The names that still hold once one column was turned: those after it start anew. */
export function keptAfterTurn(before: string[], after: string[]) {
  const turned = after.findIndex((name, column) => name !== before[column])
  return turned < 0 ? after : after.slice(0, turned + 1)
}
