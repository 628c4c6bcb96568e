/*
 * Answers the requests that read documents from pictures with fixed sample data, and keeps
 * uploaded invoices. invoiceFeeOcr refuses unusable files, otherwise stores an invoice under a new
 * applyNo, by which qryInvoiceDetail and invoiceCheck find it again. The card check works from the
 * table of sample banks.
 */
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
} from '@/api/recognition'
import { answer, refuse } from './core/answer'
import { newNumber, without } from './core/records'
import { now } from './core/time'
import { files } from './core/files'
import { invoiceOf, invoices } from './fees/invoices'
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

/** What a file that can't be an invoice, or none that the tax records know, is refused with. */
const refusals: [ending: RegExp, message: string, code: string][] = [
  [/\.xml$/, '该发票未通过税务局校验，请核实后重新上传', 'FEE_ERR_10001'],
  [/\.(docx?|xlsx?)$/, '未识别到发票信息，请重新上传', 'FEE_ERR_10002'],
]

answer(invoiceFeeOcr, ({ filePath }, { user, company }) => {
  // The endings are tried before anything is stored, so a refused file leaves no invoice. They
  // match lower case at the end of the path: 'a.xlsx' is refused with FEE_ERR_10002.
  for (const [ending, message, code] of refusals) if (ending.test(filePath)) refuse(message, code)
  const file = { filePath, ossFilePathList: files.get(filePath)?.picPaths ?? [] }
  const invoice = invoices.add({
    compId: company.id,
    applyNo: newNumber('FP'),
    uploadUserName: user.name,
    uploadTime: now(),
    kvrsFileRespVos: [{ fileType: '1042', filePathVoList: [file] }],
    ocrInvoiceInfoRspVo: sample.invoiceContent,
    invoiceStatus: 'INIT',
    // The tax records know an electronic invoice from the next day on.
    invoiceCheckStatus: filePath.endsWith('.pdf') ? 'CHECK_FAIL' : 'CHECK_SUCC',
  })
  // compId ties the stored invoice to its company and is taken out of what the caller gets.
  return without(invoice, 'compId')
})

answer(qryInvoiceDetail, ({ applyNo }, caller) => without(invoiceOf(applyNo, caller), 'compId'))
// void keeps the assigned status out of the answer. A PDF that was stored as CHECK_FAIL turns to
// CHECK_SUCC here.
answer(invoiceCheck, ({ applyNo }, caller) => void (invoiceOf(applyNo, caller).invoiceCheckStatus = 'CHECK_SUCC'))

answer(cardBin, ({ bankNo }) => {
  // The first six digits must equal a bank's debit or credit prefix, and the one that matched then
  // decides the card type. A known prefix on a number of 12 digits is still refused.
  const bank = banks.find(({ debit, credit }) => [debit, credit].includes(bankNo.slice(0, 6)))
  if (!bank || bankNo.length < 13) return refuse('银行卡号不正确', 'CHNL10018')
  return { issuingBankNm: bank.name, cardTyp: bankNo.startsWith(bank.debit) ? '借记卡' : '贷记卡' }
})
