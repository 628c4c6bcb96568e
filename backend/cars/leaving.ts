import { now } from '../core/time'
import { applicationsFor } from '../fees/partnerFees'
import { endFee } from './endedFees'
import type { Partner } from './partnership'

/** What a partner of the company has applied to pay for his share ends with it. */
export function endShare({ ordCopartnerNo }: Partner) {
  for (const application of applicationsFor('INNER_COP', ordCopartnerNo)) endFee(application.procInsId, application)
}

export function leave(partner: Partner) {
  partner.leftAt = now()
  endShare(partner)
}
