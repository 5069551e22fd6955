import { settings } from '@/platform/settings'

/** Forces a mystery twist in every word game that this device deals. Nothing switches it off again. */
export class ShowcaseMode {
  private enabled = false

  constructor(private readonly command: string | undefined) {}

  activate() {
    this.enabled = true
  }

  isEnabled() {
    return this.enabled
  }

  /** Whether a typed name is really the command that switches the mode on. */
  isCommand(text: string) {
    return Boolean(this.command) && text.trim().toLowerCase() === this.command?.toLowerCase()
  }
}

export const showcaseMode = new ShowcaseMode(settings.showcaseCommand)
