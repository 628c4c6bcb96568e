import { fastEst } from '@/api/valuation'
import { answer } from './core/answer'
import { newNumber } from './core/records'
import { models } from './sample/carModels'

/** A used car that costs nearly as much as a new one is a risk. */
answer(fastEst, ({ modelId, purcPrice }) => {
  const model = models.find(({ carModelId }) => carModelId === modelId)
  const isRisky = model && Number(purcPrice) > Number(model.modelGuidePrice) * 9000
  const riskMesg = '采购价高于市场参考价，存在价格风险，请确认是否继续提交'
  return {
    cnlTyp: 'FAST_EST',
    cnlOrdNo: newNumber('GJ'),
    ...(isRisky ? { riskType: '02', riskMesg } : { riskType: '01' }),
  }
})
