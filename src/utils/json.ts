/** What a JSON text holds; nothing when it can't be read. */
export function readJson<T>(text: string): T | undefined {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
