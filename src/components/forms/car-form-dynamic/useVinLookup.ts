import { queryCarModel, type VinModel, type VinModels } from '@/api/carModel'
import { orNothing } from '@/api/refusal'
import { showModal } from '@/platform/dialog'
import { ask, useTurn } from '@/platform/pages'
import type { TextField } from '@/components/forms/template/fieldTypes'
import type { AnyRecord } from '@/utils/keys'
import type { FormValues } from './formDynamicUtils'

const vinLength = 17

interface VinForm {
  formData: FormValues
  setFormDataValue: (values: FormValues) => void
  chose: (name: string, value: unknown) => void
}

/** Whether the model of the VIN may take the place of the one that the form has. */
async function mayReplace(carBrand: unknown, modelName: string) {
  if (!carBrand || carBrand === modelName) return true
  const { confirm } = await showModal({
    title: '车型替换确认',
    content: `当前已录入品牌车型: ${carBrand}\n系统VIN码识别车型: ${modelName}\n\n二者信息不一致，是否将车型替换为VIN码识别结果？`,
    confirmText: '确认替换',
  })
  return confirm
}

const bestOf = ({ modelName, carModelId = '', modelGuidePrice = '' }: VinModels): VinModel[] =>
  modelName ? [{ modelName, carModelId, modelPrice: modelGuidePrice }] : []

/** Finds the car's model once a VIN has been entered. Of several models the user picks one, or the best match counts. */
export function useVinLookup({ formData, setFormDataValue, chose }: VinForm) {
  const turn = useTurn()
  let asked = ''
  let found = false
  /** the model that came with a VIN; another VIN takes it away again */
  let brought: unknown
  /** counts the look-ups, since only the answer to the last one is wanted */
  let last = 0

  function take({ modelName, carModelId, modelPrice }: VinModel) {
    found = true
    brought = modelName
    setFormDataValue({ carBrand: modelName, carModelId, carGuidePrice: modelPrice })
    chose('carBrand', modelName)
  }

  /** @param confirmed asks once more when no model was found or picked */
  async function vinNoChanged(value: string, field: TextField<AnyRecord>, confirmed = false) {
    const vinNo = value.toUpperCase()
    if (!field.vinToCarBrand || (vinNo === asked && (found || !confirmed))) return
    const isNew = vinNo !== asked
    asked = vinNo
    found = false
    const own = ++last
    if (vinNo.length !== vinLength) return
    if (isNew) chose(field.name, vinNo)
    const before = formData.carModelId
    const answer = await orNothing(queryCarModel({ vinNo }))
    const takesBest = field.vinToCarBrand === 'best'
    const models = (answer && takesBest ? bestOf(answer) : answer?.carVinModelList) ?? []
    // The page may have put another VIN back.
    const isGone = () => own !== last || formData[field.name] !== vinNo
    if (isGone() || !models.length) return
    const isOwn = takesBest || (Boolean(formData.carBrand) && formData.carBrand !== brought)
    // The user may have gone on to another page in the meantime.
    if ((isOwn || models.length > 1) && (!(await turn()) || isGone())) return
    // The page may have known the car, and with it the model.
    found = Boolean(formData.carModelId) && formData.carModelId !== before
    if (found) return
    if (models.length > 1) return void pick(vinNo, models)
    const [model] = models as [VinModel]
    if (isOwn && (!(await mayReplace(formData.carBrand, model.modelName)) || isGone())) return
    take({ ...model, modelPrice: answer?.modelGuidePrice || model.modelPrice })
  }

  async function pick(vinNo: string, models: VinModel[]) {
    const modelIdList = models.map(({ carModelId }) => carModelId).join()
    const model = await ask('/pages/carProcurement/vinOnCar', { modelIdList, vinNo })
    if (model) take(model)
  }

  return vinNoChanged
}
