/*
 * Runs the permission requests against a simulated phone, with the platform's prompt, dialog and
 * settings replaced by mocks. `phone` must come before a request, as it sets the system and gives
 * the test a fresh store.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { sys } from '@/platform/device'
import { askPermission } from '@/platform/permissions'
import { openAppSettings } from '@/platform/settings'
import { useDevicePermissionStore } from '@/store/devicePermission'
import { requestImagePermissions, requestNotificationPermission, requestVideoPermissions } from './devicePermission'

vi.mock('@/platform/permissions', () => ({ askPermission: vi.fn() }))
vi.mock('@/platform/dialog', () => ({ showModal: async () => ({ confirm: true }) }))
vi.mock('@/platform/settings', () => ({ openAppSettings: vi.fn() }))

const ask = vi.mocked(askPermission)

function phone(platform: string, sdkVersion = 0) {
  Object.assign(sys(), { platform, sdkVersion })
  setActivePinia(createPinia())
}

beforeEach(() => {
  vi.clearAllMocks()
  // Clearing the mocks forgets their calls but not what they answer, so the grant, 1, is set anew.
  ask.mockResolvedValue(1)
})

test.each([
  ['android', 32, requestImagePermissions, ['WRITE_EXTERNAL_STORAGE', 'CAMERA']],
  ['android', 33, requestImagePermissions, ['CAMERA']],
  ['android', 32, requestNotificationPermission, []],
  ['ios', 0, requestVideoPermissions, []],
])('%s %s asks in order', async (platform, level, request, names) => {
  phone(platform, level)
  expect(await request()).toBe(true)
  expect(ask.mock.calls.flat()).toEqual(names)
})

test('the first refusal ends the request', async () => {
  // Level 32 matters: there the album permission comes before the camera, so a single call proves
  // that the second was skipped.
  phone('android', 32)
  ask.mockResolvedValueOnce(0)
  expect(await requestImagePermissions()).toBe(false)
  expect(ask).toHaveBeenCalledOnce()
})

test('the explanation shows until the user has answered for good, who is then sent to the settings', async () => {
  phone('android', 33)
  const store = useDevicePermissionStore()
  const explained: boolean[] = []
  ask.mockImplementation(async () => {
    explained.push(Boolean(store.card))
    // The first visit is answered with 0, later ones with -1. The card shows while the first two
    // are asked, and the settings open on the second and third, hence the running counts 0, 1, 2.
    return explained.length < 2 ? 0 : -1
  })
  for (const visits of [0, 1, 2]) {
    await store.requestPermissions('CAMERA')
    await vi.waitFor(() => expect(openAppSettings).toHaveBeenCalledTimes(visits))
  }
  expect(explained).toEqual([true, true, false])
  expect(store.card).toBeUndefined()
})
