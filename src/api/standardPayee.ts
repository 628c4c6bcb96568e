import { endpoint } from './endpoint'
import type { CarPayee } from './payee'
import { type OfCar, ofCar } from './payeeNames'

/**
 * Who is paid by a company of the standard edition: "02" a person, "05" a company. Photos are of types "pos" and "opp";
 * the licence of a company is its "pos".
 */
export type StandardPayee = OfCar<CarPayee>

export const insertPayee = endpoint<StandardPayee>('POST /kvrs/recipient/standardInsert').sends(ofCar.sent<CarPayee>)
export const editPayee = endpoint<StandardPayee>('PUT /kvrs/recipient/standardEdit').sends(ofCar.sent<CarPayee>)
