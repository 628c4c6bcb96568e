import type { AgreementCar } from '@/api/standardAgreement'

/** A car that was given up isn't traded any more. One that is sold may need a new contract for that sale. */
export const isTradable = ({ inventorySts }: AgreementCar) => inventorySts !== 'ABOLISH'
