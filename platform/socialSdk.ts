/** No social network's code is part of this build: a release that wants one fills these calls. */
export const socialSdk = {
  setAdvertiserIdCollection(_enabled: boolean) {},
  async setAdvertiserTracking(_enabled: boolean) {},
  start() {},
}
