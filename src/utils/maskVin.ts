/** A VIN without its middle; a number that is shorter than the ends stays whole. */
export const maskVin = (vin: string, end = 6) => vin.replace(new RegExp(`(\\w{4})\\w*(\\w{${end}})`), '$1***$2')
