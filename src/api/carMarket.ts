import { endpoint } from './endpoint'

/** Refuses when the car of this order may not be offered to other dealers. */
export const preHandPushCarSource = endpoint<string>('GET /mercApp/carmarket/sourceInfo/preHandPushCarSource/')
