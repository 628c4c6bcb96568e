/*
 * Fills the store of parking positions for two companies.
 */
import type { StorePosition } from '@/api/storePosition'
import { type Owned, Records } from '../core/records'

/**
 * The order gives the ids 601 to 605, so new names belong at the end.
 */
const names = ['A区12', 'A区03', 'B区07', 'C区01', '整备车间2号位']

/** Where the companies keep their cars. */
export const positions = new Records<StorePosition & Owned>('id', () => [
  ...names.map((positionNm, index) => ({ compId: 'C1001', id: String(601 + index), positionNm })),
  { compId: 'C1002', id: '651', positionNm: '吴中店' },
])
