import { watch } from 'vue'
import type { SaleApplication } from '@/api/sale'

type Signing = Pick<SaleApplication, 'sellSignMethod' | 'legalSignFlg'>

/** The legal representative of a company signs for it wherever a contract is electronic. */
export const useLegalSigner = (sale: Signing) =>
  watch(
    () => [sale.sellSignMethod, sale.legalSignFlg],
    () => (sale.legalSignFlg = sale.sellSignMethod === 'ONLINE' ? 'Y' : 'N'),
    { immediate: true },
  )
