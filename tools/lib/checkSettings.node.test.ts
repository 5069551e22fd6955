import { settingFaults } from './checkSettings'

test.each<[string, string, string, string[]]>([
  ['EXPO_PUBLIC_SHARE_URL', 'https://play.example.org', '', []],
  ['EXPO_PUBLIC_GAME_SERVER_URL', 'http://192.168.1.20:8080', '# PORT=8081', []],
  ['EXPO_PUBLIC_SHARE_URL', '', 'EXPO_PUBLIC_SHARE_URL=', []],
  ['EXPO_PUBLIC_INVITE_LINK_BASE', 'play.example.org/', '', ['EXPO_PUBLIC_INVITE_LINK_BASE']],
  ['EXPO_PUBLIC_DATABASE_URL', '192.168.1.20:8080', '', ['EXPO_PUBLIC_DATABASE_URL']],
  ['HOME', 'here', 'A=1\nPORT=8081\nDATA_DIR=/srv', ['PORT', 'DATA_DIR']],
])('%s=%s with %j in .env', (name, value, envFile, named) => {
  const faults = settingFaults({ [name]: value }, envFile)
  expect(faults.map((fault) => fault.split(' ')[0])).toEqual(named)
})
