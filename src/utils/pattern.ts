/** A regular expression written outside of the app; nothing when it can't be read. */
export function readPattern(text: string) {
  try {
    return new RegExp(text)
  } catch {
    return undefined
  }
}

/** Whether a value as text fits a pattern. An absent value fits none, and nothing fits one that can't be read. */
export const fits = (value: unknown, pattern: string) =>
  value != null && Boolean(readPattern(pattern)?.test(String(value)))
