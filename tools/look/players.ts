import type { LanguageCode } from '../../core/languages.ts'

const CYRILLIC = ['Александр-Юрий', 'Ян', 'Анна-Екатерина']

/** A long name, a short one and one of two words, in the letters of the language. */
const NAMES: { readonly [code in LanguageCode]?: readonly string[] } = {
  // Names in other letters run the other way.
  ar: ['عبد الرحمن محمد', 'لي', 'Maximilian-Jonas'],
  be: CYRILLIC,
  el: ['Κωνσταντίνος Π.', 'Λη', 'Άννα Μαρία'],
  ru: CYRILLIC,
  th: ['กฤษณพงษ์ ศรีสุข', 'หนึ่ง', 'ปิ่นเกล้า'],
  uk: CYRILLIC,
}
const LATIN = ['Maximilian-Jonas', 'Li', 'Anna Katharina']

const ANSWERS: { readonly [code in LanguageCode]?: string } = {
  ar: 'أختبئ في الحمام بسرعة',
  el: 'Κρύβομαι στο μπάνιο',
  ru: 'Спрячусь в ванной',
  th: 'แอบหนีกลับบ้านเงียบๆ',
}
const LATIN_ANSWER = 'Hide in the bathroom'

export const namesOf = (language: LanguageCode) => NAMES[language] ?? LATIN
export const answerOf = (language: LanguageCode) => ANSWERS[language] ?? LATIN_ANSWER
