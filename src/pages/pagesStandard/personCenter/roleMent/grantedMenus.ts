import type { RoleMenu } from '@/api/role'

export interface MenuRow {
  id: string
  label: string
  /** ids of the menus above it, the nearest first */
  above: string[]
}

/** All menus of a tree, each followed by those below it. */
export const menuRows = (menus: RoleMenu[], above: string[] = []): MenuRow[] =>
  menus.flatMap(({ id, label, children }) => [{ id, label, above }, ...menuRows(children ?? [], [id, ...above])])

/** What is ticked after a change. A menu that is unticked takes those below it along, or they would bring it back. */
export function tickedAfter(rows: MenuRow[], before: string[], ticked: string[]) {
  const unticked = before.filter((id) => !ticked.includes(id))
  const lost = rows.filter(({ above }) => above.some((id) => unticked.includes(id))).map(({ id }) => id)
  return ticked.filter((id) => !lost.includes(id))
}

/** The menus that a role grants: a menu is reached through all those above it. */
export const grantedMenus = (rows: MenuRow[], ticked: string[]) => [
  ...new Set(rows.filter(({ id }) => ticked.includes(id)).flatMap(({ id, above }) => [id, ...above])),
]
