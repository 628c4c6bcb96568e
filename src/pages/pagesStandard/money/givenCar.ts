interface Query {
  carOrderNo?: string
  carBrand?: string
  qryType?: string
}

/** The car for which a form was opened, with the purpose of the money. Without both the form begins empty. */
export const givenCar = ({ carOrderNo, carBrand = '', qryType: jrnType }: Query) =>
  carOrderNo && jrnType ? { carOrderNo, carBrand, jrnType } : undefined
