import { beforeEach, vi } from 'vitest'

// Node has nothing to draw a message on. The kit would only arrive during a later test, and fail there.
vi.mock('@/platform/toast-kit', () => ({}))

// Node has no localStorage; tests get one that starts empty.
const stored = new Map<string, string>()
globalThis.localStorage = {
  getItem: (key) => stored.get(key) ?? null,
  setItem: (key, value) => void stored.set(key, String(value)),
  removeItem: (key) => void stored.delete(key),
  clear: () => stored.clear(),
  key: (index) => [...stored.keys()][index] ?? null,
  get length() {
    return stored.size
  },
}

beforeEach(() => stored.clear())
