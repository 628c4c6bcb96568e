/*
 * Provides one changed purchase remark and one changed sale remark, each as a pair of old and new
 * form. The new form spreads the old one and overrides what changed, so fields left alone are
 * equal in both. Dates are computed as the module loads and don't move on while the process runs.
 */
import type { RemarkChange } from '@/api/order'
import { dayIn } from '../core/time'
import { carPicture } from './carPicture'

/**
 * Turns 2024-03-08 into 2024年03月08日, keeping leading zeros; text without two hyphens comes back
 * unchanged.
 */
const inWords = (day: string) => day.replace(/(.+)-(.+)-(.+)/, '$1年$2月$3日')

const purchaseBefore = {
  handover: ['到店交车'],
  handoverDate: dayIn(-3),
  belongings: ['备用钥匙'],
  remark: '原车主承诺无重大事故。',
}

/** A change of a purchase remark. */
export const purchaseRemark: RemarkChange = {
  oldOrdRemarkFormParms: purchaseBefore,
  ordRemarkFormParms: {
    ...purchaseBefore,
    handover: ['上门提车'],
    handoverDate: dayIn(1),
    belongings: ['备用钥匙', '千斤顶'],
    remark: '原车主承诺无重大事故。本周出差，改为上门提车。',
  },
}

const saleBefore = {
  salesman: '陈立',
  salesmanCarUsrId: 'U1',
  customerNeed: '家用代步',
  accessoryFee: '3200',
  transferTimes: '1',
  payWay: '全款',
  plateCity: '上海',
  warranty: ['无'],
  gifts: ['脚垫'],
  payDay: inWords(dayIn(5)),
  handover: `${inWords(dayIn(6))}10时00分`,
  trial: [`${dayIn(-2)} 10:00:00`, `${dayIn(-2)} 11:00:00`],
  remark: '交车前做一次全车抛光。',
  formFileRespVoList: [
    {
      fileType: 'saleProof',
      filePathVoList: [{ filePath: 'sample/saleProof/0.jpg', ossFilePathList: [carPicture('04', false)] }],
    },
  ],
}

/** A change of a sale remark. */
export const saleRemark: RemarkChange = {
  oldOrdRemarkFormParms: saleBefore,
  ordRemarkFormParms: {
    ...saleBefore,
    payWay: '按揭',
    warranty: ['有'],
    gifts: ['脚垫', '首次保养'],
    payDay: inWords(dayIn(13)),
    remark: '客户改为按揭，尾款由银行支付。',
  },
}
