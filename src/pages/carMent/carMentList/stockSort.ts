const fields = [
  { name: '入库时间', value: 'ENTER_TIME' },
  { name: '出库时间', value: 'OUT_TIME' },
  { name: '销售标价', value: 'CAR_PRICE' },
  { name: '首次上牌日期', value: 'FIRST_LIC_DT' },
  { name: '表显里程', value: 'CAR_MILEAGE' },
  { name: '录入时间', value: 'INPUT_TIME' },
]
const directions = [
  { name: '升序', value: 'ASC' },
  { name: '降序', value: 'DESC' },
]

/** Cars that have been checked can also be sorted by when that was. */
export const sortsOf = (inventoryCheckSts: string) => ({
  fields: inventoryCheckSts === 'CHECKED' ? [...fields, { name: '盘库时间', value: 'INVENTORY_TIME' }] : fields,
  directions,
})
