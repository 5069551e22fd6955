import { deviceId } from '@/platform/deviceId'
import { secureStore } from '@/platform/secureStore'
import { UserIdService } from './userId'

jest.mock('@/platform/deviceId', () => ({ deviceId: jest.fn(async () => null) }))
jest.mock('@/platform/secureStore', () => {
  const kept = new Map<string, string>()
  return {
    secureStore: {
      read: jest.fn(async (key: string) => kept.get(key) ?? null),
      write: jest.fn(async (key: string, value: string) => void kept.set(key, value)),
    },
  }
})

const UUID = /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/

test("the device's own id is used and nothing stored", async () => {
  jest.mocked(deviceId).mockResolvedValueOnce('device-7')
  expect(await new UserIdService().getUserId()).toBe('device-7')
  expect(secureStore.write).not.toHaveBeenCalled()
})

test('a device without one keeps the id it was given', async () => {
  const id = await new UserIdService().getUserId()
  expect(id).toMatch(UUID)
  expect(await new UserIdService().getUserId()).toBe(id)
})

test('when nothing can be read the id lasts as long as the app runs', async () => {
  jest.mocked(secureStore.read).mockRejectedValueOnce(new Error('locked'))
  const service = new UserIdService()
  const id = await service.getUserId()
  expect(id).toMatch(UUID)
  expect(await service.getUserId()).toBe(id)
  expect(await new UserIdService().getUserId()).not.toBe(id)
})
