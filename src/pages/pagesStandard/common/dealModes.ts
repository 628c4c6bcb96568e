/** What changes hands, with the colour of its arrows. */
export const flows = { 资金: '#2D77D0', 车辆: '#FFB600', 户权: '#7F7F7F' }

export type Party = '售车人' | '交易方' | '购车人' | '经纪方' | '经销商'

/** A step of a trade: what goes from whom to whom. */
export interface Step {
  flow: keyof typeof flows
  from: Party
  to: Party
  text: string
}

const step = (flow: Step['flow'], from: Party, to: Party, text: string): Step => ({ flow, from, to, text })

const bought = step('资金', '交易方', '售车人', '交易方向售车人支付购车款，双方签署车辆采购合同')
const takenOver = step('车辆', '售车人', '交易方', '售车人将车辆交付给交易方')
const sold = step('资金', '购车人', '交易方', '购车人向交易方支付购车款，双方签署车辆销售合同')
const handedOver = step('车辆', '交易方', '购车人', '交易方将车辆交付给购车人')

/** The steps of a trade by its mode. */
export const dealModes: Record<string, Step[]> = {
  PUBLIC: [
    bought,
    takenOver,
    step('户权', '售车人', '交易方', '车辆户权由售车人转移至交易方'),
    sold,
    step('车辆', '经销商', '交易方', '经销商将车辆交付给交易方'),
    step('户权', '交易方', '购车人', '车辆户权由交易方转移至购车人'),
  ],
  PRIVATE: [
    bought,
    takenOver,
    step('资金', '购车人', '经纪方', '购车人向经纪方支付购车款，经纪方、交易方与购车人签署三方寄售协议'),
    handedOver,
    step('资金', '经纪方', '交易方', '经纪方与交易方签署经纪结算协议，经纪方向交易方支付经纪结算金额'),
  ],
  DELETGATE_SELL: [
    step('车辆', '售车人', '交易方', '售车人将车辆交付给交易方，并签署委托寄售协议'),
    step('资金', '购车人', '交易方', '购车人向交易方支付购车款，售车人、交易方与购车人签署三方车辆寄售合同'),
    handedOver,
    step('户权', '售车人', '购车人', '车辆户权由售车人直接转移至购车人'),
    step('资金', '交易方', '售车人', '交易方向售车人支付寄售结算金额'),
  ],
  PERSONAL: [bought, step('车辆', '交易方', '经销商', '交易方将车辆交付给经销商'), sold, handedOver],
}
