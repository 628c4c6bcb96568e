/*
 * Sets the order of the form's sections: trade, buyer, car, contract.
 */
import { buyerRows } from './buyerRows'
import { carRows } from './carRows'
import { contractRows } from './contractRows'
import { tradeRows } from './tradeRows'

export const saleForm = [...tradeRows, ...buyerRows, ...carRows, ...contractRows]
