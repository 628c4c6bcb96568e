import type { SentFileRecord } from '@/utils/files/fileGroups'
import { endpoint } from './endpoint'

/** As what the customer is read or saved: "01" seller, "02" buyer, "03" payee, "04" the customer's own record */
type Role = '01' | '02' | '03' | '04'

/** Answers the record under the name of its role. */
export const qryFrqtCust = endpoint<
  { id: string; perTyp: Role },
  Partial<Record<'signSaleRspVo' | 'signBuyRspVo' | 'ordRecipientInfoRspVo' | 'pubFrqtCustRspVo', object>>
>('POST /standard/StandardOrder/qryFrqtCust')
export const saveRepPubFrqtCust = endpoint<
  { perTyp: Role; kvrsFileDtoList: SentFileRecord[] } & Partial<
    Record<'signSaleDto' | 'kvrsCarSellReqDto' | 'recipientInsertReqVo' | 'frqtCustSaveReqVo', object>
  >,
  { msg?: string }
>('POST /standard/StandardOrder/saveTraPubFrqtCust')
export const deleteFrqtCust = endpoint<{ id: string }>('POST /standard/StandardOrder/deleteFrqtCust')
