/*
 * Checks that the picture viewer closes when another page comes to the top.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { viewImages } from './imageViewer'
import { reLaunch } from './pages'

test('pictures go with the page that shows them', async () => {
  await openApp('/pages/user/set/set')
  viewImages(['data:image/svg+xml,1', 'data:image/svg+xml,2'])
  await expect.element(page.getByText('1 / 2')).toBeVisible()
  // This changes `topPage`, which the viewer watches, without any step back.
  await reLaunch('/pages/login/index')
  await expect.element(page.getByText('1 / 2')).not.toBeInTheDocument()
})
