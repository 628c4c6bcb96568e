import {
  bankCard,
  businessLicense,
  cardBin,
  identityCard,
  invoiceCheck,
  invoiceFeeOcr,
  qryInvoiceDetail,
  vehicleCertificate,
  vehicleLicense,
  vehicleRegistration,
  type FeeInvoice,
} from '@/api/recognition'
import { answer, refuse } from './core/answer'
import { newNumber, Records } from './core/records'
import { files } from './core/files'
import { banks } from './sample/banks'
import { vinOfOne } from './sample/carModels'
import * as sample from './sample/recognition'

/** Whatever a picture shows, the sample document of the wanted kind is read from it. */
answer(identityCard, ({ picType, cerType = '' }) =>
  picType === '01' ? (sample.permits[cerType] ?? sample.portraitSide) : sample.emblemSide,
)
answer(businessLicense, () => sample.licenseOfCompany)
answer(bankCard, () => ({ bankCardNumber: sample.bankCardNumber }))
answer(vehicleLicense, ({ type }) => (type === 'VIN' ? { vinNo: vinOfOne } : sample.licenseOfCar))
answer(vehicleRegistration, () => ({ registrationNo: sample.registrationNo }))
answer(vehicleCertificate, () => sample.certificate)

export const invoices = new Records<FeeInvoice>('applyNo')

answer(invoiceFeeOcr, ({ filePath }, { user }) => {
  const file = { filePath, ossFilePathList: files.get(filePath)?.picPaths ?? [] }
  return invoices.add({
    applyNo: newNumber('FP'),
    uploadUserName: user.name,
    uploadTime: new Date().toLocaleString('sv'),
    kvrsFileRespVos: [{ fileType: '1042', filePathVoList: [file] }],
    ocrInvoiceInfoRspVo: sample.invoiceContent,
    invoiceStatus: 'INIT',
    invoiceCheckStatus: 'CHECK_SUCC',
  })
})

const invoiceOf = (applyNo: string) => invoices.get(applyNo) ?? refuse('发票不存在')

answer(qryInvoiceDetail, ({ applyNo }) => invoiceOf(applyNo))
answer(invoiceCheck, ({ applyNo }) => void (invoiceOf(applyNo).invoiceCheckStatus = 'CHECK_SUCC'))

answer(cardBin, ({ bankNo }) => {
  const bank = banks.find(({ debit, credit }) => [debit, credit].includes(bankNo.slice(0, 6)))
  if (!bank || bankNo.length < 13) return refuse('银行卡号不正确', 'CHNL10018')
  return { issuingBankNm: bank.name, cardTyp: bankNo.startsWith(bank.debit) ? '借记卡' : '贷记卡' }
})
