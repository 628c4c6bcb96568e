import { wholeLink } from '../core/links'
import type { Order } from './record'

/** The address of a contract that was signed electronically. */
export function signedDocument({ contractInfoList }: Order, type: string) {
  // A paper has no signers who got a link.
  const signed = contractInfoList.findLast(
    ({ contractBusiType, contractStatus, signerUrlList }) =>
      contractBusiType === type && contractStatus === 'S' && signerUrlList,
  )
  return signed && wholeLink(signed.contractOssUrl!)
}

/** The contracts on paper of these file types. */
export const papersOf = ({ contractOfflineFiles = [] }: Order, ...types: string[]) =>
  contractOfflineFiles.filter(({ fileType }) => types.includes(fileType))
