// Shows the game as players see it, so that everybody looks at what they build or write.
// It also lists what axe-core finds to bar players who can't see, hear or point well.
//
//   npm run look -- de
// walks every screen in a language at six sizes, keeps the pictures in .look/de/ and lists each text
// that is cut, broken in mid-word or outside. A language needs no complete texts or packs for it, nor
// to be listed in the game. Only some sizes or parts: npm run look -- de small,phone menu,room
// letters=1.3 shows the game as the app looks on phones that are set to larger letters.
// de,fr,it or all in place of a language shows each screen in several on one walk: see tools/look/language.ts.
// Where letters are boxes, this computer lacks a font for them; players' phones have one.
//
//   npm run look -- /setup --fill "Player 1's name=Mia" --click "Continue" --wait 1500
// takes pictures of a route after some steps, in the order given. --only phone|tablet|arabic, --film N
// takes N pictures 150 ms apart. WEB_DIR=dist/mine builds into a folder of your own.
import { isSupportedLanguage } from '../core/languages.ts'
import { listedLanguages, lookAtLanguage, lookAtLanguages } from './look/language.ts'
import { takePictures } from './look/pictures.ts'

const [first = '', ...rest] = process.argv.slice(2)
const several = first.split(',').filter(isSupportedLanguage)
const [leading, second, ...others] = several
if (first === 'all') await lookAtLanguages(['en', ...listedLanguages()], rest)
else if (leading && second) await lookAtLanguages([leading, second, ...others], rest)
else if (leading) await lookAtLanguage(leading, rest)
else await takePictures(process.argv.slice(2))
