export type ConsentTypes = Readonly<
  Record<'analytics_storage' | 'ad_storage' | 'ad_user_data' | 'ad_personalization', boolean>
>

/** Phones have no platform analytics that would need to know. */
export async function setPlatformConsent(_consent: ConsentTypes): Promise<void> {}
