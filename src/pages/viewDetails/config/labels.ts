/*
 * Names for the rows of a car's configuration sheet, one table for each section. The keys pick the
 * fields out of the reply, and their order here is the order of the rows, since the sections are
 * built from the entries of these tables. The type demands a label for each field of the data, so
 * a new field does not compile until it is named here.
 */
import type { BodyData, EngineData, GearboxData, ModelData, MotorData } from '@/api/carModel'

/** The rows of each section, by the field that they show. */
type Labels<Data> = Record<keyof Data, string>

/**
 * A field that the reply lacks still gets its row, only without a text.
 */
export const modelLabels: Labels<ModelData> = {
  fullName: '车型全称',
  factoryType: '厂商性质',
  classType: '车辆级别',
  engine: '发动机',
  gearboxType: '变速箱',
  highSpeed: '最高时速(km/h)',
  driveType: '驱动形式',
  isLcv: '是否LCV',
}

/**
 * Units stand in the labels because the values are shown as they come.
 */
export const bodyLabels: Labels<BodyData> = {
  carSize: '长/宽/高(mm)',
  zj: '轴距(mm)',
  ljQ: '前轮距(mm)',
  ljH: '后轮距(mm)',
  quality: '整备质量(kg)',
  struct: '车身结构',
  doors: '车门数',
  seats: '座位数',
  tank: '油箱容积(L)',
  luggage: '后尾箱容量(L)',
}

export const engineLabels: Labels<EngineData> = {
  engineType: '发动机类型',
  engineExhaustForFloat: '排量',
  engineIntake: '进气形式',
  engineFuel: '燃油类型',
  engineMaxPower: '最大功率(kw)',
  engineMaxPowerSpeed: '最大功率转速(rpm)',
  engineMaxNj: '最大扭矩(N.m)',
  engineMaxNjSpeed: '最大扭矩转速(rpm)',
  engineEnvirStandard: '排放标准',
  oilWear: '油耗(L/100km)',
}

/**
 * Applied to the same part of the reply as the engine labels; the type of the car decides which of
 * the two tables is used.
 */
export const motorLabels: Labels<MotorData> = {
  electricMiles: '纯电续航里程',
  electricFast: '快充时间(h)',
  electricSlow: '慢充时间(h)',
  electricFastPercent: '快充电量百分比',
  electricType: '电机类型',
  electricMotorNum: '驱动电机数',
  electricLayout: '电机布局',
  electricBattery: '电池类型',
  electricCapacity: '电池容量(kWh)',
  batteryWarranty: '电池组质保',
  electricPower: '电动机总功率(kW)',
  electricNj: '电动机总扭矩(N.m)',
  electricPoweConsume: '百公里耗电量(kWh/100km)',
  electricQPower: '前电机最大功率(kW)',
  electricQNj: '前电机最大扭矩(N.m)',
  electricHPower: '后电机最大功率(kW)',
  electricHNj: '后电机最大扭矩(N.m)',
  sytemComplexPower: '系统综合功率(kW)',
  sytemComplexNj: '系统综合扭矩(N.m)',
}

/**
 * Keys must be spelt exactly as the reply has them, or the row stays blank.
 */
export const gearboxLabels: Labels<GearboxData> = { gearboType: '变速箱', gearNum: '档位数' }
