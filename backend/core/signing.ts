import type { ContractSigner } from '@/api/agreement'
import type { SignerLink } from '@/api/orderRecord'

/** A contract that each of its signers signs on the page of his link. */
export interface Signing {
  contractName: string
  signers: SignerLink[]
  /** address of its document, once there is one */
  documentUrl?: string
  /** runs after the last signature */
  onSigned: () => void
}

const sources: (() => Signing[])[] = []

/** Tells which contracts of a feature are being signed by link. */
export const signByLink = (signings: () => Signing[]) => void sources.push(signings)

const allSignings = () => sources.flatMap((signings) => signings())

/** The contract whose document has this address. */
export const findContract = (address: string) => allSignings().find(({ documentUrl }) => documentUrl === address)

/** A signer with a link of his own, which nobody can guess. */
export const newSigner = (signer: Omit<SignerLink, 'signSealUrl'>): SignerLink => ({
  signStatus: 'P',
  ...signer,
  signSealUrl: `/documents/sign/${crypto.randomUUID()}`,
})

/** Those whom a template asks for sign on their own phones. */
export const linksFor = (signers: ContractSigner[]) =>
  signers.map(({ signName, name }) =>
    newSigner({ signerType: 'SELLER_SIGN', signerTypeName: signName, smsFlag: true, authName: name }),
  )

/** Whom a link leads to, with his contract. */
export function findSigner(link: string) {
  for (const signing of allSignings()) {
    const signer = signing.signers.find(({ signSealUrl }) => signSealUrl === link)
    if (signer) return { signing, signer }
  }
}

/** Signs for a signer; a second time changes nothing. */
export function sign({ signing, signer }: NonNullable<ReturnType<typeof findSigner>>) {
  if (signer.signStatus === 'S') return
  signer.signStatus = 'S'
  if (signing.signers.every(({ signStatus }) => signStatus === 'S')) signing.onSigned()
}
