import { ownerAccPropertyClass } from './general'
import type { Codes } from './types'

/** The trade modes that every company has; a custom mode has no label here. */
export const privteClass: Codes = Object.fromEntries(
  Object.entries(ownerAccPropertyClass).filter(([code]) => code !== 'CUSTOM_PRIV'),
)
