import { addEnteredCar } from '@/api/prePurchase'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'

answer(addEnteredCar, ({ carOrderNo }, context) => {
  if (orderOf(carOrderNo, context).ordSts !== '00') refuse('该车辆已有采购订单')
})
