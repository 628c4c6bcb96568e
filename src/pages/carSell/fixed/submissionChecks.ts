import type { FieldConfig } from '@/api/appForm'
import type { SaleApplication } from '@/api/sale'
import type { Demand } from '@/composables/useDemands'
import { fileTypes } from '@/dict/fileTypes'
import { isRequired, isShow } from '@/store/permission'
import { isFileTypeWithPath } from '@/utils/files/fileGroups'
import { signsOnline } from './application'

interface Sale {
  application: SaleApplication
  configs?: FieldConfig[]
  /** the company's remark of a sale has fields that must be filled in */
  wantsRemark: boolean
  /** so does the template of the contract */
  asksForFields: boolean
}

/** What must hold beside the rules of the fields, in the order in which it is told. */
export function demandsOn({ application, configs, wantsRemark, asksForFields }: Sale): Demand[] {
  const { sellType, kvrsFileDtoList: photos, carReplaceFlg, replaceCarSellDdtAmt, ...sale } = application
  const hasVideo = isFileTypeWithPath(photos, fileTypes.buyerConsentVideo)
  const wantsVideo = [isShow, isRequired].every((decides) => decides(configs, 'volunteerBuyCarVideo', false))
  const isElectronic = signsOnline(application)
  const tradesIn = carReplaceFlg === 'Y'
  return [
    [fileTypes.buyerConsentVideo, sellType === 'C' || !wantsVideo || hasVideo, '请上传自愿购买车辆视频'],
    ['templateCode', !isElectronic || sale.templateCode, '请选择电子合同'],
    ['sellRemarkFormParms', !wantsRemark || sale.sellRemarkFormParms, '请输入销售备注'],
    ['contractFormParms', !isElectronic || !asksForFields || sale.contractFormParms, '请输入电子合同补充字段'],
    [
      'replaceCarSellDdtAmt',
      !tradesIn || sale.replaceVinNo || String(replaceCarSellDdtAmt ?? ''),
      '请输入销售抵扣金额',
    ],
    ['purcReplaceCarOrderNo', !tradesIn || sale.replaceVinNo || sale.purcReplaceVinNo, '请选择置换车信息'],
  ]
}
