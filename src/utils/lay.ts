/** Lays stored values over a record. What isn't known, null in a reply, doesn't take away what is there. */
export function lay(stored: object | null | undefined, over: object) {
  const values = over as Record<string, unknown>
  for (const [name, value] of Object.entries(stored ?? {})) values[name] = value ?? values[name] ?? value
}
