import { Placeholder } from '@/screens/Placeholder'

export default function Route() {
  return <Placeholder name="Onboarding2Screen" />
}
