/** What workshops have done to a car over the years: kind, work, parts and a remark. */
export const visits: [type: string, item: string, material: string, note: string][] = [
  ['保养', '更换机油、机油滤清器;全车32项检查', '0W-20全合成机油;机油滤清器;放油螺栓垫片', '首次保养，免工时费'],
  ['保养', '更换机油、机油滤清器;轮胎换位', '0W-20全合成机油;机油滤清器', ''],
  [
    '维修',
    '前保险杠拆装、喷漆;右前翼子板钣金、喷漆;右前大灯更换',
    '前保险杠皮;右前大灯总成;卡扣',
    '客户自述停车时与护栏剐蹭，保险理赔',
  ],
  ['保养', '更换空调滤清器、空气滤清器;制动系统检查', '空调滤清器;空气滤清器', '前制动片剩余7mm，建议下次更换'],
  ['维修', '更换前制动片;四轮定位', '前制动片', '客户反映制动时有异响，更换后试车正常'],
  ['保养', '更换机油、机油滤清器、火花塞;清洗节气门', '0W-20全合成机油;机油滤清器;火花塞4只', ''],
  ['召回', '中控主机软件升级', '', '按厂家技术通报处理'],
  ['维修', '更换蓄电池;读取并清除故障码', '蓄电池', '启停功能恢复正常'],
]

/** Work that a car without an engine never sees. */
export const ofEngines = /机油|火花塞|节气门/

type Loss = [cause: string, part: string, amount: number]
type Part = [name: string, num: number]

interface Claim {
  /** of the compulsory and of the commercial insurance */
  ci?: Loss[]
  ca?: Loss[]
  changed?: Part[]
  repaired?: Part[]
  location: string
  course: string
}

/** What insurers have paid for, the newest first. */
export const claims: Claim[] = [
  {
    ca: [['碰撞', '右前部、前部', 4860]],
    changed: [
      ['前保险杠皮', 1],
      ['右前大灯总成', 1],
    ],
    repaired: [
      ['右前翼子板', 1],
      ['前保险杠支架', 1],
    ],
    location: '地下车库',
    course: '倒车入库时右前部与立柱发生剐蹭，无人员受伤',
  },
  {
    ci: [['追尾', '后部', 1950]],
    changed: [['后保险杠皮', 1]],
    location: '内环高架',
    course: '拥堵路段停车等待时被后车追尾，对方负全责',
  },
  {
    ci: [['碰撞', '左侧', 800]],
    ca: [['碰撞', '左侧、左后部', 3275.5]],
    repaired: [
      ['左前门', 1],
      ['左后门', 1],
      ['左后翼子板', 1],
    ],
    location: '城市道路路口',
    course: '变更车道时与左侧车辆发生剐蹭，双方同等责任',
  },
  {
    ca: [['玻璃单独破碎', '前部', 1680]],
    changed: [['前挡风玻璃', 1]],
    location: '高速公路',
    course: '行驶中前挡风玻璃被前车溅起的石子击中开裂',
  },
]

/** What an appraiser's program says of a car in good condition. */
export const condition = {
  cnlCarCdtTyp: '2',
  cnlCarAppearance: '右前翼子板、前保险杠有喷漆修复，漆面平整；其余覆盖件原漆，有轻微使用痕迹',
  cnlCarEngineNacelle: '机舱整洁，无渗油、渗水，线束与管路无拆装痕迹',
  cnlCarStructure: '前后纵梁、A/B/C柱未见变形与焊接，车身骨架完好',
  cnlCarInner: '内饰干净，主驾座椅侧翼轻微磨损，电器功能正常',
  cnlCarRemark: '建议交易前更换两条后轮胎',
}

export const optionTexts = {
  appeOptDesc: '外观良好，覆盖件喷漆不超过3处，无明显划痕',
  elecEuipDesc: '电气设备功能正常',
  engineTmsDesc: '发动机与变速器运转平稳，无渗漏',
  accidentCdtDesc: '无重大事故，有过轻微剐蹭',
}
