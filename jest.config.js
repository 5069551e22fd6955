// Jest warns of tests that leak when a worker takes half a second to end, and on a busy computer returning a
// gigabyte lasts as long. So workers end without clearing up, and collect their garbage before it is as much.
const leaveWorker = JSON.stringify(`${__dirname}/tools/leaveWorker.cjs`)
const workerOptions = `--max-old-space-size=1500 --require ${leaveWorker}`
process.env.NODE_OPTIONS = `${process.env.NODE_OPTIONS ?? ''} ${workerOptions}`

// Packages that ship modern modules and must be compiled before Jest can load them.
const compiled = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  'expo-.*',
  'react-navigation',
  '@react-navigation/.*',
  'react-redux',
  'immer',
  '@reduxjs/toolkit',
  'standard-navigation',
].join('|')

const shared = {
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/$1' },
  testPathIgnorePatterns: ['/node_modules/', '/e2e/', '/dist/'],
}

module.exports = {
  // A cold run compiles inside the first test.
  testTimeout: 60_000,
  projects: [
    {
      ...shared,
      displayName: 'app',
      preset: 'jest-expo/android',
      resolver: 'react-native-worklets/jest/resolver',
      setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/jest.setup.ts'],
      transformIgnorePatterns: [`node_modules/(?!((${compiled})))`],
      testMatch: ['**/*.test.ts', '**/*.test.tsx'],
      testPathIgnorePatterns: [
        ...shared.testPathIgnorePatterns,
        '/server/',
        '\\.node\\.test\\.ts$',
      ],
    },
    {
      // The game server, and everything that talks to it through the real client.
      ...shared,
      displayName: 'server',
      testEnvironment: 'node',
      // Node offers what a browser offers, and none of a phone's native modules.
      moduleFileExtensions: ['web.ts', 'ts', 'tsx', 'js', 'json', 'node'],
      transform: {
        '\\.[jt]sx?$': 'babel-jest',
        '\\.png$': '@react-native/jest-preset/jest/assetFileTransformer.js',
      },
      // The settings' `process.env.EXPO_PUBLIC_*` are read through this module.
      transformIgnorePatterns: ['node_modules/(?!expo/virtual/)'],
      testMatch: ['<rootDir>/server/**/*.test.ts', '**/*.node.test.ts'],
    },
    {
      // Whole games in a real browser.
      ...shared,
      displayName: 'walks',
      globalSetup: '<rootDir>/e2e/support/build.ts',
      setupFilesAfterEnv: ['<rootDir>/e2e/support/patience.ts'],
      testEnvironment: 'node',
      transform: { '\\.[jt]sx?$': 'babel-jest' },
      testMatch: ['<rootDir>/e2e/**/*.walk.ts'],
      testPathIgnorePatterns: ['/node_modules/'],
    },
  ],
}
