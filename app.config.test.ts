import appConfig from './app.config'

const NOTHING_ELSE = { projectRoot: '', staticConfigPath: null, packageJsonPath: null }

test.each([
  [
    'EXPO_PUBLIC_INVITE_LINK_BASE',
    'https://go.example.com/',
    ['applinks:go.example.com'],
    { autoVerify: true, data: { scheme: 'https', host: 'go.example.com' } },
  ],
  [
    'EXPO_PUBLIC_INVITE_LINK_BASE',
    'http://192.168.1.20:8080',
    undefined,
    { autoVerify: false, data: { scheme: 'http', host: '192.168.1.20', port: '8080' } },
  ],
  [
    'EXPO_PUBLIC_GAME_SERVER_URL',
    'http://192.168.1.20:8080',
    undefined,
    { autoVerify: false, data: { scheme: 'http', host: '192.168.1.20', port: '8080' } },
  ],
])(
  'invites of %s open the app, the pages beside them the browser',
  (setting, address, domains, filter) => {
    process.env[setting] = address
    const { ios, android } = appConfig({ config: {}, ...NOTHING_ELSE })
    delete process.env[setting]
    expect(ios?.associatedDomains).toEqual(domains)
    expect(android?.intentFilters).toMatchObject([filter])
    expect(android?.intentFilters?.[0]?.data).toMatchObject({ pathPrefix: '/online/join' })
  },
)

test('an address without its beginning is left to the check that names it', () => {
  process.env.EXPO_PUBLIC_INVITE_LINK_BASE = 'play.example.org'
  const { android } = appConfig({ config: {}, ...NOTHING_ELSE })
  delete process.env.EXPO_PUBLIC_INVITE_LINK_BASE
  expect(android?.intentFilters).toBeUndefined()
})
