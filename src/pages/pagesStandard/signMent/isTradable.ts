import type { AgreementCar } from '@/api/standardAgreement'

/** A car that was given up isn't traded any more, and one that is sold isn't sold again ("04"). */
export const isTradable = ({ inventorySts, carStatus }: AgreementCar, typ: string) =>
  inventorySts !== 'ABOLISH' && (typ !== '04' || carStatus !== 'SOLD')
