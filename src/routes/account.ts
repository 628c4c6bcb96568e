import type { IdentityType } from '@/api/account'
import { page } from './page'

/** Signing in, the home page, messages, settings. */
export const account = {
  'pages/index/index': page<{}>({ title: '首页', customBar: true, refresh: 'circle', quit: true, tab: true }),
  'pages/index/about/index': page<{}>({ title: '关于我们' }),
  'pages/login/bindweixin': page<{ sessionKey?: string; type: IdentityType }>({ title: '绑定账号', customBar: true }),
  'pages/login/verifyLogin': page<{ phone: string; riskType?: 'PW' | 'SMS' }>({ customBar: true }),
  'pages/user/register/register': page<{ phone: string }>({ title: '注册', customBar: true }),
  'pages/user/logout/index': page<{}>({ title: '账户注销' }),
  'pages/user/set/set': page<{}>({ title: '安全设置' }),
  'pages/user/set/password': page<{}>({ title: '修改密码' }),
  'pages/user/set/changePhone': page<{}>({ title: '验证当前手机号' }),
  'pages/user/set/newPhone': page<{ key: string; oldPhone: string }>({ title: '更换手机号' }),
  'pages/user/set/forgetPassword': page<{}>({ title: '找回密码' }),
  'pages/user/notifySetting/notifySetting': page<{}>({ title: '通知设置' }),
  'pages/repayment/message': page<{}>({ title: '消息通知', button: { icon: 'more' }, quit: true, tab: true }),
  'pages/serveCut/index': page<{ compId?: string }>({ title: '服务切换' }),
  /** Nothing in the app opens it. */
  'pages/outRegister/index': page<{ userId: string; nickName?: string }>({ customBar: true }),
  'pages/mine/mine': page<{}>({ title: '我的', customBar: true, quit: true, tab: true }),
  'pages/helpCenter/helpList': page<{}>({ title: '帮助中心' }),
  'pages/helpCenter/helpDetail': page<{ id: string }>({ title: '' }),
}
