import american_football from './american_football.json'
import animals from './animals.json'
import brands from './brands.json'
import celebrities from './celebrities.json'
import characters from './characters.json'
import christmas from './christmas.json'
import family from './family.json'
import food from './food.json'
import football from './football.json'
import for_friends from './for_friends.json'
import halloween from './halloween.json'
import hobbies from './hobbies.json'
import hollywood from './hollywood.json'
import independence_day from './independence_day.json'
import jobs from './jobs.json'
import locations from './locations.json'
import nature from './nature.json'
import party_time from './party_time.json'
import pride from './pride.json'
import ramadan from './ramadan.json'
import school from './school.json'
import shopping from './shopping.json'
import spicy from './spicy.json'
import sport from './sport.json'
import thanksgiving from './thanksgiving.json'
import travel from './travel.json'

export const packs = {
  party_time,
  celebrities,
  food,
  hollywood,
  brands,
  travel,
  locations,
  shopping,
  animals,
  sport,
  spicy,
  christmas,
  halloween,
  ramadan,
  pride,
  independence_day,
  thanksgiving,
  football,
  american_football,
  hobbies,
  family,
  nature,
  school,
  characters,
  jobs,
  for_friends,
}
