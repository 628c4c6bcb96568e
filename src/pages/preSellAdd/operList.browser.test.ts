import { defineComponent, h } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { staff } from '@backend/sample/staff'
import { openView } from '@tests/app'
import { navigateTo } from '@/platform/pages'
import { setStorage } from '@/platform/storage'

const person = (name: string) => page.getByRole('button', { name })

async function openPicker(query: Record<string, string>) {
  await openView(defineComponent(() => () => h('p', '订单档案')))
  await navigateTo('/pages/preSellAdd/operList', query)
}

test('an order gets another buyer only after a yes', async () => {
  await openPicker({ type: 'updatePurchaser', carOrderNo: [...orders.keys()][0]! })
  await person('周敏').click()
  await page.getByRole('button', { name: '取消' }).click()
  await person('刘志远').click()
  await expect.element(page.getByText('确定要将采购员修改为【刘志远】吗？')).toBeVisible()
  await page.getByRole('button', { name: '确定' }).click()
  await expect.element(page.getByText('修改成功')).toBeVisible()
  await expect.element(page.getByText('订单档案')).toBeVisible()
  expect([...orders.values()][0]).toMatchObject({ purcPersonId: 'U12', purcerNickNm: '刘志远' })
})

test('a refused change leaves the page open', async () => {
  await openPicker({ type: 'updateSellOperator', carOrderNo: 'unknown' })
  await person('周敏').click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect.element(page.getByText('订单不存在')).toBeVisible()
  await expect.element(person('周敏')).toBeVisible()
})

test('the list starts with the department last chosen, takes another one, and a search looks everywhere', async () => {
  await openPicker({ type: 'salePerson' })
  await expect.element(person('陈立')).toBeVisible()
  await page.getByRole('button', { name: '选择部门' }).click()
  await page.getByRole('button', { name: '安行名车', exact: true }).click()
  await page.getByRole('button', { name: '选择部门' }).nth(1).click()
  await expect.element(page.getByRole('button', { name: '安行名车/销售部', exact: true })).toBeVisible()
  await expect.element(person('陈立')).not.toBeInTheDocument()
  await expect.element(person('孙倩')).toBeVisible()

  await page.getByPlaceholder('请输入手机号或姓名搜索').fill(staff.get('U12')!.phone!)
  await expect.element(person('刘志远'), { timeout: 3000 }).toBeVisible()
  await expect.element(person('孙倩')).not.toBeInTheDocument()
})

test('the department tree opens at the department in use', async () => {
  await openPicker({})
  setStorage('lastSelectedList', [
    { id: 'D12', label: '销售部' },
    { id: 'D11', label: '采购一组' },
  ])
  await navigateTo('/pages/preSellAdd/selectDepartment', { selectedDeptId: 'D11' })
  await expect.element(page.getByRole('navigation')).toHaveTextContent('全部 安行名车 采购部')
  await page.getByRole('button', { name: '全部' }).click()
  await expect.element(page.getByRole('article')).toHaveTextContent('安行名车')

  await page.getByRole('radio', { name: '采购一组' }).click()
  expect(JSON.parse(localStorage.getItem('trelvo:lastSelectedList')!)).toEqual([
    { id: 'D11', label: '采购一组' },
    { id: 'D12', label: '销售部' },
  ])
})
