import type { Ref } from 'vue'
import type { FieldConfig } from '@/api/appForm'
import type { PurchaseApplication } from '@/api/purchase'
import { toast } from '@/platform/toast'
import { changesBy } from './choices'
import { layOver } from './record'

/** Lets each choice change what hangs on it. The page tells it what the user chooses. */
export function useTradeChoices(record: PurchaseApplication, configs: Ref<FieldConfig[] | undefined>) {
  const preset = (field: string) => String(configs.value?.find(({ name }) => name === field)?.defaultValue ?? '')

  return function chose(name: keyof PurchaseApplication, value: unknown) {
    layOver(record, changesBy(name, value, record, preset('brokerId')))
    if (name === 'purcPrice' && preset('carReplaceFlg') === 'Y')
      void toast('您配置了置换车提示，如有置换车，请补充相关信息!', { duration: 3000 })
  }
}
