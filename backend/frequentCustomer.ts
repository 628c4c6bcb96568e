/*
 * Keeps the customers a company deals with often, and lets one stored record serve as seller,
 * buyer, payee or plain customer, as perTyp says. Saving reduces the form of any role to the
 * common record through customerIn, and reading spreads it out again through asSeller, asBuyer or
 * asPayee. Photos lie beside the record under three common types, whatever code the form had for
 * them. Reading, changing and deleting by id go through customerOf with the caller.
 */
import {
  deleteFrqtCust,
  type FrequentCustomer,
  frqtCustList,
  qryFrqtCust,
  saveTraPubFrqtCust,
  type SentCustomer,
} from '@/api/frequentCustomer'
import type { SigningBuyer, SigningSeller } from '@/api/signingParty'
import type { StandardPayee } from '@/api/standardPayee'
import type { FileRecord } from '@/api/files'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { pageOf } from './core/lists'
import { allOwn, findOwn, newNumber, Records } from './core/records'
import type { Caller } from './core/sessions'
import { type Customer, sampleCustomers } from './sample/frequentCustomers'

const customers = new Records<Customer>('id', sampleCustomers)

const customerOf = (id: string, caller: Caller) => findOwn(customers, id, caller) ?? refuse('常用客户不存在')

answer(frqtCustList, (page, caller) => {
  const rows = allOwn(customers, caller).map(({ id, record, files }) => {
    const { name, phone, acctBnk, acctNo, compCode } = record
    // Each photo group turns into a field named after its type, holding the path of its first
    // file, so a group needs at least one file. If two groups share a type, as "143" and "pos" do
    // once saved, the later one shows.
    const photos = files.map(({ fileType, filePathVoList }) => [fileType, filePathVoList[0]!.filePath])
    return { id, name, phone, acctBnk, acctNo, compCode, ...Object.fromEntries(photos) }
  })
  // Reversing comes before paging, so that the first page starts with the end of the whole list
  // and not of one page.
  return pageOf(rows.toReversed(), page)
})

/** One record serves in every role. */
const asSeller = (customer: FrequentCustomer): SigningSeller => ({
  ...(customer.compTyp === 'C'
    ? { sellerTyp: '02', sellerCompCode: customer.compCode, sellerTel: customer.legalPhone }
    : { sellerTyp: '01', sellerIdCrad: customer.idCard, sellerTel: customer.phone }),
  sellerName: customer.name,
  legalNm: customer.legalNm,
  legalIdCard: customer.legalIdCard,
  legalPhone: customer.legalPhone,
  ownerFlg: 'Y',
})

const asBuyer = (customer: FrequentCustomer): SigningBuyer => ({
  ...(customer.compTyp === 'C'
    ? { sellType: 'C', compName: customer.name, buyerCompCode: customer.compCode }
    : { sellType: 'P', perName: customer.name, perIdCard: customer.idCard, perPhone: customer.phone }),
  legalNm: customer.legalNm,
  legalIdCard: customer.legalIdCard,
  legalPhone: customer.legalPhone,
  ownerFlg: 'Y',
})

const asPayee = (record: FrequentCustomer, files: FileRecord[]) => {
  // Picks the groups of one stored type and renames them for the payee form. That form has no
  // place for a licence, so a company's goes out as "idCardPos".
  const paper = (fileType: string, as: string) =>
    files.filter((group) => group.fileType === fileType).map((group) => ({ ...group, fileType: as }))
  const isCompany = record.compTyp === 'C'
  return {
    orderNo: '',
    sellerRecAcctType: record.compTyp,
    sellerRecName: record.name,
    sellerRecIdCardNo: isCompany ? record.legalIdCard : record.idCard,
    sellerRecIdCardStDate: record.idCardStDate,
    sellerRecIdCardEdDate: record.idCardEdDate,
    sellerRecAcct: record.acctNo,
    sellerRecBank: record.acctBnk,
    sellerRecBrBank: record.sellerRecBrBank,
    sellerRecBrBankNo: record.sellerRecBrBankNo,
    sellerRecPhone: record.acctBnkPhone,
    kvrsFileDtoList: isCompany
      ? paper('businessLicense', 'idCardPos')
      : [...paper('idCardPos', 'idCardPos'), ...paper('idCardOpp', 'idCardOpp')],
  }
}

// The id is kept outside the record, so the plain answer adds it after the spread. The answers for
// the three roles carry no id.
answer(qryFrqtCust, ({ id, perTyp }, caller) => {
  const { record, files: kvrsFileRespVos } = customerOf(id, caller)
  if (perTyp === '01') return { signSaleRspVo: { ...asSeller(record), kvrsFileRespVos } }
  if (perTyp === '02') return { signBuyRspVo: { ...asBuyer(record), kvrsFileRespVos } }
  if (perTyp === '03') return { ordRecipientInfoRspVo: asPayee(record, kvrsFileRespVos) }
  return { pubFrqtCustRspVo: { ...record, id, kvrsFileRespVos } }
})

