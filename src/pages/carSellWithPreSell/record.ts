import type { ReplacementCar } from '@/api/orderForm'
import type { QuickEntry } from '@/api/quickEnter'
import type { SaleApplication } from '@/api/sale'
import { sellerNow } from '@/pages/carSell/sale/record'
import { emptyTexts } from '@/utils/emptyTexts'
import { saleForm } from './template/saleForm'

/** A sale that also tells of its car, which may still have to be bought. */
export type ConsignedSale = SaleApplication &
  Pick<QuickEntry, 'vinNo' | 'carModelId' | 'carBodyType'> &
  Pick<ReplacementCar, 'carSellReplaceFlg'>

const texts = saleForm.flatMap(({ name, fileType }) => (name && !fileType ? [name] : []))

export const newSale = () =>
  ({
    ...emptyTexts(texts),
    ...sellerNow(),
    tagIdList: [],
    sellSignerList: [],
    kvrsFileDtoList: [],
  }) as unknown as ConsignedSale
