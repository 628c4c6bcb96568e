import { qryReplaceCarInfo, type ReplacementCar } from '@/api/orderForm'
import { accountIn, recipientCopy } from '@/api/payee'
import { carDetailQuery, type PurchaseApplication, type StoredPurchase } from '@/api/purchase'
import { orNothing } from '@/api/refusal'
import { wanted } from '@/composables/usePageRecord'
import type { usePayeeKey } from '@/composables/usePayeeKey'
import { filesInForm } from './files'
import { layOver, leftToNext } from './record'

interface Page {
  record: PurchaseApplication
  payees: ReturnType<typeof usePayeeKey>
}

const replacedCarOf = (exchange: ReplacementCar | undefined): StoredPurchase =>
  exchange?.carPurcReplaceFlg === 'Y'
    ? {
        carReplaceFlg: 'Y',
        replaceVinNo: exchange.purcReplaceVinNo,
        replaceCarNo: exchange.purcReplaceCarNo,
        replaceCarBrand: exchange.purcReplaceCarBrand,
        replaceCarOrderNo: exchange.purcReplaceCarOrderNo,
        replaceCarPurcDdtAmt: exchange.replaceCarPurcDdtAmt,
        replaceCarSellAmt: exchange.replaceCarSellAmt,
      }
    : {}

/** Fills a purchase form from what the back end keeps of its car. */
export function useStoredPurchase({ record, payees }: Page) {
  /**
   * @param carOrderNo tells which car was given in exchange
   * @param isAnew another order is made of it
   */
  async function loadCar(carId: string, carOrderNo?: string, isAnew = false) {
    const [stored, exchange] = await Promise.all([
      wanted(carDetailQuery({ carId })).then((purchase) => (isAnew ? leftToNext(purchase) : purchase)),
      carOrderNo ? qryReplaceCarInfo({ carOrderNo }) : undefined,
    ])
    const { carFiles, purcOfflineContractFileRspVo: papers, ...form } = stored
    const plan = form.purcTyp || record.purcTyp
    // As a number, nothing would count as no price.
    const price = form.purcPrice === 0 ? '0' : form.purcPrice
    layOver(record, { ...form, ...replacedCarOf(exchange), purcTyp: plan, purcPrice: price })
    const seller = record.signSaleVo
    seller.selectBankProCity = accountIn(form).city || accountIn(seller).city || seller.selectBankProCity
    record.kvrsFileDtoList = filesInForm(carFiles, papers)
  }

  /** A car that is bought once more is paid for to the same people. */
  async function copyPayees(carOrderNo: string) {
    const copied = await orNothing(recipientCopy({ carOrderNo }))
    if (copied?.orderNo) void payees.setKey(copied.orderNo)
  }

  return { loadCar, copyPayees }
}
