import { qryBatchSellCarDetail } from '@/api/batchSale'
import { preSellDetail, sellApplyDetail } from '@/api/preSale'
import { quickEnterDetail, type QuickEntry } from '@/api/quickEnter'
import { orNothing } from '@/api/refusal'
import { layStored } from '@/components/forms/sale/record'
import { takeBodyType } from '@/composables/takeBodyType'
import { wanted } from '@/composables/usePageRecord'
import type { QueryOf } from '@/routes'
import { joinGroups } from '@/utils/files/fileGroups'
import { lay } from '@/utils/lay'
import { type BatchSale, layOrder, newSale } from './record'

type OneCar = Pick<QuickEntry, 'vinNo' | 'carModelId' | 'carBodyType'>
type Sale = BatchSale & OneCar

async function readSale(sale: Sale, carOrderNo: string) {
  const info = await sellApplyDetail({ carOrderNo })
  layStored(sale, info)
  sale.kvrsFileDtoList = joinGroups(info.buyerInfoVo?.kvrsFileDtoList, info.ordCarFiles)
  return info.ordSts
}

async function readPreSale(sale: Sale, carBookOrdNo: string) {
  const { vinNo, name, phone, perCerType, idCardNo, depositAmt } = await preSellDetail({ carBookOrdNo })
  const buyer = { perName: name, perPhone: phone, perCerType, perIdCard: idCardNo }
  lay({ vinNo, ...buyer, sellCarDeposit: depositAmt }, sale)
}

/** What was entered of the car before its sale goes along. */
async function takeCar(sale: Sale) {
  const { kvrsFileDtoList: _, ...entry } = (await orNothing(quickEnterDetail({ vinNo: sale.vinNo }))) ?? {}
  if (entry.vinNo) lay(entry, sale)
  if (sale.carModelId) await takeBodyType(sale)
}

/**
 * Fills the form with what it starts from: a stored sale that is changed, the stored sale of one car, or the pre-sale
 * that is fulfilled. It answers the status of the car's order.
 */
export async function readOrigin(
  form: BatchSale,
  { carBatchSellNo, carOrderNo, carBookOrdNo }: Partial<QueryOf<'pages/carBatchSale/index'>>,
) {
  if (carBatchSellNo) layOrder(await wanted(qryBatchSellCarDetail({ carBatchSellNo })), form)
  if (carBatchSellNo || (!carOrderNo && !carBookOrdNo)) return {}
  const sale = form as Sale
  const ordSts = carOrderNo ? await readSale(sale, carOrderNo) : await readPreSale(sale, carBookOrdNo!)
  if (sale.vinNo) await takeCar(sale)
  const { ownerAccProperty, toDeductRecOrdList, templateCode } = newSale()
  // One car has contracts and remarks of another kind.
  const noContract = { templateCode, contractFormParms: '', sellRemarkFormParms: undefined }
  Object.assign(sale, noContract, { ownerAccProperty, carBookOrdNo: carBookOrdNo ?? '', toDeductRecOrdList })
  return { ordSts }
}
