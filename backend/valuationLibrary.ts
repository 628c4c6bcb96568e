/*
 * Serves the choice of a car in three steps, brand, series and model, where each list is narrowed
 * by the id picked in the one before. Fields are renamed to what the API calls them.
 */
import { carBrand, carModel, carSerial } from '@/api/valuationLibrary'
import { answer } from './core/answer'
import { brands, models, series } from './sample/carModels'
import { badge } from './sample/logos'

// Without a first letter all brands are listed.
answer(carBrand, ({ brandFirstLetter }) =>
  brands
    .filter((brand) => !brandFirstLetter || brand.brandFirstLetter === brandFirstLetter)
    .map(({ carBrandId: id, carBrandName: name, brandFirstLetter: letter }) => ({
      id,
      name,
      char_new: letter,
      logo: badge(name),
    })),
)

answer(carSerial, ({ masterid }) =>
  series
    .filter(({ carBrandId }) => carBrandId === masterid)
    .map(({ carSeriesId: id, seriesName: name, carFctName: brand }) => ({ id, name, brand })),
)

answer(carModel, ({ serialid }) =>
  models
    .filter(({ carSeriesId }) => carSeriesId === serialid)
    .map(({ carModelId: id, modelName: fullname, modelYear: y }) => ({ id, fullname, y })),
)
