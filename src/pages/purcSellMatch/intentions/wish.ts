import type { BuyingIntention, Wish } from '@/api/intention'
import { colorClass } from '@/dict/colors'
import { rangeText } from '@/utils/format'
import { readJson } from '@/utils/json'

/** What a buyer looks for; nothing is known before it is entered. */
export const wishOf = ({ bizJsonValue }: Pick<BuyingIntention, 'bizJsonValue'>): Partial<Wish> =>
  readJson(bizJsonValue ?? '') ?? {}

export const colorName = (code?: string) => colorClass.find(({ val }) => val === code)?.label ?? code

/** The wished car in one line. */
export const wishedCar = ({ carColor, ...wish }: Partial<Wish>) =>
  [
    rangeText(wish.startVehicleAge, wish.endVehicleAge, '年'),
    colorName(carColor),
    rangeText(wish.startMileage, wish.endMileage, '万公里'),
  ]
    .filter(Boolean)
    .join(' | ')

const day = 86_400_000

/** For how many days a wish still holds, the last one included. */
export const daysLeft = ({ expireDate = '' }: Partial<Wish>, now = Date.now()) =>
  Math.max(0, Math.ceil((Date.parse(expireDate) - now) / day) + 1) || 0
