import { colors, fonts } from '@/core/palette'
import { PrimaryButton } from '../PrimaryButton'
import { Text } from '../Text'
import { Shelf } from './Shelf'

const SAMPLES = {
  Latin: 'Îmi place să joc',
  Polish: 'Następna gra',
  Greek: 'Συνέχεια',
  Cyrillic: 'Продовжити',
  Thai: 'ดำเนินการต่อ',
  Arabic: 'متابعة',
}

export function LettersPage() {
  return (
    <>
      {Object.entries(SAMPLES).map(([name, sample]) => (
        <Shelf key={name} title={`${name}: ${sample}`}>
          <PrimaryButton title={sample} variant="whiteRed" />
          {[fonts.regular, fonts.medium, fonts.semiBold, fonts.bold, fonts.extraBold].map(
            (family) => (
              <Text key={family} style={{ color: colors.white, fontFamily: family, fontSize: 18 }}>
                {sample} 123
              </Text>
            ),
          )}
        </Shelf>
      ))}
    </>
  )
}
