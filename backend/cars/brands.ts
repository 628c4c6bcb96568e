interface Cars {
  /** the whole name of their model */
  carBrand?: string
  /** how many there are; 1 when absent */
  carNum?: string | number
}

/** How many cars there are of each brand. */
export function brandsOf(cars: Cars[]) {
  const counts = new Map<string, number>()
  for (const { carBrand = '', carNum = 1 } of cars) {
    const brand = carBrand.split(' ')[0]!
    counts.set(brand, (counts.get(brand) ?? 0) + Number(carNum))
  }
  return [...counts].map(([carBrandName, carTotalNum]) => ({ carBrandName, carTotalNum }))
}
