interface Query {
  carOrderNo?: string
  carBrand?: string
  qryType?: string
  bizNo?: string
}

/**
 * The car for which a form was opened, with the purpose of the money, and with the agreement if it is for one. Without
 * car and purpose the form begins empty.
 */
export const givenCar = ({ carOrderNo, carBrand = '', qryType: jrnType, bizNo }: Query) =>
  carOrderNo && jrnType
    ? { carOrderNo, carBrand, jrnType, ...(bizNo && { bizNo, relatedContractNo: bizNo }) }
    : undefined
