import { colors } from '@/core/palette'
import { ActiveDotIcon } from '../ActiveDotIcon'
import * as icons from '../icons'
import { PlovixLogo } from '../PlovixLogo'
import { Shelf } from './Shelf'

const { ActiveDotIcon: _dot, ...pictures } = icons

export function IconsPage() {
  return (
    <>
      <Shelf title="Word-mark">
        <PlovixLogo width={194} />
        <PlovixLogo width={86} />
      </Shelf>
      <Shelf title="Icons">
        {Object.entries(pictures).map(([name, Icon]) => (
          <Icon key={name} size={36} color={colors.white} />
        ))}
      </Shelf>
      <Shelf title="At their own size and color">
        {Object.entries(pictures).map(([name, Icon]) => (
          <Icon key={name} />
        ))}
        <icons.WifiSlashIcon size={32} gapColor={colors.red400} />
        <ActiveDotIcon size={11} />
        <ActiveDotIcon size={40} />
      </Shelf>
    </>
  )
}
