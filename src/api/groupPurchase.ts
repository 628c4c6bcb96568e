import { endpoint } from './endpoint'

/** A VIN for a new car that has none yet. */
export const generateVin = endpoint<void, string>('GET /app/carCtrlPurc/generateVin')
