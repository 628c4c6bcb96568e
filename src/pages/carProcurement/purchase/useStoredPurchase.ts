import { qryReplaceCarInfo, type ReplacementCar } from '@/api/orderForm'
import { recipientCopy } from '@/api/payee'
import { carDetailQuery, type PurchaseApplication, type StoredPurchase } from '@/api/purchase'
import { quickEnterDetail } from '@/api/quickEnter'
import { orNothing } from '@/api/refusal'
import type { usePayeeKey } from '@/composables/usePayeeKey'
import type { useSlotLists } from '@/composables/useSlotLists'
import { type FileRecord, filesOf, type StoredFile } from '@/api/files'
import { groupOf, unlocatedFiles } from '@/utils/files/fileGroups'
import { setSlot } from '@/utils/files/slotLists'
import { mark } from './application'
import { layEnteredCar } from './enteredCar'
import { layOver } from './record'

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

const uploadOf = ({ filePath, ossFilePathList: picPaths }: StoredFile) => ({ filePath, picPaths })

/** Fills a purchase form from what the back end keeps: a car, what was entered of it, or a draft. */
export function useStoredPurchase({ record, files, payees }: Page) {
  /** @param carOrderNo tells which car was given in exchange */
  async function loadCar(carId: string, carOrderNo?: string) {
    const [stored, exchange] = await Promise.all([
      carDetailQuery({ carId }),
      carOrderNo ? orNothing(qryReplaceCarInfo({ carOrderNo })) : undefined,
    ])
    const { carFiles, ...form } = stored
    const plan = form.purcTyp || record.purcTyp
    // As a number, nothing would count as no price.
    const price = form.purcPrice === 0 ? '0' : form.purcPrice
    layOver(record, { ...form, ...replacedCarOf(exchange), purcTyp: plan, purcPrice: price })
    const seller = record.signSaleVo
    seller.selectBankProCity = form.settleAccountCity || seller.settleAccountCity || seller.selectBankProCity
    void files.load(carFiles)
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

  /** Photos that the user has taken himself stay. */
  function takeFiles(groups: FileRecord[] | undefined) {
    for (const { fileType, filePathList } of files.sentFiles())
      if (filePathList.every((path) => foundFiles.includes(path)))
        setSlot(fileType, filesOf(groupOf(groups, fileType)).map(uploadOf))
    foundFiles = (groups ?? []).flatMap(filesOf).map(({ filePath }) => filePath)
  }

  /** Takes the files of a draft, which keeps their stored paths only. */
  async function loadFiles(groups: FileRecord[]) {
    asked = ''
    await files.load(groups)
    await files.locate(unlocatedFiles(groups).filter((path) => path !== mark))
  }

  return { loadCar, copyPayees, takeEntry, loadFiles }
}
