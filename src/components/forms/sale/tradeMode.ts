import type { SaleApplication } from '@/api/sale'

type Trade = Partial<Pick<SaleApplication, 'ownerAccProperty' | 'traderTyp'>>

/** The company's own cars change their trade mode, and brokered ones that a trading body trades. */
export const mayChangeMode = ({ ownerAccProperty, traderTyp }: Trade) =>
  ownerAccProperty === 'PUBLIC' || (ownerAccProperty === 'PRIVATE' && traderTyp === 'C')
