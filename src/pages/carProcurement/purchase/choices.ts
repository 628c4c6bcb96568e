import { ownAccount } from '@/api/payee'
import type { PurchaseApplication, StoredPurchase } from '@/api/purchase'
import { noBroker } from './application'

const noReplacedCar = {
  replaceVinNo: '',
  replaceCarNo: '',
  replaceCarOrderNo: '',
  replaceCarBrand: '',
  replaceCarSellAmt: '',
  replaceCarPurcDdtAmt: '',
  replaceDisabled: false,
}

/** In another trade mode neither the parties nor the contract hold. */
const newTrade = {
  templateCode: '',
  contractFormParms: '',
  traderId: '',
  traderName: '',
  ...noBroker,
}

/** A consigned car comes from a person, without partners and without another car in exchange. */
const consigned = {
  carReplaceFlg: 'N',
  partnershipCarFlg: 'N',
  signSaleVo: { sellerTyp: '01', ...ownAccount({ kind: '01' }) },
}

type Name = keyof PurchaseApplication
type Changes = (value: unknown, record: PurchaseApplication, usualBroker: string) => StoredPurchase

const changes: { [N in Name]?: Changes } = {
  deptId: () => ({ traderName: '' }),
  ownerAccProperty: (mode, { replaceCarOrderNo, carReplaceFlg }, usualBroker) => ({
    ...newTrade,
    brokerId: mode === 'PRIVATE' ? usualBroker : '',
    carReplaceFlg: replaceCarOrderNo ? 'Y' : carReplaceFlg,
    ...(mode === 'DELETGATE_SELL' && consigned),
  }),
  purcSignMethod: (method) => ({ signSaleVo: { legalSignFlg: method === 'ONLINE' ? 'Y' : 'N' } }),
}

/** Those on which others hang. */
export const ruling = Object.keys(changes) as Name[]

/**
 * What a choice changes in the rest of the purchase.
 * @param usualBroker the one that the company presets
 */
export function changesBy(name: Name, value: unknown, record: PurchaseApplication, usualBroker = '') {
  const changed = changes[name]?.(value, record, usualBroker)
  const isExchange = (changed?.carReplaceFlg ?? record.carReplaceFlg) !== 'N'
  return isExchange ? { ...changed } : { ...changed, ...noReplacedCar }
}