/**
 * The one number on the payee form belongs to the legal representative if the payee is a company,
 * otherwise to the person. Its one phone number fills both phone and acctBnkPhone.
 */
const customerOfPayee = (payee: StandardPayee): Partial<FrequentCustomer> => ({
  ...(payee.sellerRecAcctType === '05'
    ? { compTyp: 'C', legalIdCard: payee.sellerRecIdCardNo }
    : { compTyp: 'P', idCard: payee.sellerRecIdCardNo }),
  name: payee.sellerRecName,
  phone: payee.sellerRecPhone,
  idCardStDate: payee.sellerRecIdCardStDate,
  idCardEdDate: payee.sellerRecIdCardEdDate,
  acctNo: payee.sellerRecAcct,
  acctBnk: payee.sellerRecBank,
  acctBnkPhone: payee.sellerRecPhone,
  sellerRecBrBank: payee.sellerRecBrBank,
  sellerRecBrBankNo: payee.sellerRecBrBankNo,
})

/**
 * Only the plain form, "04", is passed on whole and can bring an id. The other roles are built
 * field by field without one, so saving them makes a new customer each time.
 */
function customerIn(saved: SentCustomer): Partial<FrequentCustomer> {
  if (saved.perTyp === '04') return saved.frqtCustSaveReqVo
  if (saved.perTyp === '03') return customerOfPayee(saved.recipientInsertReqVo)
  if (saved.perTyp === '02') {
    const { sellType, perName, compName, perIdCard, perPhone, buyerCompCode, ...more } = saved.kvrsCarSellReqDto
    const { legalNm, legalIdCard, legalPhone } = more
    const who = sellType === 'C' ? { name: compName, compCode: buyerCompCode } : { name: perName, idCard: perIdCard }
    return { ...who, compTyp: sellType, phone: perPhone, legalNm, legalIdCard, legalPhone }
  }
  const { sellerTyp, sellerName, sellerCompCode, sellerIdCrad, sellerTel, ...more } = saved.signSaleDto
  const { legalNm, legalIdCard, legalPhone } = more
  const who = sellerTyp === '02' ? { compTyp: 'C', compCode: sellerCompCode } : { compTyp: 'P', idCard: sellerIdCrad }
  return { ...who, name: sellerName, phone: sellerTel, legalNm, legalIdCard, legalPhone }
}

/** His papers by the types that the forms have for them: those of a person, then those of a company. */
const papers: Record<string, string[]> = {
  businessLicense: ['152', '153', '219'],
  idCardPos: ['143', '147', '220', '222', '202', 'pos'],
  idCardOpp: ['144', '148', '221', '223', '203', 'opp'],
}
/**
 * Codes in papers that are not listed here count as a person's. Thus "143" and "222" both end as
 * idCardPos, the first for a person and the second for a company.
 */
const ofCompany = ['152', '153', '219', '222', '223', '202', '203']

answer(saveTraPubFrqtCust, (saved, caller) => {
  const record = customerIn(saved)
  if (!record.name) refuse('请输入名称')
  // Looking up the earlier customer here refuses an id that is not the caller's before anything is
  // stored.
  const before = record.id ? customerOf(record.id, caller) : undefined
  const isCompany = record.compTyp === 'C'
  const files = readGroups(saved.kvrsFileDtoList).flatMap((group) => {
    // A company that is paid has its licence in the place of a person's card.
    const fileType = isCompany && group.fileType === 'pos' ? '152' : group.fileType
    // Papers of the other kind are dropped, as are codes that papers does not know. For a company
    // "pos" has become "152" and is kept as businessLicense, while "143" goes; for a person "pos"
    // is kept as idCardPos and "152" goes.
    const isHis = ofCompany.includes(fileType) === isCompany
    const paper = Object.keys(papers).find((name) => papers[name]!.includes(fileType))
    return isHis && paper ? { ...group, fileType: paper } : []
  })
  // Fields that the form leaves out keep their earlier values, but the files are replaced as a
  // whole: photos not sent again are gone.
  customers.add({
    id: before?.id ?? newNumber('KH'),
    compId: caller.company.id,
    record: { ...before?.record, ...record } as FrequentCustomer,
    files,
  })
  return { msg: before ? '修改成功' : '保存成功' }
})

answer(deleteFrqtCust, ({ id }, caller) => void customers.delete(customerOf(id, caller).id))
