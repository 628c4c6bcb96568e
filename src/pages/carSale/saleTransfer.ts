import { commitTransferOwner, queryTransferOwner } from '@/api/titleTransfer'
import { optional, required } from '@/components/forms/rules/rules'
import { text } from '@/components/forms/template/fields'
import { approvals } from '@/dict/approval'
import { fileTypes } from '@/dict/fileTypes'
import { licenceSlot, type Transfer, transferRows } from '@/pages/carEnter/transfer/transfer'

/** The title passes to the buyer. */
export const saleTransfer: Transfer = {
  ordTaskType: approvals.saleTitle,
  formTyp: 'carTrans',
  detail: queryTransferOwner,
  apply: commitTransferOwner,
  fileTypes: [
    fileTypes.drivingLicenceSold,
    fileTypes.registrationSold,
    fileTypes.furtherPapersSold,
    fileTypes.saleInvoice,
    fileTypes.compulsoryInsurance,
    fileTypes.transfereeIdFront,
    fileTypes.transfereeIdBack,
  ],
  againFirst: true,
  opinion: text('transferAuditDesc', '卖出过户审核回退处理意见', {
    disabled: true,
    placeholder: '请输入卖出过户审核回退处理意见',
  }),
  rows: transferRows(
    text('transferOwnerDesc', '情况说明', {
      inputType: 'textarea',
      placeholder: '请输入卖出过户相关的信息，例如客户手机号',
      rule: required('请输入卖出过户相关的信息，例如客户手机号'),
    }),
    [
      text('registrationNo', '机动车登记证编号', { rule: optional('请输入机动车登记证编号') }),
      text('transOwnerAddr', '过户地', { defaultShow: true, rule: optional('请输入过户地') }),
      text('transOwnerFee', '过户费用(元)', {
        inputType: 'money',
        showsZero: true,
        defaultShow: true,
        rule: optional('请输入过户费用'),
      }),
    ],
  ),
  slots: [
    licenceSlot(fileTypes.drivingLicenceSold, '行驶证(卖出过户)'),
    { fileType: fileTypes.registrationSold, label: '机动车登记证(卖出过户)', type: 'list', required: true },
    { fileType: fileTypes.saleInvoice, label: '售车发票' },
    { fileType: fileTypes.furtherPapersSold, label: '其他照片', type: 'list' },
    { fileType: fileTypes.transfereeIdFront, label: '受让人身份证正面' },
    { fileType: fileTypes.transfereeIdBack, label: '受让人身份证反面' },
    { fileType: fileTypes.compulsoryInsurance, label: '交强险保单' },
  ],
}
