import account from '@/static/collMode/account.svg'
import bank from '@/static/collMode/bank.svg'
import offline from '@/static/collMode/offline.svg'
import pos from '@/static/collMode/pos.svg'
import scan from '@/static/collMode/scan.svg'
import type { Codes } from './types'

/** Pictures of the ways in which money is collected. */
export const collModeImageClass: Codes = {
  '01': offline,
  '02': pos,
  '03': pos,
  '06': account,
  '07': scan,
  '10': bank,
}
