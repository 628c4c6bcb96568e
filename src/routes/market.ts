import { page } from './page'

/** Sharing cars, customers, the car market. */
export const market = {
  'pages/shareSet/index': page({ title: '分享设置' }),
  'pages/acquisition/index': page({ title: '客户管理' }),
  'pages/acquisition/userDetail': page({ title: '客户详情' }),
  'pages/acquisition/viewh5': page({ title: '车辆详情' }),
  'pages/common/shareCarInfo': page({ title: '分享车辆' }),
  'pages/common/shareStoreInfo': page({ title: '分享店铺' }),
  'pages/carSourceSquare/list': page({ title: '车源列表', refresh: true }),
  'pages/carSourceSquare/messageDetail': page({ title: '对话记录' }),
  'pages/carSourceSquare/carDetail': page({ title: '车源详情' }),
  'pages/carSourceSquare/upCarSource': page({ title: '上架车源' }),
}
