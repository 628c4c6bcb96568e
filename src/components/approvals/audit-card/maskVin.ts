/** A VIN without its middle; a number of less than ten characters stays whole. */
export const maskVin = (vin: string) => vin.replace(/(\w{4})\w*(\w{6})/, '$1***$2')
