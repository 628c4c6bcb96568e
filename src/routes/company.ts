/*
 * Ties the addresses of the company's own pages to their title bars and to the types of what
 * openers may send. `page` returns its settings untouched, so the query types exist for the
 * compiler alone. The finished object is spread into the table of `src/routes/index.ts`, where
 * `findRoute` looks addresses up; a key repeated by an object spread later there replaces the
 * entry from here. Only the role list has an answer: its opener hands over numbers and gets an
 * array of them back.
 */
import { page } from './page'

/** The dealer company: account holders, certification, staff, invoices. */
export const company = {
  'pages/qualityCer/index': page<{ /** "2" shows what is stored */ authStatus?: string }>({ title: '资质认证' }),
  'pages/perfectCompInfo/index': page({ title: '完善企业信息' }),
  'pages/pagesStandard/personCenter/operatorMng/index': page({
    title: '账号授权',
    refresh: true,
    button: { text: '新增' },
  }),
  'pages/pagesStandard/personCenter/operatorMng/operatorEdit': page<{ back?: 'add' | 'view'; carUsrId?: string }>({
    title: '账号编辑',
  }),
  'pages/pagesStandard/personCenter/operatorMng/roleList': page<
    {},
    /** numbers of the chosen roles */ string[],
    { roleIds?: string[] }
  >({ title: '角色权限' }),
  'pages/pagesStandard/personCenter/roleMent/addrole': page<{ roleId?: string }>({ title: '新增角色' }),
  'pages/pagesStandard/personCenter/invoiceApply/ordList/index': page({
    title: '发票开具',
    refresh: true,
    button: { text: '发票记录' },
  }),
  'pages/pagesStandard/personCenter/invoiceApply/invoiceAdd/index': page<{
    /** numbers of the orders, as JSON */ ordList?: string
    /**
     * Typed as text, though `Given` also lets an opener pass a number: 3 arrives as "3" and needs
     * converting before arithmetic. The types don't tie it to the length of `ordList`, so both
     * must be filled from the same selection.
     */
    ordCount?: string
  }>({ title: '发票开具' }),
  'pages/pagesStandard/personCenter/invoiceApply/invoiceSuccess/index': page<{ id?: string }>({ title: '发票开具' }),
  'pages/pagesStandard/personCenter/invoiceApply/invoiceDetail/index': page<{ id?: string }>({ title: '发票详情' }),
  'pages/pagesStandard/personCenter/invoiceApply/ordDetail/index': page<{ /** the orders, as JSON */ array?: string }>({
    title: '订单详情',
  }),
  'pages/pagesStandard/personCenter/invoiceApply/invoiceList/index': page({ title: '发票记录' }),
  'pages/pagesStandard/accountOpen/index': page<{ compName?: string; tradeBodyId?: string }>({ title: '电子账户开通' }),
  'pages/pagesStandard/accountOpen/accList': page({ title: '账户管理' }),
  'pages/pagesStandard/accountOpen/elecList': page({ title: '主体及账户管理' }),
  'pages/pagesStandard/accountOpen/collPosMent': page({ title: '收款商户号管理' }),
  'pages/pagesStandard/accountOpen/posRecord': page<{ posMercNo?: string }>({ title: '收款记录' }),
  'pages/pagesStandard/accountOpen/person': page<{ id?: string; elecCustId?: string; mode?: 'view' }>({
    title: '交易人信息',
  }),
  'pages/pagesStandard/accountOpen/dealBody': page<{ tradeBodyId?: string; elecCustId?: string; mode?: 'view' }>({
    title: '交易主体信息',
  }),
  'pages/pagesStandard/accountOpen/authorizationSign': page<{ url?: string }>({ title: '授权函签约' }),
  'pages/pagesStandard/authOpen/dealAuth': page<{ /** the data of a certified firm are corrected */ update?: string }>({
    title: '经销商认证',
  }),
}
