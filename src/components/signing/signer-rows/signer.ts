import type { ContractSigner } from '@/api/agreement'
import { mobileNumber, withoutBlanks } from '@/utils/typedText'

/** Whom the picker of signers answers: a trading party of our own, or a person or company that often signs. */
export interface PickedSigner {
  /** "P" a trade person, "C" a trading body; a frequent signer has none */
  traderTyp?: string
  name: string
  idCard?: string
  socialCreditCode?: string
  legalBehalf?: string
  behalfCardNo?: string
  behalfPhone?: string
  phone?: string
  /** of a frequent signer */
  type?: ContractSigner['signatoryType']
  certNo?: string
  legalCardNo?: string
}

const person = { name: '姓名', idCard: '身份证号', phone: '手机号' }
const company = {
  name: '名称',
  idCard: '统一社会信用代码',
  legalName: '法人名称',
  legalIdCard: '法人身份证号',
  legalPhone: '法人手机号',
}

/** What must be known of a signer, with its labels. */
export const fieldsOf = ({ signatoryType }: Pick<ContractSigner, 'signatoryType'>) =>
  signatoryType === 'C' ? company : person

/** Phones and documents may be pasted with blanks. */
export const spellingOf = (key: string) =>
  /phone/i.test(key) ? mobileNumber : /card/i.test(key) ? withoutBlanks : undefined

export const isComplete = (signer: ContractSigner) =>
  (Object.keys(fieldsOf(signer)) as (keyof ContractSigner)[]).every((key) => signer[key])

/** The signers that a template asks for, with what was entered for them before. */
export const signersOf = (slots: ContractSigner[], earlier: ContractSigner[]): ContractSigner[] =>
  slots.map((slot) => {
    const known = earlier.find(({ signKey }) => signKey === slot.signKey)
    return {
      ...slot,
      ...known,
      signatoryType: known?.signatoryType || 'P',
      cerType: known?.cerType || 'IDCARD',
    }
  })

const nobody = { name: '', idCard: '', phone: '' }
const noLegal = { legalName: '', legalIdCard: '', legalPhone: '' }

/** What a trading party or a frequent signer says in words of his own, which go to the back end too. */
const ofParty = ['traderTyp', 'traderName', 'socialCreditCode', 'legalBehalf', 'behalfCardNo', 'behalfPhone']
const ofFrequent = ['type', 'certNo', 'legalCardNo', 'address', 'carFiles']
const ofPicked = ['id', 'traderFlg', ...ofParty, ...ofFrequent]

/** The signer's place in the contract, for somebody else. */
const placeOf = (signer: ContractSigner): ContractSigner => ({
  ...signer,
  ...(signer.traderFlg && Object.fromEntries(ofPicked.map((name) => [name, undefined]))),
  ...nobody,
  ...noLegal,
  cerType: 'IDCARD',
})

/** Another type begins with empty fields; a company that was entered by hand keeps its legal representative. */
export const withType = (signer: ContractSigner, signatoryType: ContractSigner['signatoryType']): ContractSigner =>
  signer.traderFlg
    ? { ...placeOf(signer), signatoryType }
    : { ...signer, ...(signatoryType === 'P' && noLegal), ...nobody, signatoryType }

/** What a picked record says under the names of a signer. */
function signerFields(picked: PickedSigner): Partial<ContractSigner> {
  const { traderTyp, phone, behalfCardNo } = picked
  if (traderTyp === 'P')
    return {
      signatoryType: 'P',
      cerType: 'IDCARD',
      idCard: picked.idCard,
      legalIdCard: behalfCardNo,
      legalPhone: phone,
      traderFlg: 'Y',
    }
  if (traderTyp === 'C')
    return {
      signatoryType: 'C',
      idCard: picked.socialCreditCode,
      legalIdCard: behalfCardNo,
      legalPhone: picked.behalfPhone,
      legalName: picked.legalBehalf,
      traderFlg: 'Y',
    }
  return {
    signatoryType: picked.type,
    idCard: picked.certNo,
    legalIdCard: picked.legalCardNo,
    legalPhone: phone,
    traderFlg: 'N',
  }
}

export const withPicked = (signer: ContractSigner, picked: PickedSigner): ContractSigner => ({
  ...placeOf(signer),
  ...picked,
  ...signerFields(picked),
})

/** A partner of the car signs as a person. His document is entered by hand; that of somebody else goes. */
export function withPartner(signer: ContractSigner, { name, phone }: { name: string; phone: string }): ContractSigner {
  const isHis = signer.signatoryType === 'P' && [name, ''].includes(signer.name)
  return { ...(isHis ? signer : withType(signer, 'P')), name, phone }
}
