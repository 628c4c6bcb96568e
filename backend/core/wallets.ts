import { wholeLink } from './links'
import { Records } from './records'

/** An account that its holder opens at the bank himself, on the page of his wallet. */
interface Wallet {
  name: string
  /** whether it waits to be opened */
  isOpening: () => boolean
  /** takes note of whether the bank has opened it */
  onEnd: (isOpen: boolean) => void
}

export const wallets = new Records<Wallet & { key: string }>('key')

/** Where a holder finds his wallet, which nobody else can guess. */
export function walletAddress(wallet: Wallet) {
  const { key } = wallets.add({ ...wallet, key: crypto.randomUUID() })
  return wholeLink(`/documents/wallet/${key}`)
}
