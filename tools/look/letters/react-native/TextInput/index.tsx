import type { Ref } from 'react'
import { TextInput, type TextInputProps } from 'react-native'
import { enlarge } from '../../scale'

export default function LargeTextInput(props: TextInputProps & { ref?: Ref<TextInput> }) {
  return <TextInput {...props} style={[props.style, enlarge(props.style, props)]} />
}
