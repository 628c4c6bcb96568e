import { getOssPaths } from '@/api/file'
import { qryReplaceCarInfo, type ReplacementCar } from '@/api/orderForm'
import { recipientCopy } from '@/api/payee'
import { carDetailQuery, type PurchaseApplication, type StoredPurchase } from '@/api/purchase'
import { quickEnterDetail } from '@/api/quickEnter'
import { orNothing } from '@/api/refusal'
import type { useSlotLists } from '@/composables/useSlotLists'
import { type FileRecord, locateFiles, unlocatedFiles } from '@/utils/files/fileGroups'
import { layOver } from './record'
import type { usePayeeKey } from './usePayeeKey'

interface Page {
  record: PurchaseApplication
  files: ReturnType<typeof useSlotLists>
  payees: ReturnType<typeof usePayeeKey>
}

const replacedCarOf = (exchange: ReplacementCar | undefined): StoredPurchase =>
  exchange?.carPurcReplaceFlg === 'Y'
    ? ({
        carReplaceFlg: 'Y',
        replaceVinNo: exchange.purcReplaceVinNo,
        replaceCarNo: exchange.purcReplaceCarNo,
        replaceCarBrand: exchange.purcReplaceCarBrand,
        replaceCarOrderNo: exchange.purcReplaceCarOrderNo,
        replaceCarPurcDdtAmt: exchange.replaceCarPurcDdtAmt,
        replaceCarSellAmt: exchange.replaceCarSellAmt,
      } as StoredPurchase)
    : {}

/** Fills a purchase form from what the back end keeps: a car, what was entered of it, or a draft. */
export function useStoredPurchase({ record, files, payees }: Page) {
  /** @param isReturn the payees are those of the order itself, else copies of them */
  async function loadCar(carId: string, carOrderNo: string, isReturn: boolean) {
    const [stored, exchange] = await Promise.all([
      carDetailQuery({ carId }),
      carOrderNo ? orNothing(qryReplaceCarInfo({ carOrderNo })) : undefined,
    ])
    const { carFiles, settleAccountCity, ...form } = stored
    const plan = form.purcTyp || record.purcTyp
    layOver(record, { ...form, ...replacedCarOf(exchange), purcTyp: plan })
    record.signSaleVo.selectBankProCity = settleAccountCity ?? ''
    files.load(carFiles)
    if (isReturn || !carOrderNo) return
    const copied = await orNothing(recipientCopy({ carOrderNo }))
    if (copied?.orderNo) void payees.setKey(copied.orderNo)
  }

  let asked = ''
  /** Takes over what was entered of the car with a VIN that the user has given. */
  async function takeEntry(vinNo: string) {
    asked = vinNo
    const entry = await orNothing(quickEnterDetail({ vinNo }))
    if (!entry?.vinNo || asked !== vinNo || record.vinNo.toUpperCase() !== vinNo.toUpperCase()) return
    const { kvrsFileDtoList, ...form } = entry
    files.load(kvrsFileDtoList)
    layOver(record, { ...(form as StoredPurchase), replaceDisabled: (form as StoredPurchase).carReplaceFlg === 'Y' })
  }

  /** Shows the files of a draft, which keeps their stored paths only. */
  async function loadFiles(groups: FileRecord[]) {
    const filePaths = unlocatedFiles(groups)
    const addresses = filePaths.length ? await orNothing(getOssPaths({ filePaths })) : undefined
    files.load(locateFiles(groups, addresses ?? {}))
  }

  return { loadCar, takeEntry, loadFiles }
}
