/** The papers and keys that the sample companies keep of each car. */
export const managedTypes = 'KEY_1 KEY_2 REG_BOOK DRIVE_LIC PURCH_INV COMPULSORY_INS USER_MAN LIC_PLATE'.split(' ')

/** Where they keep them. The last place is one of their own. */
export const places = [
  { key: 'KEY_CABINET', value: '钥匙柜' },
  { key: 'FINANCE_ROOM', value: '财务室' },
  { key: 'ARCHIVE_ROOM', value: '档案室' },
  { key: 'CAR_OFFICE', value: '车务办公室' },
  { key: 'CUSTOMER', value: '客户' },
  { key: '展厅保险柜', value: '展厅保险柜' },
]
