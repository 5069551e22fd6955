export { useIsFocused as useHasArrived } from 'expo-router'
