import type { SharedCar } from '@/api/share'

/** A text in which the place of a missing value stays empty. */
const text = (parts: TemplateStringsArray, ...values: (string | null | undefined)[]) =>
  String.raw({ raw: parts }, ...values.map((value) => value ?? ''))

/** Captions for the link to a car. */
export const linkTexts = ({ carBrand, carMercNm, mercAddress }: SharedCar) => [
  text`${carBrand}，自用一手好车 - ${carMercNm}`,
  text`${carMercNm} - 专业二手车，24小时在线，等你来撩`,
  text`${carMercNm} - 新车到店，欢迎咨询`,
  text`${carMercNm} - ${mercAddress}特惠好车，全城热卖`,
]

/** What the user can write about a car in his moments. */
export const momentsTexts = (car: SharedCar, userName: string) => {
  const { carBrand, firstLicDt, mileage, applyNm, mobileNo } = car
  return [
    text`【车辆名称】${carBrand} \n【上牌时间】${firstLicDt}
【行驶里程】${mileage}万公里
【车辆价格】价格面议
【联系方式】${mobileNo}
【诚信车商】${userName}`,
    text`好车推荐
${carBrand}，好价可谈。${applyNm}24小时在线，等你来撩${mobileNo}`,
    text`抢手好货
${carBrand}，行驶里程${mileage}万公里，好价可谈，${mobileNo}全天候为你开机`,
    text`${carBrand}，${mileage}万公里，好价可谈
联系方式：${applyNm}${mobileNo}`,
  ]
}
