import { expect, vi } from 'vitest'
import { page } from 'vitest/browser'
import { navigateBack, topPage } from '@/platform/pages'
import { opens, photograph, row, tap, type } from '../form'

const labels = { 售车人: ['售车人名称', '售车人联系电话'], 购车人: ['姓名', '联系电话'] } as const

/** Enters the other party of a signing by his identity card. */
export async function enterParty(side: keyof typeof labels) {
  const [name, phone] = labels[side]
  await photograph(`${side}身份证人像面`)
  await expect.element(row(name).getByRole('textbox')).toHaveValue('顾晓雯')
  await type(phone, '13916620418')
}

/** The dealer signs in the app, the other party on a phone of his own. */
export async function signAll() {
  await tap(/^签约$/)
  await opens('pages/sign/index')
  await fetch(topPage.value!.query.src!, { method: 'POST' })
  await navigateBack()
  await expect.element(page.getByRole('button', { name: '查看', exact: true })).toBeVisible()
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  await tap('复制链接')
  await fetch(copied.mock.lastCall![0], { method: 'POST' })
}
