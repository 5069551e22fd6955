import { findBrowser } from '../../tools/lib/browser'
import { buildWeb } from '../../tools/lib/web-build'

/** Once for all walks: side by side, each would build into the same folder, and unpack the browser. */
export default function build() {
  buildWeb()
  findBrowser()
}
