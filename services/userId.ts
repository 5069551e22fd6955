import { deviceId } from '@/platform/deviceId'
import { randomUuid } from '@/platform/randomIds'
import { secureStore } from '@/platform/secureStore'

const STORAGE_KEY = 'persistentUserId'

export class UserIdService {
  private cachedUserId: string | undefined

  /** The same id at every start, or at least for as long as the app runs. */
  async getUserId(): Promise<string> {
    this.cachedUserId ??= await findUserId().catch(randomUuid)
    return this.cachedUserId
  }
}

async function findUserId(): Promise<string> {
  const known = (await deviceId()) || (await secureStore.read(STORAGE_KEY))
  if (known) return known
  const created = randomUuid()
  await secureStore.write(STORAGE_KEY, created)
  return created
}

export const userIdService = new UserIdService()
