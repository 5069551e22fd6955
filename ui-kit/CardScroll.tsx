import { ScrollView, type ScrollViewProps } from 'react-native'

/** The part of a card that scrolls where large letters make the card higher than the window. */
export function CardScroll(props: ScrollViewProps) {
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      alwaysBounceVertical={false}
      {...props}
      style={{ flexGrow: 0, flexShrink: 1, alignSelf: 'stretch' }}
    />
  )
}
