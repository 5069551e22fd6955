/** Lends its score to a hosted database that asks for proof; loaded only when the settings name it. */
const ATTESTATION = 'https://www.google.com/recaptcha/ https://www.gstatic.com/recaptcha/'

/** The page's own script, which asks for the game's until it arrives: see public/index.html. */
const PAGE_SCRIPT = "'sha256-nfGoyLz6npjAYP8wfkK+2WCYUFVnVCPc52SmpsiSj3c='"

/** What a page of the game may load and run: its own files, whatever text finds its way into it. */
export const CONTENT_POLICY = [
  "default-src 'self'",
  // The code scanner is WebAssembly.
  `script-src 'self' ${PAGE_SCRIPT} 'wasm-unsafe-eval' ${ATTESTATION}`,
  `frame-src ${ATTESTATION}`,
  // Styles are made while the game runs, and the page has some to show before that.
  "style-src 'self' 'unsafe-inline'",
  "img-src 'self' data:",
  // The silent film that keeps displays on.
  "media-src 'self' data:",
  // The settings of a release name the database and the services that it talks to.
  'connect-src http: https: ws: wss:',
  "object-src 'none'",
  "base-uri 'none'",
].join('; ')
