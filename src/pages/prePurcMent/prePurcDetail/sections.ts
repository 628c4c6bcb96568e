/*
 * Describes the rows that show a pre-purchase order: its car and trade, the order itself and its
 * seller. A `value` is either the name of a field or a function that picks from the record, and
 * the other properties of a row say how to treat it. `orderRows` takes in `tradeRows`, so a change
 * to those shows in both, while the seller's rows are looked up by a code.
 */
import type { PrePurchaseOrder } from '@/api/prePurchase'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { fileTypes } from '@/dict/fileTypes'
import { ownerAccPropertyClass } from '@/dict/general'
import { prePurcStatus } from '@/dict/prePurchase'
import { labelsOf } from '@/dict/statuses'
import { navigateTo } from '@/platform/pages'

type Row = RecordRow<PrePurchaseOrder>

/** The car and its trade, also of one that is only being chosen. */
export const tradeRows: RecordRow<Pick<PrePurchaseOrder, 'carId' | 'vinNo' | 'ownerAccProperty' | 'traderName'>>[] = [
  {
    label: '关联车辆',
    value: 'vinNo',
    // Opens the car by `carId`, which no row shows; that is why the record type asks for it.
    tap: ({ carId }) => navigateTo('/pages/carMent/detail', { carId }),
  },
  { label: '交易模式', value: 'ownerAccProperty', codes: ownerAccPropertyClass },
  { label: '交易方', value: 'traderName' },
]

export const orderRows: Row[] = [
  ...tradeRows,
  { label: '预估采购价', value: 'purcPrice', money: true },
  { label: '预采时间', value: 'prePurcTime' },
  { label: '预采人', value: 'prePurcUsrName' },
  { label: '采购员', value: 'purcUsrName' },
  { label: '预采状态', value: 'status', codes: labelsOf(prePurcStatus) },
]

/**
 * Photo rows all read the same list, and only `files` tells which type of photo a row wants.
 */
const photos = (label: string, files: string): Row => ({ label, value: 'saleFileRespVoList', files })

/**
 * An order may have no `signSaleVo`; the rows then give undefined instead of throwing.
 */
const person: Row[] = [
  { label: '姓名', value: ({ signSaleVo }) => signSaleVo?.sellerName },
  { label: '身份证号', value: ({ signSaleVo }) => signSaleVo?.sellerIdCrad, copy: true },
  { label: '联系电话', value: ({ signSaleVo }) => signSaleVo?.sellerTel, copy: true },
  photos('身份证人像面', fileTypes.sellerIdFront),
  photos('身份证国徽面', fileTypes.sellerIdBack),
]

/**
 * The name comes from `sellerName` as for a person, but the number from `sellerCompCode`.
 */
const company: Row[] = [
  { label: '姓名', value: ({ signSaleVo }) => signSaleVo?.sellerName },
  { label: '统一社会信用代码', value: ({ signSaleVo }) => signSaleVo?.sellerCompCode, copy: true },
  { label: '联系电话', value: ({ signSaleVo }) => signSaleVo?.sellerTel, copy: true },
  photos('营业执照', fileTypes.sellerBusinessLicence),
  photos('法人身份证人像面', fileTypes.legalIdFront),
  photos('法人身份证国徽面', fileTypes.legalIdBack),
]

/** The seller as a person or as a company. */
export const sellerRows: Record<string, Row[]> = { '01': person, '02': company }
