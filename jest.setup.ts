jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)

// The native module has no implementation here, and players without ids can't be told apart.
jest.mock('expo-crypto', () => {
  const { randomBytes, randomUUID } =
    jest.requireActual<typeof import('node:crypto')>('node:crypto')
  return { randomUUID, getRandomBytes: (count: number) => new Uint8Array(randomBytes(count)) }
})
