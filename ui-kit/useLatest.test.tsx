import { render } from '@testing-library/react-native'
import { memo, useEffect } from 'react'
import { useLatest } from './useLatest'

let nameHeard = () => ''

const Name = memo(function Name({ name }: { name: string }) {
  const latest = useLatest(name)
  useEffect(() => {
    nameHeard = () => latest.current
  }, [])
  return null
})

test('a listener that was added at first hears the newest value, in a `memo` component too', () => {
  render(<Name name="Mia" />).rerender(<Name name="Jonas" />)
  expect(nameHeard()).toBe('Jonas')
})
