import type { RemarkChange } from '@/api/order'
import { carPicture } from './carPicture'

const purchaseBefore = {
  handover: ['到店交车'],
  handoverDate: '2026-12-12',
  belongings: ['备用钥匙'],
  remark: '原车主承诺无重大事故。',
}

/** A change of a purchase remark. */
export const purchaseRemark: RemarkChange = {
  oldOrdRemarkFormParms: purchaseBefore,
  ordRemarkFormParms: {
    ...purchaseBefore,
    handover: ['上门提车'],
    handoverDate: '2026-12-15',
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
  payDay: '2026年12月20日',
  handover: '2026年12月21日10时00分',
  trial: ['2026-12-10 10:00:00', '2026-12-10 11:00:00'],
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
    payDay: '2026年12月28日',
    remark: '客户改为按揭，尾款由银行支付。',
  },
}
