import { page } from './page'

/** Sharing cars, customers, the car market. */
export const market = {
  'pages/shareSet/index': page<{}>({ title: '分享设置' }),
  'pages/acquisition/index': page<{}>({ title: '客户管理' }),
  'pages/acquisition/userDetail': page<{ userId: string; carMercNo?: string }>({ title: '客户详情' }),
  'pages/acquisition/viewh5': page<{ url: string }>({ title: '车辆详情' }),
  'pages/common/shareCarInfo': page<{ carOrderNo: string }>({ title: '分享车辆' }),
  'pages/common/shareStoreInfo': page<{
    /** several cars in place of the store: the code under which they are shared, and how many they are */
    shortCode?: string
    selectNum?: string
  }>({ title: '分享店铺' }),
  'pages/carSourceSquare/list': page<{}>({ title: '车源列表', refresh: true }),
  'pages/carSourceSquare/messageDetail': page<{ roomNo: string }>({ title: '对话记录' }),
  'pages/carSourceSquare/carDetail': page<{
    carSourceNo: string
    /** the tab that it comes from; "2" holds the company's own cars, which can be changed */
    type?: string
  }>({ title: '车源详情' }),
  'pages/carSourceSquare/upCarSource': page<{
    /** a car that is to be offered, or what is offered already */
    carOrderNo?: string
    carSourceNo?: string
    type?: 'update'
  }>({ title: '上架车源' }),
}
