import { qryReplaceCarInfo, type ReplacementCar } from '@/api/orderForm'
import { accountIn, recipientCopy } from '@/api/payee'
import { carDetailQuery, type PurchaseApplication, type StoredPurchase } from '@/api/purchase'
import { quickEnterDetail } from '@/api/quickEnter'
import { orNothing } from '@/api/refusal'
import type { usePayeeKey } from '@/composables/usePayeeKey'
import { type FileRecord, filesOf } from '@/api/files'
import { fileTypes } from '@/dict/fileTypes'
import { groupOf } from '@/utils/files/fileGroups'
import { layEnteredCar } from './enteredCar'
import { filesInForm } from './files'
import { layOver } from './record'

interface Page {
  record: PurchaseApplication
  payees: ReturnType<typeof usePayeeKey>
}

const albums: string[] = [fileTypes.photosForCustomers, fileTypes.photosForStaff]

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
  /** @param carOrderNo tells which car was given in exchange */
  async function loadCar(carId: string, carOrderNo?: string) {
    const [stored, exchange] = await Promise.all([
      carDetailQuery({ carId }),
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

  let asked = ''
  /** what the car that was found last has brought */
  let found: Record<string, unknown> = {}
  let foundFiles: string[] = []

  /** Takes over what was entered of the car with a VIN that the user has given. */
  async function takeEntry(vinNo: string) {
    asked = vinNo
    const entry = await orNothing(quickEnterDetail({ vinNo }))
    if (!entry?.vinNo || asked !== vinNo || record.vinNo.toUpperCase() !== vinNo.toUpperCase()) return
    const { kvrsFileDtoList, ...form } = entry
    found = layEnteredCar(record, form, found)
    takeFiles(kvrsFileDtoList)
  }

  /** Photos that the user has taken himself stay; his photos of the car itself follow those that were entered. */
  function takeFiles(groups: FileRecord[] = []) {
    const entered = groups.flatMap(filesOf).map(({ filePath }) => filePath)
    const known = [...foundFiles, ...entered]
    record.kvrsFileDtoList = record.kvrsFileDtoList.map(({ fileType, filePathVoList }) => {
      const own = filePathVoList.filter(({ filePath }) => !known.includes(filePath))
      const brought = own.length && !albums.includes(fileType) ? [] : groupOf(groups, fileType).filePathVoList
      return { fileType, filePathVoList: [...brought, ...own] }
    })
    foundFiles = entered
  }

  return {
    loadCar,
    copyPayees,
    takeEntry,
    /** the form is to hold another purchase, which a car that is still being read would else lie over */
    startAnew: () => void (asked = ''),
  }
}
