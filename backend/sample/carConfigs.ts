/*
 * Gives sample models their technical data. configOf joins three sources: what is known of a few
 * models, what is usual for a body type and a kind of engine, and what the texts of the model
 * itself say. factsOf then draws a short summary from that result, so both views of a model agree.
 */
import type { CarSourceDetail } from '@/api/carMarket'
import type { CarConfig } from '@/api/carModel'
import { only } from '../core/records'
import type { SampleModel } from './carModels'

const petrol: CarConfig = {
  baseInfo: { factoryType: '合资', classType: '中型车', highSpeed: '245', driveType: '前置后驱', isLcv: '否' },
  carBody: {
    carSize: '4829/1827/1463',
    zj: '2961',
    ljQ: '1581',
    ljH: '1600',
    quality: '1620',
    struct: '三厢车',
    doors: '4',
    seats: '5',
    tank: '59',
    luggage: '480',
  },
  engine: {
    engineType: 'B48B20C',
    engineExhaustForFloat: '2.0L',
    engineIntake: '涡轮增压',
    engineFuel: '汽油 95号',
    engineMaxPower: '135',
    engineMaxPowerSpeed: '5000',
    engineMaxNj: '300',
    engineMaxNjSpeed: '1350-4000',
    engineEnvirStandard: '国VI',
    oilWear: '6.5',
  },
  gearBox: { gearboType: '手自一体', gearNum: '8' },
  modelInfo: {
    底盘转向: '{modelid=10008,前悬挂类型=双球节弹簧减震支柱前桥,后悬挂类型=多连杆独立悬架,助力类型=电动助力}',
    主被动安全装备: '主/副驾驶座安全气囊=主●/副●,前/后排头部气囊=前●/后●,胎压监测功能=胎压报警,并线辅助=●',
    车轮制动: '前制动器类型=通风盘式,后制动器类型=通风盘式,驻车制动类型=电子驻车,前轮胎规格=225/45 R18',
  },
}

const electric: CarConfig = {
  baseInfo: { factoryType: '自主', classType: '中大型车', highSpeed: '185', driveType: '前置前驱', isLcv: '否' },
  carBody: {
    carSize: '4980/1910/1495',
    zj: '2920',
    ljQ: '1640',
    ljH: '1640',
    quality: '1940',
    struct: '三厢车',
    doors: '4',
    seats: '5',
    luggage: '410',
  },
  engine: {
    electricMiles: '506km',
    electricFast: '0.42',
    electricSlow: '9.5',
    electricFastPercent: '80%',
    electricType: '永磁/同步',
    electricMotorNum: '单电机',
    electricLayout: '前置',
    electricBattery: '磷酸铁锂电池',
    electricCapacity: '64.8',
    batteryWarranty: '首任车主不限年/里程',
    electricPower: '163',
    electricNj: '330',
    electricPoweConsume: '13.5',
    electricQPower: '163',
    electricQNj: '330',
    sytemComplexPower: '163',
    sytemComplexNj: '330',
  },
  gearBox: { gearboType: '固定齿比变速箱', gearNum: '1' },
  modelInfo: {
    智能硬件: '{modelid=10020,摄像头数量=5个,超声波雷达数量=8个,车载智能芯片=骁龙625}',
    内部配置: '方向盘材质=真皮,液晶仪表尺寸=12.3英寸,行车电脑显示屏幕=彩色',
  },
}

/** Models whose makers tell more than the library does. */
const known: [name: string, config: CarConfig][] = [
  ['宝马 3系', petrol],
  ['比亚迪 汉 2021款 EV', electric],
]

/** What cars of a body type are like where their makers don't say. */
const usual: Record<string, { classType: string; carBody: CarConfig['carBody'] }> = {
  2: {
    classType: '中型车',
    carBody: { struct: '三厢车', carSize: '4860/1870/1460', zj: '2840', quality: '1560', doors: '4', seats: '5' },
  },
  7: {
    classType: '中型SUV',
    carBody: { struct: 'SUV', carSize: '4750/1895/1690', zj: '2790', quality: '1720', doors: '5', seats: '5' },
  },
  10: {
    classType: '中大型MPV',
    carBody: { struct: 'MPV', carSize: '5215/1880/1805', zj: '3090', quality: '1890', doors: '5', seats: '7' },
  },
}

/**
 * Hybrids and cars with a range extender have other engine texts, so they count as not electric.
 */
const isElectric = ({ engine }: SampleModel) => engine === '纯电动'

export function configOf(model: SampleModel): CarConfig {
  const { modelName: fullName, engine, gearbox: gearboxType, carBodyType } = model
  // The first entry whose name begins the full model name wins. One of them includes the year and
  // 'EV', so that it doesn't match the hybrid of the same series. Without a match, told is empty.
  const [, told = {}] = known.find(([name]) => fullName.startsWith(name)) ?? []
  // Body types without an entry are treated as type 2, the sedan.
  const { classType, carBody } = usual[carBodyType] ?? usual[2]!
  // The pattern takes the displacement out of the engine text: '2.0T 高功率' gives '2.0T', and '1.5L
  // 混动' gives '1.5L'.
  const usualEngine = isElectric(model)
    ? {
        electricMiles: '420km',
        electricCapacity: '57.4',
        electricPoweConsume: '13.9',
        batteryWarranty: '8年或15万公里',
      }
    : { engineExhaustForFloat: engine.match(/[\d.]+[TL]/)?.[0], engineEnvirStandard: '国VI' }
  // What is told comes later within each group and so wins field by field. The groups are merged
  // one by one because a plain spread of told would replace a whole group and lose the usual
  // values that it lacks. A gearbox of '8挡手自一体' is split into the type '手自一体' and the number '8'.
  // 'CVT无级变速' has no leading digits, so it stays whole and its number is undefined.
  return {
    ...told,
    baseInfo: { fullName, engine, gearboxType, classType, isLcv: '否', ...told.baseInfo },
    carBody: { ...carBody, ...told.carBody },
    engine: { ...usualEngine, ...told.engine },
    gearBox: {
      gearboType: gearboxType.replace(/^\d+挡/, ''),
      gearNum: gearboxType.match(/^\d+/)?.[0],
      ...told.gearBox,
    },
  }
}

/** What dealers tell of a model, in a few words. */
export function factsOf(model: SampleModel): NonNullable<CarSourceDetail['vehicleModel']> {
  // configOf fills these three groups for any model, which is why they are used below without a
  // check.
  const { baseInfo, carBody, engine } = configOf(model)
  // The consumption is copied by hand because its field is spelled differently in the two types.
  return {
    carType: isElectric(model) ? '1' : '0',
    classType: baseInfo!.classType,
    struct: carBody!.struct,
    size: carBody!.carSize,
    gearboxType: model.gearbox,
    engine: model.engine,
    ...only(engine!, 'engineExhaustForFloat', 'engineEnvirStandard'),
    ...only(engine!, 'electricMiles', 'electricCapacity', 'batteryWarranty'),
    electricPowerConsume: engine!.electricPoweConsume,
  }
}
