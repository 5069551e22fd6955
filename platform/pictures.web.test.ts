import { Image } from 'react-native'
import { fetchPictures } from './pictures.web'

test('a picture is fetched until the page has it, and never again', async () => {
  const fetch = jest.spyOn(Image, 'prefetch').mockRejectedValueOnce(new Error('offline'))
  fetch.mockResolvedValue(true)
  for (let round = 0; round < 4; round++) await fetchPictures([{ uri: '/cat.webp' }])
  expect(fetch).toHaveBeenCalledTimes(2)
})
