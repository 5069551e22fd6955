import { buildWeb } from '../../tools/lib/web-build'

/** Once for all walks: side by side, each would build into the same folder. */
export default function build() {
  buildWeb()
}
