import { watch } from 'vue'
import type { SaleApplication } from '@/api/sale'

type Signing = Partial<Pick<SaleApplication, 'sellSignMethod' | 'legalSignFlg'>>

/** The legal representative of a company signs for it wherever a contract is electronic. */
export const setLegalSigner = (sale: Signing) => void (sale.legalSignFlg = sale.sellSignMethod === 'ONLINE' ? 'Y' : 'N')

/** Keeps a sale to that. */
export const useLegalSigner = (sale: Signing) =>
  watch(
    () => [sale.sellSignMethod, sale.legalSignFlg],
    () => setLegalSigner(sale),
    { immediate: true },
  )
