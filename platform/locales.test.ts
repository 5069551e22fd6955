import { getLocales } from 'expo-localization'
import { preferredLocales } from './locales'

jest.mock('expo-localization', () => ({ getLocales: jest.fn() }))

test.each([
  ['pt-PT-u-fw-mon', { languageTag: 'pt-PT', languageCode: 'pt' }],
  ['id-ID', { languageTag: 'id-ID', languageCode: 'id' }],
  ['no', { languageTag: 'no', languageCode: 'nb' }],
])('%s names a language that the game can look for', (languageTag, found) => {
  const locales: jest.Mock = jest.mocked(getLocales)
  locales.mockReturnValue([{ languageTag }])
  expect(preferredLocales()).toEqual([found])
})
