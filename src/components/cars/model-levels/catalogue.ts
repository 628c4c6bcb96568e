import type { CarBrand, CarModel, CarSerial, ModelEntry } from '@/api/carModel'
import { type Entry, type Group, grouped, idOf } from '@/components/shapes/letter-index/groups'

/** This shape is kept in storage. */
export interface Brand {
  /** first letter */
  brand: string
  name: string
  id: string
  /** address of the logo */
  img?: string
}

export interface Series extends ModelEntry {
  carBrandId: string
}

export const brandsByLetter = <Row extends CarBrand>(rows: Row[]) =>
  grouped(
    rows,
    ({ brandFirstLetter }) => brandFirstLetter,
    ({ brandFirstLetter, carBrandName, carBrandId, carBrandLogo }): Brand => ({
      brand: brandFirstLetter,
      name: carBrandName,
      id: carBrandId,
      img: carBrandLogo,
    }),
  )

export const seriesByMaker = (rows: CarSerial[]) =>
  grouped(
    rows,
    ({ carFctName }) => carFctName,
    ({ carSeriesId, carBrandId, seriesName }): Series => ({ VehicleId: carSeriesId, carBrandId, name: seriesName }),
  )

/** The newest year comes first. */
export function modelsByYear(rows: CarModel[]) {
  const groups = grouped(
    rows,
    ({ modelYear }) => modelYear,
    ({ carModelId: VehicleId, modelName: name, modelGuidePrice }): ModelEntry => ({ VehicleId, name, modelGuidePrice }),
  )
  groups.sort((a, b) => Number(b.letter) - Number(a.letter))
  return groups
}

/** The brands whose name holds the text, in upper or lower case. */
export function brandsNamed(groups: Group<Brand>[], text: string) {
  const wanted = text.trim().toLowerCase()
  return groups
    .map(({ letter, data }) => ({ letter, data: data.filter(({ name }) => name.toLowerCase().includes(wanted)) }))
    .filter(({ data }) => data.length)
}

/** The entry with this id, whichever group holds it. */
export const entryWith = <T extends Entry>(groups: Group<T>[], id: string) =>
  groups.flatMap(({ data }) => data).find((entry) => idOf(entry) === id)
