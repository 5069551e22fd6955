import { Image, View } from 'react-native'
import { getCharacterImageSource } from '@/core/characters'
import { useAppSelector } from '@/core/store'
import { roundRoster } from '@/room-engine/rules/players'

/** Has a browser fetch the others' pictures while everybody still talks: the vote shows them all. */
export function SuspectsAhead() {
  const players = useAppSelector((state) => state.room.players)
  const round = useAppSelector((state) => state.room.round)
  return (
    <View aria-hidden style={{ position: 'absolute', opacity: 0 }}>
      {roundRoster(players, round).map(({ uid, characterImageName }) => (
        <Image
          key={uid}
          source={getCharacterImageSource(characterImageName)}
          style={{ width: 1, height: 1 }}
        />
      ))}
    </View>
  )
}
