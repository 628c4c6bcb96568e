import type { FieldConfig } from '@/api/appForm'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { failureOf, optional, required } from '@/components/forms/rules/rules'
import { configuredRules } from '@/components/forms/template/formConfig'
import { fills } from '@/components/forms/template/templateFields'
import { isRequired, isShow } from '@/store/permission'

const rules = {
  endorseCdtDesc: required('请输入买入过户后的相关信息'),
  carNo: required('请输入车牌号码'),
  carVehicleType: required('请输入行驶证车辆类型'),
  vehicleLicenseOwner: required('请输入行驶证所有人'),
  registrationNo: optional('请输入机动车登记证编号'),
  endorseTime: optional('请选择买入过户时间'),
}

interface TransferSlot extends PhotoSlot {
  /** said when it is empty though required */
  missing?: string
}

const always: TransferSlot[] = [
  {
    fileType: '114',
    label: '行驶证(买入过户)',
    required: true,
    ocrType: 'vehicleLicenseVEH',
    orcMap: fills({
      carNo: 'carNo',
      vehicleType: 'carVehicleType',
      owner: 'vehicleLicenseOwner',
      registerDate: 'endorseTime',
    }),
  },
  { fileType: '122', label: '机动车登记证(买入过户)', type: 'list', required: true },
  { fileType: '140', label: '购车发票' },
  { fileType: '121', label: '其他照片', type: 'list' },
]
/** Shown where the company wants them, by their name in its configuration. */
const wanted: Record<string, TransferSlot> = {
  sale_trans_pic: {
    fileType: '177',
    label: '过户意愿图片（卖出过户）',
    type: 'list',
    missing: '请上传过户意愿图片',
  },
  sale_trans_video: {
    fileType: '176',
    label: '过户意愿视频（卖出过户）',
    type: 'video',
    missing: '请上传过户意愿视频',
  },
}

/** Every type of file that the record keeps, also those that the company doesn't show. */
export const fileTypes = ['122', '140', '114', '121', '176', '177']

/** The form as the company wants it. */
export function formOf(configs?: FieldConfig[]) {
  const slots = Object.entries(wanted)
    .filter(([name]) => isShow(configs, name, false))
    .map(([name, slot]) => ({ ...slot, required: isRequired(configs, name, false) }))
  return {
    // Nobody could enter a date that isn't shown.
    rules: configuredRules(
      rules,
      configs?.filter((field) => field.isShow || field.name !== 'endorseTime'),
    ),
    slots: [...always, ...slots],
  }
}

/** What must hold before the transfer can be submitted, with what is said otherwise. */
export const conditionsOf = (
  { rules, slots }: ReturnType<typeof formOf>,
  record: object,
  hasFiles: (fileType: string) => boolean,
): [met: boolean, message: string][] => [
  ...slots
    .filter((slot) => slot.required)
    .map(({ fileType, missing = '请完善图片信息' }): [boolean, string] => [hasFiles(fileType), missing]),
  ...Object.entries(rules).map(([name, field]): [boolean, string] => {
    const failure = failureOf(field, (record as Record<string, unknown>)[name])
    return [!failure, failure]
  }),
]
