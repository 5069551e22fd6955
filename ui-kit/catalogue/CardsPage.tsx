import { useState } from 'react'
import { View } from 'react-native'
import { CHARACTER_THEMES } from '@/core/characters'
import { CharacterAvatar } from '../CharacterAvatar'
import { GridItem, PlayersGrid } from '../PlayersGrid'
import { PlayerVoteCard } from '../PlayerVoteCard'
import { Shelf } from './Shelf'

const NAMES = ['Mia', 'Jonas', 'Priya', 'Theo', 'Wilhelmina Augus']

export function CardsPage() {
  const [chosen, setChosen] = useState('Theo')
  const characters = CHARACTER_THEMES.map((theme) => theme.characters)
  return (
    <>
      <PlayersGrid>
        {NAMES.map((name, i) => (
          <GridItem key={name}>
            <PlayerVoteCard
              player={{ name, characterImageName: characters[i]?.[i % 3] ?? '' }}
              isSelected={name === chosen}
              onPress={() => setChosen(name)}
              subtitle={i === 4 ? 'has voted' : undefined}
              dimmed={i === 4}
            />
          </GridItem>
        ))}
      </PlayersGrid>
      <Shelf title="Avatars">
        {characters.flat().map((name) => (
          <View key={name} style={{ width: 56, height: 56 }}>
            <CharacterAvatar characterImageName={name} radius={18} />
          </View>
        ))}
        <View style={{ width: 140, height: 170 }}>
          <CharacterAvatar characterImageName="character-dj" borderWidth={4} />
        </View>
      </Shelf>
    </>
  )
}
