import { toast } from '@/platform/toast'

/** Tells the user of the first condition that isn't met; true when all are. */
export function allMet(...conditions: [met: unknown, message: string][]) {
  const broken = conditions.find(([met]) => !met)
  if (broken) void toast(broken[1])
  return !broken
}
