import type { DealerCertification } from '@/api/certification'
import { required } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { date, documentNo, select, text, title } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'

/** @param isCertified the licence and its code stay as they are */
export const certificationRows = (isCertified: boolean): Field<DealerCertification>[] => [
  title('影像件信息'),
  {
    type: 'tiles',
    disabled: isCertified,
    tiles: [
      {
        fileType: fileTypes.bodyBusinessLicence,
        label: '营业执照(请使用原件拍照)',
        reads: {
          document: 'businessLicense',
          fills: {
            unitName: 'compName',
            socialCreditCode: 'socialCreditCode',
            address: 'address',
            legalNm: 'legalBehalf',
            validityStartDate: 'businessTermSt',
            validity: 'businessTermEd',
          },
        },
      },
    ],
  },
  title('主体信息'),
  select('compFirmTyp', '经销商类型', { options: { I: '个体', C: '企业' }, rule: required('请选择经销商类型') }),
  text('compName', '主体名称', { placeholder: '请输入企业全称', rule: required('请输入主体名称') }),
  documentNo('socialCreditCode', '统一社会信用代码', {
    placeholder: '请输入统一社会信用代码',
    disabled: isCertified,
    rule: required('请输入统一社会信用代码'),
  }),
  date('businessTermSt', '营业期限起始日', { rule: required('请选择营业期限起始日') }),
  date('businessTermEd', '营业期限到期日', { endless: true, rule: required('请选择营业期限到期日') }),
  {
    type: 'select-region',
    name: 'proCity',
    label: '所在城市',
    region: { province: 'compProvince', city: 'compCity' },
    rule: required('请选择所在城市'),
  },
  text('legalBehalf', '法人姓名', { placeholder: '请输入法人姓名', rule: required('请输入法人姓名') }),
]
