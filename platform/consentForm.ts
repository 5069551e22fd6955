export interface ConsentForm {
  /** Shows the form where the law asks for one and waits for the player's answer. */
  gather(): Promise<void>
  gdprApplies(): Promise<boolean>
  /** One character a purpose of the Transparency and Consent Framework, "1" meaning granted. */
  purposeConsents(): Promise<string>
}

/** Without a consent platform in the build nobody was asked, so nothing counts as allowed. */
export const consentForm: ConsentForm = {
  gather: async () => {},
  gdprApplies: async () => true,
  purposeConsents: async () => '',
}
