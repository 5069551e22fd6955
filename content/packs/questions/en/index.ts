import party_time from './party_time.json'
import pride from './pride.json'
import ramadan from './ramadan.json'

export const packs = {
  party_time,
  celebrities: [],
  food: [],
  hollywood: [],
  brands: [],
  travel: [],
  locations: [],
  shopping: [],
  animals: [],
  sport: [],
  spicy: [],
  christmas: [],
  halloween: [],
  ramadan,
  pride,
  independence_day: [],
  thanksgiving: [],
  football: [],
  american_football: [],
  hobbies: [],
  family: [],
  nature: [],
  school: [],
  characters: [],
  jobs: [],
  for_friends: [],
}
