import { endpoint, listEndpoint } from './endpoint'

export interface BankBranch {
  unionBankName: string
  /** number of the branch */
  unionBankId: string
  bankName: string
  provinceName: string
  cityName: string
}

/** A province with the cities in which a bank has branches. */
export interface BankProvince {
  provinceName: string
  cityNms: string[]
}

export const bankNameListQuery = listEndpoint<void, string>('POST /kvrs/pub/bankName/listQuery')
export const bankCityNameListQuery = endpoint<{ bankName: string }, { proCitys: BankProvince[] }>(
  'POST /kvrs/pub/bankCityName/listQuery',
)
/** The same from the management back end. */
export const bankListQuery = listEndpoint<void, string>('POST /pubbase/pc/bankName/listQuery', { isPC: true })
export const bankCityName = endpoint<{ bankName: string }, { proCitys: BankProvince[] }>(
  'POST /pubbase/pc/bankCityName/listQuery',
  { isPC: true },
)
/** Lists the branches of a bank in a province or city, or those of any bank whose name contains a text. */
export const brBankListQuery = listEndpoint<
  (Pick<BankBranch, 'bankName' | 'provinceName'> & { cityName?: string }) | Pick<BankBranch, 'unionBankName'>,
  BankBranch
>('POST /kvrs/pub/brBank/listQuery')
