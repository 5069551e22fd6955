import { memo, useId } from 'react'
import { View } from 'react-native'
import { SvgXml } from 'react-native-svg'
import { plovixLogoXml } from './plovixLogoXml'
import { useHeading } from './useHeading'

const ASPECT_RATIO = 3.5

interface PlovixLogoProps {
  width?: number
  /** What screen readers call a screen that has no other heading. */
  heading?: string
}

/** The word-mark. */
export const PlovixLogo = memo(function PlovixLogo({ width = 120, heading }: PlovixLogoProps) {
  // Ids are global in a browser's page: when one of two logos goes, the other would lose its colors.
  const id = useId()
  const ref = useHeading(heading !== undefined)
  const xml = plovixLogoXml.replaceAll('id="', `id="${id}`).replaceAll('url(#', `url(#${id}`)
  const logo = <SvgXml aria-hidden xml={xml} width={width} height={width / ASPECT_RATIO} />
  if (!heading) return logo
  return (
    <View ref={ref} accessible role="heading" aria-label={heading}>
      {logo}
    </View>
  )
})
