import * as Haptics from 'expo-haptics'

const { ImpactFeedbackStyle: Impact, NotificationFeedbackType: Notice } = Haptics

export const haptics = {
  light: () => Haptics.impactAsync(Impact.Light),
  medium: () => Haptics.impactAsync(Impact.Medium),
  heavy: () => Haptics.impactAsync(Impact.Heavy),
  selection: () => Haptics.selectionAsync(),
  success: () => Haptics.notificationAsync(Notice.Success),
  warning: () => Haptics.notificationAsync(Notice.Warning),
  error: () => Haptics.notificationAsync(Notice.Error),
}
