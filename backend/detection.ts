/*
 * Answers where cars can be inspected, from sample provinces, cities and outlets.
 */
import { getDetectOpenCity, getOutletsListByCity } from '@/api/detection'
import { answer } from './core/answer'
import { detectionProvinces, outlets } from './sample/outlets'

// Without a province the same list holds the provinces; an unknown code gives an empty list.
answer(getDetectOpenCity, ({ provinceCode }) => ({
  cityList: provinceCode
    ? (detectionProvinces.find(({ code }) => code === provinceCode)?.cities ?? [])
    : detectionProvinces.map(({ code, name }) => ({ code, name })),
}))

answer(getOutletsListByCity, ({ cityCode }) => ({ addrList: outlets[cityCode] ?? [] }))
