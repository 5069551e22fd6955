export type ConsentTypes = Readonly<
  Record<'analytics_storage' | 'ad_storage' | 'ad_user_data' | 'ad_personalization', boolean>
>

/** The phone build carries no analytics of the platform that would have to be told. */
export async function setPlatformConsent(_consent: ConsentTypes): Promise<void> {}
