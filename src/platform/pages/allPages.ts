import type { Component } from 'vue'
import { findRoute } from '@/routes'

/** Page files; a name with a dash is a component that lies beside its pages. */
const files = import.meta.glob(['/src/pages/**/*.vue', '!/src/pages/**/*-*.vue']) as Record<
  string,
  () => Promise<{ default: Component }>
>

/** A page's settings and the way to load it; a page that isn't built yet has none. */
export function findPage(path: string) {
  const settings = findRoute(path)
  return settings && { settings, load: files[`/src/${settings.route}.vue`] }
}
