/** A VIN without its middle; a number that is shorter than the ends stays whole. */
export const maskVin = (vin: string) => vin.replace(/(\w{4})\w*(\w{6})/, '$1***$2')
