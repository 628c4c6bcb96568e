import type { CheckSettings } from '@/api/inventoryCheck'
import { Records } from '../core/records'

interface StockSettings extends CheckSettings {
  compId: string
  /** stock statuses whose cars a statistic counts, by its key */
  scopes: Record<string, string[]>
}

const settings = (compId: string): StockSettings => ({
  compId,
  inventoryStsList: ['STORAGE', 'LENDOUT'],
  inventoryCycle: '30',
  scopes: { CHECK_PRICE_STS: ['STORAGE', 'LENDOUT', 'ON_ROAD'], CHECK_STORE_STS: ['STORAGE', 'LENDOUT'] },
})

/** How the companies count and check their stock. */
export const stockSettings = new Records<StockSettings>('compId', () => [settings('C1001'), settings('C1002')])
