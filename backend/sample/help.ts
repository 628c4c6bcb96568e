/**
 * Holds the articles of the help centre and the groups they belong to. The texts are kept as title
 * and text pairs under their group code, and the exported list is flattened from them once, when
 * the module loads. The codes in the group list and the keys of the texts have to agree, since an
 * article carries just the code of its group.
 */
interface Article {
  id: string
  groupTyp: string
  title: string
  text: string
}

export const helpGroups = [
  { dictLabel: '新手入门', dictValue: '01' },
  { dictLabel: '车辆采购', dictValue: '02' },
  { dictLabel: '车辆销售', dictValue: '03' },
  { dictLabel: '收付款', dictValue: '04' },
  { dictLabel: '合同签约', dictValue: '05' },
  { dictLabel: '账户与安全', dictValue: '06' },
]

/** By group: title and text of each article. */
const texts: Record<string, [string, string][]> = {
  '01': [
    ['如何登录和切换企业', '使用手机号登录后，在“我的”中点击“服务切换”，即可进入您所属的其他企业。'],
    ['首页各功能说明', '首页展示您有权使用的功能，以及与您有关的未完成订单。'],
    ['如何邀请员工', '管理员可在“我的”中的“账号授权”新增员工账号，并为其分配角色。'],
    ['消息和待办怎么看', '“消息”中的待办在处理完成后自动变为已处理，通知打开后即为已查看。'],
  ],
  '02': [
    ['如何新增一笔车辆采购', '在首页点击“车辆采购”，拍摄行驶证和登记证书后，车辆信息会自动填写。'],
    ['采购单保存为草稿后在哪里找', '进入“车辆采购”，点击右上角“草稿箱”。'],
    ['采购审核被回退怎么办', '在“消息”中打开审批通知，按处理意见修改后重新提交。'],
  ],
  '03': [
    ['如何出售一台库存车', '在“库存管理”中打开车辆详情，点击“销售”，填写买方和价格。'],
    ['如何修改网络标价', '打开车辆详情，点击价格旁的编辑图标。'],
  ],
  '04': [
    ['如何申请采购打款', '打开订单详情，点击“申请打款”，选择收款人和金额后提交审批。'],
    ['客户付款后多久到账', '扫码和POS收款一般在下一个工作日到账。'],
  ],
  '05': [['线上签约支持哪些方式', '支持快捷签约、高级签约，也可以上传已签署的纸质合同。']],
  '06': [
    ['忘记密码怎么办', '在“安全设置”中点击“找回密码”，通过短信验证码重新设置。'],
    ['如何更换手机号', '在“安全设置”中点击“更换手机号”，先验证当前手机号。'],
  ],
}

/**
 * The id joins the group number and the place in the group: the second article of '03' gets 3 *
 * 100 + 1 + 1, so H302. Inserting an article shifts the ids after it, and the system notice in the
 * messages links to H101. A group has room for 100 articles before its ids run into the next
 * group's.
 */
export const helpArticles: Article[] = Object.entries(texts).flatMap(([groupTyp, articles]) =>
  articles.map(([title, text], index) => ({ id: `H${Number(groupTyp) * 100 + index + 1}`, groupTyp, title, text })),
)
