import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { colleague, opens, photo, select, text, title } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'
import type { OptionItem } from '@/dict/types'

/** @param contacts who may answer for a source; anybody of the staff when the company has appointed nobody */
export const offerFields = (contacts: OptionItem[]): FormTemplateField[] => [
  title('车源信息'),
  photo('pic1', '对外照片', fileTypes.photosForCustomers, { max: 99 }),
  text('price', '车源广场标价(万元)', { inputType: 'money', decimalPlaces: 4, errorMsg: '请输入车源广场标价' }),
  contacts.length
    ? select('contactUserId', '销售对接人', { options: contacts })
    : colleague('contactUserId', '销售对接人', ['contactUserName', 'contactUserId'], { required: true }),
  opens('offlineDetectFlag', '检测报告', '/pages/carMent/reportList', {
    disabled: true,
    disabledIsTo: true,
    showValueKey: 'offlineDetectName',
    params: [
      { name: 'vinNo', valueKey: 'vinNo' },
      { name: 'carOrderNo', valueKey: 'carOrderNo' },
      { name: 'type', valueKey: '', defaultValue: 'Offline' },
    ],
  }),
  select('status', '车源状态', {
    options: { UP: '上架', DOWN: '下架' },
    clear: false,
    showBy: 'type',
    showAtValue: 'update',
  }),
]
