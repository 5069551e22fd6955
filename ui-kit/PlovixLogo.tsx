import { memo, useId } from 'react'
import { SvgXml } from 'react-native-svg'
import { plovixLogoXml } from './plovixLogoXml'

const ASPECT_RATIO = 3.5

/** The word-mark. */
export const PlovixLogo = memo(function PlovixLogo({ width = 120 }: { width?: number }) {
  // Ids are global in a browser's page: when one of two logos goes, the other would lose its colours.
  const id = useId()
  const xml = plovixLogoXml.replaceAll('id="', `id="${id}`).replaceAll('url(#', `url(#${id}`)
  return <SvgXml xml={xml} width={width} height={width / ASPECT_RATIO} />
})
