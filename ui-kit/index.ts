// What screens are made of. `DraggableCurtain` has its own file: it brings the gesture package, which
// the first screen does without.
export { ActiveDotIcon } from './ActiveDotIcon'
export { AnimatedCard } from './AnimatedCard'
export { AppScreen } from './AppScreen'
export { BottomActionBar } from './BottomActionBar'
export { CategorySelectionHeader } from './CategorySelectionHeader'
export { CharacterAvatar } from './CharacterAvatar'
export { DashedBorder } from './DashedBorder'
export { HoldToConfirmButton } from './HoldToConfirmButton'
export { IconButton } from './IconButton'
export {
  ArrowIcon,
  BulletIcon,
  CheckmarkIcon,
  ChevronLeftIcon,
  ChevronRightIcon,
  ChevronUpIcon,
  CloseIcon,
  CrownIcon,
  DocumentIcon,
  EnvelopeIcon,
  GlobeIcon,
  HandDrawIcon,
  ImposterIcon,
  InfoCircleIcon,
  PauseIcon,
  PeopleIcon,
  PlusIcon,
  SettingsIcon,
  ShieldIcon,
  SparkleIcon,
  StarIcon,
  TrashIcon,
  UndoIcon,
  VibrationIcon,
} from './icons'
export { ModalCloseButton } from './ModalCloseButton'
export { NumberSelector } from './NumberSelector'
export { OnboardingContent } from './OnboardingContent'
export { GridItem, PlayersGrid } from './PlayersGrid'
export { PlayerVoteCard } from './PlayerVoteCard'
export { PlovixLogo } from './PlovixLogo'
export { PrimaryButton } from './PrimaryButton'
export { ProgressOverlay } from './ProgressOverlay'
export { SecondaryButton } from './SecondaryButton'
export { SecretRevealContent } from './SecretRevealContent'
export { SwitchSelector } from './SwitchSelector'
export { TextLinkButton } from './TextLinkButton'
export { TimerActions } from './TimerActions'
export { TimerDisplay } from './TimerDisplay'
export { TimeSelector } from './TimeSelector'
