import type { BankBranch } from '@/api/bank'
import { regions } from './regions'

interface Bank {
  name: string
  /** begins the numbers of its branches */
  code: string
  /** first six digits of its debit cards, and of its credit cards */
  debit: string
  credit?: string
  /** the only province in which it has branches */
  province?: string
}

export const banks: Bank[] = [
  { name: '中国工商银行', code: '102', debit: '622202', credit: '622230' },
  { name: '中国农业银行', code: '103', debit: '622848' },
  { name: '中国银行', code: '104', debit: '621660' },
  { name: '中国建设银行', code: '105', debit: '621700' },
  { name: '交通银行', code: '301', debit: '622260' },
  { name: '中信银行', code: '302', debit: '621771' },
  { name: '中国光大银行', code: '303', debit: '622660' },
  { name: '中国民生银行', code: '305', debit: '622622' },
  { name: '平安银行', code: '307', debit: '622298' },
  { name: '招商银行', code: '308', debit: '622588', credit: '622575' },
  { name: '兴业银行', code: '309', debit: '622908' },
  { name: '上海浦东发展银行', code: '310', debit: '622521' },
  { name: '中国邮政储蓄银行', code: '403', debit: '621799' },
  { name: '上海银行', code: '313', debit: '620522', province: '上海市' },
]

const cities = regions.flatMap(({ provinceName, cityRespVos = [] }) =>
  cityRespVos.map(({ cityName, zoneName = [] }) => ({
    provinceName,
    cityName,
    places: ['', ...zoneName, ...(cityName === '北京市' ? ['王府井'] : [])],
  })),
)

/** Each bank has a main branch in each of its cities and one in every district or well-known quarter. */
export const branches: BankBranch[] = banks.flatMap(({ name, code, province }) =>
  cities.flatMap(({ provinceName, cityName, places }, city) =>
    province && province !== provinceName
      ? []
      : places.map((place, index) => ({
          bankName: name,
          provinceName,
          cityName,
          unionBankName: `${name}股份有限公司${cityName.replace('市', '')}${place || '分行营业部'}${place && '支行'}`,
          unionBankId: `${code}${1000 + city}${String(index + 1).padStart(5, '0')}`,
        })),
  ),
)
