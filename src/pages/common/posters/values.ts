import type { CarCosts } from '@/api/priceMark'
import type { SharedCar } from '@/api/share'
import { carColorClass } from '@/dict/colors'

/** What the price tags of a car tell. */
export interface PriceTag {
  car: SharedCar
  costs: CarCosts
  highlights: string[]
  /** the price as this poster tells it, if the car has one */
  price?: string
  /** the exact one, from which the down payment follows. It would give away what another price hides. */
  firstPrice?: string
  /** who offers the car */
  company: string
  /** address of the shared page */
  link: string
}

const isMissing = (value: unknown) => value === undefined || value === null || value === ''
const fact = (label: string, value: unknown, unit = '') => `${label}：${isMissing(value) ? '-' : value}${unit}`
const cell = (value: unknown, unit = '') => (isMissing(value) ? '' : `${value}${unit}`)

/** A name is parted before its model year. Without one it is a single line, and so it is where the year comes first. */
function partName(name = '') {
  const year = name.search(/\b\d{4}\b/)
  const space = year > 0 ? name.lastIndexOf(' ', year) : -1
  return { headline: name.slice(0, Math.max(space, 0)), subLine: name.slice(space + 1) }
}

/** Without needless zeros: 12.50万 becomes 12.5万. Those before a hidden digit are none. */
const shortPrice = (price = '') => price.replace(/(\.\d*[1-9])0+(?=万|$)|\.0+(?=万|$)/, '$1')

function downPayment(price = '') {
  const amount = Number.parseFloat(price)
  // In binary fractions 30 % of 9 is 2.6999999999999997.
  return Number.isNaN(amount) ? '' : `首付约${Number((amount * 0.3).toFixed(8))}万左右`
}

/** All texts of the posters. */
export function valuesOf({ car, costs, highlights, price, firstPrice, company, link }: PriceTag) {
  const registration = fact('首次上牌', car.firstLicDt)
  const mileage = fact('表显里程', car.mileage, '万公里')
  const gearbox = fact('变速箱', car.gearboxNumType)
  const emission = fact('排放标准', car.engineEnvirStandard)
  const dueDates = [fact('年检到期', car.carAnnualInspectDueDt), fact('交强险', car.carCompulsoryInsureDueDt)]
  const priceText = shortPrice(price)
  return {
    ...partName(car.carBrand),
    price: priceText,
    priceNumber: priceText.split('万')[0]!,
    downPayment: price === firstPrice ? downPayment(price) : '',
    vin: car.vinNo?.length === 17 ? `${car.vinNo.slice(0, 6)}*****${car.vinNo.slice(-6)}` : '',
    eightFacts: [
      registration,
      fact('发动机', car.engineType),
      mileage,
      gearbox,
      emission,
      fact('长宽高', car.carSize),
      ...dueDates,
    ],
    sevenFacts: [registration, mileage, gearbox, emission, fact('新车指导价', car.modelGuidePrice, '万'), ...dueDates],
    highlights: highlights.map((text) => `✅ ${text}`),
    description: car.carDescriptionOut ?? '',
    options: car.carOpention ?? '',
    registration: cell(car.firstLicDt),
    mileage: cell(car.mileage, '万'),
    exhaust: cell(car.engineExhaustForFloat),
    color: carColorClass[car.carColor ?? ''] ?? '',
    purchasePrice: cell(costs.inventPurcPrice),
    repairs: cell(costs.inventMtFee),
    taxes: cell(costs.inventTaxFee),
    services: cell(costs.inventServFee),
    contact: car.applyNm ?? '',
    company,
    link,
  }
}

export type PosterValues = ReturnType<typeof valuesOf>
