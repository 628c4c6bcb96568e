import { page } from './page'

/** The signing desk. */
export const signing = {
  'pages/pagesStandard/signMent/signList/index': page({
    title: '签约管理',
    refresh: true,
    button: { text: '新增签约' },
  }),
  'pages/pagesStandard/signMent/signList/queryPages': page({ title: '签约筛选' }),
  'pages/pagesStandard/signMent/signAdd/index': page({ title: '合同签约' }),
  'pages/pagesStandard/signMent/signAdd/selectCar': page({ title: '关联车辆', button: { text: '新增车辆' } }),
  'pages/pagesStandard/signMent/sellPerson/index': page({ title: '售车人信息', button: { text: '常用客户' } }),
  'pages/pagesStandard/signMent/collPerson/index': page({ title: '购车人信息', button: { text: '常用客户' } }),
  'pages/pagesStandard/signMent/signDetail/index': page({ title: '签约详情' }),
  'pages/pagesStandard/signMent/oftenClient/list': page({ title: '常用客户', button: { text: '新增' } }),
  'pages/pagesStandard/signMent/oftenClient/addOften': page({ title: '常用客户' }),
  'pages/pagesStandard/signMent/signAdd/otherSignParams': page({ title: '其他签约所需信息' }),
  'pages/pagesStandard/signMent/signAdd/signSnapshoot': page({ title: '签约快照' }),
}
