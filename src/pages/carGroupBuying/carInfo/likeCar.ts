import type { GroupPurchaseCar } from '@/api/groupPurchase'

/** What another car has in common with this one. Several at once are the same but for their number. */
export function likeCar(car: GroupPurchaseCar): Partial<GroupPurchaseCar> {
  const { carInputMethod, carCatetory, carBrand, carModelId, fuelTyp, appeColor } = car
  if (carInputMethod === 'BT') return { ...car, carNum: '' }
  return { carInputMethod, carCatetory, carBrand, carModelId, fuelTyp, appeColor }
}
