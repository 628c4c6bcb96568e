/*
 * Describes one kind of `Transfer` as plain data: the calls that read and send it, its approval,
 * its rows and its photo slots. `transferRows` puts the description first and the date and
 * certificate number last, around the rows common to both kinds. Those two and the consent slots
 * are not demanded by themselves; the company's configuration can make them so. Each slot's type
 * also stands in `fileTypes`, so a new slot needs an entry in both.
 */
import { endorseApply, endorseDetail } from '@/api/titleTransfer'
import { optional, required } from '@/components/forms/rules/rules'
import { date, text } from '@/components/forms/template/fields'
import { approvals } from '@/dict/approval'
import { fileTypes } from '@/dict/fileTypes'
import { licenceSlot, type Transfer, transferRows } from './transfer/transfer'

/** The title passes to the dealer. */
export const endorsement: Transfer = {
  ordTaskType: approvals.buyTitle,
  formTyp: 'carEndorse',
  detail: endorseDetail,
  apply: endorseApply,
  fileTypes: [
    fileTypes.registrationBought,
    fileTypes.purchaseInvoice,
    fileTypes.drivingLicenceBought,
    fileTypes.furtherPapersBought,
    fileTypes.transferConsentVideo,
    fileTypes.transferConsentPhotos,
  ],
  opinion: text('auditOpinion', '买入过户审核回退处理意见', {
    disabled: true,
    // `rowsOf` adds this row only to a returned transfer; here it also stays hidden when the
    // opinion is undefined, null or empty.
    showWhen: ({ auditOpinion }) => Boolean(auditOpinion),
  }),
  rows: transferRows(
    text('endorseCdtDesc', '情况说明', {
      inputType: 'textarea',
      placeholder: '请输入买入过户后的相关信息',
      rule: required('请输入买入过户后的相关信息'),
    }),
    [
      date('endorseTime', '买入过户日期', {
        placeholder: '请选择买入过户时间',
        defaultShow: true,
        past: true,
        rule: optional('请选择买入过户时间'),
      }),
      text('registrationNo', '机动车登记证编号', { rule: optional('请输入机动车登记证编号') }),
    ],
  ),
  slots: [
    licenceSlot(fileTypes.drivingLicenceBought, '行驶证(买入过户)'),
    { fileType: fileTypes.registrationBought, label: '机动车登记证(买入过户)', type: 'list', required: true },
    { fileType: fileTypes.purchaseInvoice, label: '购车发票' },
    { fileType: fileTypes.furtherPapersBought, label: '其他照片', type: 'list' },
    {
      name: 'sale_trans_pic',
      defaultShow: false,
      fileType: fileTypes.transferConsentPhotos,
      label: '过户意愿图片（卖出过户）',
      type: 'list',
      missing: '请上传过户意愿图片',
    },
    {
      name: 'sale_trans_video',
      defaultShow: false,
      fileType: fileTypes.transferConsentVideo,
      label: '过户意愿视频（卖出过户）',
      type: 'video',
      missing: '请上传过户意愿视频',
    },
  ],
}
